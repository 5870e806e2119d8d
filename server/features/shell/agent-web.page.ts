import type { Context, Hono } from 'hono'
import { html } from 'hono/html'
import { document } from '../../common/pages/layout'
import { report, type Params } from './web-reports'

function read(text: string | undefined): Params {
  try {
    return Object(JSON.parse(text ?? ''))
  } catch {
    return {}
  }
}

async function answer(context: Context): Promise<Response> {
  const found = report(read(context.req.query('params')), context.get('now'))
  if (found)
    return context.html(
      await document(
        found.title,
        html`<h1>${found.title}</h1>
          ${found.body}`,
      ),
    )
  return context.html(
    await document(
      '页面不存在',
      html`<h1>页面不存在</h1>
        <p>房源或报告找不到了，请返回重试。</p>`,
    ),
    404,
  )
}

/** Web pages that the app shows about a listing: `?params=` holds a record with `path`, `title` and `houseId`. */
export default function agentWeb(app: Hono): void {
  app.get('/agentWeb', answer)
  app.get('/api/agentWeb', answer)
}
