/** As address books and call lists write a mobile number, some with marks that nobody sees: "+86 138 0000 1005". */
const inGroups = /^[\s\p{Cf}]*(?:(?:\+|00)86)?[\s\p{Pd}]*(1\d\d)[\s\p{Pd}]*(\d{4})[\s\p{Pd}]*(\d{4})[\s\p{Cf}]*$/u

/** Pastes a number that was copied in groups as eleven digits. Fields for one have no room for more, and would lose its end. */
export function joinPhoneNumber(event: InputEvent): void {
  const { target: field, data, cancelable } = event
  const number = inGroups
    .exec(data ?? '')
    ?.slice(1)
    .join('')
  if (!number || number === data || !cancelable) return
  if (!(field instanceof HTMLInputElement) || field.selectionStart === null) return
  event.preventDefault()
  field.setRangeText(number, field.selectionStart, field.selectionEnd!, 'end')
  field.dispatchEvent(new Event('input', { bubbles: true }))
}
