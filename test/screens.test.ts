import { afterEach, expect, test, vi } from 'vitest'
import { declaration, declaredAddresses } from '@/runtime/declared'
import { startPhone } from './phone'

const faults: string[] = []
const note = (error: unknown) => faults.push(String(error))
vi.spyOn(console, 'error').mockImplementation(note)
vi.spyOn(console, 'warn').mockImplementation((text) => String(text).startsWith('[Vue warn]') && note(text))
process.on('unhandledRejection', note)
afterEach(() => faults.splice(0))

test.each(['as it is', 'refused', 'offline', 'empty'] as const)('every screen opens with the server %s', async (condition) => {
  const phone = await startPhone({ as: '1005', empty: condition === 'empty' })
  if (condition === 'refused' || condition === 'offline') phone.breakAll(condition)
  const broken: Record<string, string[]> = {}
  for (const address of declaredAddresses()) {
    phone.open(address)
    await phone.until(() => phone.screen === address || declaration(address)?.tab === undefined, 'it is open')
    await new Promise((resolve) => setTimeout(resolve, 60))
    if (faults.length) broken[address] = faults.splice(0)
    phone.open('toDoList')
  }
  expect(broken).toEqual({})
}, 120_000)
