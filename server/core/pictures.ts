/** Pictures are drawn when somebody looks: a record holds only which one. */
export type PictureKind = 'house' | 'room' | 'plan' | 'portrait' | 'icon' | 'welcome' | 'paper' | 'map' | 'sticker' | 'goods' | 'team'

/** Addresses of the practice server are stored with this mark; a reply carries the real address in its place. */
export const here = 'practice:/'

/** These stand for photos, and come as pixels. */
const photos: PictureKind[] = ['house', 'room']

/** The address of the drawn picture `number` of a kind; `text` is written on it where the kind has room for it. */
export const picture = (kind: PictureKind, number: number | string, text = '') =>
  `${here}/pictures/${kind}/${number}.${photos.includes(kind) ? 'png' : 'svg'}${text && `?text=${encodeURIComponent(text)}`}`
