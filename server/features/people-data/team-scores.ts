/*
 * Scores teams by the week and ranks them within a city. scoreOf adds up five parts: points,
 * attendance, weekly targets, deals and the exhibition score that somebody gave by hand. Only that
 * last part is stored, under team and Monday; the rest is counted anew for every request. The
 * ranking and the detail of one team both go through scoreOf, so they show the same total for the
 * same week.
 */
import { flags } from '../../../src/api/codes/flags'
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import { rounded, sum } from '../../../src/runtime/text/money'
import { rateText } from '../../../src/runtime/text/rates'
import { departments, type Department } from '../../common/departments/organisation'
import { askedDepartment } from '../../common/departments/reach'
import { weekOf } from '../../common/figures/figures'
import { everBelow, peopleAt, type Employee } from '../../common/people/people'
import { answer, count, pageOf, refuse, table, toDate, type Call, type Row } from '../../core'
import { teamScoring } from '../../limits'
import { completedWeek, doneIn } from '../targets/progress'
import { attendanceOver } from './attendance'
import { askedDays, type Days } from './units'
import { complianceOf } from './work-points'

/** What the office gave a team for how it showed itself in a week. The other four parts of its score are counted. */
interface ExhibitionScore extends Row {
  teamId: number
  /** The Monday. */
  week: string
  score: number
}

export const exhibitionScores = table<ExhibitionScore>('exhibitionScores', { from: 3_400_001 })

/**
 * Team and Monday together identify a score. setTeamExhibitionScore relies on this lookup to keep
 * one row for each pair.
 */
const exhibitionOf = (teamId: number, week: string) => exhibitionScores.find((one) => one.teamId === teamId && one.week === week)

/** The manager and the staff function. */
const mayScore = ({ isManager, type }: Employee) => isManager === flags.yes || type === employeeTypes.office

/** Ten points when everybody did well. */
const outOfTen = (good: number, bad: number) => (good ? rounded((10 * good) / (good + bad), 1) : 0)

/** Who set himself no target is not counted. */
function weekTargetsOf(people: Employee[], { from }: Days) {
  const done = doneIn(from)
  const outcomes = people.map(({ id }) => completedWeek(id, from, done))
  // The strict comparison with false matters: an outcome that is neither true nor false is left
  // out of both numbers. Six met, two missed and one without a target give 10 * 6 / 8 = 7.5.
  const [qualified, unQualified] = [outcomes.filter(Boolean).length, outcomes.filter((one) => one === false).length]
  return { weekTargetScore: outOfTen(qualified, unQualified), qualified, unQualified, yield: rateText(qualified, unQualified) }
}

function dealsOf(teamId: number, { from, to }: Days) {
  const range = { from, to, who: everBelow(teamId) }
  const [salesOrder, rentOrderNum] = [count('saleDeal', range), count('rentDeal', range)]
  // Has no upper limit, unlike the parts out of ten. If a sale weighed 2 and a rental 1, three
  // sales and four rentals would give 10.
  return { listScore: salesOrder * teamScoring.sale + rentOrderNum * teamScoring.rental, salesOrder, rentOrderNum }
}

function scoreOf(teamId: number, week: Days, moment: string) {
  const end = `${week.to} 23:59:59`
  // A past week is scored with the people of its last evening, the running one with those of this
  // moment. The two times are compared as text, which needs both in the same format.
  const people = peopleAt(everBelow(teamId), end < moment ? end : moment)
  const [points, attendance] = [complianceOf(() => people, week), attendanceOver(people, week, moment)]
  const [targets, deals] = [weekTargetsOf(people, week), dealsOf(teamId, week)]
  // The keys are also field names of the ranking, and every value goes into the total. A helper
  // number put in here would raise the score.
  const parts = {
    fractionScore: outOfTen(points.qualified, points.disqualification),
    workAttendanceScore: outOfTen(attendance.qualifiedNum, attendance.unQualifiedNum),
    weekTargetScore: targets.weekTargetScore,
    teamExhibitionScore: exhibitionOf(teamId, week.from)?.score ?? 0,
    listScore: deals.listScore,
  }
  return { parts, totalScore: sum(...Object.values(parts)), points, attendance, targets, deals }
}

/**
 * Only the first day counts: whichever day of a week is asked for, the whole week around it is
 * scored.
 */
const askedWeek = (call: Call) => weekOf(toDate(askedDays(call, 'startDate', 'endDate').from))

/** Every head sees how the teams of his own city stand. */
function teamsOf({ me, cityId }: Call): Department[] {
  // Another city is open only to those who may score. refuse ends the request, so nothing below
  // runs after it.
  if (cityId !== me.cityId && !mayScore(me)) refuse('没有该城市的权限')
  return departments.where((one) => one.deptType === departmentTypes.team && one.cityId === cityId)
}

/** Whoever sees a team in the ranking may open its score: it names nobody. */
const askedTeam = (call: Call) => teamsOf(call).find(({ id }) => id === call.number('deptId')) ?? askedDepartment(call)

answer({
  getTeamFractionRanking(call) {
    const rows = teamsOf(call).map(({ id, deptName }) => {
      const { parts, totalScore } = scoreOf(id, askedWeek(call), call.moment)
      return { deptId: id, deptName, totalScore, ...parts }
    })
    // Highest total first; teams with equal totals keep the order in which they were found.
    return rows.sort((one, other) => other.totalScore - one.totalScore)
  },

  teamFractionMessage(call) {
    const { parts, totalScore, points, attendance, targets, deals } = scoreOf(askedTeam(call).id, askedWeek(call), call.moment)
    return {
      totalScore,
      fractionMessage: { ...points, fractionScore: parts.fractionScore },
      workAttendanceMessage: { ...attendance, workAttendanceScore: parts.workAttendanceScore },
      weekTargetMessage: targets,
      teamExhibitionMessage: { teamExhibitionScore: parts.teamExhibitionScore },
      teamListScoreMessage: deals,
    }
  },

  judgeTeamFraction: ({ me }) => mayScore(me),

  // Shows the score of the running week. A team without one gets null here, to tell it from a
  // given score, while scoreOf counts it as 0.
  getTeam: (call) =>
    pageOf(teamsOf(call), call.data, ({ id, deptName }) => ({
      teamId: id,
      teamName: deptName,
      teamExhibitionScore: exhibitionOf(id, weekOf(call.now).from)?.score ?? null,
    })),

  setTeamExhibitionScore(call) {
    if (!mayScore(call.me)) refuse('您没有打分权限')
    const team = departments.get(call.need('teamId'))
    // Covers an unknown id as well as a department of another type, and lets the code below rely
    // on `team` being there.
    if (team?.deptType !== departmentTypes.team) refuse('团队不存在')
    const [score, week] = [call.number('teamExhibitionScore'), weekOf(call.now).from]
    if (score < 1 || score > 10) refuse('打分失败，只能打1-10分')
    // Scoring again in the same week replaces the number: 6 and then 8 leaves one row with 8. The
    // week comes from the clock and not from the request, so earlier weeks cannot be changed here.
    const given = exhibitionOf(team.id, week) ?? exhibitionScores.add({ teamId: team.id, week, score })
    given.score = score
  },
})
