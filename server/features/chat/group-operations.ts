/*
 * Answers the requests about chat groups and the search for colleagues by name. The handlers take
 * the fields out of the call and leave rights and changes to group-work.ts. Most of them look the
 * group up through `asked`, so someone outside it is refused before any question of ownership
 * comes up.
 */
import { silences } from '../../../src/api/codes/chat'
import { deptName } from '../../common/departments/organisation'
import { keepFile } from '../../common/files/files'
import { colleagues } from '../../common/people/people'
import { answer, pageOf, refuse, type Call } from '../../core'
import { chatUser } from './chat-users'
import { addMembers, changePicture, dissolve, foundGroup, joinedGroup, mute, quit, removeMembers, rename, roleIn } from './group-work'

/**
 * The member is the logged-in caller, not an id taken from the request.
 */
const asked = (call: Call) => joinedGroup(call.me.imId, call.need('groupId'))

/** The chat id of the caller, which the request names once more. */
const named = (call: Call, field: string) => (call.need(field) === call.me.imId ? call.me.imId : refuse('操作人与登录账号不符'))

answer({
  createGroup: (call) => foundGroup(call.need('name', '请输入群组名称'), call.me, call.moment),

  updateGroup(call) {
    // A file decides what is changed: a name sent along with a picture is ignored. Storing the
    // file is passed on as a function, so a refused change keeps no file.
    if (call.files.length) changePicture(asked(call), call.me.imId, () => keepFile(call).url)
    else rename(asked(call), call.me.imId, call.need('name', '请输入群名称'))
  },

  addGroupMembers: (call) => addMembers(asked(call), call.me.imId, call.list('imIds')),
  deleteGroupMembers: (call) => removeMembers(asked(call), named(call, 'ownerId'), call.list('deleteIds')),
  delGroup: (call) => dissolve(asked(call), call.me.imId),

  delGroupIm(call) {
    const imId = named(call, 'id')
    // All groups are looked up before the first is left, so one id of a group the caller isn't in
    // stops the request with nothing changed.
    const groups = call.list('groupIds').map((groupID) => joinedGroup(imId, groupID))
    if (!groups.length) refuse('缺少参数groupIds')
    for (const group of groups) quit(group, imId)
  },

  updateNoDisturbing(call) {
    // Only the values of `silences` are let through, so whatever isn't `on` here is a real wish to
    // hear the group again.
    const wish = call.oneOf('isNotifaction', Object.values(silences), 'isNotifaction格式错误')
    mute(asked(call), call.me.imId, wish === silences.on)
  },

  searchGroupMemberByName(call) {
    const group = asked(call)
    // An empty name is part of every nick, and so lists the whole group.
    const found = group.members.map(chatUser).filter(({ nick }) => nick.includes(call.text('name')))
    return pageOf(found, call.data, ({ userID, nick, avatar }) => ({ userID, imId: userID, nick, avatar, role: roleIn(group, userID) }))
  },

  getImAccountIdByName(call) {
    const found = colleagues().filter(({ name }) => name.includes(call.text('searchName')))
    return pageOf(found, call.data, ({ imId, name, photoUrl, employeeDept }) => ({
      imId,
      name,
      photoUrl,
      deptName: deptName(employeeDept),
    }))
  },
})
