/*
 * Answers the app's own requests around chats and changes the shared chat store in
 * `common/chat/chat` where one calls for it. Handlers are registered by name through
 * `answerRequest` and `answer`, or by path through `answerPath`. Each reads its input from `call`
 * and works from the id of whoever is logged in. People are addressed as `C2C` plus their chat id
 * and groups as `GROUP` plus the group id, the same keys that `conversationOf` checks.
 */
import { employeeTypes } from '../../../src/api/codes/people'
import { conversationsOf, forget, groupOf, post, sideOf } from '../../common/chat/chat'
import { areas } from '../../common/departments/organisation'
import { keepFile } from '../../common/files/files'
import { colleagues, employees, type Employee } from '../../common/people/people'
import { rowOf } from '../../common/people/people-lists'
import { answer, answerPath, answerRequest, pageOf, picture, refuse } from '../../core'
import { conversationOf } from './chat-service'
import { congratulationPhrases, welcomePhrases } from './chat-talk'
import { visibleTo } from './chat.view'

/** The app's own server about chats: who is who at the chat service, quick sessions. */

answerRequest({
  getUserSig: ({ me, headers }) => ({ timLoginNumber: me.imId, timLoginSig: headers.get('token') ?? '' }),

  // `flatMap` filters and maps in one go: an unmuted side gives an empty list, which vanishes. The
  // result holds `chat` and not `conversationID`.
  getNoDisturbing: ({ me }) => conversationsOf(me.imId).flatMap((one) => (one.muted ? one.chat : [])),

  getImIdByEmployeePhone: (call) =>
    colleagues().find((one) => one.phoneNumber === call.need('cellPhone', '请输入手机号'))?.imId ?? refuse('该手机号不是公司同事'),

  linKing: () => ({ wellcomeNewList: welcomePhrases, congratulateList: congratulationPhrases }),

  /** The chat service has forgotten the message by then; its record is the same. */
  deleteImRecord: (call) => void call.need('seq'),

  getPoster: () => picture('room', 'film'),

  /** The newest first. */
  imageshistory(call) {
    const group = call.text('groupId')
    // A group id wins over an account. `myAccountId` is needed only when there is no group id, so
    // a request about a group may leave it out.
    const asked = conversationOf(call, group ? `GROUP${group}` : `C2C${call.need('myAccountId')}`)
    const pictures = visibleTo(sideOf(call.me.imId, asked)).filter((one) => one.type === 'TIMImageElem' && !one.revoked)
    // `reverse` works in place, but on the array that `filter` has just made, so the stored order
    // stays as it is.
    return pictures.reverse().map(({ payload }) => ({ content: JSON.stringify(payload) }))
  },
})

/**
 * The keys also decide who appears in the quick sessions, through `one.type in posts`; a type
 * added here brings its people into that list.
 */
const posts: Partial<Record<Employee['type'], string>> = {
  [employeeTypes.generalManager]: '城市总经理',
  [employeeTypes.office]: '职能',
  [employeeTypes.deputy]: '副总经理',
  [employeeTypes.director]: '总监',
}

answer({
  // Office staff share out the areas of their city by the remainder of their id: employee 2006
  // leaves 2 when divided by 4 and gets the areas whose ids leave 2 as well.
  getTopBarQuickSessionList: (call) =>
    colleagues(call.cityId)
      .filter((one) => one.type in posts && one.id !== call.me.id)
      .map((one) => ({
        userId: one.imId,
        avatar: one.photoUrl,
        employeeName: one.name,
        positionName: posts[one.type],
        areaNames:
          one.type === employeeTypes.office
            ? areas.where((area) => area.cityId === one.cityId && area.id % 4 === one.id % 4).map((area) => area.areaName)
            : [],
      })),

  getAllEmp(call) {
    const words = call.text('searchName')
    // An empty search text is contained in every string, so it finds everybody but the caller.
    const found = colleagues().filter((one) => one.id !== call.me.id && [one.name, one.phoneNumber].some((text) => text.includes(words)))
    return pageOf(found, call.data, (one) => ({ imId: one.imId, ...rowOf(one) }))
  },

  removeLinkMan(call) {
    const to = call.need('toAccount')
    if (!to.includes('@')) forget(call.me.imId, `C2C${to}`)
    else if (groupOf(to)?.members.includes(call.me.imId)) forget(call.me.imId, `GROUP${to}`)
  },
})

/** Passes a file on as a message. Pictures are shown, everything else is opened. */
answerPath('POST /message/TencentIM/saveFile', (call) => {
  const { imId } = call.me
  const to = call.need('to', '请选择接收人')
  if (call.text('from') !== imId) refuse('发送人与登录账号不符')
  if (groupOf(to) ? !groupOf(to)!.members.includes(imId) : !employees.find((one) => one.imId === to)) refuse('接收人不存在')
  // Comes after the checks on sender and receiver, so a refused transfer does not get as far as
  // keeping a file.
  const { url } = keepFile(call)
  const { name, type, bytes } = call.files[0]!
  const sent = { from: imId, to, time: call.moment }
  if (type.startsWith('image/'))
    post({ ...sent, type: 'TIMImageElem', payload: { uuid: url, imageInfoArray: [{ url, width: 0, height: 0 }] } })
  else post({ ...sent, type: 'TIMFileElem', payload: { fileUrl: url, fileName: name, fileSize: bytes.length } })
})
