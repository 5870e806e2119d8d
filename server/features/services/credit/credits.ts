/*
 * Holds the credit records and answers with an employee's own score and with the ranking of
 * colleagues. No total is stored: `scoreOf` adds up the records on each call, so a record added
 * through `bookCredit` counts at once.
 */
import { deptName } from '../../../common/departments/organisation'
import { colleagues } from '../../../common/people/people'
import { answer, newest, pageOf, table, timeText, type Row } from '../../../core'

/** What moves a credit score, by its name. */
export const creditRules = {
  带看好评: { score: 1, typeName: '客户评价', creditExplain: '带看结束后，客户在Domvio中给出好评' },
  成交好评: { score: 3, typeName: '客户评价', creditExplain: '成交后，客户或业主对全程服务给出好评' },
  服务差评: { score: -2, typeName: '客户评价', creditExplain: '客户给出差评，经客服回访属实' },
  带看爽约: { score: -3, typeName: '服务规范', creditExplain: '未提前告知客户，迟到30分钟以上或没有到场' },
  虚假房源: { score: -5, typeName: '真实房源', creditExplain: '发布的价格、图片或在售状态与事实不符' },
}

/** One change of an employee's credit score, which is the sum of them. */
export interface Credit extends Row {
  employeeId: number
  creditName: keyof typeof creditRules
  /**
   * Copied from the rule when the record is made, so a later change of the rule leaves old records
   * as they were.
   */
  score: number
  /** Of the customer who spoke, if it was one. */
  nickName: string
  remark: string
  remarkTime: string
}

export const credits = table<Credit>('credits', { from: 29_000_001 })

const creditsOf = credits.by((credit) => credit.employeeId)

/** What the agency itself has found. */
export const bookCredit = (employeeId: number, creditName: Credit['creditName'], remark: string, now: Date): Credit =>
  credits.add({ employeeId, creditName, score: creditRules[creditName].score, nickName: '', remark, remarkTime: timeText(now) })

/**
 * Somebody without records scores 0 and so ranks above those below zero.
 */
const scoreOf = (employeeId: number) => creditsOf(employeeId).reduce((total, { score }) => total + score, 0)

answer({
  // The sign of a score picks the wording: 3 reads 成交好评加3分 and -2 reads 服务差评扣2分. The records are
  // copied before sorting so that the list behind `creditsOf` keeps its order.
  getPersonalCredit: ({ me }) => ({
    creditScore: scoreOf(me.id),
    creditRules: Object.entries(creditRules).map(([name, { score, ...rule }]) => ({
      ...rule,
      credit: `${name}${score > 0 ? '加' : '扣'}${Math.abs(score)}分`,
    })),
    creditRecord: [...creditsOf(me.id)]
      .sort(newest('remarkTime'))
      .map((one) => ({ ...one, agentEvaluate: one.score > 0 ? '好评' : '差评' })),
  }),

  creditTop(call) {
    const ranked = colleagues(call.cityId).sort((one, other) => scoreOf(other.id) - scoreOf(one.id))
    return pageOf(ranked, call.data, ({ id, name, photoUrl, employeeDept }) => ({
      name,
      avatarUrl: photoUrl,
      deptName: deptName(employeeDept),
      creditScore: scoreOf(id),
    }))
  },
})
