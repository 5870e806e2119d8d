const localPart = /^[a-z\d]([a-z\d._-]*[a-z\d])?$/
const label = /^[a-z\d][a-z\d-]*[a-z\d]$/
const ending = /^[a-z\d]+$/
/** A label and the ending with a letter, a digit or "-" between them. */
const labelAndEnding = /^[a-z\d][a-z\d-]*[a-z\d][a-z\d-][a-z\d]+$/

/**
 * A legal person's address: lower case, with labels of two characters or more, each followed by any one character. It is
 * taken apart first, since one pattern for all of it takes ages over a long wrong address.
 */
export function isLegalEmail(text: string): boolean {
  const at = text.indexOf('@')
  if (at < 0 || text.length > 254 || !localPart.test(text.slice(0, at))) return false
  const labels = text.slice(at + 1).split(/[^a-z\d-]/)
  const last = labels.pop()!
  return (
    labels.length <= 63 && labels.every((one) => label.test(one)) && ((labels.length > 0 && ending.test(last)) || labelAndEnding.test(last))
  )
}
