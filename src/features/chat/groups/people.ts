import { api } from '@/api'
import type { PageQuery } from '@/controls/lists/load'

/** A row of a list in which people are ticked. */
export interface Person {
  /** What a tick stands for. */
  id: string
  imId: string
  name: string | null
  photo: string | null
  deptName?: string | null
  isOwner?: boolean
}

export type FindPeople = (words: string, page: PageQuery) => Promise<{ list: Person[] }>

interface GroupMemberRow {
  userID: string
  imId: string
  nick: string | null
  avatar: string | null
  role: string | null
}

interface ColleagueImAccount {
  imId: string | number
  name: string | null
  photoUrl: string | null
  deptName: string | null
}

type Listed<T> = { list: T[] | null } | null

export const membersOf =
  (groupId: string): FindPeople =>
  async (name, page) => {
    const { data } = await api.searchGroupMemberByName<Listed<GroupMemberRow>>({ groupId, name, ...page })
    const list = (data?.list ?? []).map(({ userID, imId, nick, avatar, role }) => ({
      id: userID,
      imId,
      name: nick,
      photo: avatar,
      isOwner: role === 'Owner',
    }))
    return { ...data, list }
  }

export const findColleagues: FindPeople = async (searchName, page) => {
  const { data } = await api.getImAccountIdByName<Listed<ColleagueImAccount>>({ searchName, ...page })
  const list = (data?.list ?? []).map(({ imId, name, photoUrl, deptName }) => ({
    id: String(imId),
    imId: String(imId),
    name,
    photo: photoUrl,
    deptName,
  }))
  return { ...data, list }
}
