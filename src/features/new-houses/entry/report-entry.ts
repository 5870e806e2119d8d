import { api, Refusal } from '@/api'
import { advanceRules, projectRoles, reportStates } from '@/api/codes/new-houses'
import { about, phoneRule, type Rule } from '@/controls/forms/check'
import { maskedPhone } from '@/controls/records/people'
import { own } from '@/runtime/own'
import { valueIn } from '@/runtime/text/json'
import { settings } from '@/settings'
import { managerOf, type WorkRuleTexts } from '../project/project'

type Managers = { id?: number | null; type: number | null }[] | null

/** A project as the report's picker lists it. */
export interface ReportProject extends WorkRuleTexts {
  id: number
  name: string | null
  grade?: number | null
  buildTypeList?: { buildType: string | null }[] | null
  reportPhoneRule: string | null
  /** Minutes by which a report must precede the visit, unless the rule is off. */
  advanceReportChecked?: number | null
  turnReportChecked?: number | null
  mangerList: Managers
}

export interface CustomerRow {
  name: string
  sex: string
  phone: string
}

export interface ReportForm {
  projects: ReportProject[]
  customers: CustomerRow[]
  /** To the minute. */
  visitTime: string
  propertyConsultant: string
  agentArea: string
  agentRemark: string
}

export const emptyCustomer = (): CustomerRow => ({ name: '', sex: '', phone: '' })

/** The customers that the entry was opened for: one of the agent's own, or those of an earlier report, whose numbers not everybody sees. */
export function customersOf(options: Record<string, string | undefined>): CustomerRow[] {
  const given = valueIn<Record<'name' | 'gender' | 'phoneNumber', string | null>>(options.customerInfo)
  const texts = given
    ? [given.name, given.gender, given.phoneNumber]
    : [options.customerName || options.newCustomerName, options.customerSex, options.newCustomerPhone]
  const lists = texts.map((text) => (text ?? '').split(','))
  const rows = Math.max(...lists.map(({ length }) => length))
  return Array.from({ length: rows }, (_, row) => {
    const [name = '', sex = '', phone = ''] = lists.map((list) => list[row])
    return { name, sex, phone }
  })
}

export async function findProjects(searchText: string, page: { index: number; pageSize: number }) {
  return (await api.getNewHouseForReport({ ...page, searchText })).data
}

/** A project's rules and its own report officer are never taken from what a screen was opened with. */
export async function lookUpProject(id: string, name: string): Promise<ReportProject> {
  const listed = (await findProjects(name, { index: 1, pageSize: 10 }))?.list?.find((one) => Number(one.id) === Number(id))
  if (listed) return listed
  const { data } = await api.getNewHouseForAgent({ id, type: 'report' })
  if (!data) throw new Refusal('该楼盘不存在', 0)
  return { ...data, mangerList: data.newHouseMangerList }
}

export const officerOf = ({ mangerList }: ReportProject): number | undefined => managerOf(mangerList, projectRoles.officer)?.id ?? undefined

/** Where a project has no report officer of its own, the one that the screen was opened with answers: that of its district. */
export const withOfficer = (project: ReportProject, id: string | undefined): ReportProject =>
  officerOf(project) === undefined && Number(id) ? { ...project, mangerList: [{ id: Number(id), type: projectRoles.officer }] } : project

export const wantsAdvance = ({ turnReportChecked }: ReportProject): boolean => turnReportChecked !== advanceRules.off

/** In minutes. */
export const longestAdvance = (projects: ReportProject[]): number =>
  Math.max(0, ...projects.filter(wantsAdvance).map(({ advanceReportChecked }) => Number(advanceReportChecked) || 0))

export const wantsRegion = (projects: ReportProject[]): boolean => projects.some(({ id }) => Number(id) === settings.regionProjectId)

/** How many digits stay in sight at the front and at the end. */
const phoneRules: Record<string, [number, number]> = { 前三后四: [3, 4], 前三后五: [3, 5], 前三后六: [3, 6], 前五后二: [5, 2] }

function masked(phone: string, rule: string | null): string {
  const digits = own(phoneRules, rule ?? '')
  return digits ? maskedPhone(phone, ...digits) : phone
}

export const isWholeNumber = (phone: string): boolean => phoneRule(phone) === true
const isBegun = ({ name, sex, phone }: CustomerRow) => Boolean(name.trim() || sex || phone)

/** What tells a customer's fields from those of the others: the first one's have no number. */
export const rowNumber = (index: number): number | '' => (index ? index + 1 : '')

/** All rows are complete before another is added. */
export const rowRules = (customers: CustomerRow[]): Rule[] =>
  customers.flatMap(({ name, sex, phone }, index) => [
    about(`name${index}`, name.trim() !== '' || `请先填写姓名${rowNumber(index)}`),
    about(`sex${index}`, sex !== '' || `请先填写性别${rowNumber(index)}`),
    about(`phone${index}`, isWholeNumber(phone) || `请先填写电话${rowNumber(index)}`),
  ])

export function reportRules({ projects, customers, visitTime, agentArea }: ReportForm): Rule[] {
  const [first = emptyCustomer()] = customers
  return [
    about('projects', projects.length > 0 || '请选择报备楼盘'),
    about('visitTime', visitTime !== '' || '请选择到场时间'),
    about('agentArea', !wantsRegion(projects) || agentArea.trim() !== '' || '请输入所属大区'),
    about('name0', first.name.trim() !== '' || '请输入正确客户姓名'),
    about('sex0', first.sex !== '' || '请输入正确性别'),
    about('phone0', first.phone !== '' || '请输入正确号码'),
    ...customers.flatMap((row, index) =>
      isBegun(row)
        ? [
            about(`name${index}`, row.name.trim() !== '' || `请先填写姓名${rowNumber(index)}`),
            about(`sex${index}`, row.sex !== '' || `请先填写性别${rowNumber(index)}`),
            about(`phone${index}`, isWholeNumber(row.phone) || `请输入客户${rowNumber(index)}的正确号码`),
          ]
        : [],
    ),
  ]
}

/** One report for each project and customer. */
export const entriesOf = ({ projects, customers, visitTime, agentRemark, propertyConsultant, agentArea }: ReportForm) =>
  projects.flatMap((project) =>
    customers.filter(isBegun).map(({ name, sex, phone }) => ({
      newHouseId: project.id,
      visitTime: `${visitTime}:00`,
      customerName: name.trim(),
      customerSex: sex,
      customerPhone: masked(phone, project.reportPhoneRule),
      agentRemark,
      propertyConsultant,
      agentArea,
      customerPhoneAll: phone,
      spoterInitialId: officerOf(project),
      status: reportStates.filed,
    })),
  )
