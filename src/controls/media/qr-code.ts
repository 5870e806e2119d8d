import { create } from 'qrcode'

export interface QrDrawing {
  /** Its side in modules, with the white margin that scanners need. */
  side: number
  /** The dark modules, as an SVG path. */
  path: string
}

const margin = 3

/** Throws when the text is too long for a code. */
export function drawQrCode(text: string, withLogo: boolean): QrDrawing {
  // What the logo hides has to be made up for.
  const { modules } = create(text, { errorCorrectionLevel: withLogo ? 'H' : 'M' })
  let path = ''
  for (let row = 0; row < modules.size; row++)
    for (let column = 0; column < modules.size; column++)
      if (modules.get(row, column)) path += `M${column + margin} ${row + margin}h1v1h-1z`
  return { side: modules.size + 2 * margin, path }
}
