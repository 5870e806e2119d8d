import { colleagues } from '../../common/people/people'
import { mainAgent } from '../../common/seeding/accounts'
import { inThisMonth, spread } from '../../common/seeding/moments'
import { addDays, dayText, groupBy, picture, timeText, toDate, type Seeding } from '../../core'
import { customers } from '../customers/customers'
import { subscriptions, newHouses, reports, type Report, type ReportStatus, type Subscription } from './new-houses'

/** The way to each state. */
const ways: Record<ReportStatus, ReportStatus[]> = {
  10: [10],
  20: [10, 20],
  30: [10, 20, 30],
  35: [10, 20, 35],
  40: [10, 20, 30, 40],
  45: [10, 20, 30, 45],
  50: [10, 20, 30, 40, 50],
  56: [10, 20, 30, 40, 56],
  60: [10, 20, 30, 40, 50, 60],
  95: [10, 20, 30, 40, 50, 60, 95],
  100: [10, 20, 30, 40, 50, 60, 95, 100],
}
/** Figures need some of these in the last days. */
const counted: ReportStatus[] = [30, 40, 60]
const listed: ReportStatus[] = [10, 20, 30, 35, 40, 45, 50, 56, 60]

/** Of the main agent twelve at each step that has a list, and some that were paid; the rest belongs to his colleagues. */
function seedReports({ random, now, scale }: Seeding): Omit<Report, 'id'>[] {
  const projects = newHouses.where((one) => one.cityId === 35 && one.status !== '未开盘')
  if (projects.length === 0) return []
  const agents = random.shuffled(colleagues(35).filter((one) => one.type >= 3 && one.id !== mainAgent))
  const mine = listed.flatMap((status) => Array<ReportStatus>(12 * scale).fill(status)).concat([95, 95, 100, 100])
  const others = Array.from({ length: 38 * scale }, (_, index) => ([60, 40, 30, 50, 100] as const)[index % 5]!)
  const kept = groupBy(customers.all(), (one) => one.employeeId)
  const made: Partial<Record<ReportStatus, number>> = {}

  return [...mine, ...others].map((status, index) => {
    const own = index < mine.length
    const somebody = own ? mainAgent : random.lean(agents).id
    const leads = !own && index % 2 === 0
    const employeeId = leads ? agents[0]!.id : somebody
    const { name, gender, phoneNumber } = random.pick(kept.get(employeeId) ?? kept.get(mainAgent)!)
    const project = random.pick(projects)
    const nth = (made[status] = (made[status] ?? 0) + 1) - 1

    /** From the last step back to the first. */
    const times = new Map<ReportStatus, string>()
    const sometime = spread(counted.includes(status) ? nth % (12 * scale) : nth + 4, now, random)
    let moment = toDate(leads ? inThisMonth(index, now) : sometime)
    for (const step of ways[status].toReversed()) {
      times.set(step, timeText(moment))
      moment = new Date(moment.getTime() - random.between(40, 2400) * 60_000)
    }
    const at = (...steps: ReportStatus[]) => steps.map((step) => times.get(step)).find(Boolean) ?? ''
    return {
      newHouseId: project.id,
      cityId: 35,
      employeeId,
      spoterInitialId: project.mangerList[0]?.employeeId ?? 0,
      status,
      customers: [{ name, sex: gender, phone: phoneNumber }],
      visitTime: timeText(addDays(toDate(at(10)), 1)),
      agentRemark: index % 4 ? '' : '客户想看三室，预算充足',
      agentArea: project.id === 115 ? '锦江大区' : '',
      propertyConsultant: '',
      accompany: index % 2 === 0,
      submitTime: at(10),
      confirmTime: at(20),
      confirmRemark: at(20) && '已收到，正在确认',
      feedbackTime: at(30, 35),
      feedbackRemark: status === 35 ? (index % 2 ? '请补全号码' : '客户已由其他渠道报备') : at(30) && '报备成功，请按时带看',
      confirmVisitTime: at(40, 45),
      confirmVisitRemark: status === 45 ? '客户临时有事未到' : at(40) && '客户已到访，看了两套样板间',
      confirmIntentionTime: at(50, 56),
      confirmIntentionRemark: status === 56 ? '客户觉得总价偏高' : at(50) && '客户已认购',
      signTime: at(60),
      evidence: {
        ...(times.has(40) && { 5: [picture('paper', `r${index}-5`, '带看单')], 6: [picture('house', `r${index}-6`)] }),
        ...(times.has(50) && { 1: [picture('paper', `r${index}-1`, '认购书')], 2: [picture('paper', `r${index}-2`, 'POS单')] }),
        ...(times.has(60) && { 4: [picture('paper', `r${index}-4`, '购房合同')] }),
      },
    }
  })
}

function seedSubscriptions({ random }: Seeding): Omit<Subscription, 'id'>[] {
  return reports
    .where((one) => one.status >= 50 && one.status !== 56)
    .map(({ id, newHouseId, employeeId, confirmIntentionTime }, index) => {
      const project = newHouses.get(newHouseId)!
      const square = random.between(project.minSquare, project.maxSquare)
      return {
        reportId: id,
        buildingName: `${random.between(1, 12)}栋`,
        unitName: `${random.between(1, 3)}单元`,
        houseNumber: `${random.between(2, 30)}0${random.between(1, 4)}`,
        square,
        countRoom: square > 110 ? 4 : square > 80 ? 3 : 2,
        countHall: 2,
        countToilet: square > 100 ? 2 : 1,
        usage: project.buildTypes.includes(2) ? '公寓' : '住宅',
        paymentMethod: index % 3 ? '按揭' : '全款',
        totalPrice: Math.round((square * project.price) / 1000) * 1000,
        purchaseDate: dayText(toDate(confirmIntentionTime)),
        partner: [{ employeeId, ratio: 1 }],
        status: 1,
      }
    })
}

reports.seed(seedReports)
subscriptions.seed(seedSubscriptions)
