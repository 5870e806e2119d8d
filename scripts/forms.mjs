/** Refuses forms that would lose what was typed, or what a colleague has written meanwhile. */
import { sources, tell } from './sources.mjs'

/** @type {{ complaint: string, offends: (text: string) => boolean }[]} */
const rules = [
  {
    complaint: 'it goes `back` from navigation/back, which asks about unsaved input',
    offends: (text) => /\bcloseScreens\b/.test(text),
  },
  {
    complaint: 'no `submit` names its form: `saves: edits` loads it before it is sent, and knows it as stored after',
    offends: (text) => /\buse(Edits|Draft)\(/.test(text) && /(?<![.\w])submit\(/.test(text) && !/\bsaves\b|\bsaved\(\)/.test(text),
  },
]

tell(
  [...sources]
    .filter(([file]) => file.startsWith('src/features/') && !file.endsWith('.test.ts'))
    .flatMap(([file, text]) => rules.flatMap(({ complaint, offends }) => (offends(text) ? `${file}: ${complaint}` : []))),
)
