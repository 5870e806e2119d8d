import type { Code } from '../../../src/api/codes/code'
import { finishFlags, videoStates } from '../../../src/api/codes/targets'
import { measure, table, type Row } from '../../core'

/** What a department is to reach: people who join, and performance in 万. */
export interface Aim {
  people: number
  commission: number
}

export interface CityTarget extends Row, Aim {
  deptId: number
  year: number
  quarter: number
  slogan: string
}

/** A team's month, or one month of a store's quarter. */
export interface MonthTarget extends Row, Aim {
  deptId: number
  /** "2026-05" */
  month: string
}

/** How often each task is to be done, by its id. Tasks that are not aimed at are missing. */
export type Counts = Record<number, number>

interface WeekTarget extends Row {
  employeeId: number
  /** Its Monday. */
  week: string
  counts: Counts
}

interface FranchiseWeek extends Row {
  deptId: number
  week: string
  counts: Counts
}

/** The least that a team expects of any week. */
interface Baseline extends Row {
  deptId: number
  counts: Counts
}

/** What an agent says of his week afterwards. Each part is given once. */
export interface WeekReview extends Row {
  employeeId: number
  week: string
  punish?: string
  pictures?: string[]
  summary?: string
}

/** The evidence of a short video. */
export interface Video extends Row {
  employeeId: number
  week: string
  fileId?: number
  url: string
  status: Code<typeof videoStates>
  createTime: string
  /** The day it counts on: when it was handed in, but within its week. */
  day: string
  applicationId?: number
}

interface PersonalTarget extends Row {
  employeeId: number
  templateId: number
  year: number
  target: string
  plan: string
  updateTime: string
  finishFlag: Code<typeof finishFlags>
}

export const cityTargets = table<CityTarget>('cityTargets', { from: 26_000_001 })
export const monthTargets = table<MonthTarget>('monthTargets', { from: 26_010_001 })
export const franchiseWeeks = table<FranchiseWeek>('franchiseWeeks', { from: 26_020_001 })
export const baselines = table<Baseline>('baselines', { from: 26_030_001 })
export const personalTargets = table<PersonalTarget>('personalTargets', { from: 26_040_001 })
export const weekTargets = table<WeekTarget>('weekTargets', { from: 26_100_001 })
export const weekReviews = table<WeekReview>('weekReviews', { from: 26_200_001 })
export const videos = table<Video>('videos', { from: 26_300_001 })

measure('video', { of: videos, at: (one) => one.day, who: (one) => one.employeeId, when: (one) => one.status === videoStates.passed })
