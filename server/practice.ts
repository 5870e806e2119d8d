import { Hono, type Context, type MiddlewareHandler } from 'hono'
import { encrypt } from '../src/api/password'
import { employeeOf } from './common/people/people'
import { answerFor, Call, Refused } from './core/calls'
import { catchUp, startClock } from './core/clock'
import { here } from './core/pictures'
import { everything, restore, seed } from './core/tables'
import { photoOf } from './drawing/photo'
import { drawn, ownPagesOnly, thisMachineOnly } from './guards'
import { draw } from './pictures'

import.meta.glob(['./{common,features}/**/*.ts', './daily-work.ts', '!**/*.{test,page}.ts'], { eager: true })
const pages = import.meta.glob<{ default: (app: Hono) => void }>('./{common,features}/**/*.page.ts', { eager: true })

declare module 'hono' {
  interface ContextVariableMap {
    /** The time of a request. */
    now: Date
  }
}

/** Raise it when saved records no longer fit their tables: such a file is set aside. */
export const recordShape = 9

interface PracticeOptions {
  /** The clock. Handlers never read one of their own. */
  now?: () => Date
  /** What an earlier run left. Without it new records are made. */
  saved?: string
  /** How much there is to begin with. */
  size?: { scale?: number; empty?: boolean }
  /** Called after each request: many that read write as well. */
  changed?: () => void
  /** It listens on a port, where whatever runs in a browser of this machine can reach it. */
  listening?: boolean
}

/** Everything below `/api` answers the app's operations; the rest are the pages that stand beside it. */
export function practiceServer({ now = () => new Date(), saved, size, changed, listening }: PracticeOptions = {}): Hono {
  if (saved) {
    const { at, records, shape } = JSON.parse(saved)
    if (shape !== recordShape) throw new Error('The saved data are those of another version')
    if (Number.isNaN(Date.parse(at))) throw new Error('The saved data have no time')
    restore(records)
    startClock(new Date(at))
  } else {
    seed({ now: now(), ...size })
    startClock(now())
  }

  const app: Hono = new Hono({ getPath: (request) => new URL(request.url).pathname.replace(/\/{2,}/g, '/') })

  if (listening) app.use(thisMachineOnly)
  app.post('/practice/*', ownPagesOnly)

  app.get('/api/pictures/:kind/:name', async (context) => {
    const { kind, name } = context.req.param()
    const drawing = draw(kind, name.replace(/\.(svg|png)$/, ''), context.req.query('text') ?? '')
    if (name.endsWith('.png')) return context.body(await photoOf(drawing), 200, { ...drawn, 'content-type': 'image/png' })
    return context.body(drawing, 200, drawn)
  })

  const living: MiddlewareHandler = async (context, next) => {
    context.set('now', now())
    catchUp(context.get('now'))
    await next()
    changed?.()
  }
  for (const path of ['/practice/*', '/api/pages/*', '/agentWeb', '/api/agentWeb']) app.use(path, living)
  for (const page of Object.values(pages)) page.default(app)
  app.all('/api/*', living, (context) => respond(context, context.get('now')))
  return app
}

/** What is said to an operation that no feature answers. */
export const noAnswer = '练习服务器还不会回答这个请求'

export const save = (now: Date): string => JSON.stringify({ at: now, shape: recordShape, records: everything() })

async function respond(context: Context, now: Date): Promise<Response> {
  const base = `${new URL(context.req.url).origin}/api/`
  const found = answerFor(context.req.method, context.req.path.slice('/api'.length))
  if (!found) return envelope(404, noAnswer, null, base)
  const headers = context.req.raw.headers
  const token = headers.get('token') || headers.get('access-token') || headers.get('quindle-token') || ''
  const { employee, elsewhere } = employeeOf(token)
  if (!found.anyone && !employee) return context.json(null, elsewhere ? (402 as 401) : 401)
  try {
    const { data, files } = await body(context, base)
    const answered = await found.handler(new Call(data, now, headers, employee, files))
    const reply = envelope(200, '操作成功', answered ?? null, base)
    return found.sealed ? seal(reply) : reply
  } catch (error) {
    if (!(error instanceof Refused)) throw error
    if (error.code === 401) return context.json(null, 401)
    const refusal = envelope(error.code, error.message, error.data, base)
    return found.sealedRefusals ? seal(refusal) : refusal
  }
}

const seal = async (reply: Response) => new Response(encrypt(JSON.stringify(await reply.text())))

/** What was never filled in goes as null. */
const filled = (_name: string, value: unknown) => (value === undefined ? null : value)

function envelope(responseCode: number, responseMessage: string, data: unknown, base: string): Response {
  const text = JSON.stringify({ responseCode, responseMessage, data }, filled).replaceAll(`${here}/`, base)
  return new Response(text, { headers: { 'content-type': 'application/json' } })
}

async function body(context: Context, base: string) {
  const data: Record<string, unknown> = {}
  for (const [name, value] of Object.entries(context.req.query())) data[name] = value.replaceAll(base, `${here}/`)
  const files: Call['files'] = []
  const type = context.req.header('content-type') ?? ''
  if (context.req.method !== 'GET') {
    if (type.includes('json')) {
      const text = (await context.req.text()).replaceAll(base, `${here}/`)
      if (text) Object.assign(data, JSON.parse(text))
    } else {
      for (const [name, value] of await context.req.formData().catch(() => new FormData())) {
        if (typeof value === 'string') data[name] = value.replaceAll(base, `${here}/`)
        else files.push({ field: name, name: value.name, type: value.type, bytes: new Uint8Array(await value.arrayBuffer()) })
      }
    }
  }
  return { data, files }
}
