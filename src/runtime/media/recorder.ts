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

/** What phones can play, the one that all of them know first. */
const kinds = ['audio/mp4', 'audio/webm']

/** Records for `longest` milliseconds at most. Throws when there is no microphone, or the user doesn't allow it. */
export async function startRecorder(longest: number): Promise<Recorder> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: { channelCount: 1, sampleRate: 44_100 } })
  const type = kinds.find((kind) => MediaRecorder.isTypeSupported(kind)) ?? ''
  const recorder = new MediaRecorder(stream, { mimeType: type, audioBitsPerSecond: 192_000 })
  const parts: Blob[] = []
  const begun = Date.now()
  const stop = () => recorder.state === 'recording' && recorder.stop()
  const limit = setTimeout(stop, longest)

  const done = new Promise<Recording>((resolve) => {
    recorder.ondataavailable = ({ data }) => parts.push(data)
    recorder.onstop = () => {
      clearTimeout(limit)
      for (const track of stream.getTracks()) track.stop()
      const name = `${begun}.${type === 'audio/webm' ? 'webm' : 'm4a'}`
      resolve({ file: new File(parts, name, { type }), duration: Math.min(Date.now() - begun, longest) })
    }
  })
  recorder.start()
  return { stop, done }
}
