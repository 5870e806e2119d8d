/** Two tones as a sound file, higher from channel to channel. @param {number} step */
export function chime(step) {
  const rate = 16_000
  const samples = Int16Array.from({ length: rate * 0.6 }, (_, index) => {
    const [second, later] = [index / rate, index / rate > 0.2]
    const pitch = 523 * 2 ** ((step * 2 + (later ? 4 : 0)) / 12)
    // The fading starts afresh with the second tone, at 0.2 seconds, when the first is down to
    // about 30%. The peak of 12,000 stays well within 16 bits.
    return 12_000 * Math.sin(2 * Math.PI * pitch * second) * Math.exp(-6 * (later ? second - 0.2 : second))
  })
  const head = Buffer.alloc(44)
  head.write('RIFF')
  head.writeUInt32LE(36 + samples.byteLength, 4)
  head.write('WAVEfmt ', 8)
  for (const [place, value] of [
    [16, 16],
    [24, rate],
    [28, rate * 2],
    [40, samples.byteLength],
  ])
    head.writeUInt32LE(value ?? 0, place)
  for (const [place, value] of [
    [20, 1],
    [22, 1],
    [32, 2],
    [34, 16],
  ])
    head.writeUInt16LE(value ?? 0, place)
  head.write('data', 36)
  // Goes by way of `samples.buffer` to keep both bytes of each sample; `Buffer.from(samples)`
  // would cut every one to a single byte.
  return Buffer.concat([head, Buffer.from(samples.buffer)])
}
