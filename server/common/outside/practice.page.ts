/*
 * Serves /practice and takes the forms of its buttons. GET draws the registered sections for the
 * current time; POST runs the named action and redirects to GET with the resulting sentence in
 * `done`.
 */
import type { Hono } from 'hono'
import { html } from 'hono/html'
import { outsideAction, outsideSections } from '../../core/outside'
import { document } from '../pages/layout'

/** What happens outside the app: text messages that went out, what the office and customers do, time that passes. */
export default function practicePage(app: Hono): void {
  app.get('/practice', async (context) => {
    const done = context.req.query('done')
    const now = context.get('now')
    return context.html(
      await document(
        '练习服务器',
        html`<h1>练习服务器</h1>
          <p class="soft">在应用之外发生的事。</p>
          ${done ? html`<section><b>${done}</b></section>` : ''}
          ${outsideSections().map(
            (one) =>
              html`<section>
                <h2>${one.title}</h2>
                ${one.show(now)}
              </section>`,
          )}`,
      ),
    )
  })

  app.post('/practice/:action', async (context) => {
    // A form value can also be a file; `String` makes sure that actions get nothing but text.
    const fields = Object.fromEntries(Object.entries(await context.req.parseBody()).map(([name, value]) => [name, String(value)]))
    const done = outsideAction(context.req.param('action'), fields, context.get('now'))
    // 303 makes the browser load the page with GET, so reloading it doesn't repeat the action,
    // such as skipping another day.
    return done === undefined ? context.notFound() : context.redirect(`/practice?done=${encodeURIComponent(done)}`, 303)
  })
}
