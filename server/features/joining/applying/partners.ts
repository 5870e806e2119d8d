/*
 * Takes in partners from outside: lease and sale centres, channel agents, channel companies and
 * managers. Centres and channel agents file an application through `apply` and wait for a
 * reviewer, while a channel company is hired and its store opened in the same call. Contracts come
 * in a second call, which must send back the record that the first one returned. Staff who apply
 * as managers take the same two calls, but get an offer instead of a new post.
 */
import { departmentTypes, employeeTypes, type EmployeeType } from '../../../../src/api/codes/people'
import { areaName, cityName, departments, deptName } from '../../../common/departments/organisation'
import { keepFile } from '../../../common/files/files'
import { employeeWith, headOf, nameOf, type Employee } from '../../../common/people/people'
import { answer, answerPath, refuse, type Call } from '../../../core'
import { limits } from '../../../limits'
import { estates } from '../../estates/estates'
import { chosenUnit } from '../../me/careers/filing'
import { drawUpContract, openStore } from '../stores/store-work'
import { licenceFields, storeAt } from '../stores/stores'
import { apply, askedApplicant, freeName, kinds, sentPerson, sentRecruiter, teamFor, withdraw } from './applicants'
import { hire } from './hiring'
import { drawUpManagerContract, lastOfferOf, offerAsManager } from './managers'

/** A centre or a channel company: a store whose head is of that type. */
function chosenCompany(call: Call, headType: EmployeeType, missing: string) {
  // The type of a store's head tells what kind of company it is. A store without a head is refused
  // like one with the wrong head.
  const company = chosenUnit(call, 'deptId', [departmentTypes.franchiseStore], missing)
  return headOf(company.id)?.type === headType ? company : refuse(missing)
}

function sentEstates(call: Call): number[] {
  // Each entry begins with the estate's id, and `parseInt` ignores what follows it. Unknown ids
  // drop out and repeated ones count once; if nothing is left, the call is refused.
  const chosen = call.list('community').flatMap((entry) => estates.get(parseInt(entry))?.id ?? [])
  return chosen.length ? [...new Set(chosen)] : refuse('请选择小区名字')
}

/** What an accepted partner's app is told, and sends back to have his contract drawn up. */
const partnerRecord = ({ id, name, employeeDept }: Employee) => ({ id, name, deptId: employeeDept })

answer(
  {
    getCommunity: (call) =>
      estates
        .where(({ cityId, status, name }) => cityId === call.cityId && status === '有效' && name.includes(call.text('filename')))
        .slice(0, limits.pickerRows)
        .map(({ id, areaId, name }) => ({ id, areaName: areaName(areaId), NAME: name })),

    easeAndSaleCertification(call) {
      const person = sentPerson(call)
      const recruiter = sentRecruiter(call, 'recruitId')
      // With a `deptId` he joins a centre that exists. Without one he founds a centre under the
      // recruiter's team, and has to name it and choose its estates.
      const place = call.text('deptId')
        ? { deptId: chosenCompany(call, employeeTypes.centreAgent, '请选择租售名称').id }
        : {
            deptId: teamFor(call.cityId, recruiter).id,
            founds: freeName(call.need('rentalAndSalesCenterName', '请填写租售名称'), person.phoneNumber),
            estateIds: sentEstates(call),
          }
      apply({ ...person, ...place, type: employeeTypes.centreAgent, masterId: recruiter.id }, call.now)
    },

    channelCertification(call) {
      const person = sentPerson(call, { withoutPictures: true })
      // The head of the chosen company becomes the agent's recruiter.
      const { id: deptId, managerId: masterId, cityId } = chosenCompany(call, employeeTypes.channelOwner, '请选择公司')
      if (cityId !== call.cityId) refuse('该公司不在所选城市')
      apply({ ...person, type: employeeTypes.channelAgent, deptId, masterId }, call.now)
    },

    ChannelFranchiseeContractSigning(call) {
      const partner = employeeWith(call.text('phoneNumber'))
      // The text must equal the JSON of `partnerRecord` exactly, so a change to its keys or their
      // order breaks this second call.
      if (!partner || call.text('employee') !== JSON.stringify(partnerRecord(partner))) refuse('没有这位渠道商')
      // Whoever isn't a channel owner can only be here for an offer as manager; without one he is
      // refused.
      if (partner.type !== employeeTypes.channelOwner)
        return drawUpManagerContract(lastOfferOf(partner) ?? refuse('没有这位渠道商'), call.now)
      const store = storeAt(partner.employeeDept)
      // A repeated call finds the contract id already set and draws up no second contract.
      store.personalContractId ??= drawUpContract(store, '渠道合作合同', call.now).id
    },
  },
  { anyone: true },
)

