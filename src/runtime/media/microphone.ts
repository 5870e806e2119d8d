import { refusalIn, type Refused } from './permission'

/** Has the phone ask whether the app may use the microphone, without recording anything. Answers only a refusal. */
export async function askForMicrophone(): Promise<Refused | undefined> {
  try {
    for (const track of (await navigator.mediaDevices.getUserMedia({ audio: true })).getTracks()) track.stop()
    return undefined
  } catch (error) {
    return refusalIn(error, 'microphone')
  }
}
