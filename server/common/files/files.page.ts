import type { Hono } from 'hono'
import { banner } from '../../drawing/icon'
import { draw } from '../../pictures'
import { contentOf, files } from './files'

/** Icons for what the official account writes about. */
const subjects: Record<string, string | undefined> = { welcome: 'party-popper', activity: 'gift' }

/** What was uploaded is shown, never run: a page or a drawing from outside could hold scripts. */
const still = { 'content-security-policy': "sandbox; default-src 'none'; style-src 'unsafe-inline'", 'x-content-type-options': 'nosniff' }

export default function filePages(app: Hono): void {
  app.get('/api/files/static/msg/:name', (context) =>
    context.body(banner(subjects[context.req.param('name').replace('.png', '')] ?? 'megaphone'), 200, { 'content-type': 'image/svg+xml' }),
  )

  app.get('/api/files/static/*', (context) => {
    const name = context.req.path.split('/').at(-1)!
    const drawing = /avatar|head/i.test(name) ? draw('portrait', '0', '') : draw('icon', 'image', '')
    return context.body(drawing, 200, { 'content-type': 'image/svg+xml' })
  })

  app.get('/api/files/:name', (context) => {
    const file = files.get(parseInt(context.req.param('name')))
    if (!file) return context.notFound()
    const content = contentOf(file)
    const type = { 'content-type': file.type || 'application/octet-stream', 'accept-ranges': 'bytes', ...still }
    // Players ask for a film piece by piece.
    const range = /^bytes=(\d+)-(\d*)$/.exec(context.req.header('range') ?? '')
    if (!range) return context.body(content, 200, type)
    const [start, end] = [Number(range[1]), Math.min(Number(range[2]) || file.size - 1, file.size - 1)]
    return context.body(content.slice(start, end + 1), 206, { ...type, 'content-range': `bytes ${start}-${end}/${file.size}` })
  })
}
