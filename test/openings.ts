import type { Params } from '@/runtime/navigation/stack'
import type { store } from '@/store/fields'

/** One way in which a screen is really opened. Its functions look into the practice server's records. */
export interface Opening {
  /** Employee number of who opens it; "" for nobody. The main agent, 1005, when missing. */
  as?: string
  params?: () => Params
  /** What the screen before it leaves in the store. */
  store?: () => Partial<typeof store>
}

/** What a feature's `openings.ts` holds: each of its screens by address, with several openings where it has several faces. */
export type Openings = Record<string, Opening | Opening[]>

const files = import.meta.glob<Openings>('../src/features/*/openings.ts', { import: 'default' })

/** The openings of a feature, one by one. */
export async function openingsOf(feature: string): Promise<(Opening & { address: string; as: string })[]> {
  const openings = (await files[`../src/features/${feature}/openings.ts`]?.()) ?? {}
  return Object.entries(openings).flatMap(([address, ways]) => [ways].flat().map((way) => ({ address, as: '1005', ...way })))
}
