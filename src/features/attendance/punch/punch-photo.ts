import { open } from '@/runtime/navigation/stack'
import { storage } from '@/runtime/storage/storage'

/** A phone short of memory starts the app anew behind the camera. So the storage holds both: the photo, and when it was asked for. */
const [taken, asked] = ['camera_face', 'punch_asked']
const lasting = 10 * 60_000

export function askForPunchPhoto(address: string): void {
  storage.set(asked, Date.now())
  open('camera1', { address })
}

/** The photo of a punch that is still to be sent. One that no tap asked for, or long ago, is none. */
export const waitingPunchPhoto = (): string | undefined =>
  Date.now() - (storage.get<number>(asked) ?? 0) < lasting ? storage.get<string>(taken) : undefined

/** Nobody gets it twice. */
export function takePunchPhoto(): string | undefined {
  const photo = waitingPunchPhoto()
  for (const key of [taken, asked]) storage.remove(key)
  return photo
}
