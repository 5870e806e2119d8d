import { deflateSync } from 'node:zlib'

/** A PNG file without transparency. @param {{ width: number, height: number, pixels: Uint8Array }} picture in red, green, blue and alpha */
export function opaquePng({ width, height, pixels }) {
  // Each line begins with the number of its filter, which is none.
  const lines = Buffer.alloc(height * (width * 3 + 1))
  for (let from = 0, to = 0; from < pixels.length; from += 4) {
    if (from % (width * 4) === 0) to++
    for (let colour = 0; colour < 3; colour++) lines[to++] = pixels[from + colour] ?? 0
  }
  const head = Buffer.alloc(13)
  head.writeUInt32BE(width)
  head.writeUInt32BE(height, 4)
  head.set([8, 2], 8)
  return Buffer.concat([Buffer.from('89504e470d0a1a0a', 'hex'), part('IHDR', head), part('IDAT', deflateSync(lines)), part('IEND')])
}

/** @param {string} kind */
function part(kind, content = Buffer.alloc(0)) {
  const whole = Buffer.concat([Buffer.alloc(4), Buffer.from(kind), content, Buffer.alloc(4)])
  whole.writeUInt32BE(content.length)
  whole.writeUInt32BE(checksum(whole.subarray(4, -4)), whole.length - 4)
  return whole
}

/** CRC-32. @param {Uint8Array} bytes */
function checksum(bytes) {
  let sum = ~0
  for (const byte of bytes) {
    sum ^= byte
    for (let bit = 0; bit < 8; bit++) sum = (sum >>> 1) ^ (sum & 1 ? 0xedb88320 : 0)
  }
  return ~sum >>> 0
}
