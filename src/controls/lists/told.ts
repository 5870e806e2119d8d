import { useScreen } from '@/runtime/navigation/screen'

/** Tells what nobody asked for on a screen: a `FoundNote` above all that scrolls. */
export function useNote(): (text: string) => void {
  const { state } = useScreen()
  return (text) => (state.note = text)
}
