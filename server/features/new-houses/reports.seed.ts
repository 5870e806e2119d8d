/*
 * Seeds reports in each state of their life, for the main agent, for colleagues and for the other
 * accounts, and then the subscriptions of those that led to a purchase. Each report starts from a
 * case that names its final state; the times of its steps are worked out backwards from the last
 * one, and evidence and remarks follow from the steps it passed. Subscriptions are derived from
 * the seeded reports, and paid reports go through `receiveAll` once seeding is done.
 */
import { buildingTypes, evidenceTypes, intakes, reportStates } from '../../../src/api/codes/new-houses'
import { mainCity } from '../../../src/api/codes/places'
import { colleagues, isFieldStaff } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { inTurn } from '../../common/seeding/cases'
import { inOfficeTime, inThisMonth, spread } from '../../common/seeding/moments'
import { addDays, dayText, groupBy, onceSeeded, picture, timeText, toDate, type Random, type Seeding } from '../../core'
import { estates, ridgepolesOf, roomsOf, unitsOf } from '../estates/estates'
import {
  subscriptions,
  newHouses,
  regionProject,
  reportOfficerOf,
  reports,
  type EvidenceKind,
  type Report,
  type ReportStatus,
  type Subscription,
} from './new-houses'
import { receiveAll } from './reports/payments'
import { namesOfRoom } from './reports/rooms'

const { filed, received, valid, invalid, visited, notVisited, subscribed, notInterested, signed, partlyPaid, paid } = reportStates

/** The way to each state. */
const ways: Record<ReportStatus, ReportStatus[]> = {
  [filed]: [filed],
  [received]: [filed, received],
  [valid]: [filed, received, valid],
  [invalid]: [filed, received, invalid],
  [visited]: [filed, received, valid, visited],
  [notVisited]: [filed, received, valid, notVisited],
  [subscribed]: [filed, received, valid, visited, subscribed],
  [notInterested]: [filed, received, valid, visited, notInterested],
  [signed]: [filed, received, valid, visited, subscribed, signed],
  [partlyPaid]: [filed, received, valid, visited, subscribed, signed, partlyPaid],
  [paid]: [filed, received, valid, visited, subscribed, signed, partlyPaid, paid],
}
/** Figures need some of these in the last days. */
const counted: ReportStatus[] = [valid, visited, signed]

/**
 * `feedbackRemark` replaces the usual remark, and `facts` are spread last over the finished
 * report, so they win over anything computed.
 */
interface Case {
  status: ReportStatus
  feedbackRemark?: string
  facts?: Partial<Report>
}

const plain = (...steps: ReportStatus[]): Case[] => steps.map((status) => ({ status }))
const numberCompleted: Case = { status: received, facts: { completed: true } }
/**
 * Fits only a state that has passed `subscribed`, since that step is what gives the report a POS
 * slip to turn down.
 */
const evidenceRejected: Case = { status: subscribed, facts: { rejectType: evidenceTypes.posSlip } }
const takenByOthers: Case = { status: invalid, feedbackRemark: '客户已由其他渠道报备' }
const numberMissing: Case = { status: invalid, feedbackRemark: '请补全号码' }

/** Twelve at each step that has a list, and as many that were paid as her deal reports need. */
const ofMainAgent = (scale: number): Case[] => [
  ...[
    plain(filed),
    [...plain(received, received), numberCompleted, ...plain(received, received, received)],
    plain(valid),
    [takenByOthers, numberMissing],
    plain(visited),
    plain(notVisited),
    [...plain(subscribed), evidenceRejected, ...plain(subscribed, subscribed)],
    plain(notInterested),
    plain(signed),
  ].flatMap((cases) => inTurn(12 * scale, cases)),
  ...inTurn(16 * scale, [...plain(partlyPaid), ...plain(paid, paid, paid, paid, paid, paid, paid)]),
]
const ofColleagues = (scale: number): Case[] =>
  inTurn(38 * scale, [
    ...plain(paid, visited, valid, subscribed, paid),
    ...[...plain(signed, visited, valid), evidenceRejected, ...plain(paid)],
    ...plain(paid, visited, valid, subscribed, paid),
    ...plain(signed, visited, valid, subscribed, paid),
  ])

/** Drawn photos have file ids below those of uploads. */
const firstDrawnPhoto = 860_000

