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

const listeners = new Set<{ topics: Topic[]; run: () => unknown }>()

/** Says that something was written: what is open and shows it refreshes quietly. */
export function changed(...topics: Topic[]): void {
  void refreshed(...topics)
}

/** The same; it ends when what is in sight has refreshed. */
export async function refreshed(...topics: Topic[]): Promise<void> {
  const concerned = [...listeners].filter((listener) => listener.topics.some((topic) => topics.includes(topic)))
  await Promise.allSettled(concerned.map(({ run }) => run()))
}

/** What `run` answers is waited for by `refreshed`. */
export function onChange(topics: Topic[], run: () => unknown): () => void {
  const listener = { topics, run }
  listeners.add(listener)
  return () => listeners.delete(listener)
}
