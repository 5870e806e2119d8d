import { storedFiles, type Tile } from '@/controls/media/tiles'

/** Pictures as replies list them. */
export type Pictures = { url: string | null }[] | null | undefined

export const addressesOf = (pictures: Pictures): string[] => (pictures ?? []).flatMap(({ url }) => url || [])

/** Only what the user has added himself: pictures that were handed in earlier don't go out again. */
export const uploadedIds = (tiles: Tile[]) => storedFiles(tiles.filter(({ file }) => file)).map(({ id }) => id)
