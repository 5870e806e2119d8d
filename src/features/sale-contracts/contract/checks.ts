import { idNumberRule, phoneRule } from '@/controls/forms/check'
import type { InventoryRow } from '@/controls/forms/InventoryTable.vue'
import { isCompleteCertificate } from '@/controls/papers/certificates'
import type { Value } from '@/runtime/text/values'
import { derivedAmounts, locationOf, paysAtOnce, writtenAmount } from './derived'
import { isCompleteParty, samePhoneTwice, sides, standsTwice, type Side } from './party'
import { agentFacts, maintainerFacts, type SaleContract } from './record'

/** When each step is complete, as rules for `check`. */
type Rules = (true | string)[]

/** A typed "0" is filled in. */
const need = (value: Value, otherwise: string) => writtenAmount(String(value ?? '').trim()) !== '' || otherwise
const when = (holds: boolean, ...rules: Rules): Rules => (holds ? rules : [])

const addedAreComplete = (rows: InventoryRow[]) => rows.every(({ isDefault, name, count }) => isDefault || (name?.trim() && Number(count)))

export function houseRules(contract: SaleContract, older: boolean): Rules {
  const { house, propertyList } = contract
  const resides = contract.isReside === '是'
  return [
    ...when(!older, need(house.houseId, '请选择房源')),
    need(house.propertyNo, '获取房屋编号失败'),
    need(house.estateName, '获取房屋名称失败'),
    need(locationOf(contract), '获取房屋位置失败'),
    ...when(older, need(contract.certificateNumber, '获取不动产权证号失败')),
    need(house.ridgepole, '获取房屋栋座失败'),
    need(house.unitName, '获取房屋单元失败'),
    need(house.roomNo, '获取房屋房号失败'),
    need(house.floor, '获取房屋楼层失败'),
    need(house.coveredArea, '获取建筑面积失败'),
    need(house.houseArea, '获取套内面积失败'),
    (older ? contract.propertyUrl !== '' : propertyList.length > 0) || '获取产权证失败',
    older || propertyList.every(isCompleteCertificate) || '请完善产权信息',
    ...when(
      contract.isMortgage === '是',
      need(contract.pledger, '请填写抵押权人'),
      need(contract.pledgerDeadlineForShow, '请选择剩余贷款结清时限'),
    ),
    ...when(contract.isRent === '是', ...leaseRules(contract)),
    ...when(
      resides,
      need(contract.resideDeadlineForShow, '请选择居住权期限'),
      contract.isRetain !== '是' || need(contract.benefitTimeForShow, older ? '请选择利益归属买房时间' : '请选择利益归属买方时间'),
      contract.isRetain !== '否' || need(contract.retainLogoutTimeForShow, '请选择居住权注销时间'),
    ),
    ...when(resides || older, need(contract.emigrationTimeForShow, '请选择最晚迁出时间')),
    ...when(
      !older && contract.fitmentType === '有装修有家电',
      addedAreComplete(contract.furnitureList) || '请完善家具/钥匙列表！',
      addedAreComplete(contract.appliancesList) || '请完善家电列表！',
    ),
  ]
}

const leaseRules = (contract: SaleContract): Rules => [
  need(contract.rentDeadlineForShow, '请选择租约截止时间'),
  need(contract.rentMoney, '请填写租金'),
  need(contract.cashPledge, '请填写押金'),
  ...when(
    contract.tenantType === '(2)',
    need(contract.rentBelongFirstForShow, '请选择租金归卖方所有处理时间'),
    need(contract.rentBelongSecondForShow, '请选择租金归买方所有处理时间'),
  ),
  contract.imagesList.length > 0 || '请上传附件',
]

