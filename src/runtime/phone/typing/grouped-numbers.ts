/** As address books and call lists write a mobile number, some with marks that nobody sees: "+86 138 0000 1005". */
const mobile = /^[\s\p{Cf}]*(?:(?:\+|00)86)?[\s\p{Pd}]*(1\d\d)[\s\p{Pd}]*(\d{4})[\s\p{Pd}]*(\d{4})[\s\p{Cf}]*$/u
/** As people write it so that it can be read: "510104 19900307 0018". */
const idCard = /^\s*(\d{6})\s*(\d{4})\s*(\d{4})\s*(\d{3}[\dXx])\s*$/

/** Pastes a number that was copied in groups as one. Fields for it have no room for more, and would lose its end. */
export function joinGroups(event: InputEvent): void {
  const { target: field, data, cancelable } = event
  const number = (mobile.exec(data ?? '') ?? idCard.exec(data ?? ''))?.slice(1).join('')
  if (!number || number === data || !cancelable) return
  if (!(field instanceof HTMLInputElement) || field.selectionStart === null) return
  event.preventDefault()
  field.setRangeText(number, field.selectionStart, field.selectionEnd!, 'end')
  field.dispatchEvent(new Event('input', { bubbles: true }))
}
