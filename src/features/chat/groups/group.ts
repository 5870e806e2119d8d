import type { GroupMember, ImGroupProfile } from '@/runtime/chat'
import { report } from '@/runtime/report'
import { chatClient } from '../connection/connection'

export interface Group extends ImGroupProfile {
  isOwner: boolean
  /** Kept by the server; the others were made by users. */
  isBuiltIn: boolean
  /** Its first few members, the owner in front. */
  preview: GroupMember[]
}

const previewed = 9

export async function loadGroup(groupID: string): Promise<Group> {
  const client = await chatClient()
  const [profile, members] = await Promise.all([client.getGroupProfile(groupID), client.getGroupMemberList(groupID, previewed)])
  const owners = members.filter(({ role }) => role === 'Owner')
  if (!owners.length && profile.ownerID) {
    const [owner] = (await client.getUserProfile([profile.ownerID]).catch(report)) ?? []
    if (owner) owners.push({ ...owner, role: 'Owner' })
  }
  return {
    ...profile,
    isOwner: profile.selfInfo.role === 'Owner',
    isBuiltIn: profile.introduction !== 'group',
    preview: [...owners, ...members.filter(({ role }) => role !== 'Owner')].slice(0, previewed),
  }
}

/** What is said in a group of the agency, and to whoever isn't the owner. */
const objections: Record<'picture' | 'rename' | 'add', { builtIn?: string; member: string }> = {
  picture: { builtIn: '内置群不可更换头像', member: '仅群主可操作哦' },
  rename: { member: '仅群主可操作哦' },
  add: { builtIn: '内置群不可操作', member: '群成员不可操作' },
}

/** A rule for `check`: true when the user may do it, else why not. */
export function may(action: keyof typeof objections, { isBuiltIn, isOwner }: Group): true | string {
  const { builtIn, member } = objections[action]
  return (isBuiltIn && builtIn) || isOwner || member
}
