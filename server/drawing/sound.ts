/** Somebody murmuring for so many seconds, as a WAV file: 8,000 samples a second of one byte. */
export function murmur(seconds: number): Uint8Array<ArrayBuffer> {
  const rate = 8000
  // Between 1 and 60 seconds, so at most 480,000 samples.
  const length = Math.round(rate * Math.min(60, Math.max(1, seconds)))
  const bytes = new Uint8Array(44 + length)
  const view = new DataView(bytes.buffer)
  const word = (at: number, letters: string) => bytes.set(new TextEncoder().encode(letters), at)
  word(0, 'RIFF')
  // RIFF counts what follows this field: the 44 bytes of header less 8, plus the samples.
  view.setUint32(4, 36 + length, true)
  word(8, 'WAVEfmt ')
  view.setUint32(16, 16, true)
  view.setUint16(20, 1, true)
  view.setUint16(22, 1, true)
  view.setUint32(24, rate, true)
  // Bytes a second, equal to the rate because a sample is one byte on one channel.
  view.setUint32(28, rate, true)
  view.setUint16(32, 1, true)
  view.setUint16(34, 8, true)
  word(36, 'data')
  view.setUint32(40, length, true)
  for (let at = 0; at < length; at++) {
    const time = at / rate
    const syllable = Math.abs(Math.sin(time * 9)) * (Math.sin(time * 2.3) > -0.6 ? 1 : 0)
    const pitch = 2 * Math.PI * (150 + 25 * Math.sin(time * 3.1)) * time
    // 128 is silence in 8-bit WAV. The waves add up to 1.8 at most, so samples stay within 56 and
    // 200.
    bytes[44 + at] = 128 + 40 * syllable * (Math.sin(pitch) + 0.5 * Math.sin(2 * pitch) + 0.3 * Math.sin(5 * pitch))
  }
  return bytes
}
