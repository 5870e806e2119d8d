/*
 * Shows the identity check that belongs to a key and marks it as passed when its button is posted;
 * an unknown key gets the dead-link page.
 */
import type { Hono } from 'hono'
import { html } from 'hono/html'
import { document } from '../pages/layout'
import { nameOf } from '../people/people'
import { identityChecks } from './identity'
import { deadLink, postButton } from './page-parts'

export default function identityPage(app: Hono): void {
  app.on(['GET', 'POST'], '/api/pages/identity/:key', async (context) => {
    const check = identityChecks.find((one) => one.key === context.req.param('key'))
    if (!check) return deadLink(context, '没有这次实名认证。')
    // Set before the page is built, so the answer to the POST already shows the passed text and no
    // button.
    if (context.req.method === 'POST') check.passed = true
    const page = html`<h1>实名认证</h1>
      <section>
        <h2>${nameOf(check.employeeId)}</h2>
        <p class="soft">${check.passed ? '认证已通过，请返回后签署合同。' : '签署这份合同之前，请先确认是您本人。'}</p>
      </section>
      ${check.passed ? '' : postButton('确认是本人')}`
    return context.html(await document('实名认证', page))
  })
}
