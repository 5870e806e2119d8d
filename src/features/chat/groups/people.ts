/*
 * Turns two server searches, one among the members of a group and one among colleagues, into the
 * same `Person` rows, so that one kind of list can tick people from either. Both finders pass the
 * words and the page on to the server and hand its reply back with `list` converted.
 */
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

export interface GroupMemberRow {
  userID: string
  imId: string
  nick: string | null
  avatar: string | null
  role: string | null
}

export interface ColleagueImAccount {
  imId: string | number
  name: string | null
  photoUrl: string | null
  deptName: string | null
}

export const membersOf =
  (groupId: string): FindPeople =>
  async (name, page) => {
    const { data } = await api.searchGroupMemberByName({ groupId, name, ...page })
    const list = (data?.list ?? []).map(({ userID, imId, nick, avatar, role }) => ({
      id: userID,
      imId,
      name: nick,
      photo: avatar,
      isOwner: role === 'Owner',
    }))
    // The spread comes first, so that the converted rows replace the raw `list` and the rest of
    // the reply is kept. A reply without `data` gives an empty `list`.
    return { ...data, list }
  }

export const findColleagues: FindPeople = async (searchName, page) => {
  const { data } = await api.getImAccountIdByName({ searchName, ...page })
  // A tick stands for the chat account here, not for a `userID` as among group members. The id may
  // come as a number, hence `String`.
  const list = (data?.list ?? []).map(({ imId, name, photoUrl, deptName }) => ({
    id: String(imId),
    imId: String(imId),
    name,
    photo: photoUrl,
    deptName,
  }))
  return { ...data, list }
}
