import { broughtBack, unfitFields } from './fitting'

/** A text that was typed and doesn't fit. */
export interface Unfit {
  text: string
  fault: string
}

/** Those that a draft has brought back to fields that weren't in sight since. */
const unseen = new Set<Unfit & { screen: number; isThere: (text: string) => boolean }>()
const unseenOn = (on: number | undefined) => [...unseen].filter(({ screen, text, isThere }) => screen === on && isThere(text))

/** What was typed on a screen and doesn't fit, for a draft. */
export const unfitTexts = (on: number): Unfit[] => [
  ...unfitFields(on).map(({ text, fault }) => ({ text: text(), fault: fault() })),
  ...unseenOn(on).map(({ text, fault }) => ({ text, fault })),
]

/** Knows again what a draft had that doesn't fit, for as long as its form holds it. */
export function bringBack(screen: number, texts: Unfit[], isThere: (text: string) => boolean): void {
  for (const one of texts) unseen.add({ ...one, screen, isThere })
}

broughtBack.takes = (screen, text) => {
  const found = [...unseen].find((one) => one.screen === screen && one.text === text)
  return found !== undefined && unseen.delete(found)
}
broughtBack.fault = (screen) => {
  const [first] = unseenOn(screen)
  return first ? `${first.fault}：${first.text}` : ''
}
