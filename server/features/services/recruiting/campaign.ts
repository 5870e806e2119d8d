/*
 * Runs the invitation campaign: an employee gets a personal code, as text or as a QR picture, and
 * sees the people he invited with their rewards. The general manager gets figures by day for a
 * chosen period. Both views read the invited people and change nothing.
 */
import { invitationStates } from '../../../../src/api/codes/services'
import { base64Of } from '../../../../src/runtime/text/base64'
import { sum } from '../../../../src/runtime/text/money'
import { answer, datesFrom, daysFrom, groupBy, newest, pageOf, refuse, type Call } from '../../../core'
import { qrPng } from '../../../drawing/qr-png'
import { invited, invitedBy, type Invited } from './invited'

const generalManager = 8
const mostDays = 800

/**
 * The user id is written in base 36 to keep the code short: 1000 becomes KTRS.
 */
const invitationCodeOf = ({ me }: Call) => `KT${me.userId.toString(36).toUpperCase()}`

const rewardsOf = (people: readonly Invited[]) => sum(...people.flatMap((one) => [one.reward, one.registerReward]))

function daysAsked(call: Call): string[] {
  const [first, last] = [call.day('startTime').slice(0, 10), call.day('endTime').slice(0, 10)]
  const count = daysFrom(first, last)
  // Written as a negation so that a count that is not a number is refused too.
  if (!(count >= 1 && count <= mostDays)) refuse('请重新选择时间范围')
  return datesFrom(first, count)
}

answer({
  generateInvitationCodeForEmployee: (call) => ({ invitationCode: invitationCodeOf(call) }),

  /** The code leads to the page that stands for the mini program. */
  generateInvitationCodeForEmployeeImg(call) {
    const link = `http://${call.headers.get('host') ?? 'localhost'}/api/mini-program?invitationCode=${invitationCodeOf(call)}`
    return { inviteCodeImg: base64Of(qrPng(link)) }
  },

  countOneEmpRewardByDay(call) {
    const mine = [...invitedBy(call.me.id)].sort(newest('registeredTime'))
    return {
      oneEmpTotalRecommend: mine.length,
      oneEmpTotalReward: sum(...mine.map(({ reward }) => reward)),
      pageInfo: pageOf(mine, call.data, ({ id, state, phoneNumber, reward, registeredTime }) => ({
        id,
        plerInvitedState: state,
        userPhone: phoneNumber,
        plerAmount: reward,
        plerAddTime: registeredTime,
      })),
    }
  },

  generalManagerStatistic(call) {
    if (!call.me.roleList.includes(generalManager)) refuse('您没有查看活动数据的权限')
    const timeList = daysAsked(call)
    // There is no lower bound here: people from before the period stay in, because
    // `totalUserRegisterNumber` counts all up to the last day.
    const registered = invited.where(
      ({ state, registeredTime }) => state === invitationStates.rewarded && registeredTime.slice(0, 10) <= timeList.at(-1)!,
    )
    const byDay = groupBy(registered, ({ registeredTime }) => registeredTime.slice(0, 10))
    // A day without registrations gets an empty list, which keeps the daily figures in line with
    // `timeList`.
    const days = timeList.map((day) => byDay.get(day) ?? [])
    // Just the people of the period. With 5 registered before it and 3 within it, the total is 8
    // while `fresh` holds 3. The reward sums rest on `fresh`, and the withdrawn and not yet
    // withdrawn amounts together equal the two reward totals.
    const fresh = days.flat()
    return {
      timeList,
      recommendNumberEveryDay: days.map(({ length }) => length),
      totalRewardOneDay: days.map(rewardsOf),
      totalUserRegisterNumber: registered.length,
      totalSharedInThisPeriodTime: fresh.length,
      totalUserRegisterReward: sum(...fresh.map(({ registerReward }) => registerReward)),
      totalUserAndEmpRecommendReward: sum(...fresh.map(({ reward }) => reward)),
      hasWithdrawalToAlipay: rewardsOf(fresh.filter(({ withdrawn }) => withdrawn)),
      unWithdrawalToAlipay: rewardsOf(fresh.filter(({ withdrawn }) => !withdrawn)),
    }
  },
})
