/** A picture of the outside platform, without its watermark. */
export interface TranscribedImage {
  /** A JPEG. */
  imgBase64: string
  /** Its category, as that platform names it. */
  type: string | number | null
}

export interface Panorama {
  front: string | null
}

export const base64ToPath = (base64: string): string => `data:image/jpg;base64,${base64.replace(/[\r\n]/g, '')}`

export interface ListedImage {
  url: string
  /** Its place in the whole list. */
  idx: number
}

const rank = (key: string) => (/^\d+$/.test(key) ? Number(key) : Number.MAX_SAFE_INTEGER)

/** Numbered categories come first, in rising order; named ones follow as they appear. */
export function byCategory(list: TranscribedImage[]): { key: string; arr: ListedImage[] }[] {
  const keyOf = ({ type }: TranscribedImage) => String(type ?? '其他')
  return [...new Set(list.map(keyOf))]
    .sort((one, other) => rank(one) - rank(other))
    .map((key) => ({ key, arr: list.flatMap((image, index) => (keyOf(image) === key ? [{ url: image.imgBase64, idx: index }] : [])) }))
}
