/*
 * Fills the store with example applications in every stage. Each type has an example function that
 * writes its contents; filed gives it an applicant and a time and makes a draft, and passed or
 * refused decides the draft. Special cases follow the regular ones: other kinds of leave and false
 * reports, requests from tasks, and punches of certain employees.
 */
import { stepStates } from '../../../src/api/codes/approvals'
import { applications, draftOf } from '../../common/approvals/applications'
import { applicants, decided, type Draft, type Examples } from '../../common/approvals/examples'
import { employees, sittingIn, type Employee } from '../../common/people/people'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { hoursAgo } from '../../common/seeding/moments'
import { toDate, type Seeding } from '../../core'
import { falseListing, houseExamples } from './examples/houses'
import { moneyExamples } from './examples/money'
import { peopleExamples } from './examples/people'
import { leave, taskRequests, workExamples } from './examples/work'
import { expenseApplications } from './expenses/reimbursements.seed'

/**
 * The order of the keys matters, because the index of a type decides who files it and when. A type
 * put in front shifts all those behind it.
 */
const examples: Examples = { ...peopleExamples, ...houseExamples, ...moneyExamples, ...workExamples }
const { freeAgent, channelAgent, centreHead } = accounts

/**
 * Gives one passed state for each step, however many the kind has.
 */
const passed = (draft: Draft) =>
  decided(
    draft,
    draft.steps.map(() => stepStates.passed),
  )
/**
 * A single state is enough, since the first refusal ends an application and later steps are not
 * reached.
 */
const refused = (draft: Draft) => decided(draft, [stepStates.refused])

/**
 * Each kind waits once for the store owner and once for the director, and was decided twice, once for the main agent. So
 * her own list and those of the reviewers have several pages.
 */
function seedApplications({ random, now, empty }: Seeding): Draft[] {
  if (empty) return []
  const { agents, owners } = applicants()
  // Wraps round at the end: with 5 agents, index 7 gives the agent at 2.
  const agent = (index: number) => agents[index % agents.length]!
  const filed = (type: string, inTurn: Employee, hours: number, example = examples[type]!) => {
    // The function womanBeside is declared further down, which works because filed is first called
    // in the list that is returned.
    const applicant = type === '宝妈申请' ? womanBeside(inTurn) : inTurn
    const applyTime = hoursAgo(now, hours)
    // A punch is made up for the day before its application.
    const given = { applicant, random, now: type.endsWith('补卡') ? toDate(applyTime) : now }
    return draftOf(type, applicant, example(given), applyTime)
  }
  /** One whose applications go to the same reviewer. */
  const womanBeside = (one: Employee) => [one, ...(owners.includes(one) ? owners : agents)].find(({ gender }) => gender === '女') ?? one
  // For the type at index 3 the agent filed 8 hours ago, the owner 9, the main agent 90 and the
  // next agent 100. That last one is refused where the index divides by 3, as here, and passed
  // otherwise.
  return [
    ...expenseApplications(),
    ...Object.keys(examples).flatMap((type, index) => [
      filed(type, agent(index), 2 + index * 2),
      filed(type, owners[index % owners.length]!, 3 + index * 2),
      passed(filed(type, employees.the(mainAgent), 30 + index * 20)),
      (index % 3 ? passed : refused)(filed(type, agent(index + 1), 40 + index * 20)),
    ]),
    ...([3, 5] as const).map((treat) => filed('休假', agent(treat), treat * 3, (given) => leave(given, treat))),
    ...([2, 4, 8] as const).map((type) => filed('虚假房源信息处罚', agent(type), type * 3, (given) => falseListing(given, type))),
    ...taskRequests(now).map(({ executorId, filing }, index) => filed('任务审批', employees.the(executorId), 5 + index, () => filing)),
    ...[freeAgent, channelAgent].map((id) => passed(filed('补卡', employees.the(id), 50))),
    filed(
      '补卡',
      sittingIn(employees.the(centreHead).employeeDept).find(({ id }) => id !== centreHead)!,
      6,
    ),
  ]
}

applications.seed(seedApplications)
