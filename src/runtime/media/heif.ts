// oxlint-disable-next-line import/default -- `&url` gives the file's address
import reader from './heif-worker?worker&url'

/** The pixels of a photo in HEIF, for phones that can't show it themselves. Throws when it can't be read. */
export async function pixelsOfHeif(photo: Blob): Promise<ImageData> {
  const worker = new Worker(reader, { type: 'module' })
  try {
    return await new Promise((resolve, reject) => {
      const fail = () => reject(new Error('This photo can’t be read'))
      worker.onmessage = ({ data }: MessageEvent<ImageData | null>) => (data ? resolve(data) : fail())
      worker.onerror = fail
      worker.postMessage(photo)
    })
  } finally {
    worker.terminate()
  }
}
