import type { Params } from '@/runtime/navigation/stack'
import { recordIn } from '@/runtime/text/json'
import { settings } from '@/settings'

/** What a QR code asks for. */
export type Code =
  | { kind: 'meeting'; id: number }
  | { kind: 'openHouse'; params: Params }
  | { kind: 'signing' }
  /** `apId` was asked to accompany, `id` shows the house. */
  | { kind: 'viewing'; houseId: number | string; apId: number | string; id: number | string }
  | { kind: 'promotion'; userId: string }
  | { kind: 'unknown' }

const unknown: Code = { kind: 'unknown' }

/** Tells the kinds of codes apart. A meeting's code can look like any other, so it is tested first. */
export function codeOf(text: string): Code {
  if (text.includes('meetingRecord')) {
    const id = Number(text.split('=')[1]?.match(/^\d+/)?.[0])
    return id ? { kind: 'meeting', id } : unknown
  }
  const record = recordIn<Params>(text)
  if (text.includes('secondHouseDetailNew')) return record ? { kind: 'openHouse', params: record } : unknown
  if (record?.contractId) return { kind: 'signing' }
  if (record?.houseId && record.apId && record.id) return { kind: 'viewing', ...(record as { houseId: number; apId: number; id: number }) }
  const userId = promoterOf(text)
  return userId ? { kind: 'promotion', userId } : unknown
}

const promotionPages = { user: '/korvaneDownload', agent: '/agentDowload/' }

/** Where people get the app for customers, or agents theirs. */
export const downloadPage = (page: keyof typeof promotionPages): string => settings.policyHost + promotionPages[page]

/** The address in a promotion code. */
export const promotionLink = (page: keyof typeof promotionPages, employeeId: number | string): string =>
  `${downloadPage(page)}?id=${employeeId}`

function promoterOf(text: string): string | undefined {
  const link = Object.keys(promotionPages).find((page) => text.startsWith(promotionLink(page as keyof typeof promotionPages, '')))
  return link && text.match(/\?id=(\w+)$/)?.[1]
}
