import { api } from '@/api'
import type { PageQuery } from '@/controls/lists/load'
import { submit } from '@/controls/saving/submit'
import { toast } from '@/runtime/questions/notices'
import type { Value } from '@/runtime/text/values'
import { isMe } from '../listing'
import { offer } from '../offer'

export interface HouseFollow {
  id: number
  followTime: string | null
  employeeDept: string | null
  employeeName: string | null
  content: string | null
  topTime: string | null
}

/** What follow-ups say most often. */
export const followWords = ['空看', '面谈', '沟通实勘', '看房不方便', '在售', '其他', '暂不出售', '联系不上业主', '价格可谈']

export const loadFollows = async (houseId: Value, page: PageQuery): Promise<HouseFollow[]> =>
  (await api.getHouseFollowList({ houseId, ...page })).data?.list ?? []

/** Only the first of a list can be the pinned one. */
export const isPinned = ({ topTime }: HouseFollow, index: number): boolean => index === 0 && Boolean(topTime)

/** Makes the action that offers the maintainer to pin a follow-up, or to unpin it. */
export function pinning(maintainerId: () => Value): (follow: HouseFollow, index: number) => unknown {
  const told = { done: '操作成功！', otherwise: '操作失败！', changes: 'listings' } as const
  const pin = submit((followId: number) => api.topHouseFollow({ followId }), told)
  const unpin = submit((followId: number) => api.cancelTopHouseFollow({ followId }), told)
  return (follow, index) => {
    if (!isMe(maintainerId())) return toast('您暂无权限编辑哦~')
    return offer(isPinned(follow, index) ? { 取消置顶: () => unpin(follow.id) } : { 置顶: () => pin(follow.id) })
  }
}
