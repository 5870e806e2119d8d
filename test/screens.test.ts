import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest'
import { declaredAddresses } from '@/runtime/declared'
import { nameOf } from '@/runtime/names'
import { Phone } from './phone'

const faults: string[] = []
const note = (error: unknown) => faults.push(String(error))
vi.spyOn(console, 'error').mockImplementation(note)
vi.spyOn(console, 'warn').mockImplementation((text) => String(text).startsWith('[Vue warn]') && note(text))
process.on('unhandledRejection', note)

const screens = declaredAddresses().map((address) => [nameOf(address), address] as const)

describe.each(['as it is', 'refused', 'offline', 'empty'] as const)('with the server %s', (condition) => {
  let phone: Phone
  beforeAll(async () => {
    phone = new Phone({ empty: condition === 'empty' })
    await phone.start('1005')
    if (condition === 'refused' || condition === 'offline') phone.breakAll(condition)
  })
  afterAll(() => phone.stop())

  test.each(screens)('%s opens (%s)', async (_, address) => {
    phone.open(address)
    await phone.idle()
    expect(phone.text).not.toBe('')
    phone.open('toDoList')
    expect(faults.splice(0)).toEqual([])
  })
})
