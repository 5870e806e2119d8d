/*
 * Turns an agency form into the paper that people read and sign, and wraps that paper into a new
 * contract with its signers. The sections run from the owners through the agents and the house to
 * the terms, each worked out from the form alone except for names looked up in the records. A
 * preview and a real contract both go through `agencyPaper`, so they read alike.
 */
import { contractKinds, contractParties } from '../../../src/api/codes/contracts'
import { joined, withUnit } from '../../../src/runtime/text/values'
import { companyOf } from '../../common/departments/companies'
import { employees, nameOf } from '../../common/people/people'
import { listings, type HouseListing } from '../../common/records/listings'
import type { NewContract } from '../../common/signing/contract-work'
import type { Paper } from '../../common/signing/papers'
import { limits } from '../../limits'
import { placeOf } from '../listing/listing.view'
import { authorisationIn, outsideRate, ownersOf, partnersOf, type AgencyForm } from './agencies'

type Section = Paper['sections'][number]

/**
 * A house that is not found gives "", which leaves the title as plain 单边代理合同.
 */
function nameOfHouse(listing: HouseListing | undefined): string {
  if (!listing) return ''
  const { estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
  return estateName + ridgepole + unitName + roomNumber
}

function ownerSide(form: Partial<AgencyForm>): Section[] {
  // Owners are numbered from 1 since these pairs become keys of an object: 陈晓东 and 何静 stand under
  // 业主1 and 业主2, and two owners of one name do not overwrite each other.
  const owners = ownersOf(form).map(({ name, phone, idCard }, index) => [`业主${index + 1}`, `${name}，身份证号 ${idCard}，电话 ${phone}`])
  const own = { heading: '委托人（甲方）', facts: owners.length ? Object.fromEntries(owners) : { 业主: '' } }
  // Without an authorised person the paper shows neither an agent nor the letter, even if the form
  // still carries them.
  if (form.agentType !== '委托人') return [own]
  const facts = { 姓名: form.firstAgent, 身份证号: form.firstAgentIdCard, 电话: form.firstAgentPhone }
  return [own, { heading: '甲方代理人', facts, pictures: authorisationIn(form) }]
}

function agencySide(form: Partial<AgencyForm>): Section {
  const partners = partnersOf(form)
  // With several partners, the company on the paper is that of the first one's department, so
  // their order in the form matters.
  return {
    heading: '受托人（乙方）',
    facts: {
      公司: companyOf(employees.get(partners[0]?.cooperatorId)?.employeeDept)?.companyName,
      经纪人: partners.map((one) => `${nameOf(one.cooperatorId)}（${one.cooperatorRatio}%）`).join('、'),
    },
  }
}

function terms(form: Partial<AgencyForm>): Section {
  // One flag rules both the deposit's row and the clause about it, so that neither appears without
  // the other. Spreading `false` adds no row.
  const risk = form.unilateralType === '风险代理'
  return {
    heading: '委托事项',
    facts: {
      代理模式: form.unilateralType,
      委托价格: withUnit(form.price, '万元'),
      本平台成交委托代理费: withUnit(form.ratioOfThis, '%'),
      其他平台成交委托代理费: withUnit(outsideRate(form), '%'),
      ...(risk && { 保证金: withUnit(form.deposit, '元') }),
      代理开始时间: form.startTime,
      代理结束时间: form.endTime,
      委托代理期限: withUnit(form.sumMonth, '天'),
      签订日期: joined([form.signYear, form.signMonth, form.signDay], '-'),
    },
    clauses: [
      '甲方独家委托乙方出售上述房屋。委托期内房屋成交的，甲方按成交价和上述比例向乙方支付委托代理费。',
      ...(risk ? ['乙方未在委托期内售出房屋的，保证金归甲方所有。'] : []),
      `期满前未提出不再续期的，本合同自动续期 ${limits.soleAgency.renewalDays} 天。`,
    ],
  }
}

/** A preview may lack anything. */
export function agencyPaper(form: Partial<AgencyForm>): Paper {
  const house = nameOfHouse(listings.get(form.houseId))
  const papers = form.propertyCertificateDtos ?? []
  const facts = {
    房屋: house,
    详细地址: form.address,
    产权证号: joined(
      papers.map((one) => one.certificateNumber),
      '、',
    ),
    产权面积: withUnit(form.area, '㎡'),
    房屋状态: form.houseCondition,
  }
  // A certificate without a picture adds an empty list, which `flatMap` drops, so no blank picture
  // gets in.
  const property = { heading: '房屋信息', facts, pictures: papers.flatMap((one) => one.url || []) }
  return { title: `${house}单边代理合同`, sections: [...ownerSide(form), agencySide(form), property, terms(form)] }
}

/** The agent agrees by drawing it up. Every owner signs, or the person whom they have authorised. */
export const ownerAgency = (form: AgencyForm, employeeId: number): NewContract<AgencyForm> => ({
  kind: 'ownerAgency',
  contractTypeSelection: contractKinds.agency,
  employeeId,
  staffIds: partnersOf(form).map((one) => Number(one.cooperatorId)),
  houseId: form.houseId,
  form,
  paper: agencyPaper(form),
  signers:
    form.agentType === '委托人'
      ? [{ name: form.firstAgent, dreamFactory: contractParties.firstAgent }]
      : ownersOf(form).map(({ name }) => ({ name, dreamFactory: contractParties.first })),
})
