import { create } from 'qrcode'

/** A module is one byte of a picture with one bit for a pixel. */
const pixelsPerModule = 8
const margin = 3

const fourBytes = (value: number) => [24, 16, 8, 0].map((shift) => (value >>> shift) & 0xff)
const letters = (text: string) => [...text].map((letter) => letter.charCodeAt(0))

function crc32(bytes: number[]): number {
  let crc = -1
  for (const byte of bytes) {
    crc ^= byte
    for (let bit = 0; bit < 8; bit++) crc = (crc >>> 1) ^ (crc & 1 ? 0xedb88320 : 0)
  }
  return ~crc
}

function adler32(bytes: number[]): number {
  let [low, high] = [1, 0]
  for (const byte of bytes) {
    low = (low + byte) % 65_521
    high = (high + low) % 65_521
  }
  return (high << 16) | low
}

/** A zlib stream of one block that is not compressed, which holds 65,535 bytes at most. */
function stored(bytes: number[]): number[] {
  const length = [bytes.length & 0xff, bytes.length >> 8]
  return [0x78, 0x01, 0x01, ...length, ...length.map((byte) => byte ^ 0xff), ...bytes, ...fourBytes(adler32(bytes))]
}

function chunk(type: string, data: number[]): number[] {
  const body = [...letters(type), ...data]
  return [...fourBytes(data.length), ...body, ...fourBytes(crc32(body))]
}

/** A text as short as a link, as a QR code in a PNG file. */
export function qrPng(text: string): Uint8Array {
  const { modules } = create(text)
  const places = Array.from({ length: modules.size + 2 * margin }, (_, index) => index - margin)
  const inside = (place: number) => place >= 0 && place < modules.size
  const lines = places.flatMap((row) => {
    const unfiltered = [0, ...places.map((column) => (inside(row) && inside(column) && modules.get(row, column) ? 0 : 0xff))]
    return Array.from({ length: pixelsPerModule }, () => unfiltered).flat()
  })
  const side = fourBytes(places.length * pixelsPerModule)
  const oneBitGrey = [1, 0, 0, 0, 0]
  return Uint8Array.from([
    ...letters('\x89PNG\r\n\x1a\n'),
    ...chunk('IHDR', [...side, ...side, ...oneBitGrey]),
    ...chunk('IDAT', stored(lines)),
    ...chunk('IEND', []),
  ])
}
