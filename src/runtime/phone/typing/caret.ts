/**
 * A field that goes away while it is typed into leaves its caret behind, unseen. Since no other text can be selected, Chromium
 * then searches the whole page for a place for it, in every frame in which anything changes.
 */
export function dropLostCaret(): void {
  const selection = getSelection()
  if (selection?.type === 'None' && !document.activeElement?.matches('input, textarea')) selection.removeAllRanges()
}
