import { asPicture, upload } from '@/api/uploads'
import { files } from '@/runtime/media/files'

/** Sends a photo for the attendance. The answer stands for the photo where only a text can be kept. */
export async function sendFace(photo: File): Promise<string> {
  await upload('user/workAttendance/uploadQiNiuYun', photo, { field: 'img', form: asPicture, reads: true })
  return files.keep(photo)
}
