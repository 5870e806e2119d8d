import type { Hono } from 'hono'
import { own } from '../../core'
import { campaignPictures } from '../../drawing/campaign'
import { banner } from '../../drawing/icon'
import { posterPictures } from '../../drawing/poster'
import { drawn, still } from '../../guards'
import { draw } from '../../pictures'
import { contentOf, fileNamed } from './files'
import { asksForStill, stillOf } from './stills'

/** Icons for what the official account writes about. */
const subjects: Record<string, string | undefined> = { welcome: 'party-popper', activity: 'gift' }

const fixedPictures = {
  ...posterPictures,
  ...campaignPictures,
  'static/carmakers.png': () => draw('icon', 'megaphone', ''),
  'static/help-video.png': () => draw('room', '3', ''),
}

export default function filePages(app: Hono): void {
  app.get('/api/files/static/msg/:name', (context) =>
    context.body(banner(own(subjects, context.req.param('name').replace('.png', '')) ?? 'megaphone'), 200, drawn),
  )

  for (const [name, drawing] of Object.entries(fixedPictures))
    app.get(`/api/files/${name}`, (context) => context.body(drawing(), 200, drawn))

  app.get('/api/files/static/*', (context) => {
    const name = context.req.path.split('/').at(-1)!
    const drawing = /avatar|head/i.test(name) ? draw('portrait', '0', '') : draw('icon', 'image', '')
    return context.body(drawing, 200, drawn)
  })

  app.get('/api/files/:name', (context) => {
    const file = fileNamed(context.req.param('name'))
    if (!file) return context.notFound()
    // Comes before `contentOf`, so a still costs no decoding of the Base64 content.
    if (file.type.startsWith('video/') && asksForStill(context)) return stillOf(context, file.key)
    const content = contentOf(file)
    const type = { 'content-type': file.type || 'application/octet-stream', 'accept-ranges': 'bytes', ...still }
    // Players ask for a film piece by piece.
    const range = /^bytes=(\d+)-(\d*)$/.exec(context.req.header('range') ?? '')
    // Forms that the pattern doesn't match, such as `bytes=-500` or several ranges, get the whole
    // file with 200.
    if (!range) return context.body(content, 200, type)
    // An empty end becomes Infinity and is cut to the last byte: of 100000 bytes, `bytes=99990-`
    // gives 99990 to 99999. The text "0" is truthy, so `0-0` stays one byte.
    const [start, end] = [Number(range[1]), Math.min(Number(range[2] || Infinity), file.size - 1)]
    return context.body(content.slice(start, end + 1), 206, { ...type, 'content-range': `bytes ${start}-${end}/${file.size}` })
  })
}
