import { api } from '@/api'
import { planStates } from '@/api/codes/customers'
import { about, type Rule } from '@/controls/forms/check'
import { everyRow } from '@/controls/saving/found'
import { sendOnce } from '@/controls/saving/send-once'
import { open } from '@/runtime/navigation/stack'
import { dateText, momentText, type Value } from '@/runtime/text/values'
import type { Entry } from '../RecordRow.vue'

/** A contact with a customer that the agent means to make. */
export interface CustomerFollowPlan {
  id: number
  customerId: number
  customerName: string | null
  phoneNumber: string | null
  /** A line about the customer. */
  info: string | null
  /** The subject. */
  followType: string | null
  followTime: string | null
  /** The content. */
  followPlan: string | null
  flag: number | null
  employeeId: number
  employeeName: string | null
}

/** Which records a customer's detail shows first to whoever has written one. */
export const plansTab = 1

export const loadPlan = async (id: string | undefined) => (await api.getCustomerFollowPlanById({ id })).data

/** A plan as a row; lists differ in whom they name under its subject. */
export const planEntry = (plan: CustomerFollowPlan, who: string): Entry => ({
  title: plan.followType,
  due: plan.followTime,
  lines: [who],
  isDone: plan.flag ? plan.flag === planStates.done : undefined,
  open: () => open('planDetails', { id: plan.id }),
})

/** What the agent fills in of a plan. */
export const emptyPlan = () => ({ followType: '', followTime: '', followPlan: '' })
export type PlanForm = ReturnType<typeof emptyPlan>

export const isFilledIn = (plan: PlanForm): boolean => Object.values(plan).every((text) => text.trim() !== '')

export const isBegun = (plan: PlanForm): boolean => Object.values(plan).some((text) => text.trim() !== '')
export const planRules = ({ followType, followTime, followPlan }: PlanForm): Rule[] => [
  about('followType', followType.trim() !== '' || '请输入计划主题'),
  about('followTime', followTime !== '' || '请选择计划时间'),
  about('followPlan', followPlan.trim() !== '' || '请输入计划内容'),
]

export const savingPlan = (write: () => PlanForm & { customerId: number | string | undefined; id?: string }, form: { tried?: unknown }) =>
  sendOnce(write, api.saveCustomerFollowPlan, {
    form,
    list: ({ customerId }) => everyRow((page) => api.getCustomerFollowPlanByCustomerId({ ...page, customerId, needCityId: true })),
    by: ({ employeeId }) => employeeId,
    is: ({ followType, followTime, followPlan }, sent) =>
      followType === sent.followType.trim() &&
      momentText(followTime) === momentText(sent.followTime) &&
      followPlan === sent.followPlan.trim(),
  })

/** Plans are made to the minute, and travel with seconds. */
export const planTime = (moment: Value): string => dateText(moment, 'YYYY-MM-DD HH:mm:00')
