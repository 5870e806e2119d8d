/*
 * Holds what the server's own HTML pages share: the stylesheet, a table of facts, wide pictures
 * and the frame around a body. Pages build fragments with `html`, nest them freely and hand the
 * result to `document`, which returns the finished text. Plain strings are escaped on the way in,
 * fragments are not escaped again.
 */
import { html, raw } from 'hono/html'
import { here } from '../../core/pictures'

/**
 * Hono's `html` returns either escaped text or a promise of it, and this type covers both.
 */
export type Html = ReturnType<typeof html>

/**
 * Some rules depend on each other's numbers. `.wide` undoes the 16px padding of `section` with its
 * negative margins and adds 32px of width to reach both edges; `form.bottom` does the same with
 * the 12px and 32px padding of `body`. Change such a pair together. The text goes in through
 * `raw`, because escaped quotes around the font names would not be decoded inside a style element.
 */
const style = `
:root { font: 15px/1.6 -apple-system, 'PingFang SC', 'Noto Sans CJK SC', sans-serif; color: #1F2329; background: #F5F6F8 }
* { box-sizing: border-box }
body { margin: 0 auto; max-width: 640px; padding: 0 12px 32px }
h1 { font-size: 22px; margin: 20px 4px 4px }
h2 { font-size: 16px; margin: 0 0 8px }
p { margin: 6px 0 }
small, .soft { color: #5C6370; font-size: 13px }
section { background: #FFF; border-radius: 12px; padding: 16px; margin: 12px 0; overflow: hidden }
img { max-width: 100%; min-width: 0; border-radius: 8px; display: block }
.wide { margin: -16px -16px 12px; max-width: none; width: calc(100% + 32px); border-radius: 0; aspect-ratio: 16 / 10; object-fit: cover }
.strip { display: flex; gap: 8px; overflow-x: auto } .strip figure { margin: 0; flex: 0 0 42% } .strip figcaption { font-size: 13px; color: #5C6370 }
.facts { display: flex; flex-wrap: wrap; justify-content: space-around; gap: 12px; text-align: center }
.facts b { display: block; font-size: 17px } .facts span { font-size: 12px; color: #5C6370 }
.view { padding: 0; overflow-x: auto } .view img { height: 60vh; max-width: none; border-radius: 0 }
.price { font-size: 26px; font-weight: 700; color: #F0503C; font-variant-numeric: tabular-nums }
table { width: 100%; border-collapse: collapse; font-variant-numeric: tabular-nums } td, th { text-align: left; padding: 8px 4px; border-bottom: 1px solid #EEF0F3; vertical-align: top }
th { color: #5C6370; font-size: 13px; font-weight: 400 }
.chip { display: inline-block; background: #FFF0A3; border-radius: 6px; padding: 2px 8px; margin: 0 6px 6px 0; font-size: 13px }
.person { display: flex; gap: 12px; align-items: center } .person img { width: 56px; height: 56px; border-radius: 50% }
button, .button { display: inline-flex; align-items: center; min-height: 44px; padding: 0 18px; border: 0; border-radius: 22px; background: #FEE14D; color: #1F2329; font: inherit; font-weight: 600; text-decoration: none; cursor: pointer }
button.plain { background: #F5F6F8; white-space: nowrap } a { color: #3478F6 } summary { min-height: 44px; padding: 11px 4px; color: #3478F6; cursor: pointer } ol, ul { padding-left: 20px; margin: 6px 0 } form { display: inline }
.bill th { white-space: nowrap } .bill :is(th, td) + * { text-align: right }
.terms th { width: 36% } .terms td { overflow-wrap: anywhere }
form.bottom { display: block; position: sticky; bottom: 0; margin: 0 -12px -32px; padding: 10px 16px; background: #FFF; border-top: 1px solid #EEF0F3 } .bottom button { width: 100%; justify-content: center }
`

/** Labels with their values; what is missing says so. */
export const factTable = (rows: [label: string, value: unknown][]): Html =>
  html`<table class="terms">
    ${rows.map(
      ([name, value]) =>
        html`<tr>
          <th>${name}</th>
          <td>${value || '待补充'}</td>
        </tr>`,
    )}
  </table>`

/** Wide pictures that can be dragged from side to side. */
export const panorama = (views: string[]): Html =>
  html`${views.map((one) => html`<section class="view"><img src="${one}" alt="" /></section>`)}
    <p class="soft">左右拖动查看</p>`

/** A whole page in the manner of the app; whatever is put into `html` is escaped. */
export async function document(title: string, body: Html): Promise<string> {
  // Awaited because a nested fragment may still be a promise, which makes the whole page one;
  // `String` would then give "[object Promise]".
  const page = await html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          ${raw(style)}
        </style>
      </head>
      <body>
        ${body}
      </body>
    </html>`
  // Addresses that start with `here` become paths on the host that served the page:
  // `${here}/films/3.mp4` turns into `/api/films/3.mp4`. It runs over the finished text and so
  // reaches every fragment. The result is an ordinary string without Hono's mark for escaped text,
  // so putting it into `html` again would escape its tags.
  return String(page).replaceAll(`${here}/`, '/api/')
}
