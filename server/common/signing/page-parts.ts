import type { Context } from 'hono'
import { html } from 'hono/html'
import { document } from '../pages/layout'

/** Posts to the page that it stands on. As a plain form it would add a step to the history, and going back would seem to do nothing. */
export const postButton = (label: string) =>
  html`<form class="bottom" method="post"><button>${label}</button></form>
    <script>
      document.forms[0].onsubmit = (event) => {
        event.preventDefault()
        fetch(location.href, { method: 'POST', mode: 'no-cors' }).then(
          () => location.replace(location.href),
          () => alert('网络异常，请检查网络'),
        )
      }
    </script>`

export const deadLink = async (context: Context, reason: string) =>
  context.html(
    await document(
      '链接已失效',
      html`<section>
        <h2>链接已失效</h2>
        <p class="soft">${reason}</p>
      </section>`,
    ),
    404,
  )
