/*
 * Plays a server list whose answers can get lost and checks what intoList reports as failed over
 * several tries in a row. The tries share one sender, so each depends on those before it.
 */
import { expect, test } from 'vitest'
import { Refusal } from '@/api'
import { intoList } from './into-list'

const noAnswer = new Refusal('', 408)

test('a file whose answer got lost is not sent again, one that never arrived is', async () => {
  const list: string[] = ['old']
  let network = true
  const fates: Record<string, () => void> = {
    lost: () => list.push('lost'),
    never: () => {},
    refused() {
      throw new Refusal('图片格式错误', 500)
    },
  }
  const into = intoList<string>(async () => {
    if (!network) throw noAnswer
    return list.length
  })
  async function send(name: string) {
    fates[name]?.()
    if (name in fates) throw noAnswer
    list.push(name)
  }
  const failed = async (...names: string[]) => (await into(names, send)).map(({ item }) => item)

  // The list held 1, three went out and one was refused, so 3 are expected. It holds old, fine and
  // lost: lost has arrived.
  expect(await failed('fine', 'lost', 'refused')).toEqual(['refused'])
  expect(await failed('never')).toEqual(['never'])
  expect(await failed('never')).toEqual(['never'])

  // Only the next try can look.
  fates.lost = () => {
    list.push('lost')
    network = false
  }
  expect(await failed('lost')).toEqual(['lost'])
  network = true
  expect(await failed('lost')).toEqual([])
  expect(list).toEqual(['old', 'fine', 'lost', 'lost'])
})
