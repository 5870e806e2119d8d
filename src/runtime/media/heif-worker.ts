/** Reads photos in HEIF beside the app: it takes a while, and older web views let only workers start such a large reader. */
import load from 'libheif-js/libheif-wasm/libheif-bundle.mjs'

/** More would take gigabytes, and the phone would end the app. */
const mostPixels = 30_000_000

async function pixelsOf(photo: Blob): Promise<ImageData | null> {
  const { HeifDecoder } = load()
  const [image] = new HeifDecoder().decode(await photo.arrayBuffer())
  if (!image || image.get_width() * image.get_height() > mostPixels) return null
  const pixels = new ImageData(image.get_width(), image.get_height())
  return new Promise((resolve) => image.display(pixels, resolve))
}

self.onmessage = async ({ data }: MessageEvent<Blob>) => self.postMessage(await pixelsOf(data).catch(() => null))
