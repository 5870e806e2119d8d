/*
 * Answers any name under sounds, films and papers without looking it up. A sound follows from the
 * number its name starts with, a paper bears its name as title, and the films share one bundled
 * video.
 */
import type { Hono } from 'hono'
import { pdf } from '../../drawing/pdf'
import { murmur } from '../../drawing/sound'
import room from './room.mp4?inline'
import { asksForStill, stillOf } from './stills'

/**
 * The import is a data URL: what follows the comma is Base64, decoded once on loading.
 */
const film = Uint8Array.from(atob(room.split(',')[1]!), (letter) => letter.charCodeAt(0))

/** Sounds, films and papers that the practice data refers to. Any name will do. */
export default function media(app: Hono): void {
  app.get('/api/sounds/:name', (context) => context.body(murmur(parseInt(context.req.param('name'))), 200, { 'content-type': 'audio/wav' }))
  app.get('/api/films/:name', (context) =>
    asksForStill(context) ? stillOf(context, context.req.param('name')) : context.body(film, 200, { 'content-type': 'video/mp4' }),
  )
  app.get('/api/papers/:name', (context) => {
    const title = context.req.param('name').replace(/\.\w+$/, '')
    const lines = ['这是练习系统里的一份示例文件。', '正式环境中，这里显示同事发送的原文件。']
    return context.body(pdf(title, lines), 200, { 'content-type': 'application/pdf' })
  })
}
