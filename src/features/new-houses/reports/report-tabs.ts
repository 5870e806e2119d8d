/*
 * Describes the tabs of the report list as plain data: each ties a title to the one status whose
 * reports it shows.
 */
import { reportStates } from '@/api/codes/new-houses'

export interface ReportTab {
  title: string
  status: number
  /** Text and colour. */
  tag?: [string, string]
  footer?: string
  /** Its reports bear no marks. */
  closed?: boolean
}

/**
 * The first three, up to `valid`, carry a `footer` line, and the later ones a coloured `tag`
 * instead. The payment statuses have no tab.
 */
export const reportTabs: ReportTab[] = [
  { title: '待响应', status: reportStates.filed, footer: '等待报备专员响应...' },
  { title: '待确认', status: reportStates.received, footer: '驻场收到，确认中...（预计30分钟）' },
  { title: '报备成功', status: reportStates.valid, footer: '报备成功，请及时带看' },
  { title: '报备无效', status: reportStates.invalid, tag: ['无效', 'red'] },
  { title: '已到访', status: reportStates.visited, tag: ['已到访', 'gold'] },
  { title: '未到访', status: reportStates.notVisited, tag: ['未到访', 'red'] },
  { title: '已认购', status: reportStates.subscribed, tag: ['已认购', 'blue'] },
  { title: '无意向', status: reportStates.notInterested, tag: ['无意向', 'red'], closed: true },
  { title: '已签约', status: reportStates.signed, tag: ['已签约', 'green'], closed: true },
]