/** A channel partner needs no reviewer. The managers' form has no licence, and sends the short name as `companyName`. */
answerPath(
  'POST /user/department/channelDeptAdd',
  (call) => {
    // The mere presence of `companyNames` marks the form with a licence, even if the field is
    // empty; `need` then asks for the name.
    const licensed = 'companyNames' in call.data
    const company = call.need(licensed ? 'companyNames' : 'companyName', '请输入公司简称')
    const same = employeeWith(call.text('phoneNumber'))
    // Whoever got no answer sends the same once more, and needs it to have his contract drawn up.
    if (same?.type === employeeTypes.channelOwner && same.status === '在职' && deptName(same.employeeDept) === company) {
      // He is in service by now, so channel owners have to be let through here for the repeated
      // form to be accepted.
      sentPerson(call, { openTo: [employeeTypes.channelOwner], withoutPictures: true })
      return partnerRecord(same)
    }

    const person = sentPerson(call, { openTo: licensed ? [employeeTypes.freeAgent] : [employeeTypes.office, employeeTypes.freeAgent] })
    const recruiter = call.text('recruitId') ? sentRecruiter(call, 'recruitId') : undefined
    const founds = freeName(company, person.phoneNumber)
    const known = employeeWith(person.phoneNumber)
    // Office staff keep their post: they get an offer, and neither a department nor a store.
    if (known?.status === '在职' && known.type === employeeTypes.office) {
      offerAsManager(known, founds, call.cityId, call.now)
      return partnerRecord(known)
    }

    const team = teamFor(call.cityId, recruiter)
    // Checked before the file is kept, the older applications are withdrawn and anybody is hired,
    // so a form without its licence changes none of these. The managers' form may come without a
    // file.
    if (licensed && !(call.files.length && call.text('creditCode'))) refuse('请上传营业执照')
    const businessUrl = call.files.length ? keepFile(call).url : ''

    withdraw(person.phoneNumber)
    const partner = hire({ ...person, type: employeeTypes.channelOwner, deptId: team.id, masterId: recruiter?.id ?? 0, founds }, call.now)
    // `openStore` needs the partner that `hire` returns, already at the head of his new store.
    // Without a picture it gets no licence at all, not one with empty fields.
    openStore(partner, call.now, businessUrl ? { ...call.texts(licenceFields), businessUrl } : undefined)
    return partnerRecord(partner)
  },
  { anyone: true },
)

answer({
  easeAndSaleCertificationEcho(call) {
    const applicant = askedApplicant(call, 'processId', kinds[employeeTypes.centreAgent])
    const { id, deptId, founds, masterId, estateIds = [], name, phoneNumber, idCard, gender, nationality } = applicant
    // Gives the applicant's form back for display. A centre that is still to be founded shows the
    // name he asked for, an existing one its department's name, and estates that can't be found
    // are left out.
    return {
      cityName: cityName(departments.get(deptId)?.cityId),
      deptName: founds ?? deptName(deptId),
      recruitmentAgent: nameOf(masterId),
      estateName: estateIds.flatMap((estateId) => estates.get(estateId)?.name ?? []),
      fontUrl: applicant.idCardFrontImg,
      backUrl: applicant.idCardBackImg,
      stockId: id,
      name,
      phoneNumber,
      idCard,
      gender,
      nationality,
    }
  },
})
