import type { Occurrence } from '@/features/work-logs'

const colours = { A: '#f62221', B: '#faa443', C: '#ffdb6a' }

/** Red, orange or yellow by importance; grey once it is done. */
export const colourOf = ({ endState, employeeTodoLog: { importantLevel } }: Occurrence): string =>
  endState === 0 ? '#bebebe' : (colours[importantLevel!] ?? 'transparent')
