/** Enough for a voice; a minute takes 2 MB. */
const rate = 16_000
const headLength = 44

/** A recording as a file that every phone plays: one channel, uncompressed. */
export async function toWave(recording: Blob, name: string): Promise<File> {
  // What it reads comes at its own rate.
  const reader = new OfflineAudioContext(1, 1, rate)
  const sound = await reader.decodeAudioData(await recording.arrayBuffer())
  const samples = sound.getChannelData(0)
  const file = new DataView(new ArrayBuffer(headLength + samples.length * 2))
  writeHead(file, samples.length * 2)
  for (const [index, sample] of samples.entries()) file.setInt16(headLength + index * 2, Math.max(-1, Math.min(1, sample)) * 0x7fff, true)
  return new File([file], name, { type: 'audio/wav' })
}

function writeHead(file: DataView, length: number): void {
  const text = (at: number, letters: string) => [...letters].forEach((letter, index) => file.setUint8(at + index, letter.charCodeAt(0)))
  text(0, 'RIFF')
  file.setUint32(4, headLength - 8 + length, true)
  text(8, 'WAVEfmt ')
  file.setUint32(16, 16, true)
  // Uncompressed, one channel.
  file.setUint16(20, 1, true)
  file.setUint16(22, 1, true)
  file.setUint32(24, rate, true)
  file.setUint32(28, rate * 2, true)
  file.setUint16(32, 2, true)
  file.setUint16(34, 16, true)
  text(36, 'data')
  file.setUint32(40, length, true)
}
