import { sendHttp, type HttpReply } from '../runtime/network/http'
import { settings } from '../settings'
import { fileTypes } from './codes/files'
import { loginHeaders, identity } from './identity'
import { accept, addressOf, canArrive, form, isServerRefusal, readReply, Refusal, type Data, type Reply } from './send'
import { timeStamp } from './stamp'

export interface StoredFile {
  id: number
  url: string
  updateTime?: string
}

interface UploadOptions {
  /** Name of the file's field. */
  field?: string
  /** Further fields. */
  form?: Data
  progress?: (share: number) => void
  /** Largest size in bytes. */
  maxSize?: number
  /** It changes no record: it reads a paper, compares a face, or keeps what belongs to nothing yet. So it can be sent again as well. */
  reads?: boolean
}

/** Where a file goes unless somebody wants it elsewhere. */
export const generalUpload = 'system/file/uploadFile'

/**
 * Sends one file to a path of the server, or to a full address; without a file the further fields go alone. Only a reply
 * that accepts it counts as success; everything else throws a `Refusal`.
 */
export async function upload<T = StoredFile>(path: string, file: File | undefined, options: UploadOptions = {}): Promise<T> {
  return (await uploadForReply<T>(path, file, options)).data
}

/** The same for whoever needs the reply's message, too. */
export async function uploadForReply<T>(path: string, file: File | undefined, options: UploadOptions): Promise<Reply<T>> {
  const { field = 'file', progress, maxSize, reads = path === generalUpload } = options
  if (file && maxSize && file.size > maxSize) throw new Refusal(`文件不能超过${Math.round(maxSize / 1024 / 1024)}M`, 413)
  const body = new FormData()
  for (const [name, value] of form(options.form ?? {})) body.append(name, value)
  if (file) body.append(field, file, file.name)
  const token = identity.token
  const mayWrite = !reads && canArrive()
  const headers = { ...loginHeaders(), 'Quindle-Token': token, timeStamp: timeStamp() }
  const reply = await sendHttp({ method: 'POST', url: uploadAddress(path), headers, body, progress })
  const accepted = accept<T>(saysNo(reply) ? { ...reply, status: 200 } : reply, token, mayWrite)
  // What was kept has an address, by which the form names it.
  if (path === generalUpload && !(accepted.data as StoredFile | null)?.url) throw new Refusal('', reply.status)
  return accepted
}

/** Whether an envelope refuses the file. It counts whatever the HTTP status, unless that tells of the login. */
function saysNo({ status, text }: HttpReply): boolean {
  const { responseCode = 200 } = (readReply(text) ?? {}) as Partial<Reply>
  return Number(responseCode) !== 200 && ![401, 402].includes(status)
}

/** The login goes with every upload, so a full address must lie below one of the agency's two servers. */
function uploadAddress(path: string): string {
  if (!/^https?:/i.test(path)) return addressOf(`/${path}`)
  const bases = [settings.baseUrl, settings.joiningPictures].map((base) => new URL(base).href.replace(/\/?$/, '/'))
  const { href } = new URL(path)
  if (!bases.some((base) => href.startsWith(base))) throw new Refusal('不允许上传到该地址', 403)
  return href
}

export interface Recognised<T> {
  /** What was read from the picture; undefined when the user fills the fields in. */
  fields?: T
  /** The stored picture, when it was kept without being read. */
  file?: StoredFile
}

/** The fields that go along with a picture. */
export const asPicture = { type: fileTypes.picture, needNoWatermark: false }

/** The server looked at the picture and said no. A lost connection, a broken server or an ended login say nothing of it. */
const isUnreadable = (error: unknown) => isServerRefusal(error) && ![401, 402].includes(error.code)

/**
 * Reads an ID card or a certificate. Of a picture that cannot be read `keepUnread` decides: it is kept as a plain file, or
 * the answer is empty. Any other failure throws.
 */
export async function recognise<T>(
  path: string,
  file: File,
  { keepUnread, ...options }: UploadOptions & { keepUnread: (refusal: unknown) => boolean | Promise<boolean> },
): Promise<Recognised<T>> {
  try {
    return { fields: await upload<T>(path, file, { ...options, reads: true }) }
  } catch (error) {
    if (!isUnreadable(error)) throw error
    if (!(await keepUnread(error))) return {}
    return { file: await upload(generalUpload, file, { form: asPicture, progress: options.progress }) }
  }
}
