import { encrypt } from '../src/api/password'
import { assumed } from '../src/api/assumed'
import { catalogue } from '../src/api/catalogue'
import { functions } from '../src/api/functions'
import { form } from '../src/api/send'
import { practiceServer, save } from '../server/practice'

export interface Answered<T> {
  responseCode: number
  responseMessage: string
  data: T
}

const operations: Record<string, string> = {
  ...assumed,
  ...catalogue,
  ...Object.fromEntries(Object.entries(functions).map(([name, operation]) => [`request.${name}`, operation])),
}

type Operation = keyof typeof catalogue | keyof typeof assumed | `request.${keyof typeof functions}`

/** The data to begin with, by the time they were made for: making them takes longer than copying them. */
const made = new Map<number, string>()

/** A practice server of one's own, asked without the app. Its time stands still until `pass` sets another. */
export function freshServer(now = new Date('2026-05-20T10:00:00')) {
  const begun = now.getTime()
  const app = practiceServer({ now: () => now, saved: made.get(begun) })
  if (!made.has(begun)) made.set(begun, save(now))

  /** Somebody who is logged in, by employee number. */
  async function login(account: string) {
    const body = new URLSearchParams({ account: encrypt(account), password: encrypt('practice') })
    const reply = await app.request('http://x/api/user/login/employeeLogin', { method: 'POST', body })
    const headers = { token: ((await reply.json()) as Answered<{ token: string }>).data.token }
    return {
      headers,

      /** Calls an operation of the catalogue by name, or one of the function lists as "request.codeLogin". */
      async ask<T = never>(name: Operation, data: Record<string, unknown> = {}) {
        const [method = '', ...rest] = operations[name]!.split(' ')
        const path = `http://x/api${rest.at(-1)}`
        const answered =
          method === 'GET'
            ? await app.request(`${path}?${form(data)}`, { headers })
            : rest[0] === 'json'
              ? await app.request(path, {
                  method,
                  headers: { ...headers, 'content-type': 'application/json' },
                  body: JSON.stringify(data),
                })
              : await app.request(path, { method, headers, body: form(data) })
        return (await answered.json()) as Answered<T>
      },
    }
  }
  return { app, login, pass: (to: Date) => (now = to) }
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
