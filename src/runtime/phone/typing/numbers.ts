/** Keyboards for Chinese write 12.5 as "１２。５". */
const inHalfWidth = (text: string) =>
  text
    .replace(/[０-９]/g, (digit) => String(digit.charCodeAt(0) - 0xff10))
    .replace(/[。．]/g, '.')
    .replace('，', ',')

/** Fields whose point was typed as a comma, with their texts: further digits may show that it parts thousands. */
const commas = new WeakMap<HTMLInputElement, string>()

function withPoint(field: HTMLInputElement, typed: string): string {
  const before = commas.get(field)
  const text = before && typed.startsWith(before) ? before.replace('.', ',') + typed.slice(before.length) : typed
  const ungrouped = text.replace(/,(?=\d{3}(?!\d))/g, '')
  const pointed = ungrouped.replace(',', '.')
  if (pointed === ungrouped) commas.delete(field)
  else commas.set(field, pointed)
  return pointed
}

/** Of what is typed or pasted into a field for numbers, the field itself would drop all but plain digits: "1,5" would be 15. */
export function readNumber(event: Event): void {
  const { target: field } = event
  // A keyboard that still composes would write all of it once more. The field tells again when it has ended.
  if (!(field instanceof HTMLInputElement) || (event instanceof InputEvent && event.isComposing)) return
  const kind = field.getAttribute('inputmode') ?? field.type
  if (!['decimal', 'numeric', 'tel'].includes(kind)) return
  const plain = inHalfWidth(field.value)
  const text = kind === 'decimal' ? withPoint(field, plain) : plain
  if (text === field.value) return
  const behindCaret = field.value.length - (field.selectionEnd ?? field.value.length)
  field.value = text
  field.setSelectionRange(text.length - behindCaret, text.length - behindCaret)
}
