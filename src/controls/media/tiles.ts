import type { StoredFile } from '@/api'

/**
 * A photo or video of a form, with its own state. What a record already has is one as it stands:
 * `photos.value = customer.files`.
 */
export interface Tile extends Partial<StoredFile> {
  /** What the user picked. */
  file?: File
  /** How much of it has gone out, in percent. */
  progress?: number
  /** Why the server did not take it. */
  error?: string
}

/** Still to be sent, or refused. A draft that comes back from the storage has lost its files. */
export const isWaiting = ({ file, progress }: Tile): boolean => file instanceof File && progress !== 100

/** What the server has of them: `storedFiles(photos.value).map(({ id }) => id)`. */
export const storedFiles = (tiles: Tile[]): StoredFile[] =>
  tiles.filter((tile): tile is Tile & StoredFile => Boolean(tile.url) && !isWaiting(tile))

/** The `error` of a tile when the server gave no reason. */
export const uploadFailed = '上传失败，请重试'
