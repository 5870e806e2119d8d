import type { OperationName } from './ask'
import type { Phone } from './phone'

/** What the elements say that are in sight: on the top screen, and on the page that is turned to. */
export const texts = (selector: string): string[] =>
  [...document.querySelectorAll(selector)].filter((one) => !one.closest('.under, [inert]')).map(({ textContent }) => textContent.trim())

type Data = object | string | null

/** An operation answers these data from now on. */
export function answering(phone: Phone, operation: OperationName, data: Data | ((query: Record<string, string>) => Data)): void {
  phone.answer(operation, ({ url }) => {
    const query = Object.fromEntries(new URL(url).searchParams)
    return Promise.resolve(Response.json({ responseCode: 200, data: typeof data === 'function' ? data(query) : data }))
  })
}

/** Taps what stands under a label in the row of a department. */
export async function tapFigure(phone: Phone, department: string, label: string): Promise<void> {
  await phone.sees(department)
  const column = texts('.figure-table thead th').indexOf(label)
  await phone.tapOn(
    '.figure-row td > button',
    texts('.figure-row th').indexOf(department) * texts('.figure-table thead th').length + column,
  )
}
