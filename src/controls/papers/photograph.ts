import { generalUpload, upload } from '@/api'
import { submit } from '@/controls/forms/submit'
import { choosePhotos, chooseSource } from '@/runtime/media/files'
import { dateText } from '@/runtime/text/values'

async function photographs(count: number): Promise<File[]> {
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
  const send = submit((file: File) => upload(generalUpload, file, { form: { type: 1, needNoWatermark: false } }), {
    busy: '正在处理',
    done: '操作成功！',
    otherwise: '操作失败！',
    then: ({ url, updateTime }) => take({ url, time: dateText(updateTime, 'YYYY/MM/DD HH:mm:ss') }),
  })
  // The success of a later one would wipe out the word of a failure.
  for (const file of await photographs(count)) if (!(await send(file))) return
}
