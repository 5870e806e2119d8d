/** Enough to read a certificate, and to fill any phone's screen. */
const longestSide = 2560
const smallEnough = 1024 * 1024

/** A photo that is large in pixels or bytes becomes a smaller JPEG. Whatever can't be drawn stays as it is. */
export async function shrink(photo: File): Promise<File> {
  if (photo.type === 'image/gif' || photo.type === 'image/svg+xml') return photo
  const picture = await createImageBitmap(photo).catch(() => undefined)
  if (!picture) return photo
  try {
    return await redrawn(photo, picture)
  } finally {
    picture.close()
  }
}

async function redrawn(photo: File, picture: ImageBitmap): Promise<File> {
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height))
  if (scale === 1 && photo.size <= smallEnough) return photo

  const canvas = document.createElement('canvas')
  canvas.width = Math.round(picture.width * scale)
  canvas.height = Math.round(picture.height * scale)
  const context = canvas.getContext('2d')
  // An iPhone has room for only so many.
  if (!context) return photo
  // What is transparent would turn black.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(picture, 0, 0, canvas.width, canvas.height)
  const smaller = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.85))
  if (!smaller || smaller.size >= photo.size) return photo
  return new File([smaller], photo.name.replace(/(\.\w+)?$/, '.jpg'), { type: 'image/jpeg', lastModified: photo.lastModified })
}
