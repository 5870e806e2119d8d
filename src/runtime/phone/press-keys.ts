const pressed = '[role=button], [role=link], [role=switch], [role=checkbox], [role=radio]'

/** Enter and Space press whatever says that it is a button or a tick, as they do with a real one. */
export function pressByKey(event: KeyboardEvent): void {
  const { target, key } = event
  if ((key !== 'Enter' && key !== ' ') || event.repeat || event.defaultPrevented) return
  if (!(target instanceof HTMLElement) || !target.matches(pressed) || target.matches('button, a, input')) return
  // Space would scroll.
  event.preventDefault()
  target.click()
}
