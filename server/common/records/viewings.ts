import type { Code } from '../../../src/api/codes/code'
import { viewingStates, viewingTrades, type viewingOutcomes, type ViewingState, type ViewingTrade } from '../../../src/api/codes/viewings'
import { measure, newest, table, type Row } from '../../core'

/** A viewing sheet: up to five listings shown to one customer within an hour. */
export interface TakeLook extends Row {
  /** 0 for a visitor of an open house who is nobody's customer yet. */
  customerId: number
  visitor?: { name: string; phoneNumber: string }
  trade: ViewingTrade
  cityId: number
  employeeId: number
  lookDate: string
  /** Whole hours; the end can be "24:00:00". */
  startTime: string
  endTime: string
  /** One to five listings, which travel as `houseId1` to `houseId5`. */
  houseIds: number[]
  /** The colleague who scanned the code on the spot; 0 for nobody. */
  accompanyId: number
  remark: string
  /** Whether the agent stood near the first listing when he finished it; missing when he did so without a position. */
  isScope?: boolean
  /** Pictures of the viewing. */
  phones: string[]
  follows: { id: number; content: string; employeeId: number; createTime: string }[]
  STATUS: ViewingState
  businessType: Code<typeof viewingOutcomes> | ''
  /** 1 once its hour is over, until it times out. */
  prewarning: 1 | ''
  submitTime: string
  finishTime: string
}

export const takeLooks = table<TakeLook>('takeLooks', { from: 570_001 })

export const isToDo = ({ STATUS }: TakeLook) => STATUS === viewingStates.toDo || STATUS === viewingStates.unconfirmed
export const isDone = ({ STATUS }: TakeLook) => STATUS === viewingStates.done

export const takeLooksOf = takeLooks.by((one) => one.customerId)

export const sheetsWith = takeLooks.by((one) => one.houseIds)

/** Finished viewings of a listing, newest first. */
export const viewingsOf = (houseId: number) =>
  sheetsWith(houseId)
    .filter((one) => isDone(one) && one.houseIds.includes(houseId))
    .sort(newest('finishTime'))

const done = { of: takeLooks, at: (one: TakeLook) => one.finishTime }
const led = { ...done, who: (one: TakeLook) => one.employeeId }
measure('viewing', { ...led, when: isDone })
measure('saleViewing', { ...led, when: (one) => isDone(one) && one.trade === viewingTrades.buy })
measure('rentViewing', { ...led, when: (one) => isDone(one) && one.trade === viewingTrades.rent })
measure('accompanied', { ...done, who: (one) => one.accompanyId, when: (one) => isDone(one) && one.accompanyId > 0 })
