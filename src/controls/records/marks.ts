/** A text in pieces, of which every second one is `words`: their first occurrence, or all. */
export function piecesAround(text: string, words: string, all = false): string[] {
  const [before = '', ...rest] = words ? text.split(words) : [text]
  if (!rest.length) return [before]
  return [before, ...(all ? rest : [rest.join(words)]).flatMap((after) => [words, after])]
}
