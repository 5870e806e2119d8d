/*
 * Provides what a photographer can do with a VR task: take it, cancel it, call the owner or mark
 * whether the agent came along. `taskActions` builds each action with `submit`, which is given the
 * request, its messages and what follows. `offerAll` gathers them in a menu, while `take` and
 * `callOwner` are also handed out on their own.
 */
import { api } from '@/api'
import type { Code } from '@/api/codes/code'
import { vrCompany } from '@/api/codes/viewings'
import { submit } from '@/controls/saving/submit'
import { callPhone } from '@/runtime/phone/calls'
import { startOutsideApp } from '@/runtime/phone/outside-app'
import { choose, type Choice } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'
import { joined } from '@/runtime/text/values'
import { settings } from '@/settings'

export interface VrTask {
  id: number
  houseId: number
  propertyUuid: string | null
  /** Missing where a house type or a whole estate is shot. */
  propertyNo: string | null
  estateName: string | null
  buildingName: string | null
  unitName: string | null
  roomNo: string | null
  countRoom: number | null
  countHall: number | null
  countToilet: number | null
  countBalcony: number | null
  /** Who booked it. */
  appointName: string | null
  /** The photographer. */
  employeeName: string | null
  isAccompany: number | null
  appointTime: string | null
  appointStartTime: string | null
  appointEndTime: string | null
  createTime: string | null
  finishTime: string | null
}

export type Owner = { name: string | null; phone: string | null }

/**
 * Owners without a phone number are left out. If nobody remains a notice is shown and no menu
 * opens, and closing the menu without a choice calls nobody.
 */
async function offerCall(owners: Owner[] | null) {
  const choices = (owners ?? []).flatMap(({ name, phone }) => (phone ? { text: joined([name, phone], '-'), value: phone } : []))
  if (!choices.length) return toast('暂无房东号码！')
  const phone = await choose(choices)
  if (phone) callPhone(phone)
}

/** What a photographer does with a task. `moved` is called when one has left its list, or may have. */
export function taskActions(moved: () => unknown) {
  // Taking a task sends the number of its house, whereas cancelling and marking send the number of
  // the task.
  const take = submit(({ houseId }: VrTask) => api.dispatchVrTask({ houseId }), { busy: '创建中', done: '创建成功！', reloads: moved })

  const cancel = submit(({ id }: VrTask) => api.cancelVrTask({ taskId: id }), {
    confirm: '确认取消拍摄任务吗？',
    busy: '',
    done: '取消成功！',
    reloads: moved,
  })

  // The owners returned by the request are passed on to `offerCall`.
  const callOwner = submit(async ({ houseId }: VrTask) => (await api.getLandlords({ houseId })).data, {
    busy: '',
    next: offerCall,
  })

  // Marking does not call `moved`, because the task stays in its list.
  const mark = submit(
    async (task: VrTask, isAccompany: Code<typeof vrCompany>) => {
      await api.changeAccompanyStatus({ taskId: task.id, isAccompany })
      // The task is changed in place, and only after the request has succeeded, so a failure
      // leaves the old mark.
      task.isAccompany = isAccompany
    },
    { done: '操作成功！', failed: '操作失败' },
  )

  async function offerAll(task: VrTask, done: boolean) {
    // The values are functions, so building the menu sends nothing; only the chosen one is run.
    const marks: Choice<() => unknown>[] = [
      { text: '经纪人已陪同拍摄', value: () => mark(task, vrCompany.came) },
      { text: '经纪人未陪同拍摄', value: () => mark(task, vrCompany.missed) },
    ]
    const all: typeof marks = [
      { text: '去拍摄', value: () => startOutsideApp(settings.vrApp) },
      { text: '联系房东', value: () => callOwner(task) },
      ...marks,
      { text: '取消任务', value: () => cancel(task), danger: true },
    ]
    // A finished task can only be marked.
    const chosen = await choose<() => unknown>(done ? marks : all)
    // Closing the menu yields nothing to call.
    await chosen?.()
  }

  return { take, cancel, callOwner, offerAll }
}
