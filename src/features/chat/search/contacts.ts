/*
 * Looks up colleagues by a search text, one page at a time, and words an empty result.
 */
import { api } from '@/api'
import type { PageQuery } from '@/controls/lists/load'
import { reachable } from '../partners'

export type Kind = '联系人' | '群组'

export async function findContacts(searchName: string, page: PageQuery) {
  const { data } = await api.getAllEmp({ ...page, searchName })
  // `list` has to follow the spread, so that the result of `reachable` replaces the server's list.
  return { ...data, list: reachable(data?.list) }
}

export const nothingFound = (words: string): string => `没有搜索到关于“${words}”的相关内容`
