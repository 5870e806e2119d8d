import { endStates } from '@/api/codes/work-logs'
import type { Occurrence } from '../occurrence'

const colours = { A: '#f62221', B: '#faa443', C: '#ffdb6a' }

/** Red, orange or yellow. */
export const importanceColour = ({ employeeTodoLog: { importantLevel } }: Occurrence): string => colours[importantLevel!] ?? 'transparent'

/** By importance; grey once it is done. */
export const colourOf = (plan: Occurrence): string => (plan.endState === endStates.over ? '#bebebe' : importanceColour(plan))
