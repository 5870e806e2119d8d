/*
 * Lets an agent list and mark the people he recruited: those who came by his invitation, and the
 * free agents who have him as their master. Both changes look for the target among his own people
 * first, so the id of somebody else's recruit is refused like an unknown one. What is found is the
 * stored row, which is then changed in place.
 */
import { colleagues } from '../../../common/people/people'
import { answer, newest, pageOf, refuse, type Call } from '../../../core'
import { invitedBy } from './invited'

const freeAgent = 5
const longestRemark = 6

const freeAgentsOf = ({ me }: Call) => colleagues().filter(({ type, masterId }) => type === freeAgent && masterId === me.id)

answer({
  queryByEmployeeId(call) {
    // An empty search text keeps everybody, since it is included in any string.
    const found = invitedBy(call.me.id)
      .filter((one) => [one.userNick, one.nickname, one.phoneNumber].some((text) => text.includes(call.text('vague'))))
      .sort(newest('registeredTime'))
    return pageOf(found, call.data, ({ id, userPhoto, userNick, nickname, phoneNumber, registeredTime }) => ({
      id,
      userPhoto,
      userNick,
      nickname,
      phoneNumber,
      registeredTime,
    }))
  },

  getFreeEmployeeList(call) {
    const found = freeAgentsOf(call)
      .filter((one) => [one.name, one.phoneNumber].some((text) => text.includes(call.text('searchText'))))
      .sort(newest('joinDate'))
    return pageOf(found, call.data, ({ id, photoUrl, name, star, phoneNumber, joinDate }) => ({
      employeeId: id,
      userPhoto: photoUrl,
      name,
      star,
      phoneNumber,
      registeredTime: joinDate,
    }))
  },

  updataByEmployeeId(call) {
    const person = invitedBy(call.me.id).find(({ id }) => id === call.number('userId')) ?? refuse('只能备注自己招募的全民经纪人')
    const nickname = call.text('nickname')
    // Spreading counts code points and not UTF-16 units, so a simple emoji counts as one. Six
    // pass, seven are refused.
    if ([...nickname].length > longestRemark) refuse(`备注不能超过${longestRemark}个字`)
    person.nickname = nickname
  },

  updateStarById(call) {
    const agent = freeAgentsOf(call).find(({ id }) => id === call.number('id')) ?? refuse('只能修改自己招募的自由经纪人')
    const star = call.number('star')
    // The list also turns away fractions such as 2.5 and NaN, which a check of the bounds alone
    // could let through.
    if (![1, 2, 3, 4, 5].includes(star)) refuse('星级须为1至5的整数')
    agent.star = star
  },
})
