import { html } from 'hono/html'
import type { Html } from '../pages/layout'

/** A table whose first rows are in sight; a tap opens the older ones. */
export function newestRows(rows: Html[], shown = 6): Html {
  const older = rows.slice(shown)
  return html`<table>
      ${rows.slice(0, shown)}
    </table>
    ${
      older.length
        ? html`<details>
            <summary>更早的${older.length}条</summary>
            <table>
              ${older}
            </table>
          </details>`
        : ''
    }`
}
