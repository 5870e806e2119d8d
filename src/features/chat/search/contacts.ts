import { api } from '@/api'
import type { PageQuery } from '@/controls/lists/load'
import type { Colleague } from '../partners'

export type Kind = '联系人' | '群组'

export async function findContacts(searchName: string, page: PageQuery) {
  return (await api.getAllEmp<{ list: Colleague[] | null } | null>({ ...page, searchName })).data
}

export const nothingFound = (words: string): string => `没有搜索到关于“${words}”的相关内容`
