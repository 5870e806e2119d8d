import type { CatalogueName } from './catalogue'
import type { FunctionName } from './functions'
import { identity, loginHeaders } from './identity'
import type { Replies } from './replies'
import type { Sent } from './requests'
import { Refusal, send, type Data, type Reply } from './send'
import { timeStamp } from './stamp'

export type { CatalogueName } from './catalogue'
export { isServerRefusal, isUnanswered, mayHaveArrived, messageOf, Refusal, type Data, type Reply } from './send'
export { decrypt, encrypt } from './password'

type Operations<Name extends string> = {
  readonly [N in Name]: <Given extends Data>(data?: Sent<N, Given>) => Promise<Reply<N extends keyof Replies ? Replies[N] : unknown>>
}

/** Kept once they are there: importing them again would hold each request back until the browser is done with the tap. */
let catalogue: typeof import('./send-catalogue') | undefined
let functionLists: typeof import('./functions') | undefined

/**
 * The catalogue: `(await api.getCustomerDetail({ customerId })).data`. The user's city goes with every
 * request, in place of a `cityId` of the caller, unless the data carry `needCityId: true`.
 */
export const api = offer<CatalogueName>(async (name, data) => {
  catalogue = await (catalogue ?? import('./send-catalogue').catch(offline))
  return catalogue.sendCatalogue(name, data)
})

/** Whether a reply can be read as a `T`: as with `as`, either may be the narrower one. */
type Reads<Answer, T> = [Answer] extends [T] ? true : [T] extends [Answer] ? true : false

/** The operations whose reply can be read as a `T`. */
export type Answering<T> = {
  [N in CatalogueName]: N extends keyof Replies ? (Reads<Replies[N], T> extends true ? N : never) : N
}[CatalogueName]

/** The same for one of several operations, where the name is only known at run time. */
export const callApi = <T = unknown>(name: Answering<T>, data: Data = {}) => (api[name] as (data: Data) => Promise<Reply<T>>)(data)

/** The function lists: login, chat, wallet, version and the like. No city is added. */
export const request = offer<FunctionName>(async (name, data) => {
  functionLists = await (functionLists ?? import('./functions').catch(offline))
  const headers = { ...loginHeaders(), timeStamp: started, ...(identity.phoneNumber && { phonenumber: identity.phoneNumber }) }
  return send(functionLists.functions[name], data, headers)
})

const started = timeStamp()

/** The operation tables are a part of their own, loaded with the first request. */
const offline = (): never => {
  throw new Refusal('', 0)
}

function offer<Name extends string>(call: (name: Name, data: Data) => Promise<Reply>): Operations<Name> {
  return new Proxy({} as Operations<Name>, {
    get:
      (_, name) =>
      (data: Data = {}) =>
        call(name as Name, data),
  })
}
