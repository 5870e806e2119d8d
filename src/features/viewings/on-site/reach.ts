import { kilometres, type Point } from '@/runtime/places/points'

/** Whether a viewing was finished at its house. Without the house's position nobody can say so. */
export const isInScope = (house: Point | undefined, here: Point) => !!house && kilometres(house, here) <= 0.3

/** Whether an open house may be recorded from here. A listing without a position keeps nobody out. */
export const isAtOpenHouse = (house: Point | undefined, here: Point) => !house || kilometres(house, here) <= 1
