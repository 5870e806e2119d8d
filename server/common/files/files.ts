import { answer, answerPath, refuse, table, type Call, type Row } from '../../core'
import { here } from '../../core/pictures'
import { limits } from '../../limits'

/** A file that somebody sent. Other records keep its id or its address. */
interface PracticeFile extends Row {
  name: string
  /** Part of its address. Pictures are fetched without a login, so the address must be one that nobody can guess. */
  key: string
  type: string
  size: number
  /** Base64: everything lives in one file of JSON. */
  content: string
  employeeId: number
  time: string
}

export const files = table<PracticeFile>('files', { from: 900_001 })

export interface KeptFile {
  id: number
  url: string
  updateTime: string
}

const ending = (name: string) => /\.\w{1,5}$/.exec(name)?.[0].toLowerCase() ?? ''

const publicName = ({ id, key, name }: PracticeFile) => `${id}-${key}${ending(name)}`

/** The file whose address ends in `name`. */
export function fileNamed(name: string): PracticeFile | undefined {
  const file = files.get(parseInt(name))
  return file && publicName(file) === name ? file : undefined
}

/** The address of a stored file; "" when there is none. */
export function fileUrl(id: unknown): string {
  const file = files.get(id)
  return file ? `${here}/files/${publicName(file)}` : ''
}

export const isOwnFile = ({ me }: Call, fileId: unknown): boolean => files.get(fileId)?.employeeId === me.id

/** The address of a picture that the caller has uploaded; any other is refused. */
export const ownPicture = (call: Call, fileId: unknown): string =>
  isOwnFile(call, fileId) ? fileUrl(fileId) : refuse('图片不存在，请重新上传')

export const ownPictures = (call: Call, fileIds: unknown[]): string[] => fileIds.map((id) => ownPicture(call, id))

export interface Photo {
  id: number
  url: string
}

/** The photos behind ids that were sent: those that the record has already, or the caller's own uploads. */
export const sentPhotos = (call: Call, ids: unknown[], known: Photo[] = []): Photo[] =>
  [...new Set(ids.map(Number))].map((id) => known.find((one) => one.id === id) ?? { id, url: ownPicture(call, id) })

/** Keeps the file that came with a request, whatever its field is called, or one that was made of its fields. */
export function keepFile(call: Call, file = call.files[0]): KeptFile {
  if (!file?.bytes.length) refuse('请选择要上传的文件')
  if (file.bytes.length > limits.fileMegabytes * 2 ** 20) refuse(`文件不能超过${limits.fileMegabytes}M`)
  const { id, time } = files.add({
    name: file.name,
    key: crypto.randomUUID(),
    type: file.type,
    size: file.bytes.length,
    content: base64(file.bytes),
    employeeId: call.who?.id ?? 0,
    time: call.moment,
  })
  return { id, url: fileUrl(id), updateTime: time }
}

function base64(bytes: Uint8Array): string {
  const part = 0x8000
  let text = ''
  for (let at = 0; at < bytes.length; at += part) text += String.fromCharCode(...bytes.subarray(at, at + part))
  return btoa(text)
}

export const contentOf = ({ content }: PracticeFile) => Uint8Array.from(atob(content), (letter) => letter.charCodeAt(0))

answerPath('POST /system/file/uploadFile', keepFile)
answerPath('POST /system/file/uploadQiNiuFileWithoutWaterMark', keepFile)
answerPath('POST /file/uploadQiNiuFile', keepFile)
answerPath('POST /file/uploadQiNiuFileWithoutWaterMark', keepFile, { sealed: true })
answerPath('POST /user/workAttendance/uploadQiNiuYun', keepFile)
answerPath('POST /contract/applyUnilateral/uploadImg', (call) => [keepFile(call).url])
answer({ uploadQiNiuFile: keepFile })
/** People who apply to join have no login yet. */
for (const kind of ['uploadFrontIdcardPicture', 'uploadBackIdcardPicture', 'uploadBankCardPicture'])
  answerPath(`POST /report/${kind}`, keepFile, { anyone: true })
