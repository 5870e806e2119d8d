import { idNumberRule, phoneRule } from '@/controls/forms/check'
import { isCompleteCertificate } from '@/controls/papers/certificates'
import { hasMeters, utilitiesOf, type RentalContract } from './lease'

type Rules = (lease: RentalContract) => (true | string)[]

const need = (value: string | undefined, message: string) => Boolean(value) || message

export const inventoryRules: Rules = (lease) => [
  need(lease.waterAndEleType, '请选择水电气类型！'),
  ...utilitiesOf(lease).map(({ field, name }) => need(lease[field], `请填写${name}${hasMeters(lease) ? '信息' : '余额'}!`)),
]

export const houseRules: Rules = (lease) => [
  need(lease.houseName, '请填写房名！'),
  need(lease.houseNum, '请填写房源编号！'),
  Boolean(lease.area) || '请填写面积！',
  lease.allPropertyCertificateUrlList.every(isCompleteCertificate) || '请完善产权证信息！',
]

export const partyRules: Rules = (lease) => [
  need(lease.landlordIdCardList[0], '请上传业主身份证人面像！'),
  need(lease.landlordIdCardList[1], '请上传业主身份证国徽面！'),
  need(lease.clientIdCardList[0], '请上传客户身份证人面像！'),
  need(lease.clientIdCardList[1], '请上传客户身份证国徽面！'),
  need(lease.lessor && lease.lessorIdCard, '请重新上传业主身份证以获取业主信息！'),
  need(lease.leasee && lease.leaseeIdCard, '请重新上传客户身份证以获取客户信息！'),
  phoneRule(lease.phoneA) === true || '请正确填写业主电话！',
  phoneRule(lease.phoneB) === true || '请正确填写客户电话！',
  idNumberRule(lease.lessorIdCard, '业主'),
  idNumberRule(lease.leaseeIdCard, '客户'),
]

export const termRules: Rules = (lease) => [
  need(lease.startTime, '请选择开始日期！'),
  need(lease.endTime, '请选择结束日期！'),
  need(lease.rentalProperty, '请选择出租性质！'),
  need(lease.payment, '请选择交租方式！'),
  need(lease.sumMoney, '请填写月租金！'),
  need(lease.beforeDay, '请填写到期交租日！'),
  need(lease.cashPledge, '请填写押金！'),
  need(lease.agencyFee, '请填写中介费！'),
]
