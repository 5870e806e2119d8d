import { shownOfRow, type CommissionDistribution } from '../split/split'

type Rows = CommissionDistribution[]

/** Rows under a heading with their sum. */
interface SplitGroup {
  heading: string
  rows: Rows
  /** The rows' second lines tell what they are for. */
  described: boolean
  feeRule: boolean
}

export interface SplitCard {
  title?: string
  groups: SplitGroup[]
}

export const platformCard = (rows: Rows | null | undefined, feeRule: boolean): SplitCard[] =>
  rows?.length ? [{ groups: [{ heading: '平台费', rows, described: true, feeRule }] }] : []

export type SharerGroups = { commissionDistributions: Rows | null }[]

export const sharerCards = (sharers: SharerGroups | null | undefined): SplitCard[] =>
  (sharers ?? []).map(({ commissionDistributions }, index) => ({
    groups: [{ heading: `分成人${index + 1}`, rows: commissionDistributions ?? [], described: false, feeRule: false }],
  }))

export interface SplitBySides {
  public?: Rows | null
  house?: (Rows | null)[] | null
  tent?: (Rows | null)[] | null
}

/** A group whose first row belongs to no sharer is the side's public part; of several, the last counts. */
function sideCard(side: string, answered: SplitBySides['house'], publicFeeRule: boolean): SplitCard {
  const groups = (answered ?? []).flatMap((rows) => (rows?.length ? [rows] : []))
  const isSharers = (rows: Rows) => Boolean(rows[0]!.belongingEmployeeId)
  const publicPart = groups.findLast((rows) => !isSharers(rows))
  return {
    title: `${side}分成`,
    groups: [
      ...(publicPart ? [{ heading: `${side}公共部分`, rows: publicPart, described: true, feeRule: publicFeeRule }] : []),
      ...groups.filter(isSharers).map((rows, index) => ({ heading: `${side}分成人${index + 1}`, rows, described: true, feeRule: true })),
    ],
  }
}

export const sideCards = (split: SplitBySides | null): SplitCard[] => [
  ...platformCard(split?.public, true),
  sideCard('房源方', split?.house, false),
  sideCard('客源方', split?.tent, true),
]

export const rowsOf = (cards: SplitCard[]): Rows => cards.flatMap(({ groups }) => groups.flatMap(({ rows }) => rows))

/** What the cards say of the shares, whatever stands first. That a colleague has confirmed his own changes nothing of it. */
export const shownOf = (cards: SplitCard[]): string[] =>
  cards.flatMap(({ title, groups }) => groups.map(({ rows }) => [title, ...rows.map(shownOfRow).sort()].join('\n'))).sort()
