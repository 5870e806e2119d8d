import { departmentTypes, employeeTypes } from '../../../../src/api/codes/people'
import { applications, draftOf } from '../../../common/approvals/applications'
import { todos } from '../../../common/approvals/todos'
import { companyOf } from '../../../common/departments/companies'
import { levelOf } from '../../../common/departments/organisation'
import { employees } from '../../../common/people/people'
import { readCard } from '../../../common/people/persons'
import { accounts, mainAgent } from '../../../common/seeding/accounts'
import { hoursAgo } from '../../../common/seeding/moments'
import { mobileNumber } from '../../../common/seeding/names'
import { picture } from '../../../core'
import { estates } from '../../estates/estates'
import { certificates } from '../../me/careers/certificates'
import { applicants, filingOf, joinings, kindOf, newcomerOf, type Candidate } from './applicants'
import { reviewTodo } from './kinds'

const { generalManager, director, storeOwner, channelOwner } = accounts

/** One of each kind waits for a practice account. */
applicants.seed(({ random, empty }) => {
  // Without applicants the later steps have nothing to derive from, so an empty start gets no
  // certificates or applications from here either.
  if (empty) return []
  const deptOf = (id: number) => employees.the(id).employeeDept
  // Makes up a person from a random identity card. The given fields are spread last, so a caller
  // can replace a made-up value as well as add the role, unit and recruiter.
  const someone = (own: Pick<Candidate, 'type' | 'deptId' | 'masterId'> & Partial<Candidate>): Candidate => {
    const { name, gender, identityNumber: idCard } = readCard(random)
    const [idCardFrontImg, idCardBackImg] = [picture('paper', idCard, '身份证人像面'), picture('paper', idCard, '身份证国徽面')]
    return { name, gender, idCard, nationality: '汉族', phoneNumber: mobileNumber(random), idCardFrontImg, idCardBackImg, ...own }
  }
  const contact = { linkManName: '张秀兰', contactsRelation: '母亲', linkManTel: '13700002000' }
  const company = { business: '是', franchiseeName: '成都东湖房产经纪有限公司', partyBManager: '高明辉', partyBManagerPhone: '13700002001' }
  const post = { leaderName: employees.the(generalManager).name, roleName: '签约专员', workAddress: '锦江店', post: '签约' }
  // The position in this list also sets the age of each application further down. An office
  // applicant has no recruiter, so his masterId is 0, and he is placed in the city above the
  // director's unit.
  return [
    someone({ type: employeeTypes.freeAgent, deptId: deptOf(storeOwner), masterId: mainAgent, told: contact }),
    someone({ type: employeeTypes.independentAgent, deptId: deptOf(storeOwner), masterId: storeOwner, nickName: '听风', told: contact }),
    someone({
      type: employeeTypes.storeOwner,
      deptId: deptOf(director),
      masterId: director,
      founds: '东湖加盟店',
      told: { ...contact, ...company, partyBPlace: '东湖路18号' },
    }),
    someone({ type: employeeTypes.channelAgent, deptId: deptOf(channelOwner), masterId: channelOwner }),
    someone({
      type: employeeTypes.centreAgent,
      deptId: deptOf(director),
      masterId: storeOwner,
      founds: '牛市口租售中心',
      estateIds: estates
        .all()
        .slice(3, 5)
        .map(({ id }) => id),
    }),
    someone({
      type: employeeTypes.office,
      deptId: levelOf(deptOf(director), departmentTypes.city)!.id,
      masterId: 0,
      told: { ...contact, ...post, lables: companyOf(deptOf(director))!.companyName, address: '锦江区东大街66号' },
    }),
  ]
})

// Store owners and independent agents could not have applied without a certificate, so they get
// one here. At 72 hours it is older than any of the applications below.
certificates.seedMore('joining', ({ now }) =>
  applicants
    .where(({ type }) => type === employeeTypes.storeOwner || type === employeeTypes.independentAgent)
    .map(({ idCard }) => ({ idCard, time: hoursAgo(now, 72) })),
)

// Each application is three hours older than the one before it: the first was filed 4 hours ago,
// the sixth 4 + 5 * 3 = 19 hours ago.
applications.seedMore('joining', ({ now }) =>
  applicants.all().map((one, index) => draftOf(kindOf(one.type), newcomerOf(one), filingOf(one), hoursAgo(now, 4 + index * 3))),
)

todos.seedMore('joining', ({ now }) => joinings().map((one) => reviewTodo(one, now)))
