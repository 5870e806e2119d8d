/** Text given from outside, safe inside markup. Control characters would make a picture unreadable. */
export const escape = (text: string) => text.replace(/\p{Cc}/gu, ' ').replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`)

/** `scale` is its natural size beside the drawn one. */
export const svg = (width: number, height: number, content: string, scale = 2) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * scale}" height="${height * scale}" ` +
  `preserveAspectRatio="xMidYMid slice" font-family="system-ui,'Noto Sans CJK SC','PingFang SC',sans-serif">${content}</svg>`

export const rect = (x: number, y: number, width: number, height: number, fill: string, radius = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}"${radius ? ` rx="${radius}"` : ''}/>`

export const circle = (x: number, y: number, radius: number, fill: string) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`

export const path = (line: string, fill: string) => `<path d="${line}" fill="${fill}"/>`

export const stroke = (line: string, colour: string, width: number) =>
  `<path d="${line}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/** `words` centred on a point; they come from outside. */
export const label = (x: number, y: number, words: string, size: number, fill = '#1F2329', weight = 600) =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="${weight}" text-anchor="middle" fill="${fill}">${escape(words)}</text>`

/** A rectangle that shades from one colour to another, top to bottom. */
export const shade = (width: number, height: number, top: string, bottom: string) =>
  `<linearGradient id="s" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
  rect(0, 0, width, height, 'url(#s)')
