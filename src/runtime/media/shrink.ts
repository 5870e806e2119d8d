import { report } from '@/runtime/report'

/** Enough to read a certificate, and to fill any phone's screen. */
const longestSide = 2560
const smallEnough = 1024 * 1024

/** A photo that is large in pixels or bytes becomes a smaller JPEG. Whatever can't be drawn stays as it is. */
export async function shrink(photo: File): Promise<File> {
  if (photo.type === 'image/gif' || photo.type === 'image/svg+xml') return photo
  const picture = await createImageBitmap(photo).catch(() => undefined)
  if (!picture) return photo
  try {
    const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height))
    if (scale === 1 && photo.size <= smallEnough) return photo
    const smaller = await redrawn(photo, picture, scale)
    return smaller && smaller.size < photo.size ? smaller : photo
  } finally {
    picture.close()
  }
}

/**
 * A photo that everybody can see: one in HEIF, as newer cameras save it by themselves, becomes a JPEG. Undefined when it can't
 * be read.
 */
export async function showable(photo: File): Promise<File | undefined> {
  // Its name and type may say otherwise.
  if (!/^ftyp(hei|hev|mif|msf)/.test(await photo.slice(4, 12).text())) return photo
  try {
    const picture = await createImageBitmap(photo).catch(async () => {
      const { pixelsOfHeif } = await import('./heif')
      return createImageBitmap(await pixelsOfHeif(photo))
    })
    return await redrawn(photo, picture).finally(() => picture.close())
  } catch (error) {
    report(error)
    return undefined
  }
}

/** The photo as a JPEG; undefined when the phone has no room to draw it. */
async function redrawn(photo: File, picture: ImageBitmap, scale = 1): Promise<File | undefined> {
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(picture.width * scale)
  canvas.height = Math.round(picture.height * scale)
  const context = canvas.getContext('2d')
  // An iPhone has room for only so many.
  if (!context) return undefined
  // What is transparent would turn black.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(picture, 0, 0, canvas.width, canvas.height)
  const drawn = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.85))
  if (!drawn) return undefined
  return new File([drawn], photo.name.replace(/(\.\w+)?$/, '.jpg'), { type: 'image/jpeg', lastModified: photo.lastModified })
}
