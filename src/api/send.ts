import { sendHttp, type HttpReply } from '../runtime/network/http'
import { settings } from '../settings'
import { withoutHoles } from './holes'
import { identity } from './identity'
import { readOperation } from './operation'
import { decrypt } from './password'

export type Data = Record<string, unknown>

/** What the server answers to everything. */
export interface Reply<T = unknown> {
  responseCode: number
  responseMessage: string
  data: T
}

/** The only way in which a request fails: its message can always be shown to the user. */
export class Refusal extends Error {
  override name = 'Refusal'
  /** The server gave no message of its own. */
  readonly wordless: boolean

  constructor(
    message: string,
    /** The reply's `responseCode`, else the HTTP status; 0 without a network, 408 when the reply took too long. */
    readonly code: number,
    /** The refused reply, when the server gave one. */
    readonly reply?: Reply,
    /** What was sent would have changed something. */
    readonly writes = false,
  ) {
    super(message || unexplained)
    this.wordless = !message
  }
}

const unexplained = '请求失败，请稍后再试或反馈问题'

/** What to say of any error that an operation ended with; `otherwise` where the server gave no message. */
export const messageOf = (error: unknown, otherwise = unexplained): string =>
  error instanceof Refusal && !error.wordless ? error.message : otherwise

/** The server itself said no: the request did not fail on its way. */
export const isServerRefusal = (error: unknown): error is Refusal & { reply: Reply } => error instanceof Refusal && Boolean(error.reply)

/** No reply came, or the gateway got none from the server: what was to be written may be there all the same. */
export const isUnanswered = (error: unknown): error is Refusal =>
  error instanceof Refusal && !error.reply && [0, 408, 502, 504].includes(error.code)

/** It got no answer, and was more than a question: what it writes may be there. */
export const mayHaveArrived = (error: unknown): boolean => isUnanswered(error) && error.writes

/** Without a network nothing that is sent now arrives, and that is certain. */
export const canArrive = (): boolean => globalThis.navigator?.onLine !== false

type Lapse = (kind: 'expired' | 'elsewhere', token: string) => void
let lapsed: Lapse = () => {}

/** Called when a reply says that the login behind `token` has ended, or that the account logged in elsewhere. */
export function onLapse(listener: Lapse): void {
  lapsed = listener
}

/** Sends one operation, written as in the catalogue: "POST json /second/estate/saveEstate". `missing`: what to say of a 404. */
export async function send<T>(operation: string, data: Data, headers: Record<string, string>, missing = ''): Promise<Reply<T>> {
  const { method, json, writes, path } = readOperation(operation)
  const mayWrite = writes && canArrive()
  const url = addressOf(path)
  const type = json ? 'application/json' : 'application/x-www-form-urlencoded'
  const token = identity.token
  const reply = await sendHttp({
    method,
    url: method === 'GET' ? withQuery(url, data) : url,
    headers: { 'content-type': type, ...headers },
    body: method === 'GET' ? undefined : json ? JSON.stringify(data) : form(data).toString(),
  })
  if (reply.status === 404) throw new Refusal(missing, 404)
  return accept<T>(reply, token, mayWrite)
}

/** The base address and a path are joined as texts: a path that begins with "//" must never become a host. */
export const addressOf = (path: string): string => settings.baseUrl.replace(/\/$/, '') + path

const withQuery = (url: string, data: Data) => {
  const query = form(data).toString()
  return query ? `${url}?${query}` : url
}

/**
 * Absent values stay out, null goes as an empty text, and a list of plain values as these joined by ",". Where the server
 * wants such a list as JSON text, the caller writes it.
 */
export function form(data: Data): URLSearchParams {
  const fields = new URLSearchParams()
  for (const [name, value] of Object.entries(data)) if (value !== undefined) fields.set(name, fieldText(value))
  return fields
}

const isRecord = (value: unknown) => typeof value === 'object' && value !== null

function fieldText(value: unknown): string {
  if (Array.isArray(value) && !value.some(isRecord)) return value.join()
  return isRecord(value) ? JSON.stringify(value) : String(value ?? '')
}

/** The reply when the server accepted; a `Refusal` otherwise. `token` is the one that the request went out with. */
export function accept<T>({ status, text }: HttpReply, token: string, writes: boolean): Reply<T> {
  if (status === 401 || status === 402) lapsed(status === 401 ? 'expired' : 'elsewhere', token)
  if (status === 401) throw new Refusal(token ? '登陆失效，请重新登陆' : '', status)
  if (status === 500) throw new Refusal('服务异常，请稍后再试或反馈问题', status)
  if (status < 200 || status > 299) throw new Refusal('', status, undefined, writes)
  const reply = readReply(text) as (Reply<T> & { errMsg?: string }) | undefined
  if (!reply || typeof reply !== 'object') throw new Refusal('', status)
  if (reply.errMsg) throw new Refusal(wordsOf(reply.errMsg), status, reply)
  const responseMessage = wordsOf(reply.responseMessage)
  if (Number(reply.responseCode) !== 200) throw new Refusal(responseMessage, Number(reply.responseCode), reply)
  // Where the server has nothing to tell, it may leave the field out.
  return { ...reply, responseMessage, data: withoutHoles(reply.data ?? (null as T)) }
}

/** What a reply tells the user. A server that has nothing to say may write "null" or blanks. */
const wordsOf = (message: unknown) => (typeof message === 'string' ? message.trim().replace(/^null$/, '') : '')

/** Some replies, refusals above all, come encrypted as a whole and written as JSON twice. */
export function readReply(text: string): unknown {
  // Where the whole reply is one text, an Android phone takes its quotes away, and leaves what is escaped in it.
  const reply = parse(text) ?? parse(`"${text}"`)
  if (reply && typeof reply === 'object') return reply
  try {
    const inner = parse(decrypt(typeof reply === 'string' ? reply : text.trim()))
    return typeof inner === 'string' ? parse(inner) : inner
  } catch {
    return undefined
  }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
