import { api } from '@/api'

/** A colleague whom the server offers for a quick chat. */
export interface QuickSessionEntry {
  /** His chat id. */
  userId: string
  avatar: string | null
  employeeName: string | null
  /** His post. */
  positionName: string | null
  areaNames: string[] | null
}

export async function getTopBarQuickSessionList(): Promise<QuickSessionEntry[]> {
  return (await api.getTopBarQuickSessionList({ status: 0 })).data ?? []
}

/** One section for each post, in the order in which the posts come up. */
export function byPost(entries: QuickSessionEntry[]): { letter: string; data: QuickSessionEntry[] }[] {
  const sections = new Map<string, QuickSessionEntry[]>()
  for (const entry of entries) {
    const position = entry.positionName ?? ''
    sections.set(position, [...(sections.get(position) ?? []), entry])
  }
  return [...sections].map(([letter, data]) => ({ letter, data }))
}

export const postText = ({ positionName, areaNames }: QuickSessionEntry): string =>
  areaNames?.length ? `${positionName ?? ''}[${areaNames.join(',')}]` : (positionName ?? '')
