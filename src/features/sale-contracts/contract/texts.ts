import type { Value } from '@/runtime/text/values'

/** How values are written in a contract that travels, and read from one. */

type YesNo = '是' | '否'

export const yesNo = (holds: boolean): YesNo => (holds ? '是' : '否')

/** A clause with one field for each answer: `clause('leak', ['是', '否'], '否')` is `{ leakOne: '否', leakTwo: '是' }`. */
export function clause<Name extends string>(
  name: Name,
  answers: readonly [unknown, unknown],
  given: unknown,
): Record<`${Name}${'One' | 'Two'}`, YesNo>
export function clause<Name extends string>(
  name: Name,
  answers: readonly [unknown, unknown, unknown],
  given: unknown,
): Record<`${Name}${'One' | 'Two' | 'Three'}`, YesNo>
export function clause(name: string, answers: readonly unknown[], given: unknown) {
  return Object.fromEntries(answers.map((answer, index) => [name + places[index], yesNo(answer === given)]))
}

/** The answer whose field says 是; "" when none does. */
export const answerOf = <Answer>(record: object, name: string, answers: readonly Answer[]): Answer | '' =>
  answers.find((_, index) => (record as Record<string, unknown>)[name + places[index]] === '是') ?? ''

const places = ['One', 'Two', 'Three']

/** "2026/05/09" as "2026年05月09日"; any other text stays as it is. */
export const getReTime = (shown: string): string => shown.replace(/^(.{4})\/(.{2})\/(.{2})$/u, '$1年$2月$3日')

/** The way back; "" for what is no date, such as a condition. */
export const getReTimeBack = (written: Value): string => /^(\d{4})年(\d\d)月(\d\d)日$/.exec(String(written))?.slice(1).join('/') ?? ''
