/*
 * Turns dates and counts into what an overview shows: the range of the month so far, ranges and
 * ratios as text, and the number of people by role. `roles` drives both the total and the list, so
 * a role added there appears in both.
 */
import dayjs from 'dayjs'
import { agencyNow } from '@/runtime/text/agency-time'

export type ReportCounts = Record<'successfulFiling' | 'visitNumber' | 'clinchADealNumber', number | null>
export type ListingCounts = Record<
  'secondHandIncrease' | 'secondHandLook' | 'secondHandClinchADeal' | 'rentIncrease' | 'rentLook' | 'rentClinchADeal',
  number | null
>

/** First and last day: ["2024-05-01", "2024-05-15"] */
export type Range = [string, string]

/** The month so far. */
export const thisMonth = (today = dayjs(agencyNow())): Range => [today.format('YYYY-MM-01'), today.format('YYYY-MM-DD')]

/** "2024-05-01 至 05-31"; the second year is written when it is another one, or `inFull`. */
export function rangeText([from, to]: Range, inFull = false): string {
  // The years are compared as the first four characters, so both days must be written as
  // YYYY-MM-DD.
  const end = inFull || to.slice(0, 4) !== from.slice(0, 4) ? to : to.slice(5)
  return `${from} 至 ${end}`
}

/** How many viewings led to one deal. */
export const conversion = (visits: number, deals: number): string => (deals ? `${Math.round(visits / deals)} ： 1` : `${visits} ： 0`)

type Role = 'deputyGeneralManager' | 'director' | 'franchiseOwner' | 'independentBroker' | 'freeAgent' | 'universalBroker'
type HeadCount = Partial<Record<Role, number | null>>

/**
 * The order here is the order in which `headCounts` lists the roles.
 */
const roles: Record<Role, string> = {
  deputyGeneralManager: '副总',
  director: '总监',
  franchiseOwner: '加盟店',
  independentBroker: '独立',
  freeAgent: '自由',
  universalBroker: '全民',
}

export interface Personnel {
  /** What changed within the period. */
  statisticData?: HeadCount | null
  /**
   * The head counts themselves; the totals and values are read from here.
   */
  endData?: HeadCount | null
}

/**
 * A missing or null count is 0, and a negative one loses its sign: -3 counts as 3.
 */
const countOf = ({ endData }: Personnel, role: string) => Math.abs(endData?.[role as Role] ?? 0)

export const everybody = (people: Personnel): number => Object.keys(roles).reduce((sum, role) => sum + countOf(people, role), 0)

/**
 * Without `people` the values are undefined, not 0, so that figures still to come differ from a
 * role that nobody has. With a change of 2 and an end count of 5, the value is 5 and `grown` is
 * true.
 */
export const headCounts = (people?: Personnel) =>
  Object.entries(roles).map(([role, label]) => ({
    label,
    unit: '人',
    value: people && countOf(people, role),
    grown: (people?.statisticData?.[role as Role] ?? 0) > 0,
  }))
