/*
 * Adds and deletes the follow-up notes of a viewing. They live in the viewing's own follows list,
 * so finding one by id means searching the viewings.
 */
import { takeLooks } from '../../common/records/viewings'
import { answer, refuse } from '../../core'

const firstId = 580_001
const longest = 50

/**
 * Ids run on across all viewings; with no notes at all, 580000 + 1 gives 580001.
 */
const nextId = () => Math.max(firstId - 1, ...takeLooks.all().flatMap(({ follows }) => follows.map(({ id }) => id))) + 1

answer({
  saveTakeLookFollow(call) {
    const viewing = takeLooks.get(call.number('takeLookId')) ?? refuse('该带看记录不存在')
    const content = call.need('content', '跟进内容不能为空!')
    // Spreading counts code points, so an emoji made of one surrogate pair counts once.
    if ([...content].length > longest) refuse(`跟进内容不能超过${longest}个字`)
    viewing.follows.push({ id: nextId(), content, employeeId: call.me.id, createTime: call.moment })
  },

  deleteTakeLookFollowById(call) {
    const isMeant = ({ id }: { id: number }) => id === call.number('id')
    const viewing = takeLooks.find(({ follows }) => follows.some(isMeant)) ?? refuse('该跟进记录不存在')
    // The viewing's own agent may delete any note on it, others only what they wrote.
    if (![viewing.employeeId, viewing.follows.find(isMeant)!.employeeId].includes(call.me.id)) refuse('只能删除自己的跟进')
    viewing.follows = viewing.follows.filter((follow) => !isMeant(follow))
  },
})
