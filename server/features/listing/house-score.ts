/*
 * Works out how well a listing is looked after, as a score made of items that are each backed by
 * one or more tasks. work names the tasks, items joins them with the points in scoreItems, and
 * both scores run through items: scoreOf gives the breakdown and houseScore just the sum. They
 * judge tasks by the same done functions, so the breakdown adds up to the total. Nothing is
 * stored; the records are read afresh on each call.
 */
import { type Code } from '../../../src/api/codes/code'
import { flags } from '../../../src/api/codes/flags'
import { keyStates } from '../../../src/api/codes/keys'
import { agencies, historyKinds } from '../../../src/api/codes/listings'
import { keyOf } from '../../common/records/keys'
import type { HouseListing, ListingFacts } from '../../common/records/listings'
import { viewingsOf } from '../../common/records/viewings'
import { scoreItems } from '../../limits'
import { certificatesOf } from './listing-certificates'
import { followsOf, historyOf, isFollowed, mediaOf } from './listing-records'

/** The facts that matter most to a buyer. */
const importantFields: (keyof ListingFacts | 'floorPrice' | 'dealType' | 'decoration')[] = [
  'sellVisitTime',
  'houseState',
  'onlyHouse',
  'fullYearDesc',
  'household',
  'mortgage',
  'propertyRight',
  'isOwner',
  'dealType',
  'decoration',
  'schoolArea',
  'certificateStatus',
  'paymentDemand',
  'sellReason',
  'floorPrice',
]

/** How many of the fifteen are filled in. */
export const importantComplete = (listing: HouseListing) => importantFields.filter((name) => listing[name]).length

interface ScoreItem {
  name: keyof typeof scoreItems
  score: number
  totalScore: number
  children: { name: string; updateTimeStr: string; complete: Code<typeof flags>; score: number }[]
}

/**
 * done may return anything, as just its truthiness matters: a count of 0 is undone, a record found
 * is done. For the important fields the task is done from 15 - 3 = 12 filled ones.
 */
interface Task {
  name: string
  done: (listing: HouseListing) => unknown
  /** When it was done last. */
  time?: (listing: HouseListing) => string | undefined
}

/**
 * findLast relies on the history being in order of time, oldest first.
 */
const recorded = (type: number) => (listing: HouseListing) => historyOf(listing.id).findLast((one) => one.type === type)?.createTime
/**
 * A viewing counts only with an accompanyId above 0.
 */
const accompanied = ({ id }: HouseListing) => viewingsOf(id).find((one) => one.accompanyId > 0)

/** The work behind each item. In an item of several tasks each is worth as much as the others. */
const work: Record<keyof typeof scoreItems, Task[]> = {
  陪看: [{ name: '陪同带看', done: accompanied, time: (one) => accompanied(one)?.finishTime }],
  跟进: [{ name: '房源跟进', done: (one) => isFollowed(one.id), time: (one) => followsOf(one.id)[0]?.followTime }],
  备件: [
    { name: '不动产证', done: (one) => certificatesOf(one.id).length },
    { name: '产调证明', done: (one) => one.propertyCertificateUrl.length },
  ],
  验真: [{ name: '业主验真', done: (one) => one.checkReal, time: recorded(historyKinds.verification) }],
  钥匙: [
    {
      name: '收取钥匙',
      // A listing without a key record is treated like one whose key was returned.
      done: ({ id }) => (keyOf(id)?.status ?? keyStates.returned) !== keyStates.returned,
      time: ({ id }) => keyOf(id)?.uploadTime,
    },
  ],
  重点字段: [{ name: '完善重点字段', done: (one) => importantComplete(one) >= importantFields.length - 3 }],
  实勘: [
    { name: '实勘图片', done: (one) => mediaOf(one.id).length > 1, time: recorded(historyKinds.survey) },
    { name: 'VR或视频', done: (one) => one.vrDataUrl || mediaOf(one.id).some((media) => media.videoUrl) },
  ],
  陪签: [{ name: '签订单边代理', done: (one) => one.unilateralStatus === agencies.sole, time: recorded(historyKinds.soleAgency) }],
}
const items = Object.entries(work).map(([name, tasks]) => {
  const totalScore = scoreItems[name as keyof typeof scoreItems]
  // An item of 10 points with two tasks would give 5 for each; one done task then scores 5.
  return { name: name as keyof typeof scoreItems, tasks, totalScore, each: totalScore / tasks.length }
})

export const scoreOf = (listing: HouseListing): ScoreItem[] =>
  items.map(({ name, tasks, totalScore, each }) => {
    const children = tasks.map((task) => {
      const complete = task.done(listing) ? flags.yes : flags.no
      // A time is shown just for completed tasks. This and the count below need flags.no to be
      // falsy.
      return { name: task.name, updateTimeStr: (complete && task.time?.(listing)) || '', complete, score: each }
    })
    return { name, score: each * children.filter((one) => one.complete).length, totalScore, children }
  })

/** 0 to 100. */
export const houseScore = (listing: HouseListing) =>
  items.reduce((sum, { tasks, each }) => sum + each * tasks.filter((task) => task.done(listing)).length, 0)
