/*
 * Carries out what users do to chat groups, from founding to dissolving. Conditions are checked
 * before the group is touched, because `refuse` ends the call and nothing would undo a half-made
 * change. The group is then changed in place and the people concerned are told. Removing, quitting
 * and dissolving all end in `letGo`, which takes people off the list and drops their
 * conversations.
 */
import type { GroupMember } from '../../../src/runtime/chat/types'
import { chatGroups, conversations, groupOf, messages, messagesOf, post, sideOf, type ChatGroup } from '../../common/chat/chat'
import { tell } from '../../common/chat/chat-live'
import type { Employee } from '../../common/people/people'
import { refuse } from '../../core'
import { colleagueWith } from './chat-users'

/** What can happen to a group. `by` is the chat id of whoever does it; all whom it concerns are told at once. */

export function joinedGroup(imId: string, groupID: string): ChatGroup {
  // An unknown group and one the caller isn't in get the same answer.
  const group = groupOf(groupID)
  return group?.members.includes(imId) ? group : refuse('您不在该群聊中')
}

export const roleIn = (group: ChatGroup, imId: string): GroupMember['role'] => (imId === group.ownerId ? 'Owner' : 'Member')

function tellAll(people: string[]): void {
  for (const imId of people) tell(imId, { groups: true })
}

function ownerOnly(group: ChatGroup, by: string): void {
  if (by !== group.ownerId) refuse('仅群主可操作哦')
}

/**
 * Groups founded by users carry 'group' as introduction; the seeded built-in ones carry an empty
 * text.
 */
function userGroupOnly(group: ChatGroup, refusal = '内置群不可操作'): void {
  if (group.introduction !== 'group') refuse(refusal)
}

/**
 * Sixteen are allowed, seventeen refused. `length` counts UTF-16 units, so most emoji take two or
 * more.
 */
const checked = (name: string) => (name.length > 16 ? refuse('群组名称过长') : name)

export function foundGroup(name: string, { imId, name: founder }: Employee, time: string): void {
  const groupID = `@TGS#${crypto.randomUUID().slice(0, 8)}`
  // The name is checked while the row is put together, so a refused one leaves neither a group nor
  // a first message.
  chatGroups.add({ groupID, name: checked(name), avatar: '', introduction: 'group', ownerId: imId, members: [imId] })
  const payload = { data: 'group_create', description: '群聊已创建', extension: `${founder}创建了群聊` }
  post({ from: imId, to: groupID, time, type: 'TIMCustomElem', payload })
  tellAll([imId])
}

export function rename(group: ChatGroup, by: string, name: string): void {
  // There is no check for built-in groups here, so their owner may rename them too.
  ownerOnly(group, by)
  group.name = checked(name)
  tellAll(group.members)
}

/** `keep` stores the picture, once it is allowed. */
export function changePicture(group: ChatGroup, by: string, keep: () => string): void {
  userGroupOnly(group, '内置群不可更换头像')
  ownerOnly(group, by)
  group.avatar = keep()
  tellAll(group.members)
}

/** Newcomers can read what was written before, and none of it is unread. */
export function addMembers(group: ChatGroup, by: string, people: string[]): void {
  userGroupOnly(group)
  ownerOnly(group, by)
  if (!people.length) refuse('请勾选添加成员')
  // Everybody is checked before anybody is added. An unknown id has no status and is refused as
  // well.
  if (people.some((imId) => colleagueWith(imId)?.status !== '在职')) refuse('所选同事不存在或已离职')
  for (const imId of people) {
    // Passes over members, whose unread messages must stay unread, and an id that is listed twice,
    // since the first round has already added it.
    if (group.members.includes(imId)) continue
    group.members.push(imId)
    sideOf(imId, `GROUP${group.groupID}`).readTo = messagesOf(group.groupID).at(-1)?.id ?? 0
  }
  tellAll(group.members)
}

export function removeMembers(group: ChatGroup, by: string, people: string[]): void {
  ownerOnly(group, by)
  if (!people.length) refuse('请选择')
  if (people.includes(group.ownerId)) refuse('不能删除群主')
  letGo(group, people)
}

export function quit(group: ChatGroup, by: string): void {
  userGroupOnly(group)
  if (by === group.ownerId) refuse('群主不能退出，请解散该群')
  letGo(group, [by])
}

export function dissolve(group: ChatGroup, by: string): void {
  userGroupOnly(group)
  ownerOnly(group, by)
  // Goes through a copy, as messages are removed on the way.
  for (const { id } of [...messagesOf(group.groupID)]) messages.remove(id)
  chatGroups.remove(group.id)
  // `people` is the member list itself here. That works because `letGo` puts a new array in its
  // place instead of emptying it.
  letGo(group, group.members)
}

/** They lose the conversation, with all that they had set in it. */
function letGo(group: ChatGroup, people: string[]): void {
  // Kept so that those who are leaving are told as well.
  const before = group.members
  group.members = before.filter((imId) => !people.includes(imId))
  for (const { id } of conversations.where(({ chat, owner }) => chat === group.groupID && people.includes(owner))) conversations.remove(id)
  tellAll(before)
}

export function mute(group: ChatGroup, by: string, muted: boolean): void {
  // Unmuting stores undefined instead of false, so the field is either true or unset.
  sideOf(by, `GROUP${group.groupID}`).muted = muted || undefined
  tellAll([by])
}