function sideRules(contract: SaleContract, side: Side): Rules {
  const { title, agent } = side
  const parties = contract[side.list]
  return [
    !parties.some((party) => standsTwice(party, parties)) || samePhoneTwice(side),
    parties.every(isCompleteParty) || `请将当前${title}信息填写完整`,
    ...parties.flatMap(({ tel, idCard }) => [phoneRule(tel, title), idNumberRule(idCard, title)]),
    ...when(
      contract[side.hasAgent] === '是',
      need(contract[agent], `请填写${title}代理人姓名`),
      need(contract[`${agent}Phone`], `请填写${title}代理人电话`),
      phoneRule(contract[`${agent}Phone`], `${title}代理人`),
      need(contract[`${agent}Url`], `请上传${title}授权证明`),
    ),
  ]
}

export const partyRules = (contract: SaleContract, older: boolean): Rules => [
  ...sideRules(contract, sides.seller),
  ...sideRules(contract, sides.buyer),
  maintainerFacts.every((name) => contract.house[name]) || '盘源边经纪人信息获取失败',
  agentFacts.every((name) => contract.agent[name]) || (older ? '客源边经纪人信息获取失败' : '请选择客源边经纪人'),
]

/** `kind` is "办理时间" or "办理条件", and the like. */
const timeOrCondition = (kind: string, day: string, condition: string) =>
  kind.endsWith('时间') ? need(day, `请选择${kind}`) : need(condition, `请填写${kind}`)

function depositRules({ isSigned, downPayment, downDay, downPaymentAfter }: SaleContract, older: boolean): Rules {
  if (!older) return [need(downPayment, '请填写签订时的定金金额')]
  if (isSigned === '签订时') return [need(downPayment, '请填写定金金额')]
  return [need(downDay, '请填写缴纳期限'), need(downPaymentAfter, '请填写定金金额')]
}

function paymentRules(contract: SaleContract, older: boolean): Rules {
  const { paymentMoney, remainder } = derivedAmounts(contract, older)
  if (paysAtOnce(contract)) return [need(contract.paymentDeadlineForShow, '请选择交付截止日期'), need(paymentMoney, '请填写一次性付款金额')]
  const { loansType, loanChooseNewForShow: loan } = contract
  return [
    need(contract.firstPayTimeForShow, '请选择首付时间'),
    need(contract.firstPayMoney, '请填写首付金额'),
    need(remainder, '剩余金额须大于0，请检查首付金额'),
    ...(older
      ? [need(contract.loanTimeForShow, '请选择贷款时间')]
      : [need(loansType, '请选择按揭贷款约定方式'), timeOrCondition(loansType, loan, loan)]),
  ]
}

export const termRules = (contract: SaleContract, older: boolean): Rules => [
  need(contract.makePrice, '请填写成交价格'),
  ...depositRules(contract, older),
  need(contract.propertyDeposit, '请填写物业保证金'),
  ...paymentRules(contract, older),
  timeOrCondition(contract.transferType, contract.transferForShow, contract.transfer),
  ...when(
    older,
    contract.commitmentList.some(({ choose }) => choose === 1) || '请选择卖方承担项',
    contract.commitmentList.some(({ choose }) => choose === 2) || '请选择买方承担项',
  ),
  need(contract.taxLiabilityType, '请选择个人所得税承担项'),
  need(contract.newTaxLiability, '请选择新增税费承担方式'),
  ...when(contract.newTaxLiability === 2, need(contract.blankType, '请选择新增税费缴纳方')),
  ...when(
    contract.newTaxLiability === 3,
    need(contract.blank2, '请选择新增税费买方支付比例'),
    need(contract.blank3, '请选择新增税费卖方支付比例'),
    Number(contract.blank2) + Number(contract.blank3) <= 100 || '新增税费支付比例不能超过100%',
  ),
  timeOrCondition(contract.deliveryBuildType, contract.deliveryBuildForShow, contract.deliveryBuild),
]

export const commissionRules = (contract: SaleContract): Rules => [
  need(contract.firstPay, '请填写卖方支付金额'),
  need(contract.secondPay, '请填写买方支付金额'),
  need(contract.firstTransferService, '请填写甲方支付金额'),
  need(contract.secondTransferService, '请填写乙方支付金额'),
  need(contract.disputeGroup, '请选择争议解决方式'),
]
