import { getDocument, GlobalWorkerOptions, type PDFDocumentLoadingTask } from 'pdfjs-dist/legacy/build/pdf.mjs'
// oxlint-disable-next-line import/default -- `&url` gives the file's address
import worker from './pdf-worker?worker&url'

// The legacy build runs in older web views too. Like the tables below, its worker is part of the app.
GlobalWorkerOptions.workerSrc = worker

/** A PDF that doesn't bring its Chinese font along can't be read without these. */
const tables = import.meta.glob<string>('/node_modules/pdfjs-dist/cmaps/*GB*.bcmap', {
  query: '?url&no-inline',
  import: 'default',
  eager: true,
})

class CharacterTables {
  async fetch({ name }: { name: string }) {
    const address = tables[`/node_modules/pdfjs-dist/cmaps/${name}.bcmap`]
    if (!address) throw new Error(`No character table ${name}`)
    return { cMapData: new Uint8Array(await (await fetch(address)).arrayBuffer()), isCompressed: true }
  }
}

/** Documents come from outside: nothing in them is ever run as code. */
export const readPdf = (data: ArrayBuffer): PDFDocumentLoadingTask =>
  getDocument({ data, isEvalSupported: false, useWorkerFetch: false, CMapReaderFactory: CharacterTables })
