/** Tones of each sound: pitch in hertz, start and length in seconds. */
const sounds = {
  message: [
    [880, 0, 0.12],
    [1175, 0.1, 0.25],
  ],
  ring: [0, 0.9].flatMap((start) => [
    [659, start, 0.22],
    [784, start + 0.2, 0.22],
    [988, start + 0.4, 0.4],
  ]),
} satisfies Record<string, number[][]>

let context: AudioContext | undefined

/** Browsers are silent until the user has touched the page, so the first touch makes the sounds ready. */
export function allowSound(): void {
  window.addEventListener('pointerdown', () => (context ??= new AudioContext()), { once: true })
}

/** Plays a sound of the app. Returns how to stop it. */
export function play(name: keyof typeof sounds): () => void {
  if (!context) return () => {}
  void context.resume()
  const volume = context.createGain()
  volume.connect(context.destination)
  const now = context.currentTime
  for (const [pitch = 0, start = 0, length = 0] of sounds[name]) {
    const tone = context.createOscillator()
    const fade = context.createGain()
    tone.frequency.value = pitch
    fade.gain.setValueAtTime(0.25, now + start)
    fade.gain.exponentialRampToValueAtTime(0.001, now + start + length)
    tone.connect(fade).connect(volume)
    tone.start(now + start)
    tone.stop(now + start + length)
  }
  return () => volume.disconnect()
}
