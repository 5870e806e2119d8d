/*
 * Builds the lists of rules that tell whether a sale contract is filled in: for the house, the
 * parties, the terms and the commission. A rule is no function but a result, true or a complaint,
 * mostly tied to a field by `about`, so the lists must be built again after the contract has
 * changed. `older` chooses between two forms of the contract that ask for different fields. Rules
 * that hang on an earlier answer are spread in through `when`, which adds nothing if the answer
 * doesn't call for them.
 */
import { newTaxRules, taxBearers } from '@/api/codes/contracts'
import { about, idNumberRule, phoneRule, type Rule } from '@/controls/forms/check'
import type { InventoryRow } from '@/controls/forms/InventoryTable.vue'
import { isCompleteCertificate } from '@/controls/papers/certificates'
import { sum } from '@/runtime/text/money'
import { amountText, type Value } from '@/runtime/text/values'
import { derivedAmounts, excessOf, locationOf, paysAtOnce, writtenAmount } from './derived'
import { isCompleteParty, partyField, samePhoneTwice, sides, standsTwice, type Party, type Side } from './party'
import { agentFacts, maintainerFacts, type DateName, type SaleContract } from './record'

/** When each step is complete, as rules for `check`. */
type Rules = Rule[]

/** A typed "0" is filled in. */
const isFilled = (value: Value) => writtenAmount(String(value ?? '').trim()) !== ''
/**
 * The rules are arguments and so are worked out even when `holds` is false. They must therefore
 * cope with a contract whose fields are still empty.
 */
const when = (holds: boolean, ...rules: Rules): Rules => (holds ? rules : [])

/**
 * Keeps the names of those fields whose type fits `Value` and turns the others into `never`, so
 * the compiler rejects `need` for a list such as `imagesList`.
 */
type Field = { [Name in keyof SaleContract]: SaleContract[Name] extends Value ? Name : never }[keyof SaleContract]
const need = (contract: SaleContract, field: Field, otherwise: string) => about(field, isFilled(contract[field]) || otherwise)
/**
 * Whatever the house lacks is reported at the one field 'house', since these details come with the
 * chosen house.
 */
const needOfHouse = (value: Value, otherwise: string) => about('house', isFilled(value) || otherwise)

/**
 * Default rows pass untouched. An added row needs a name that isn't blank and a count that is a
 * number other than 0, so '2' passes while '', '0' and 'abc' fail. An empty list passes.
 */
const addedAreComplete = (rows: InventoryRow[]) => rows.every(({ isDefault, name, count }) => isDefault || (name?.trim() && Number(count)))

/**
 * An `older` contract is asked for `certificateNumber` and `propertyUrl` where the other form
 * wants a house id and complete certificates. The moving-out date is needed in every older
 * contract, but otherwise only with a right of residence. While `isRetain` is unanswered, neither
 * of its two dates is demanded.
 */
export function houseRules(contract: SaleContract, older: boolean): Rules {
  const { house, propertyList } = contract
  const resides = contract.isReside === '是'
  return [
    ...when(!older, needOfHouse(house.houseId, '请选择房源')),
    needOfHouse(house.propertyNo, '获取房屋编号失败'),
    needOfHouse(house.estateName, '获取房屋名称失败'),
    needOfHouse(locationOf(contract), '获取房屋位置失败'),
    ...when(older, need(contract, 'certificateNumber', '获取不动产权证号失败')),
    needOfHouse(house.ridgepole, '获取房屋栋座失败'),
    needOfHouse(house.unitName, '获取房屋单元失败'),
    needOfHouse(house.roomNo, '获取房屋房号失败'),
    needOfHouse(house.floor, '获取房屋楼层失败'),
    needOfHouse(house.coveredArea, '获取建筑面积失败'),
    needOfHouse(house.houseArea, '获取套内面积失败'),
    about('house', (older ? contract.propertyUrl !== '' : propertyList.length > 0) || '获取产权证失败'),
    about('propertyList', older || propertyList.every(isCompleteCertificate) || '请完善产权信息'),
    ...when(
      contract.isMortgage === '是',
      need(contract, 'pledger', '请填写抵押权人'),
      need(contract, 'pledgerDeadlineForShow', '请选择剩余贷款结清时限'),
    ),
    ...when(contract.isRent === '是', ...leaseRules(contract)),
    ...when(
      resides,
      need(contract, 'resideDeadlineForShow', '请选择居住权期限'),
      contract.isRetain !== '是' || need(contract, 'benefitTimeForShow', older ? '请选择利益归属买房时间' : '请选择利益归属买方时间'),
      contract.isRetain !== '否' || need(contract, 'retainLogoutTimeForShow', '请选择居住权注销时间'),
    ),
    ...when(resides || older, need(contract, 'emigrationTimeForShow', '请选择最晚迁出时间')),
    ...when(
      !older && contract.fitmentType === '有装修有家电',
      about('furnitureList', addedAreComplete(contract.furnitureList) || '请完善家具/钥匙列表！'),
      about('appliancesList', addedAreComplete(contract.appliancesList) || '请完善家电列表！'),
    ),
  ]
}

