/** The drawn picture `number` of a kind, as SVG. */
export function draw(kind: string, number: string, text: string): string {
  const hue = [...kind + number].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 360
  const label = text.replace(/[<>&"]/g, '')
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 300"><rect width="400" height="300" fill="hsl(${hue} 45% 80%)"/><text x="200" y="170" font-size="60" text-anchor="middle" fill="#1F2329">${label}</text></svg>`
}
