import type { Data } from '@/api'
import type { StoredFile } from '@/api/uploads'
import { toast } from '@/runtime/questions/notices'

/**
 * A photo or video of a form, with its own state. What a record already has is one as it stands:
 * `photos.value = customer.files`.
 */
export interface Tile extends Partial<StoredFile> {
  /** What the user picked. */
  file?: File
  /** Where the file waits until the server has it: a draft holds this text in its place. */
  kept?: string
  /** The further fields that it goes out with: what was chosen when it was picked. */
  form?: Data
  /** How much of it has gone out, in percent. */
  progress?: number
  /** Why the server did not take it. */
  error?: string
}

/** Still to be sent, or refused. */
export const isWaiting = ({ file, kept, progress }: Tile): boolean => (file instanceof File || Boolean(kept)) && progress !== 100

/** A rule for `check`: nothing that is in sight would be left behind. Every form with a `UUpload` has it. */
export const allUploaded = (...lists: Tile[][]): true | string => !lists.flat().some(isWaiting) || '有图片未上传成功，请重试或删除'

/** What the server has of them. */
export const storedFiles = (tiles: Tile[]): StoredFile[] =>
  tiles.filter((tile): tile is Tile & StoredFile => Boolean(tile.url) && !isWaiting(tile))

export const storedIds = (tiles: Tile[]) => storedFiles(tiles).map(({ id }) => id)

/** The addresses of pictures as replies list them. */
export const addressesOf = (pictures: { url?: string | null }[] | null | undefined): string[] =>
  Array.isArray(pictures) ? pictures.flatMap(({ url }) => url || []) : []

/** A `before-upload` for pictures that may be sent in their original size. */
export function isBelow20M({ size }: File): boolean {
  const small = size < 20 * 2 ** 20
  if (!small) toast('只能上传20M以内的图片，请不要勾选原图上传', 3000)
  return small
}

/** The `error` of a tile when the server gave no reason. */
export const uploadFailed = '上传失败，请重试'
