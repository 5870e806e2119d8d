/** The picture in a file, as `createImageBitmap` gives it. */
export async function pictureOf(file: Blob): Promise<HTMLImageElement & Pick<ImageBitmap, 'close'>> {
  const picture = new Image()
  picture.src = URL.createObjectURL(file)
  const close = () => URL.revokeObjectURL(picture.src)
  try {
    await picture.decode()
  } catch (error) {
    close()
    throw error
  }
  return Object.assign(picture, { close })
}
