import { messageOf } from '@/api'
import { asPicture, generalUpload, upload } from '@/api/uploads'
import { choosePhotos, chooseSource } from '@/runtime/media/choose'
import { isHeldBack, mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { dateText } from '@/runtime/text/values'

/** One paper after the other: what is read late would take the place of a newer picture. */
async function photographs(count: number): Promise<File[]> {
  if (isHeldBack()) return []
  const source = await chooseSource()
  return source ? choosePhotos({ count, ...source }) : []
}

/** One picture of a paper, from the camera or the album; undefined when the user takes none. */
export const photograph = async (): Promise<File | undefined> => (await photographs(1))[0]

export interface Photo {
  url: string
  /** When the server got it: "2026/05/09 14:30:00". */
  time?: string | null
}

/** Asks for photos that nobody has to read, and sends them. `take` gets each one that the server has. */
export async function addPhotos(take: (photo: Photo) => void, count = 1): Promise<void> {
  const photos = await photographs(count)
  if (!photos.length) return
  const uncover = mask('正在处理', { holds: true })
  const failures: string[] = []
  for (const [at, file] of photos.entries()) {
    try {
      const { url, updateTime } = await upload(generalUpload, file, { form: asPicture })
      take({ url, time: dateText(updateTime, 'YYYY/MM/DD HH:mm:ss') })
    } catch (error) {
      report(error)
      failures.push(photos.length > 1 ? `第${at + 1}张上传失败：${messageOf(error)}` : messageOf(error, '操作失败！'))
    }
  }
  uncover()
  if (failures.length) toast(failures.join('\n'), 5000)
  else toast('操作成功！')
}
