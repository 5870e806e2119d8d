import { table, type Row } from '../../core'
import { here } from '../../core/pictures'

/** What a contract says. Its web page and its PDF are both made from this. */
export interface Paper {
  title: string
  sections: {
    heading: string
    /** By their labels; one that was not filled in reads "/". */
    facts?: Record<string, string | number | null | undefined>
    clauses?: string[]
    /** Addresses; only the web page shows them. */
    pictures?: string[]
  }[]
}

export const factsOf = ({ facts = {} }: Paper['sections'][number]) =>
  Object.entries(facts).map(([label, value]) => ({ label, value: String(value ?? '') || '/' }))

/** Pages are opened without a login, so each has a key in its address that nobody can guess. */
export const newKey = (): string => crypto.randomUUID()

interface Preview extends Row {
  key: string
  paper: Paper
}

export const previews = table<Preview>('contractPreviews', { from: 1_650_001 })

/** The answer to a form's preview. The page stays as it is, since its link may have been shared. */
export function previewOf(paper: Paper): string {
  const text = JSON.stringify(paper)
  const { key } = previews.find((one) => JSON.stringify(one.paper) === text) ?? previews.add({ key: newKey(), paper })
  return JSON.stringify({ viewpdf_url: `${here}/pages/preview/${key}` })
}
