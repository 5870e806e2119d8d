import { toast } from '@/runtime/questions/notices'
import { saveToAlbum } from './album'
import { askForAlbum, isAlbumRefusal } from './album-permission'

/** Saves a picture and says `done`. Where the app may not use the album, it leads to the permission and answers false. */
export async function saveOrAskForAlbum(picture: string | Blob, done = ''): Promise<boolean> {
  try {
    await saveToAlbum(picture)
  } catch (error) {
    if (!isAlbumRefusal(error)) throw error
    void askForAlbum()
    return false
  }
  if (done) toast(done)
  return true
}
