import { catalogue, type CatalogueName } from '../../src/api/catalogue'
import { mainCity, headOffice } from '../../src/api/codes/places'
import { functions, type FunctionName } from '../../src/api/functions'
import { readOperation } from '../../src/api/operation'
import { decrypt } from '../../src/api/password'
import type { Replies } from '../../src/api/replies'
import type { FieldOf, Requests } from '../../src/api/requests'
import { dayText, padded, timeText } from './time'

/** A reply that the server gives instead of data: 401 ends the login, any other code is a refusal with a message. */
export class Refused extends Error {
  constructor(
    message: string,
    readonly code = 500,
    readonly data: unknown = null,
  ) {
    super(message)
  }
}

export function refuse(message: string, code?: number, data?: unknown): never {
  throw new Refused(message, code, data)
}

/** Who is behind a token. What else is known of him is added where people are kept. */
export interface Caller {
  id: number
  cityId: number
}

/** One request, as a handler reads it: `Field` names what its operation is sent. */
export class Call<Field extends string = string> {
  constructor(
    /** What the app sent, whichever way it travelled. Values of forms and queries are texts. */
    readonly data: Record<string, unknown>,
    readonly now: Date,
    readonly headers: Headers,
    /** The employee behind the token, where an operation needs no login. */
    readonly who: Caller | undefined,
    readonly files: { field: string; name: string; type: string; bytes: Uint8Array }[] = [],
  ) {
    if (Number(data.cityId) === headOffice) delete data.cityId
  }

  /** The employee behind the token. */
  get me(): Caller {
    return this.who ?? refuse('登陆失效，请重新登陆', 401)
  }

  get cityId(): number {
    return Number(this.data.cityId) || Number(this.who?.cityId) || mainCity
  }

  get today(): string {
    return dayText(this.now)
  }

  get moment(): string {
    return timeText(this.now)
  }

  /** "" for whatever stands for no value. */
  text(name: Field): string {
    const value = this.data[name]
    return value === undefined || value === null || value === 'undefined' || value === 'null' ? '' : String(value).trim()
  }

  /** 0 when there is none. */
  number(name: Field): number {
    return Number(this.text(name)) || 0
  }

  /** A month, day or moment with its leading zeros, fit to be compared with stored ones; "" when there is none. */
  day(name: Field): string {
    return padded(this.text(name))
  }

  /** A list of plain values: in a form or query joined by ",", never JSON text. */
  list<T = string>(name: Field): T[] {
    const value = this.data[name]
    if (Array.isArray(value)) return value as T[]
    const text = this.text(name)
    if (text.startsWith('[')) refuse(`${name}格式错误`)
    return (text ? text.split(',') : []) as T[]
  }

  /** A list that has to come as JSON text; in a JSON body its records may come as they are. */
  listIn<T = string>(name: Field): T[] {
    const value = this.data[name]
    if (Array.isArray(value)) return value as T[]
    try {
      const list: unknown = JSON.parse(this.text(name) || '[]')
      if (Array.isArray(list)) return list as T[]
    } catch {
      // Refused as any other text is.
    }
    refuse(`${name}格式错误`)
  }

  /** The fields of these names as texts; without names, all that were sent. */
  texts<Name extends Field = Field>(names?: readonly Name[]): Record<Name, string> {
    return Object.fromEntries((names ?? (Object.keys(this.data) as Name[])).map((name) => [name, this.text(name)])) as Record<Name, string>
  }

  /** A record inside the request, to be read as the request itself is. */
  inner(record: unknown): Call {
    return new Call({ ...(record as object) }, this.now, this.headers, this.who)
  }

  /** The records of a list, each to be read as the request itself is. */
  records(name: Field): Call[] {
    return this.listIn<unknown>(name).map((record) => this.inner(record))
  }

  /** The one of `allowed` that was sent under `name`; refuses the request with `message` when it is none of them. */
  oneOf<const T extends string | number>(name: Field, allowed: readonly T[], message: string): T {
    return allowed.find((one) => String(one) === this.text(name)) ?? refuse(message)
  }

  /** A field that travels encrypted: phone numbers, passwords, codes, ID numbers. "" when there is none. */
  secret(name: Field): string {
    try {
      return decrypt(this.text(name).replaceAll(' ', '+')).trim()
    } catch {
      refuse(`${name}未加密或密钥不符`)
    }
  }

  /** The text under `name`; refuses the request with `message` when it is missing. */
  need(name: Field, message = `缺少参数${name}`): string {
    return this.text(name) || refuse(message)
  }
}

/** Who did something, and when. */
export interface Doing {
  by: number
  now: Date
}

export const doing = (call: Call): Doing => ({ by: call.me.id, now: call.now })

type Handler = (call: Call) => unknown
/** What a handler returns for a reply. Whatever may be null can be undefined here: it goes as null. */
type Returned<T> = T extends object ? { [Field in keyof T]: Returned<T[Field]> } : T extends null ? null | undefined : T
/** Handlers by the names of their operations, each held to what its operation answers. */
type Handlers<Name extends string> = { [N in Name]?: (call: Call<FieldOf<N>>) => N extends keyof Replies ? Returned<Replies[N]> : unknown }
/** A function that stands elsewhere has to name its operation: `call: Call<FieldOf<'saveKey'>>`. A plain `Call` would read any field. */
type Held<Given, Name> = { [N in keyof Given]: N extends Name ? (N extends keyof Requests ? NamesIts<N, Given[N]> : unknown) : never }
type NamesIts<Name extends string, Given> = Given extends () => unknown
  ? unknown
  : Given extends (call: Call<infer Field>) => unknown
    ? string extends Field
      ? `${Name} reads a plain Call: it takes Call<FieldOf<'${Name}'>>`
      : unknown
    : unknown
interface Options {
  /** Answered without a login. */
  anyone?: boolean
  /** The whole reply travels encrypted, written as JSON twice. */
  sealed?: boolean
  /** Its refusals travel so. */
  sealedRefusals?: boolean
}
interface Answer extends Options {
  handler: Handler
}
const answers = new Map<string, Answer>()

const key = (method: string, path: string) => `${method} ${path.replace(/\/+/g, '/')}`

function put(operation: string, handler: Handler, options: Options = {}) {
  const { method, path } = readOperation(operation)
  const name = key(method, path)
  // While developing, a changed file puts its answers anew.
  if (import.meta.env.MODE === 'test' && (answers.get(name)?.handler ?? handler) !== handler) throw new Error(`Two files answer ${name}`)
  answers.set(name, { handler, ...options })
}

/** Answers operations of the catalogue (`api.…` in the app). What a handler returns is the reply's `data`. */
export function answer<Given extends Handlers<CatalogueName>>(handlers: Given & Held<Given, CatalogueName>, options?: Options): void {
  for (const [name, handler] of Object.entries(handlers)) put(catalogue[name as CatalogueName], handler, options)
}

/** Answers operations of the function lists (`request.…` in the app). */
export function answerRequest<Given extends Handlers<FunctionName>>(handlers: Given & Held<Given, FunctionName>, options?: Options): void {
  for (const [name, handler] of Object.entries(handlers)) put(functions[name as FunctionName], handler, options)
}

/** Answers a path that has no operation name: uploads and recognition. */
export function answerPath(path: `${'GET' | 'POST'} ${string}`, handler: Handler, options?: Options): void {
  put(path, handler, options)
}

export const answerFor = (method: string, path: string): Answer | undefined => answers.get(key(method, path))
