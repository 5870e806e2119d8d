import { keepWithScreen } from '@/runtime/navigation/keeping'
import { isRecord, nameOf } from './same'

/** For a step whose try without an answer may have taken it: whether its form holds something else by now than went out with that try. */
export function rememberSent(form: object) {
  /** A photo or a person is the same one, whatever else is known of it by now. */
  const textNow = () => JSON.stringify(form, (_, value: unknown) => (isRecord(value) && nameOf(value)) || value)
  let sent: unknown = keepWithScreen('sent', () => sent)
  return { goesOut: () => void (sent = textNow()), isChanged: () => textNow() !== sent }
}
