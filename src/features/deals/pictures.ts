import { storedIds, type Tile } from '@/controls/media/tiles'

/** Pictures as replies list them. */
export type Pictures = { url: string | null }[] | null | undefined

/** Only what the user has added himself: pictures that were handed in earlier don't go out again. */
export const uploadedIds = (tiles: Tile[]) => storedIds(tiles.filter(({ file }) => file))