/**
 * The photo id is built from index and kind: index 12 gives 860,120 plus the code of the kind, so
 * ids stay distinct while the codes are below 10. 'feedback' is excluded because it is no number.
 * A text draws a paper, an empty one a house.
 */
function drawn(index: number, kind: Exclude<EvidenceKind, 'feedback'>, text: string): Report['evidence'] {
  return { [kind]: [{ id: firstDrawnPhoto + index * 10 + kind, url: picture(text ? 'paper' : 'house', `r${index}-${kind}`, text) }] }
}

const roomsOfProject = (newHouseId: number) =>
  estates
    .where((one) => one.newHouseId === newHouseId)
    .flatMap(({ id }) => ridgepolesOf(id).flatMap((building) => unitsOf(building.id).flatMap((unit) => roomsOf(unit.id))))

function seedReports({ random, now, scale }: Seeding): Omit<Report, 'id'>[] {
  // Only projects that have rooms are used, because a subscription needs a room to buy.
  const projects = newHouses
    .where((one) => one.cityId === mainCity && one.status !== '未开盘' && one.enable === intakes.open && one.mangerList.length > 0)
    .filter(({ id }) => roomsOfProject(id).length > 0)
  if (projects.length === 0) return []
  // Shuffled once, so that the first of them, who later gets the extra reports, differs with the
  // random source.
  const agents = random.shuffled(colleagues(mainCity).filter((one) => isFieldStaff(one) && one.id !== mainAgent))
  const mine = ofMainAgent(scale)
  const others = ofColleagues(scale)
  const kept = groupBy(customers.all(), (one) => one.employeeId)
  const made: Partial<Record<ReportStatus, number>> = {}
  const fresh = plain(...otherAgents.map(() => filed))

  return [...mine, ...others, ...fresh].map(({ status, feedbackRemark, facts }, index) => {
    // Set only for the reports at the tail: with 124 in `mine` and 38 in `others`, index 162 is
    // the first of the other accounts, and any smaller index is negative and gives undefined.
    const account = otherAgents[index - mine.length - others.length]
    const own = index < mine.length
    const somebody = own ? mainAgent : (account ?? random.lean(agents).id)
    // Every second report of the colleagues goes to the first of the shuffled agents, whoever was
    // drawn above, and is dated by `inThisMonth`. This puts one agent ahead of the rest.
    const leads = !own && !account && index % 2 === 0
    const employeeId = leads ? agents[0]!.id : somebody
    // An agent without customers borrows one from the main agent, who must therefore have some.
    const { name, gender, phoneNumber } = random.pick(kept.get(employeeId) ?? kept.get(mainAgent)!)
    const project = random.pick(projects)
    // Counts from zero within the same status, across all agents: the third `valid` report gets 2.
    const nth = (made[status] = (made[status] ?? 0) + 1) - 1

    /** From the last step back to the first. */
    const times = new Map<ReportStatus, string>()
    // For the counted states the position starts again after each 12 * scale reports, so later
    // batches are as recent as the first; the others drift on. At scale 1, position 13 becomes 1
    // for a signed report but 17 for a paid one.
    const sometime = spread(counted.includes(status) ? nth % (12 * scale) : nth + 4, now, random)
    let moment = toDate(leads ? inThisMonth(index, now) : sometime)
    // The last step takes the chosen moment and each earlier one is moved back from it.
    // `toReversed` copies; `reverse` would turn round the shared list in `ways` and spoil the next
    // report of that status.
    for (const step of ways[status].toReversed()) {
      times.set(step, timeText(moment))
      moment = inOfficeTime(moment, -random.between(20, 1200))
    }
    // Gives the time of the first listed step that the report passed, or an empty string. The
    // empty string also runs through the `&&` below, so a step that was never reached has neither
    // time nor remark.
    const at = (...steps: ReportStatus[]) => steps.map((step) => times.get(step)).find(Boolean) ?? ''
    return {
      newHouseId: project.id,
      cityId: mainCity,
      employeeId,
      spoterInitialId: reportOfficerOf(project)!,
      status,
      customers: [{ name, sex: gender, phone: phoneNumber }],
      visitTime: timeText(addDays(toDate(at(filed)), 1)),
      agentRemark: index % 4 ? '' : '客户想看三室，预算充足',
      agentArea: project.id === regionProject ? '锦江大区' : '',
      propertyConsultant: '',
      accompany: index % 2 === 0,
      submitTime: at(filed),
      confirmTime: at(received),
      confirmRemark: at(received) && '已收到，正在确认',
      feedbackTime: at(valid, invalid),
      feedbackRemark: feedbackRemark ?? (at(valid) && '报备成功，请按时带看'),
      confirmVisitTime: at(visited, notVisited),
      confirmVisitRemark: status === notVisited ? '客户临时有事未到' : at(visited) && '客户已到访，看了两套样板间',
      confirmIntentionTime: at(subscribed, notInterested),
      confirmIntentionRemark: status === notInterested ? '客户觉得总价偏高' : at(subscribed) && '客户已认购',
      signTime: at(signed),
      evidence: {
        ...(times.has(visited) && { ...drawn(index, evidenceTypes.visitSheet, '带看单'), ...drawn(index, evidenceTypes.watermark, '') }),
        ...(times.has(subscribed) && {
          ...drawn(index, evidenceTypes.subscription, '认购书'),
          ...drawn(index, evidenceTypes.posSlip, 'POS单'),
        }),
        ...(times.has(signed) && drawn(index, evidenceTypes.contract, '购房合同')),
      },
      everVisited: times.has(visited),
      ...(status === partlyPaid && { receivedCommission: 5000, receivePartKickbacksRemark: '开发商已付首笔佣金' }),
      ...facts,
    }
  })
}

