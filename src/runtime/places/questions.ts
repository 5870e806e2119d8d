import { ask, lateView } from '@/runtime/questions/ask'
import { locateOrExplain } from './locate-or-explain'
import type { ChosenPlace } from './marking'
import { pointIn, type Point, type Positioned } from './points'

export type { ChosenPlace }

const PlaceSheet = lateView(() => import('./PlaceSheet.vue'))
const PlaceChooser = lateView(() => import('./PlaceChooser.vue'))

/** Shows a place on the map, from where the phone's own map opens. */
export async function showPlace({ latitude, longitude, name, address }: Point & { name: string; address?: string | null }): Promise<void> {
  await ask(PlaceSheet, { latitude, longitude, name, address: address ?? undefined })
}

/**
 * A point that the user marks on a map, with its address. The map starts at the position of `record`; without one it
 * starts where the phone is, or explains why it can't and answers nothing.
 */
export async function choosePlace(record?: Positioned | null): Promise<ChosenPlace | undefined> {
  const start = pointIn(record) ?? pointIn(await locateOrExplain())
  return start && ask<ChosenPlace>(PlaceChooser, { start })
}
