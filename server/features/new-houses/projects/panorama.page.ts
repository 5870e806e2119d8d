/*
 * Serves an HTML page with a project's name above the panoramas of its dossier. An unknown id is
 * answered with not found, while a project without a dossier still gets its page, built from an
 * empty list.
 */
import type { Hono } from 'hono'
import { html } from 'hono/html'
import { document, panorama } from '../../../common/pages/layout'
import { newHouses } from '../new-houses'
import { dossierOf } from './dossiers'

/** Stands for the outside page that shows a project from the air. */
export default function aerialPage(app: Hono): void {
  app.get('/api/pages/aerial/:id', async (context) => {
    const project = newHouses.get(context.req.param('id'))
    if (!project) return context.notFound()
    const views = panorama(dossierOf(project.id)?.panoramas ?? [])
    return context.html(
      await document(
        project.name,
        html`<h1>${project.name}航拍全景</h1>
          ${views}`,
      ),
    )
  })
}
