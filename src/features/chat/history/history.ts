import dayjs from 'dayjs'
import type { MessageType, Payloads } from '@/runtime/chat'
import { recordIn } from '@/runtime/text/json'

export interface ImHistoryQuery {
  /** The other one of a chat; in a group the senders, or nobody for all. */
  fromAccount: string[]
  groupId: string | null
  isOwner: string
  messageType: MessageType[]
  content: string
  /** The starts of the first and the last day, in seconds since 1970. */
  startTime: number | null
  endTime: number | null
}

export interface ImHistoryRecord {
  messageType: MessageType | null
  /** JSON text of what the message carries. */
  content: string | null
  userName: string | null
  deptName: string | null
  avatar: string | null
  /** Seconds since 1970. */
  sendTime: number | null
  yearAndMonthDate: string | null
}

type Carried = Payloads['TIMTextElem'] &
  Payloads['TIMFileElem'] &
  Payloads['TIMImageElem'] &
  Payloads['TIMCustomElem'] & { videoUrl: string; videoSecond: number; instanceID: string }

export const contentOf = ({ content }: ImHistoryRecord): Partial<Carried> => recordIn<Carried>(content ?? '') ?? {}

export const sizeText = (bytes: number | undefined): string => (bytes ? `${Math.max(1, Math.round(bytes / 1024))} KB` : '')

/** When a record was sent, with as much of the date as is needed; nothing for what has just been sent. */
export function sentText(sendTime: number | null, now = Date.now()): string {
  const sent = dayjs((sendTime ?? 0) * 1000)
  if (!sendTime || now - sent.valueOf() < 60_000) return ''
  const days = dayjs(now).startOf('day').diff(sent.startOf('day'), 'day')
  const day = ['', '昨天', '前天'][days] ?? (days <= 6 ? 'MM-DD ' : 'YYYY-MM-DD ')
  return sent.format(`${day}HH:mm`)
}

interface MediaTile {
  url: string
  isVideo: boolean
  videoSecond?: number
}

/** Tiles side by side. The first line of a month bears its name. */
export interface MediaLine {
  month?: string
  tiles: MediaTile[]
}

const perLine = 4

function tileOf(record: ImHistoryRecord): MediaTile | undefined {
  const { videoUrl, videoSecond, imageInfoArray } = contentOf(record)
  const isVideo = record.messageType === 'TIMVideoFileElem'
  const url = isVideo ? videoUrl : imageInfoArray?.[0]?.url
  return url ? { url, isVideo, videoSecond } : undefined
}

/** Pictures and videos by month, in the order in which the months come up. */
export function mediaLines(records: ImHistoryRecord[]): MediaLine[] {
  const months = new Map<string, MediaLine[]>()
  for (const record of records) {
    const tile = tileOf(record)
    if (!tile) continue
    const month = record.yearAndMonthDate ?? ''
    const lines = months.get(month) ?? [{ month, tiles: [] }]
    months.set(month, lines)
    if (lines.at(-1)!.tiles.length === perLine) lines.push({ tiles: [] })
    lines.at(-1)!.tiles.push(tile)
  }
  return [...months.values()].flat()
}