/** What the customer of a report might buy of the rooms that aren't taken; nothing where the project has none left. */
export function someSubscription(report: Report, taken: ReadonlySet<number>, random: Random): Omit<Subscription, 'id'> | undefined {
  const project = newHouses.the(report.newHouseId)
  // Nothing is picked from an empty list, so a project whose rooms are all taken ends in the
  // return below.
  const room = random.pick(roomsOfProject(project.id).filter(({ id }) => !taken.has(id)))
  if (!room) return undefined
  // The square is drawn from the project's range, not from the room, and the room counts follow
  // from it: 105 gives 3 rooms and 2 toilets, 80 gives 2 and 1. The price is rounded to whole
  // thousands: 95 at 13,333 is 1,266,635 and becomes 1,267,000. The report must have a
  // `confirmIntentionTime`, from which the purchase date is taken.
  const square = random.between(project.minSquare, project.maxSquare)
  return {
    reportId: report.id,
    houseId: room.id,
    ...namesOfRoom(room),
    square,
    countRoom: square > 110 ? 4 : square > 80 ? 3 : 2,
    countHall: 2,
    countToilet: square > 100 ? 2 : 1,
    usage: project.buildTypes.includes(buildingTypes.apartment) ? '公寓' : '住宅',
    paymentMethod: random.pick(['一次性', '公积金', '商业贷款']),
    totalPrice: Math.round((square * project.price) / 1000) * 1000,
    purchaseDate: dayText(toDate(report.confirmIntentionTime)),
    dealPropertyConsultant: random.pick(['何雨晴', '郑凯', '孙悦']),
    confirmIntentionRemark: '客户已认购',
    customers: report.customers.map(({ name, phone }) => ({ name, phone })),
    customerSource: random.pick(['转介绍', '门店', '抖音']),
    partner: [{ employeeId: report.employeeId, ratio: 1 }],
    status: report.signTime ? signed : subscribed,
    signContractTime: report.signTime,
  }
}

/**
 * The comparison relies on the codes of signed and paid states lying above `subscribed`;
 * `notInterested` is ruled out by name. Each room is marked as taken before the next report
 * chooses, so no two subscriptions share one, and a report that finds no room simply has none.
 */
function seedSubscriptions({ random }: Seeding): Omit<Subscription, 'id'>[] {
  const taken = new Set<number>()
  return reports
    .where((one) => one.status >= subscribed && one.status !== notInterested)
    .flatMap((report) => {
      const bought = someSubscription(report, taken, random)
      if (bought) taken.add(bought.houseId)
      return bought ?? []
    })
}

reports.seed(seedReports)
subscriptions.seed(seedSubscriptions)
// Waits for the seeds, since the paid reports must be in the table before their payments can be
// entered.
onceSeeded(() => {
  for (const report of reports.where((one) => one.status === paid)) receiveAll(report)
})
