/*
 * Opens every example in turn on one phone and fails if anything was logged as an error or a
 * warning.
 */
import { expect, test, vi } from 'vitest'
import { startPhone } from '../../../test/phone'
import { examples } from './examples'

test('every control shows its example without a complaint', async () => {
  const complaints: string[] = []
  vi.spyOn(console, 'error').mockImplementation((text) => complaints.push(String(text)))
  vi.spyOn(console, 'warn').mockImplementation((text) => complaints.push(String(text)))
  const phone = await startPhone({ as: '1005' })
  for (const example of Object.keys(examples)) {
    phone.open('gallery', { example })
    await phone.sees(example)
    await phone.idle()
    // The list isn't emptied between examples, so the first one to complain ends the test and is
    // named in the message.
    expect(complaints, example).toEqual([])
  }
})
