/*
 * Holds greeting texts that are there before the server answers, and picks one at random. A list
 * is replaced only by one that isn't empty, so a pick has something to find.
 */
import { request } from '@/api'
import { report } from '@/runtime/report'

/** Ready answers to greeting cards; the server has more of them. */
export const phrases = {
  wellcomeNewList: ['欢迎加入，一起加油！', '欢迎新同事！'],
  congratulateList: ['恭喜开单！', '太棒了，继续加油！'],
}

export function loadPhrases(): void {
  request.linKing().then(({ data }) => {
    for (const name of ['wellcomeNewList', 'congratulateList'] as const) if (data?.[name]?.length) phrases[name] = data[name]
  }, report)
}

export const anyPhrase = (name: keyof typeof phrases): string => phrases[name][Math.floor(Math.random() * phrases[name].length)]!
