import { keepWithScreen } from '@/runtime/navigation/keeping'

/** For a step whose try without an answer may have taken it: whether something else is filled in by now than went out with that try. */
export function rememberSent(filledIn: () => unknown) {
  const textNow = () => JSON.stringify(filledIn())
  let sent: unknown = keepWithScreen('sent', () => sent)
  return { goesOut: () => void (sent = textNow()), isChanged: () => textNow() !== sent }
}
