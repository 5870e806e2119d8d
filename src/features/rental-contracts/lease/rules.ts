/*
 * Builds the checks of the lease form, one list for each group of its fields. Each list is a
 * function of the lease, so the checks are worked out anew from its current values. An entry that
 * holds is true and one that fails is its message, which `about` ties to the field or section it
 * concerns.
 */
import { about, idNumberRule, phoneRule, type Rule } from '@/controls/forms/check'
import { isCompleteCertificate } from '@/controls/papers/certificates'
import { hasMeters, utilitiesOf, type Field, type RentalContract } from './lease'

type Rules = (lease: RentalContract) => Rule[]

/**
 * Undefined and "" both fail, while "0" passes, being a text that isn't empty.
 */
const need = (value: string | undefined, message: string) => Boolean(value) || message
const fill = (lease: RentalContract, field: Field, message: string) => about(field, need(lease[field], message))

export const inventoryRules: Rules = (lease) => [
  fill(lease, 'waterAndEleType', '请选择水电气类型！'),
  ...utilitiesOf(lease).map(({ field, name }) => fill(lease, field, `请填写${name}${hasMeters(lease) ? '信息' : '余额'}!`)),
]

/**
 * `every` is true of an empty list, so a lease without certificates passes; one incomplete
 * certificate among several fails.
 */
export const houseRules: Rules = (lease) => [
  fill(lease, 'houseName', '请填写房名！'),
  fill(lease, 'houseNum', '请填写房源编号！'),
  Boolean(lease.area) || '请填写面积！',
  about('certificates', lease.allPropertyCertificateUrlList.every(isCompleteCertificate) || '请完善产权证信息！'),
]

/**
 * Whatever `phoneRule` objects to is replaced by a message naming the party, while `idNumberRule`
 * is given the party's name and words its own.
 */
export const partyRules: Rules = (lease) => [
  about('landlord', need(lease.landlordIdCardList[0], '请上传业主身份证人面像！')),
  about('landlord', need(lease.landlordIdCardList[1], '请上传业主身份证国徽面！')),
  about('client', need(lease.clientIdCardList[0], '请上传客户身份证人面像！')),
  about('client', need(lease.clientIdCardList[1], '请上传客户身份证国徽面！')),
  about('landlord', need(lease.lessor && lease.lessorIdCard, '请重新上传业主身份证以获取业主信息！')),
  about('client', need(lease.leasee && lease.leaseeIdCard, '请重新上传客户身份证以获取客户信息！')),
  about('phoneA', phoneRule(lease.phoneA) === true || '请正确填写业主电话！'),
  about('phoneB', phoneRule(lease.phoneB) === true || '请正确填写客户电话！'),
  about('landlord', idNumberRule(lease.lessorIdCard, '业主')),
  about('client', idNumberRule(lease.leaseeIdCard, '客户')),
]

export const termRules: Rules = (lease) => [
  fill(lease, 'startTime', '请选择开始日期！'),
  fill(lease, 'endTime', '请选择结束日期！'),
  fill(lease, 'rentalProperty', '请选择出租性质！'),
  fill(lease, 'payment', '请选择交租方式！'),
  fill(lease, 'sumMoney', '请填写月租金！'),
  fill(lease, 'beforeDay', '请填写到期交租日！'),
  fill(lease, 'cashPledge', '请填写押金！'),
  fill(lease, 'agencyFee', '请填写中介费！'),
]
