/*
 * Writes a report as the text that is sent to a developer. reportText picks the first template
 * that fits the report's city and project, takes its lines or the wording that it names, and fills
 * the placeholders from the report and a few added fields. Templates from the settings come before
 * the built-in ones and so take precedence. numberText prepares the customer's phone number alone.
 */
import { own } from '@/runtime/own'
import { listIn } from '@/runtime/text/lists'
import { settings } from '@/settings'
import type { NewHouseReport } from './report'

/**
 * How a developer wants a report sent to him. In its lines `{name}` stands for that field of the report, `{agency}` and
 * `{partner}` for the company texts, `{customers}` and `{customersShort}` for the lines of all customers.
 */
interface Template {
  /** Any when missing. */
  cities?: number[]
  /**
   * Any when missing, too; a template fits only if both the city and the project do.
   */
  projects?: number[]
  /** Or the name of one of the `wordings`. */
  lines: string[] | string
  /** The agency's name when missing. */
  agency?: string
  /**
   * The agency's name from the settings when missing, even if the template has an agency of its
   * own.
   */
  partner?: string
}

const project = '报备项目：{newHouseName}'
const consultant = '指定置业顾问：{propertyConsultant}'
const agency = '所属公司：{agency}'
const channel = '渠道：{company}'
const reporter = ['所属门店：{deptName}', '报备人姓名：{agentName}', '报备人电话：{agentPhoneNumber}', '{customers}']
const times = ['报备时间：{submitTime}', '预计到访时间：{visitTime}']

/**
 * The channel wording must stay: reportText falls back to it when a template names a wording that
 * is not here.
 */
const wordings: Record<string, string[]> = {
  region: [
    project,
    consultant,
    '物业类型：商铺',
    '渠道公司：{agency}',
    '渠道大区：{agentArea}',
    '渠道商圈：{deptName}',
    '渠道姓名：{agentName}',
    '渠道联系方式：{agentPhoneNumber}',
    '{customers}',
    ...times,
  ],
  store: [project, consultant, agency, ...reporter, ...times],
  partner: [
    '公司名称：{partner}',
    consultant,
    '{customers}',
    '经纪人姓名：{agentName}',
    '经纪人联系方式：{agentPhoneNumber}',
    '所属门店：{deptName}',
    agency,
  ],
  channel: [project, consultant, agency, channel, ...reporter, ...times],
  noConsultant: [project, agency, channel, ...reporter, ...times],
  short: [project, '{customersShort}', '报备人姓名：{agentName}', '经纪人电话：{agentPhoneNumber}', ...times, '渠道公司：{agency}'],
}

/** The first that fits counts. */
const templates: Template[] = [
  ...listIn<Template>(settings.reportTemplates),
  { cities: [1], projects: [settings.regionProjectId], lines: 'region' },
  { cities: [1], projects: [24, 106, 13], lines: 'store' },
  { cities: [1], projects: [50, 54, 114, 128, 93, 125, 36], lines: 'partner' },
  { cities: [23], lines: 'noConsultant' },
  { cities: [35, 36, 39, 40], lines: 'store' },
  { cities: [42], lines: 'short' },
  { lines: 'channel' },
]

type Copied = Partial<NewHouseReport>

function customerLines({ customerName, customerSex, customerPhone }: Copied, short: boolean): string {
  // The empty text makes the whole placeholder line disappear in reportText.
  if (!customerPhone) return ''
  // Names, sexes and phones are lists joined by commas and belong together by place. The phones
  // decide how many customers there are: two phones with one name give a second customer with an
  // empty name.
  const [names = [], sexes = []] = [customerName, customerSex].map((text) => (text ?? '').split(','))
  return customerPhone
    .split(',')
    .flatMap((phone, index) => [
      `客户姓名：${names[index] ?? ''}`,
      ...(short ? [`客户电话：${phone}`] : [`客户性别：${sexes[index] ?? ''}`, `客户联系方式：${phone}`]),
    ])
    .join('\n')
}

export function reportText(report: Copied): string {
  // Ids are compared as numbers, so a city id of "35" fits 35.
  const fits = (ids: number[] | undefined, id: unknown) => !ids || ids.includes(Number(id))
  // Something is always found, because the last template names neither cities nor projects.
  const template = templates.find(({ cities, projects }) => fits(cities, report.cityId) && fits(projects, report.newHouseId))!
  // The added fields come after the report's own and win over fields of the same name.
  const fields: Record<string, unknown> = {
    ...report,
    agency: template.agency ?? settings.agencyName,
    partner: template.partner ?? settings.agencyName,
    customers: customerLines(report, false),
    customersShort: customerLines(report, true),
  }
  const lines = typeof template.lines === 'string' ? (own(wordings, template.lines) ?? wordings.channel!) : template.lines
  // A missing value leaves its label standing, as in 渠道：, while a line that was nothing but a
  // placeholder becomes empty and is dropped.
  return lines
    .map((line) => line.replace(/\{(\w+)\}/g, (_, name: string) => String(own(fields, name) ?? '')))
    .filter(Boolean)
    .join('\n')
}

/** One developer's system takes no stars. */
export const numberText = ({ newHouseId, customerPhone }: Copied): string =>
  Number(newHouseId) === settings.zeroFillProjectId ? (customerPhone ?? '').replace('***', '000') : (customerPhone ?? '')
