import { BarcodeDetector, prepareZXingModule } from 'barcode-detector/ponyfill'
import reader from 'zxing-wasm/reader/zxing_reader.wasm?url'

// The reader is part of the app: nothing is loaded from outside.
prepareZXingModule({ overrides: { locateFile: () => reader } })
const detector = new BarcodeDetector({ formats: ['qr_code'] })

/** The text of the QR code in a picture, or in what a camera sees. */
export async function readCode(picture: Blob | HTMLVideoElement): Promise<string | undefined> {
  const [code] = await detector.detect(picture)
  return code?.rawValue
}
