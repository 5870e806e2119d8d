/*
 * Seeds this week and the two before with targets, videos, franchise stores' weeks and the main
 * agent's review. The targets are worked out backwards from what people have really done according
 * to `doneIn`, so that some are reached and others are missed. Videos are then derived from the
 * seeded week targets, because only a passed video completes a week whose other tasks are done. An
 * empty seeding has no weeks and so gets no rows.
 */
import dayjs from 'dayjs'
import { departmentTypes } from '../../../src/api/codes/people'
import { videoTask, videoStates } from '../../../src/api/codes/targets'
import { departments } from '../../common/departments/organisation'
import { weekOf } from '../../common/figures/figures'
import { colleagues, isFieldStaff, peopleBelow } from '../../common/people/people'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { momentOn } from '../../common/seeding/moments'
import { picture, type Random, type Seeding } from '../../core'
import { sundayOf } from './periods'
import { aimedAt, doneIn } from './progress'
import { franchiseWeeks, videos, weekReviews, weekTargets, type Counts, type Video } from './targets'
import { tasks, type Task } from './tasks'

const { storeOwner, freeAgent } = accounts
/**
 * Videos are left out since their rows are seeded below, from the targets themselves.
 */
const work = tasks.filter(({ taskId }) => taskId !== videoTask)

/** This week and the two before. */
const weeksOf = ({ now, empty }: Seeding) => (empty ? [] : [0, 1, 2].map((ago) => ({ ago, week: weekOf(now, ago).from })))

const countsFor = (chosen: Task[], num: (task: Task) => number): Counts =>
  Object.fromEntries(chosen.map((task) => [task.taskId, num(task)]))

/** A target of just what was done, and one that also holds tasks that ask for more. */
const reached = (did: (task: Task) => number) => countsFor(work.filter(did).slice(0, 6), did)
/**
 * The higher counts are spread last and win over the reached ones. For a task done 3 times, a draw
 * of 2 asks for 5, so at least one task stays short.
 */
const missed = (did: (task: Task) => number, random: Random, length: number): Counts => ({
  ...reached(did),
  ...countsFor(random.some(work, length), (task) => did(task) + random.between(1, 4)),
})

weekTargets.seed((seeding) =>
  weeksOf(seeding).flatMap(({ week }) => {
    const { random } = seeding
    const done = doneIn(week)
    // The free agent is left without a target, and so is anybody who joined after that Monday.
    const agents = colleagues().filter((one) => isFieldStaff(one) && one.id !== freeAgent && one.joinDate <= week)
    return agents.flatMap(({ id: employeeId }) => {
      const did = (task: Task) => done(task, employeeId)
      // Each personal target asks for one video besides the work.
      const target = (counts: Counts) => [{ employeeId, week, counts: { ...counts, [videoTask]: 1 } }]
      // Comes before the draw below, so the main agent has a target in each of the weeks.
      if (employeeId === mainAgent) return target(missed(did, random, 10))
      // These agents show a week that was never set.
      if (random.chance(0.15)) return []
      // Somebody who did nothing cannot get a reached target, as it would hold no work at all.
      return target(work.some(did) && random.chance(0.75) ? reached(did) : missed(did, random, random.between(2, 4)))
    })
  }),
)

/** Whoever has done the rest of his week has a video that passed. The main agent had one refused before it, in past weeks. */
videos.seed((seeding) =>
  weeksOf(seeding).flatMap(({ ago, week }) => {
    const { now, random } = seeding
    const done = doneIn(week)
    const video = (employeeId: number, status: Video['status']) => {
      // In a past week the passed video counts on Sunday, after the refused one of Monday: for the
      // week of 2026-05-11 these are the 17th and the 11th. This week's Sunday may still lie
      // ahead, so Monday is taken.
      const day = ago && status === videoStates.passed ? sundayOf(week) : week
      // `momentOn` takes the number of days back from now: on 2026-05-20, the 11th is 9 days ago.
      const createTime = momentOn(now, dayjs(now).diff(day, 'day'), random)
      return { employeeId, week, day, status, url: picture('house', random.between(1, 200)), createTime }
    }
    return weekTargets
      .where((one) => one.week === week)
      .flatMap(({ employeeId, counts }) => {
        if (employeeId === mainAgent) return ago ? [video(employeeId, videoStates.refused), video(employeeId, videoStates.passed)] : []
        // The video task is taken as done, because the row made here is what fulfils it.
        const isDone = (task: Task) => task.taskId === videoTask || done(task, employeeId) >= counts[task.taskId]!
        return aimedAt(counts).every(isDone) ? [video(employeeId, videoStates.passed)] : []
      })
  }),
)

/** The store owner's account has this week still to set. */
franchiseWeeks.seed((seeding) =>
  weeksOf(seeding).flatMap(({ ago, week }) => {
    const done = doneIn(week)
    return departments
      .where(({ deptType }) => deptType === departmentTypes.franchiseStore)
      .flatMap(({ id: deptId, managerId }, index) => {
        // Past weeks of the store owner are all set. Of the other stores, the one at index 4 lacks
        // this week, index 3 last week and index 2 the week before.
        if (managerId === storeOwner ? !ago : (index + ago) % 5 === 4) return []
        const people = [...peopleBelow(deptId)]
        // A store's work is the sum over everybody below it.
        const did = (task: Task) => people.reduce((sum, id) => sum + done(task, id), 0)
        // Every third store reaches its target, provided that its people did anything; the others
        // miss theirs.
        return [{ deptId, week, counts: index % 3 === 2 && work.some(did) ? reached(did) : missed(did, seeding.random, 2) }]
      })
  }),
)

weekReviews.seed((seeding) =>
  weeksOf(seeding)
    .filter(({ ago }) => ago === 1)
    .map(({ week }) => ({
      employeeId: mainAgent,
      week,
      punish: '带看没有完成，请全店同事喝奶茶。',
      pictures: [picture('room', 11), picture('room', 12)],
      summary: '客源跟进比较及时，带看约得太晚，下周提前到周三。',
    })),
)
