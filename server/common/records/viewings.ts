import { measure, newest, table, type Row } from '../../core'

/** A viewing sheet: up to five listings shown to one customer within an hour. */
export interface TakeLook extends Row {
  /** 0 for a visitor of an open house who is nobody's customer yet. */
  customerId: number
  visitor?: { name: string; phoneNumber: string }
  /** 1 buys, 2 rents: the reverse of the customer's own code. */
  trade: 1 | 2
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
  /** 1 to do, 11 not confirmed by the customer, 21 done, 22 not done */
  STATUS: 1 | 11 | 21 | 22
  /** Of 22: 0 cancelled by the agent, 1 by the customer, 2 timed out. Of 21: 3 not rated, 4 rated. */
  businessType: 0 | 1 | 2 | 3 | 4 | ''
  /** 1 in the last hour before it times out. */
  prewarning: 1 | ''
  submitTime: string
  finishTime: string
}

export const takeLooks = table<TakeLook>('takeLooks', { from: 570_001 })

export const isToDo = ({ STATUS }: TakeLook) => STATUS === 1 || STATUS === 11

export const takeLooksOf = takeLooks.by((one) => one.customerId)

const sheetsWith = takeLooks.by((one) => one.houseIds)

/** Finished viewings of a listing, newest first. */
export const viewingsOf = (houseId: number) =>
  sheetsWith(houseId)
    .filter((one) => one.STATUS === 21 && one.houseIds.includes(houseId))
    .sort(newest('finishTime'))

const done = { of: takeLooks, at: (one: TakeLook) => one.finishTime }
measure('saleViewing', { ...done, who: (one) => one.employeeId, when: (one) => one.STATUS === 21 && one.trade === 1 })
measure('rentViewing', { ...done, who: (one) => one.employeeId, when: (one) => one.STATUS === 21 && one.trade === 2 })
measure('accompanied', { ...done, who: (one) => one.accompanyId, when: (one) => one.STATUS === 21 && one.accompanyId > 0 })
