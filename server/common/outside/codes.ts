import { html } from 'hono/html'
import { drawQrCode } from '../../../src/controls/media/qr-code'

interface ShownCode {
  /** What a scanner reads. */
  text: string
  title: string
  caption: string
}

function figure({ text, title, caption }: ShownCode) {
  const { side, path } = drawQrCode(text, false)
  return html`<figure>
    <svg viewBox="0 0 ${side} ${side}" shape-rendering="crispEdges" role="img" aria-label="${text}">
      <rect width="${side}" height="${side}" fill="#fff" />
      <path d="${path}" />
    </svg>
    <figcaption><b>${title}</b><br />${caption}</figcaption>
  </figure>`
}

/** QR codes side by side, for a section of /practice. `where` tells how the app's scanner is reached. */
export const outsideCodes = (where: string, codes: ShownCode[]) =>
  codes.length
    ? html`<p class="soft">${where}，用相机扫描，或截图后从相册选择。</p>
        <div class="strip">${codes.map(figure)}</div>`
    : html`<p class="soft">现在没有可以扫描的二维码。</p>`
