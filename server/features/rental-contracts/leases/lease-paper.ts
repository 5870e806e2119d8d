/*
 * Words a lease from its form and makes the contract to be signed. leasePaper builds the sections
 * with the small helpers above it and has to bear gaps, as previews use it too. leaseOf keeps the
 * form and the paper drawn from it side by side, and names landlord, tenant and agent as signers.
 * Lists arrive as JSON texts and go through listIn, which refuses a text that holds no list.
 */
import { contractKinds, contractParties } from '../../../../src/api/codes/contracts'
import { number2text } from '../../../../src/runtime/text/money-words'
import { dateText, isGiven, joined, withUnit } from '../../../../src/runtime/text/values'
import type { Employee } from '../../../common/people/people'
import { listings } from '../../../common/records/listings'
import type { NewContract } from '../../../common/signing/contract-work'
import type { Paper } from '../../../common/signing/papers'
import { listIn, type LeaseForm } from './lease-form'

/**
 * Taken from Paper, so the helpers are held to the shape that papers have.
 */
type Section = Paper['sections'][number]

/**
 * An amount that isn't given leaves the fact empty. One that number2text has no words for still
 * shows its figure, with a slash in the brackets.
 */
const yuan = (amount = '') => (isGiven(amount) ? `${amount}元（${number2text(amount) || '/'}）` : '')
const day = (text = '') => dateText(text, 'YYYY年MM月DD日')

/**
 * The same three fields mean different things: a water of 30 is a balance in 元 with cards, but a
 * reading in m³ with meters. Any type other than 水电气卡, a missing one included, is taken for
 * meters.
 */
function utilities({ waterAndEleType, water, electricity, gas, waterAndElePhoto }: Partial<LeaseForm>): Section {
  return {
    heading: '水电气交割',
    facts:
      waterAndEleType === '水电气卡'
        ? { 水卡余额: withUnit(water, '元'), 电卡余额: withUnit(electricity, '元'), 气卡余额: withUnit(gas, '元') }
        : { 水表读数: withUnit(water, 'm³'), 电表读数: withUnit(electricity, 'kW·h'), 气表读数: withUnit(gas, 'm³') },
    pictures: listIn<string>(waterAndElePhoto).filter(Boolean),
  }
}

/**
 * A bed with a count of 2 starts its line as 床 × 2, followed by brand and remark. Entries without
 * a name are dropped, and a list with nothing left says 无 instead of showing an empty section.
 */
function inventory(heading: string, text?: string): Section {
  const lines = listIn<Record<string, string>>(text)
    .filter(({ name }) => name)
    .map(({ name, count, brand, remark }) => joined([joined([name, count], ' × '), brand, remark], '，'))
  return { heading, clauses: lines.length ? lines : ['无'] }
}

/** A preview is asked for at any step, so everything may still be missing. */
export function leasePaper(form: Partial<LeaseForm>): Paper {
  // A preview may name no listing yet; the room's name is then left out of the facts altogether.
  const roomName = listings.get(form.houseId)?.newRoomName
  // The form comes from the app as it is, so its type doesn't prove that this is a list; without
  // the check, the `map` below could fail.
  const certificates = Array.isArray(form.propertyCertificateDtos) ? form.propertyCertificateDtos : []
  return {
    title: `${form.houseName ?? ''}${form.houseNum ?? ''}房屋租赁合同`,
    sections: [
      { heading: '出租方（甲方）', facts: { 姓名: form.lessor, 身份证号: form.lessorIdCard, 电话: form.phoneA } },
      { heading: '承租方（乙方）', facts: { 姓名: form.leasee, 身份证号: form.leaseeIdCard, 电话: form.phoneB } },
      {
        heading: '房屋',
        facts: {
          房屋坐落: form.address,
          ...(roomName && { 房间名: roomName }),
          建筑面积: withUnit(form.area, '㎡'),
          不动产证号: joined(
            certificates.map((one) => one.certificateNumber),
            '、',
          ),
          出租性质: form.rentalProperty,
        },
        pictures: listIn<{ url: string }>(form.housePhoto).map(({ url }) => url),
      },
      {
        heading: '租期及费用',
        facts: {
          开始时间: day(form.startTime),
          结束时间: day(form.endTime),
          月租金: yuan(form.sumMoney),
          交租方式: form.payment && `每${form.payment}支付一次`,
          到期交租日: isGiven(form.beforeDay) ? `房租到期前${form.beforeDay}天` : '',
          押金: yuan(form.cashPledge),
          中介费: yuan(form.agencyFee),
        },
      },
      utilities(form),
      inventory('家具及钥匙', form.furniture),
      inventory('家电', form.homeAppliances),
      {
        heading: '其他约定',
        facts: { 备注: form.remark, 签订日期: day(`${form.signYear}-${form.signMonth}-${form.signDay}`) },
        clauses: [
          '乙方应合理使用房屋及其设施，未经甲方书面同意不得转租。',
          '租期届满，乙方按上述清单交还房屋并结清各项费用后，甲方退还押金。',
        ],
      },
    ],
  }
}

/** Landlord and tenant sign it, and the agent who drew it up. */
export const leaseOf = (form: LeaseForm, agent: Employee, customerId?: number): NewContract<LeaseForm> => ({
  kind: 'lease',
  contractTypeSelection: contractKinds.house,
  employeeId: agent.id,
  houseId: Number(form.houseId),
  customerId,
  form,
  paper: leasePaper(form),
  signers: [
    { name: form.lessor, dreamFactory: contractParties.first },
    { name: form.leasee, dreamFactory: contractParties.second },
    { name: agent.name, dreamFactory: contractParties.secondAgent, employeeId: agent.id },
  ],
})
