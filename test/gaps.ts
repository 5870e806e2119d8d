import { Random } from '../server/core'

const isId = (field: string) => /^id$|I[dD]\d?$|Uuid$/.test(field)

/** A reply's data as a server sends it where much was never filled in: such a field is null, or left out. The same name always leaves the same gaps. */
export function withGaps(data: unknown, name: string): unknown {
  const random = new Random(name)
  const thin = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(thin)
    if (typeof value !== 'object' || value === null) return value
    const fields = Object.entries(value).map(([field, inner]) => {
      // A page keeps its rows: without them there would be nothing to look at.
      const kept = isId(field) || (field === 'list' && value === data)
      if (kept || !random.chance(1 / 3)) return [field, thin(inner)]
      return [field, random.chance(1 / 2) ? null : undefined]
    })
    return Object.fromEntries(fields)
  }
  return thin(data)
}