/**
 * The two dates that divide the rent between seller and buyer count only for `tenantType` '(2)'.
 * The attachment is needed for any lease.
 */
const leaseRules = (contract: SaleContract): Rules => [
  need(contract, 'rentDeadlineForShow', '请选择租约截止时间'),
  need(contract, 'rentMoney', '请填写租金'),
  need(contract, 'cashPledge', '请填写押金'),
  ...when(
    contract.tenantType === '(2)',
    need(contract, 'rentBelongFirstForShow', '请选择租金归卖方所有处理时间'),
    need(contract, 'rentBelongSecondForShow', '请选择租金归买方所有处理时间'),
  ),
  about('imagesList', contract.imagesList.length > 0 || '请上传附件'),
]

/**
 * Serves seller and buyer alike: `side` names the list, the title for the complaints and the
 * agent's field, from which the names ending in `Phone` and `Url` are made.
 */
function sideRules(contract: SaleContract, side: Side): Rules {
  const { title, agent, list } = side
  const parties = contract[list]
  // Applies one rule to each party and ties the result to that party's own place in the list. With
  // two parties, a rule is reported for 0 and 1 before the next rule begins.
  const ofEach = (rule: (party: Party) => true | string) => parties.map((party, index) => about(partyField(list, index), rule(party)))
  return [
    ...ofEach((party) => !standsTwice(party, parties) || samePhoneTwice(side)),
    ...ofEach((party) => isCompleteParty(party) || `请将当前${title}信息填写完整`),
    ...ofEach(({ tel }) => phoneRule(tel, title)),
    ...ofEach(({ idCard }) => idNumberRule(idCard, title)),
    ...when(
      contract[side.hasAgent] === '是',
      need(contract, agent, `请填写${title}代理人姓名`),
      need(contract, `${agent}Phone`, `请填写${title}代理人电话`),
      about(`${agent}Phone`, phoneRule(contract[`${agent}Phone`], `${title}代理人`)),
      need(contract, `${agent}Url`, `请上传${title}授权证明`),
    ),
  ]
}

/**
 * The agents' facts are tested for being truthy, so one that is null or an empty text fails the
 * whole rule.
 */
export const partyRules = (contract: SaleContract, older: boolean): Rules => [
  ...sideRules(contract, sides.seller),
  ...sideRules(contract, sides.buyer),
  about('house', maintainerFacts.every((name) => contract.house[name]) || '盘源边经纪人信息获取失败'),
  about('agent', agentFacts.every((name) => contract.agent[name]) || (older ? '客源边经纪人信息获取失败' : '请选择客源边经纪人')),
]

/** `kind` is "办理时间" or "办理条件", and the like; each has its own field. */
const timeOrCondition = (contract: SaleContract, kind: string, day: DateName, condition: Field) =>
  kind.endsWith('时间') ? need(contract, day, `请选择${kind}`) : need(contract, condition, `请填写${kind}`)

/**
 * The form that isn't older always wants the deposit at signing, and also complains if the
 * payments add up to more than the price, naming the excess.
 */
