/*
 * Helpers that lead a phone from the hub to a screen, fill in a stepper there and read back what
 * was sent.
 */
import type { OperationName } from './ask'
import { startPhone, type Phone } from './phone'

/** Somebody who has opened the hub and tapped his way on. */
export async function walk(as: string, ...taps: string[]): Promise<Phone> {
  const phone = await startPhone({ as })
  phone.open('target')
  for (const text of taps) await phone.tap(text)
  return phone
}

export async function typeCount(phone: Phone, label: string, count: string, place = 0): Promise<void> {
  // Searches anew on each call, as the field may not be there yet when the wait begins.
  const field = () => document.querySelectorAll<HTMLInputElement>(`[role=group][aria-label="${label}"] input`)[place]
  await phone.until(() => field() !== undefined, `there is a stepper "${label}"`)
  field()!.value = count
  // Setting a value from code fires no event, so listeners need this one.
  field()!.dispatchEvent(new Event('input'))
  await phone.settle()
}

export const lastSent = (phone: Phone, operation: OperationName) => phone.requests(operation).at(-1)!.data

/** A list that went out as JSON text. */
export const sentList = (phone: Phone, operation: OperationName, field: string): unknown =>
  JSON.parse(String(lastSent(phone, operation)[field]))
