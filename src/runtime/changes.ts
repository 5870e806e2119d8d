/** What lists and cards show, as far as one screen writes it and another one has it open. */
export type Topic =
  | 'city'
  | 'customers'
  | 'listings'
  | 'inspections'
  | 'new-houses'
  | 'viewings'
  | 'keys'
  | 'estates'
  | 'todos'
  | 'approvals'
  | 'work-logs'
  | 'contracts'
  | 'deals'
  | 'wallet'
  | 'attendance'
  | 'team-scores'
  | 'profile'
  /** Chat groups: their names, pictures and members. */
  | 'groups'
  /** Nothing was written: what has failed is worth another try, as the user wishes it or the network is back. */
  | 'failed'

const listeners = new Set<{ topics: Topic[]; run: () => void }>()

/** Says that something was written: what is open and shows it refreshes quietly. */
export function changed(...topics: Topic[]): void {
  for (const listener of [...listeners]) if (listener.topics.some((topic) => topics.includes(topic))) listener.run()
}

export function onChange(topics: Topic[], run: () => void): () => void {
  const listener = { topics, run }
  listeners.add(listener)
  return () => listeners.delete(listener)
}
