/** Letters as a PDF holds them: two bytes each, in hexadecimal digits. One that needs more becomes "?". */
const hex = (text: string) =>
  [...text].map((letter) => (letter.length > 1 ? '?' : letter).charCodeAt(0).toString(16).padStart(4, '0')).join('')

/** In Chinese letters; a Latin one takes half of that. */
const lineWidth = 36
/**
 * At 24 points a line from 715 down, the 27th stands at 91, still above the foot of the page.
 */
const linesPerPage = 27

/**
 * Breaks by width, not at words. An empty text gives one empty line, so blank lines between
 * paragraphs survive.
 */
function wrapped(text: string): string[] {
  const lines = ['']
  let width = 0
  for (const letter of text) {
    const needs = letter <= '~' ? 0.5 : 1
    // The listed punctuation may hang over the limit rather than start a line: a full stop after
    // 36 Chinese letters stays with them.
    if (width + needs > lineWidth && !'，。、；：）'.includes(letter)) {
      lines.push('')
      width = 0
    }
    lines[lines.length - 1] += letter
    width += needs
  }
  return lines
}

/** A title and paragraphs below it, on as many pages as they need. */
export function pdf(title: string, paragraphs: string[]): string {
  const lines = paragraphs.flatMap((one) => one.split('\n')).flatMap(wrapped)
  // 28 lines take two pages; no lines at all still give one, with the title.
  const pages = Array.from({ length: Math.ceil(lines.length / linesPerPage) || 1 }, (_, page) => {
    const shown = lines.slice(page * linesPerPage, (page + 1) * linesPerPage).map((line) => `<${hex(line)}> Tj T*`)
    return `BT /F1 ${page ? 10 : 22} Tf 60 760 Td <${hex(title)}> Tj ET\nBT /F1 13 Tf 24 TL 60 715 Td\n${shown.join('\n')}\nET`
  })
  /** Five objects come first; then each page has two. */
  const numberOf = (page: number) => 6 + 2 * page
  // References go by position in this list, so the order is fixed: the first page is object 6 and
  // its content 7, the next 8 and 9.
  return fileOf([
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${pages.map((_, page) => `${numberOf(page)} 0 R`).join(' ')}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [4 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /W [1 95 500] /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 4 >> /FontDescriptor 5 0 R >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 /Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
    ...pages.flatMap((content, page) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${numberOf(page) + 1} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]),
  ])
}

/**
 * Offsets in the table count bytes, and string length serves for them only while the whole file is
 * ASCII, which `hex` sees to for the text.
 */
function fileOf(objects: string[]): string {
  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return place
  })
  // A table entry has to be exactly 20 bytes, hence the space before the line break.
  const table = places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('')
  const size = objects.length + 1
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${table}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
}
