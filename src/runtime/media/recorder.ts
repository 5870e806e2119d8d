import { toWave } from './wave'

/** What the microphone has taken up. */
export interface Recording {
  file: File
  /** Milliseconds. */
  duration: number
}

export interface Recorder {
  stop: () => void
  /** Settles when the recording has ended, by `stop` or by its time. */
  done: Promise<Recording>
}

/** What every phone plays. Without its codec, many web views put another one into the same kind of file, and iPhones stay silent. */
const aac = 'audio/mp4;codecs=mp4a.40.2'

/** Records for `longest` milliseconds at most. Throws when there is no microphone, or the user doesn't allow it. */
export async function startRecorder(longest: number): Promise<Recorder> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: { channelCount: 1, sampleRate: 44_100 } })
  const knowsAac = MediaRecorder.isTypeSupported(aac)
  const recorder = new MediaRecorder(stream, { mimeType: knowsAac ? aac : '', audioBitsPerSecond: 192_000 })
  const parts: Blob[] = []
  const begun = Date.now()
  const stop = () => recorder.state === 'recording' && recorder.stop()
  const limit = setTimeout(stop, longest)

  const done = new Promise<Recording>((resolve) => {
    recorder.ondataavailable = ({ data }) => parts.push(data)
    recorder.onstop = async () => {
      const duration = Math.min(Date.now() - begun, longest)
      clearTimeout(limit)
      for (const track of stream.getTracks()) track.stop()
      const file = new File(parts, `${begun}.m4a`, { type: 'audio/mp4' })
      // One that ended before it had begun can't be read, and isn't sent.
      resolve({ file: knowsAac ? file : await toWave(file, `${begun}.wav`).catch(() => file), duration })
    }
  })
  recorder.start()
  return { stop, done }
}
