import type { Hono } from 'hono'
import { practiceServer, save } from '../server/practice'
import { catalogue, type CatalogueName } from '../src/api/catalogue'
import { functions, type FunctionName } from '../src/api/functions'
import { readOperation, type Operation } from '../src/api/operation'
import { encrypt } from '../src/api/password'
import { form, readReply } from '../src/api/send'
import { beginning } from './clock'

export interface Answered<T> {
  responseCode: number
  responseMessage: string
  data: T
}

/** An operation of the catalogue, or one of the function lists as "request.codeLogin". */
export type OperationName = CatalogueName | `request.${FunctionName}`

export function operationOf(name: OperationName): Operation {
  const [layer, own] = name.split('.')
  return readOperation(own ? functions[own as FunctionName] : catalogue[layer as CatalogueName])
}

/** A login of somebody, by employee number. */
export async function logIn(server: Hono, account: string): Promise<{ token: string; phoneNumber: string }> {
  const body = new URLSearchParams({ account: encrypt(account), password: encrypt('practice') })
  const reply = await server.request('http://x/api/user/login/employeeLogin', { method: 'POST', body })
  return ((await reply.json()) as Answered<{ token: string; phoneNumber: string }>).data
}

/** The data to begin with, by the time they were made for: making them takes longer than copying them. */
const made = new Map<number, string>()

function caller(app: Hono, token: string) {
  const headers = { token }
  return {
    headers,

    async ask<T = never>(name: OperationName, data: Record<string, unknown> = {}) {
      const { method, json, path } = operationOf(name)
      const url = `http://x/api${path}`
      const type = { 'content-type': 'application/json' }
      const answered =
        method === 'GET'
          ? await app.request(`${url}?${form(data)}`, { headers })
          : await app.request(
              url,
              json ? { method, headers: { ...headers, ...type }, body: JSON.stringify(data) } : { method, headers, body: form(data) },
            )
      return readReply(await answered.text()) as Answered<T>
    },
  }
}

/** Somebody who is logged in on a server, by employee number. */
export const colleague = async (app: Hono, account: string) => caller(app, (await logIn(app, account)).token)

/** A practice server of one's own, asked without the app. Its time stands still until `pass` sets another. */
export function freshServer(now = new Date(beginning)) {
  const begun = now.getTime()
  const app = practiceServer({ now: () => now, saved: made.get(begun) })
  if (!made.has(begun)) made.set(begun, save(now))

  return { app, login: (account: string) => colleague(app, account), stranger: caller(app, ''), pass: (to: Date) => (now = to) }
}

/** Sends one file as the app does; without headers nobody is logged in. */
export async function sendFile(
  { app }: ReturnType<typeof freshServer>,
  path: string,
  name: string,
  headers: Record<string, string> = {},
  { field = 'file', form: fields = {}, bytes = new Uint8Array([137, 80, 78, 71, 0, 255]), type = 'image/png' } = {},
): Promise<Response> {
  const body = new FormData()
  for (const [key, value] of Object.entries(fields)) body.append(key, String(value))
  body.append(field, new File([bytes], name, { type }))
  return app.request(`http://x/api/${path}`, { method: 'POST', headers, body })
}
