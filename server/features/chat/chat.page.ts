import type { Hono } from 'hono'
import { streamSSE } from 'hono/streaming'
import { listen, type News } from '../../common/chat/chat-live'
import { employeeOf } from '../../common/people/people'
import { here } from '../../core/pictures'
import { messageFor } from './chat.view'

/** So often something passes the line, so that both ends notice when it is dead. */
const beat = 20_000

const toldTo = (imId: string, news: News) => ('received' in news ? { received: [messageFor(imId, news.received)] } : news)

/** The live connection of the chat: a phone asks once and hears whatever happens from then on. */
export default function chatPages(app: Hono): void {
  app.get('/api/chat/live', (context) => {
    const { employee } = employeeOf(context.req.query('token') ?? '')
    if (!employee) return context.json(null, 401)
    const base = `${new URL(context.req.url).origin}/api/`
    // The packed app has an address of its own.
    context.header('access-control-allow-origin', '*')
    return streamSSE(context, async (stream) => {
      const send = (news: object) => stream.writeSSE({ data: JSON.stringify(news).replaceAll(`${here}/`, base) })
      const stop = listen(employee.imId, (news) => void send(toldTo(employee.imId, news)))
      stream.onAbort(stop)
      while (!stream.aborted) {
        await send({})
        await stream.sleep(beat)
      }
    })
  })
}
