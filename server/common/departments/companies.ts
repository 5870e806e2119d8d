import { departmentTypes } from '../../../src/api/codes/people'
import { secondCity } from '../../../src/api/codes/places'
import { answer, answerRequest, ownNumbers, page, refuse, table, type Call, type Random, type Row } from '../../core'
import { employees, headOf } from '../people/people'
import { streets } from '../places/city-plan'
import { departments, deptName, hierarchyOf, levelOf } from './organisation'

/** A company that signs contracts, writes invoices and is paid out for a store and everything below it. */
export interface Company extends Row {
  companyName: string
  cityId: number
  /** 0 for one that only collects commission. */
  deptId: number
  socialCreditCode: string
  account: string
  depositBank: string
  address: string
  shortNumber: string
  /** A fraction. */
  taxRate: number
}

export const companies = table<Company>('companies', { from: 501 })

/** What an invoice to a seeded company has to say. */
export const companyFacts = (random: Random) => ({
  socialCreditCode: `91510100MA6${random.between(1_000_000, 9_999_999)}A`,
  account: `6222${random.between(10_000_000, 99_999_999)}${random.between(1000, 9999)}`,
  depositBank: random.pick(['建设银行成都分行', '工商银行成都分行', '成都银行营业部']),
  address: `${random.pick(streets)}${random.between(1, 300)}号`,
  shortNumber: `0288500${random.between(1000, 9999)}`,
  taxRate: random.pick([0.01, 0.03, 0.06]),
})

companies.seed(({ random }) =>
  departments
    .where((one) => one.deptType === departmentTypes.store)
    .map(({ id, deptName: name, cityId }) => ({
      companyName: `${cityId === secondCity ? '西昌' : '成都'}${name.replace('店', '')}安居房产经纪有限公司`,
      cityId,
      deptId: id,
      ...companyFacts(random),
    })),
)

/** The company behind a department, or the one that was at a moment. */
export const companyOf = (deptId: unknown, moment?: string) => {
  const above = new Set(hierarchyOf(deptId, moment).map((one) => one.id))
  return companies.find((one) => above.has(one.deptId))
}

const found = (call: Call) => {
  const [cityId, words] = [call.number('cityId'), call.text('searchText')]
  return companies.where((one) => (!cityId || one.cityId === cityId) && one.companyName.includes(words))
}

/** Each company pays from one account. */
export const companyAccounts = ownNumbers('paymentAccountId', 150_000_000)

const rowOf = ({ id, companyName, cityId }: Company) => ({ id, name: companyName, companyId: id, companyName, cityId })
const accountOf = ({ id, depositBank, account, companyName }: Company) => ({
  id: companyAccounts.of(id),
  name: companyName,
  bank: depositBank,
  account,
  disabled: false,
})

/** The party that signs for the agency with a member of a department. */
export function partyOf(deptId: unknown) {
  const company = companyOf(deptId)
  const legal = company && headOf(company.deptId)
  return (
    company && {
      label: company.companyName,
      value: company.id,
      fistPhoneNumber: legal?.phoneNumber,
      legalPerson: legal?.name,
      address: company.address,
    }
  )
}

const companyOfEmployee = (call: Call, name: string) => {
  const employee = employees.get(call.number(name)) ?? call.me
  const company = companyOf(employee.employeeDept)
  return company && rowOf(company)
}

answer({
  getCompanyInfoByEmId: (call) => found(call).map(rowOf),
  getCompanyInfoByDeptId: (call) => companyOfEmployee(call, 'emId'),
  queryTheMainCompany: (call) => companyOfEmployee(call, 'employeeId'),
  getCompanyList: (call) => page(found(call).map(rowOf), call.data),
  getCityCompany: (call) => page(found(call).map(rowOf), call.data).list,
  getCompanyAndAccountList: (call) =>
    page(
      found(call).map((one) => ({ label: one.companyName, children: [accountOf(one)] })),
      call.data,
    ),
})

/** Whoever applies for a franchise sees his party A before he has a login. */
answer(
  {
    getRecruitAgentByTeam: (call) => partyOf(call.number('teamId')),
    getTeamAndRecruitAgent(call) {
      const agent = employees.get(call.number('agentId')) ?? refuse('没有这位员工')
      const team = levelOf(agent.employeeDept, departmentTypes.team)
      return { deptId: team?.id, deptName: deptName(team?.id), ...partyOf(agent.employeeDept) }
    },
  },
  { anyone: true },
)

answerRequest({
  getCompanyAccountList: (call) => companies.where((one) => one.id === call.number('companyId')).map(accountOf),
  getAlipayAccountList: () => companies.all().map(({ id, companyName }) => ({ value: companyAccounts.of(id), name: companyName })),
})
