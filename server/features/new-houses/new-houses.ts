import type { Code } from '../../../src/api/codes/code'
import { buildingTypes, projectRoles, reportStates } from '../../../src/api/codes/new-houses'
import type { advanceRules, evidenceTypes, intakes, newsTypes, projectGrades } from '../../../src/api/codes/new-houses'
import type { Photo } from '../../common/files/files'
import type { Gender } from '../../common/seeding/names'
import { measure, refuse, table, type Call, type Row } from '../../core'

/** A developer's project. */
export interface NewHouse extends Row {
  name: string
  cityId: number
  areaId: number
  citySecondAreaId: number
  address: string
  /** Null while nobody has marked it on the map. */
  longitude: number | null
  latitude: number | null
  /** Yuan for a square metre. */
  price: number
  minSquare: number
  maxSquare: number
  grade: Code<typeof projectGrades>
  status: '在售' | '未开盘' | '售罄'
  enable: Code<typeof intakes>
  sellDate: string
  decoration: '精装房' | '清水房'
  /** "套一" to "套五", "跃层" */
  houseModel: string[]
  /** Codes of `buildTypes`. */
  buildTypes: number[]
  /** Values of the feature lists. */
  characteristicTag: string[]
  platformType: string
  commissionPoint: string
  reportPhoneRule: string
  /** Minutes by which a report must precede the visit. */
  advanceReportChecked: number
  turnReportChecked: Code<typeof advanceRules>
  reportRule: string
  visitRule: string
  notice: string
  coverImageUrl: string
  imageList: { categoryCnName: string; url: string }[]
  mangerList: { employeeId: number; type: Code<typeof projectRoles> }[]
}

/** Codes of the building types that the list filters by. */
export const buildTypes: Record<number, string> = {
  [buildingTypes.home]: '住宅',
  [buildingTypes.villa]: '别墅',
  [buildingTypes.shopVilla]: '商墅',
  [buildingTypes.apartment]: '公寓',
  [buildingTypes.shop]: '商铺',
  [buildingTypes.office]: '写字楼',
}

export type ReportStatus = Code<typeof reportStates>

/** With what the staff add to their answer. */
export type EvidenceKind = Code<typeof evidenceTypes> | 'feedback'

/** Customers reported to a project. Each step leaves its time and a remark. */
export interface Report extends Row {
  newHouseId: number
  cityId: number
  employeeId: number
  /** The report officer who answers. */
  spoterInitialId: number
  status: ReportStatus
  customers: { name: string; sex: Gender; phone: string }[]
  visitTime: string
  agentRemark: string
  agentArea: string
  propertyConsultant: string
  accompany: boolean
  submitTime: string
  confirmTime: string
  confirmRemark: string
  feedbackTime: string
  feedbackRemark: string
  confirmVisitTime: string
  confirmVisitRemark: string
  confirmIntentionTime: string
  confirmIntentionRemark: string
  signTime: string
  evidence: Partial<Record<EvidenceKind, Photo[]>>
  /** The kind of evidence that the office has turned down, until it is handed in again. */
  rejectType?: EvidenceKind
  /** The agent has told the staff the whole number. */
  completed?: boolean
  /** A visit was confirmed, be it one that was rolled back. */
  everVisited?: boolean
  accompanyEmployeeId?: number
  /** Yuan that the developer has paid so far. */
  receivedCommission?: number
  receivePartKickbacksRemark?: string
  hidden?: boolean
}

export interface Subscription extends Row {
  reportId: number
  /** The room. Its names are those on the paper. */
  houseId: number
  buildingName: string
  unitName: string
  houseNumber: string
  square: number
  countRoom: number
  countHall: number
  countToilet: number
  usage: string
  paymentMethod: string
  /** Yuan. */
  totalPrice: number
  purchaseDate: string
  dealPropertyConsultant: string
  confirmIntentionRemark: string
  customers: { name: string; phone: string }[]
  customerSource: string
  /** The deal agent first; the ratios are fractions. */
  partner: { employeeId: number; ratio: number }[]
  status: typeof reportStates.subscribed | typeof reportStates.signed
  signContractTime: string
}

/** A campaign: agents visit a project within a window and check in on the spot. */
export interface MiningDisc extends Row {
  newHouseId: number
  startTime: string
  endTime: string
  /** Metres. */
  range: number
  deptIds: number[]
  articleTime: string
  shortEssayFirst: string
  checkIns: { employeeId: number; time: string }[]
}

/** A channel through which buyers come to the projects of a city. */
interface Platform extends Row {
  cityId: number
  name: string
}

/** What one platform brought to a project on one day. */
export interface PlatformDay extends Row {
  newHouseId: number
  newHousePlatformId: number
  date: string
  visitCount: number
  dealCount: number
  employeeId: number
  submitTime: string
}

/** Stock of one building type of a project. */
export interface Volume extends Row {
  newHouseId: number
  type: string
  total: number
  onSale: number
  left: number
  averge: number
  /** Hundred million yuan. */
  value: number
}

export interface NewHouseComment extends Row {
  newHouseId: number
  employeeId: number
  type: Code<typeof newsTypes>
  comment: string
  fileList: string[]
  /** Of the visit that it tells of. */
  reportId?: number
  createTime: string
}

/** The project that takes no report without the agent's region. 143 has rules of its own, too. */
export const regionProject = 115

export const newHouses = table<NewHouse>('newHouses', { from: 104 })
export const reports = table<Report>('reports', { from: 1_400_001 })
export const subscriptions = table<Subscription>('subscriptions', { from: 1_410_001 })
export const miningDiscs = table<MiningDisc>('miningDiscs', { from: 1_420_001 })
export const platforms = table<Platform>('newHousePlatforms', { from: 1_429_001 })
export const platformDays = table<PlatformDay>('platformDays', { from: 1_430_001 })
export const volumes = table<Volume>('volumes', { from: 1_460_001 })
export const newHouseComments = table<NewHouseComment>('newHouseComments', { from: 1_470_001 })

export const reportsOfProject = reports.by((one) => one.newHouseId)
export const reportsOfPhone = reports.by((one) => one.customers.map((customer) => customer.phone))
export const subscriptionsOf = subscriptions.by((one) => one.reportId)

export const platformDaysOf = platformDays.by((one) => one.newHouseId)

/** Who answers a project's reports: the last of its officers. */
export const reportOfficerOf = (project: NewHouse | undefined) =>
  project?.mangerList.findLast(({ type }) => type === projectRoles.officer)?.employeeId

export const isStaffOf = (newHouseId: number, employeeId: number): boolean =>
  Boolean(newHouses.get(newHouseId)?.mangerList.some((one) => one.employeeId === employeeId))

export const askedProject = (call: Call, field = 'newHouseId'): NewHouse => newHouses.get(call.number(field)) ?? refuse('该楼盘不存在')

const who = (one: Report) => one.employeeId
measure('report', { of: reports, at: (one) => one.feedbackTime, who, when: (one) => one.status !== reportStates.invalid })
measure('newHouseVisit', { of: reports, at: (one) => one.confirmVisitTime, who, when: (one) => one.status !== reportStates.notVisited })
measure('newHouseDeal', { of: reports, at: (one) => one.signTime, who })