function depositRules(contract: SaleContract, older: boolean): Rules {
  const excess = excessOf(contract, older)
  if (!older)
    return [
      need(contract, 'downPayment', '请填写签订时的定金金额'),
      about('downPaymentAfter', !excess || `各期付款之和比成交价多${amountText(excess, '元')}，签订后的定金请写入约定事项`),
    ]
  // An older contract has one deposit, by `isSigned` either at signing or later. Only the later
  // one needs a day by which it is paid.
  if (contract.isSigned === '签订时') return [need(contract, 'downPayment', '请填写定金金额')]
  return [need(contract, 'downDay', '请填写缴纳期限'), need(contract, 'downPaymentAfter', '请填写定金金额')]
}

function paymentRules(contract: SaleContract, older: boolean): Rules {
  const { paymentMoney, remainder } = derivedAmounts(contract, older)
  // Without a price the derived amounts say nothing yet, so their rules pass, and the missing
  // price is reported by `termRules` alone.
  const hasPrice = isFilled(contract.makePrice)
  if (paysAtOnce(contract))
    return [
      need(contract, 'paymentDeadlineForShow', '请选择交付截止日期'),
      about('propertyDeposit', !hasPrice || isFilled(paymentMoney) || '一次性付款金额须大于0，请检查定金和物业保证金'),
    ]
  // Reached only with a loan, as paying at once has returned above. `loanChooseNewForShow` holds
  // the date as well as the condition, so there `timeOrCondition` changes only the wording.
  return [
    need(contract, 'firstPayTimeForShow', '请选择首付时间'),
    need(contract, 'firstPayMoney', '请填写首付金额'),
    need(contract, 'loanType', '请选择贷款方式'),
    about('firstPayMoney', !hasPrice || isFilled(remainder) || '剩余金额须大于0，请检查首付金额'),
    ...(older
      ? [need(contract, 'loanTimeForShow', '请选择贷款时间')]
      : [
          need(contract, 'loansType', '请选择按揭贷款约定方式'),
          timeOrCondition(contract, contract.loansType, 'loanChooseNewForShow', 'loanChooseNewForShow'),
        ]),
  ]
}

/**
 * The shares of new taxes are added up only once both are chosen, so a missing one isn't also
 * reported as a wrong total: 40 and 60 pass, 40 and 50 don't. An older contract must also leave at
 * least one tax item to the seller and one to the buyer.
 */
export const termRules = (contract: SaleContract, older: boolean): Rules => [
  need(contract, 'makePrice', '请填写成交价格'),
  ...depositRules(contract, older),
  need(contract, 'propertyDeposit', '请填写物业保证金'),
  ...paymentRules(contract, older),
  timeOrCondition(contract, contract.transferType, 'transferForShow', 'transfer'),
  ...when(
    older,
    about('commitmentList', contract.commitmentList.some(({ choose }) => choose === taxBearers.seller) || '请选择卖方承担项'),
    about('commitmentList', contract.commitmentList.some(({ choose }) => choose === taxBearers.buyer) || '请选择买方承担项'),
  ),
  need(contract, 'taxLiabilityType', '请选择个人所得税承担项'),
  need(contract, 'newTaxLiability', '请选择新增税费承担方式'),
  ...when(contract.newTaxLiability === newTaxRules.oneParty, need(contract, 'blankType', '请选择新增税费缴纳方')),
  ...when(
    contract.newTaxLiability === newTaxRules.shares,
    need(contract, 'blank2', '请选择新增税费买方支付比例'),
    need(contract, 'blank3', '请选择新增税费卖方支付比例'),
    ...when(
      isFilled(contract.blank2) && isFilled(contract.blank3),
      about('newTaxLiability', sum(contract.blank2, contract.blank3) === 100 || '新增税费支付比例合计须为100%'),
    ),
  ),
  timeOrCondition(contract, contract.deliveryBuildType, 'deliveryBuildForShow', 'deliveryBuild'),
]

/**
 * Whoever pays nothing must still enter "0", because an empty amount counts as missing.
 */
export const commissionRules = (contract: SaleContract): Rules => [
  need(contract, 'firstPay', '请填写卖方支付金额'),
  need(contract, 'secondPay', '请填写买方支付金额'),
  need(contract, 'firstTransferService', '请填写甲方支付金额'),
  need(contract, 'secondTransferService', '请填写乙方支付金额'),
  need(contract, 'disputeGroup', '请选择争议解决方式'),
]
