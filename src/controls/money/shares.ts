import type { EmployeeChoice } from '@/controls/pickers/people/employees'
import { sum } from '@/runtime/text/money'
import { isGiven, type Value } from '@/runtime/text/values'

/** A colleague and his part of a commission. */
export interface Share {
  person?: EmployeeChoice
  /** In percent, as typed. */
  percent: Value
}

export const totalPercent = (shares: Share[]): number => sum(...shares.map(({ percent }) => percent))

/** Rules for `check`: row by row, the colleague and then his share. A share of 0 is one. */
export const shareRules = (shares: Share[], noPercent = (n: number) => `请填写分成${n}比例`): (true | string)[] =>
  shares.flatMap(({ person, percent }, index) => [
    Boolean(person?.id) || `请填写分成人${index + 1}的姓名`,
    isGiven(percent) || noPercent(index + 1),
  ])
