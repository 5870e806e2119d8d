import { about, type Rule } from '@/controls/forms/check'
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

/** Row by row, the colleague and then his share; the fields of `ShareRows` that they are about say it. A share of 0 is one. */
export const shareRules = (shares: Share[], noPercent = (n: number) => `请填写分成${n}比例`): Rule[] =>
  shares.flatMap(({ person, percent }, index) => [
    about(`person${index}`, Boolean(person?.id) || `请填写分成人${index + 1}的姓名`),
    about(`percent${index}`, isGiven(percent) || noPercent(index + 1)),
  ])
