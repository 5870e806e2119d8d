import { generalUpload, upload, type StoredFile } from '@/api'
import { submit } from '@/controls/forms/submit'
import { photograph } from '@/controls/papers/photograph'

/** Asks for one photo and sends it. `take` gets it whenever the server has it, whatever was tapped meanwhile. */
export async function addPhoto(take: (stored: StoredFile) => void): Promise<void> {
  const photo = await photograph()
  if (!photo) return
  const send = async () => take(await upload(generalUpload, photo, { form: { type: 1, needNoWatermark: false } }))
  await submit(send, { busy: '正在处理', done: '操作成功！', otherwise: '操作失败！' })()
}
