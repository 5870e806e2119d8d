/*
 * Serves a simple HTML page with an estate's name and its first picture drawn as a panorama, or a
 * 404 when the id is unknown.
 */
import type { Hono } from 'hono'
import { html } from 'hono/html'
import { document, panorama } from '../../../common/pages/layout'
import { estates, picturesOf } from '../estates'

/** Stands for the outside page that an estate's panorama links to. */
export default function panoramaPage(app: Hono): void {
  app.get('/api/pages/panorama/:id', async (context) => {
    const estate = estates.get(context.req.param('id'))
    if (!estate) return context.notFound()
    // An estate without pictures still gets its page, with an empty list handed to panorama.
    const views = picturesOf(estate.id).map(({ fileUrl }) => fileUrl)
    return context.html(
      await document(
        estate.name,
        html`<h1>${estate.name}全景</h1>
          ${panorama(views.slice(0, 1))}`,
      ),
    )
  })
}
