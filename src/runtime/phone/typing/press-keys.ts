const pressed = '[role=button], [role=link], [role=switch], [role=checkbox], [role=radio]'

/** Enter and Space press whatever says that it is a button or a tick, as they do with a real one; arrows turn Vant's tabs. */
export function pressByKey(event: KeyboardEvent): void {
  const { target, key } = event
  if (!(target instanceof HTMLElement) || event.repeat || event.defaultPrevented) return
  const meant = meantBy(key, target)
  if (!meant) return
  // Space would scroll.
  event.preventDefault()
  meant.click()
  meant.focus()
}

function meantBy(key: string, target: HTMLElement) {
  if (key === 'Enter' || key === ' ') return target.matches(pressed) && !target.matches('button, a, input') ? target : undefined
  if (!target.matches('.van-tab')) return undefined
  const beside = { ArrowLeft: target.previousElementSibling, ArrowRight: target.nextElementSibling }[key]
  return beside?.matches('.van-tab') ? (beside as HTMLElement) : undefined
}
