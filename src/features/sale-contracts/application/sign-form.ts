/*
 * Keeps one form shape for both sides of a sign application, fills it from the server, checks it
 * and turns it into request data. A form starts as `newSignForm()`, and `loadCustomerSide` or
 * `loadHouseSide` returns just the fields it knows, to be laid over that. The rules and the data
 * function of the same side then read the form. The rules come before the data, which is built
 * without checking anything again.
 */
import { encrypt } from '@/api'
import { about, idNumberRule, phoneRule } from '@/controls/forms/check'
import type { Photo } from '@/controls/papers/photograph'
import { textsOf, type Value } from '@/runtime/text/values'
import { emptyParty } from '../contract/party'
import { loadApplication, loadHouse } from '../parts/loads'
import { partiesOf } from '../parts/persons'
import { expandInfoOf, houseSideOf, newAnswers, secondInfoOf } from './record'

/**
 * `newSignForm` and both loaders name their text fields by these two lists, so a name added here
 * reaches all three.
 */
const houseTexts = ['estateName', 'ridgepole', 'unitName', 'roomNo', 'coveredArea', 'houseArea', 'propertyNo'] as const
const customerTexts = ['customerName', 'customerPhone', 'customerGender'] as const

export interface Signer {
  employeeId: number
  name: string | null
  photoUrl?: string | null
}

/** Either side of an application while it is filled in. */
export const newSignForm = () => ({
  ...textsOf({}, [...houseTexts, ...customerTexts, 'sellPrice', 'priceUnit', 'takeLookId', 'signDate', 'signerName', 'remark']),
  ...newAnswers(),
  houseId: 0,
  houseEmpId: '' as Value,
  signer: undefined as Signer | undefined,
  /** The buyers, or the owners. */
  personList: [emptyParty()],
  images: [] as Photo[],
  /** Pictures of the certificates. */
  propertyList: [] as string[],
})

export type SignForm = ReturnType<typeof newSignForm>

/**
 * The house and the persons are loaded at the same time, and if either load fails the whole call
 * does.
 */
export async function loadCustomerSide(viewing: Record<string, string>): Promise<Partial<SignForm>> {
  const [house, personList] = await Promise.all([loadHouse(viewing.houseId), partiesOf(viewing.customerPhone)])
  return {
    ...textsOf(viewing, [...customerTexts, 'priceUnit', 'takeLookId']),
    ...textsOf(house, [...houseTexts, 'sellPrice']),
    houseId: Number(viewing.houseId),
    houseEmpId: house.employeeUuid,
    personList,
  }
}

/**
 * The application comes first because it tells which house to load. Unlike on the customer's side,
 * a house that can't be loaded is tolerated and its fields are left out.
 */
export async function loadHouseSide(applyContractId: Value): Promise<Partial<SignForm>> {
  const application = await loadApplication(applyContractId, '获取签约申请详情失败！')
  const answered = houseSideOf(application)
  // Owners and pictures can also be added by hand.
  const house = await loadHouse(application.houseId).catch(() => undefined)
  // Later spreads win: the given answers replace the fitment of the house, which replaces the
  // default. Phones and pictures use `??`, so an empty list that was answered stays empty and
  // isn't refilled from the house.
  return {
    ...textsOf({ ...application, roomNo: application.roomNumber }, [...houseTexts, ...customerTexts]),
    houseId: application.houseId,
    signerName: application.contractHandlerName ?? '',
    propertyList: application.propertyList ?? [],
    images: (answered?.pictures ?? house?.images ?? []).map((url) => ({ url })),
    personList: await partiesOf(answered?.phones ?? house?.partyAPhone),
    ...(house?.fitment && { fitment: house.fitment }),
    ...(answered && {
      fitment: answered.answers.fitmentType,
      buyerAgent: answered.answers.isFirstAgent,
      pledgeCondition: answered.answers.isMortgage,
      rentCondition: answered.answers.isRent,
      leak: answered.answers.leakType,
      sellerPromise: answered.answers.isDie,
    }),
  }
}

/** Numbers may be missing, but none is wrong. */
export const personRules = ({ personList }: SignForm, whose: string) =>
  personList.flatMap(({ tel, idCard }) => [tel === '' || phoneRule(tel, whose), idCard === '' || idNumberRule(idCard, whose)])

/**
 * Each entry is true or the complaint. The user meets them in this order, so it should follow the
 * form.
 */
export const customerSideRules = ({ customerGender, signDate, signer, delivery }: SignForm) => [
  about('customerGender', customerGender !== '' || '请选择客户性别'),
  about('signDate', signDate !== '' || '请选择预计签约时间'),
  about('signer', signer !== undefined || '请选择售后人员'),
  about('delivery', delivery !== '' || '请选择房款交付方式'),
]

/**
 * No field is named here, as the certificates can't be added on this form.
 */
export const houseSideRules = ({ propertyList }: SignForm) => [propertyList.length > 0 || '缺少房产证信息，请先完善房源信息后再次尝试']

/**
 * A person without a number yields an empty text, since `personRules` lets that pass.
 */
const phonesOf = ({ personList }: SignForm) => personList.map(({ tel }) => tel)

/**
 * Expects `customerSideRules` to have passed: without a `signer`, `contractHandler` would be
 * undefined. A date such as 2026/05/20 goes out as 2026-05-20.
 */
export const customerSideData = (form: SignForm) => ({
  ...textsOf(form, ['customerGender', 'priceUnit', 'takeLookId', 'remark']),
  customerName: encrypt(form.customerName),
  customerPhone: encrypt(form.customerPhone),
  houseId: form.houseId,
  houseName: `${form.estateName}-${form.propertyNo}`,
  houseNum: form.propertyNo,
  squre: form.houseArea,
  price: form.sellPrice,
  tradeType: '出售',
  whetherWithSign: form.accompanyingSignature === '是' ? 1 : -1,
  signDate: form.signDate.replaceAll('/', '-'),
  contractHandler: form.signer?.employeeId,
  houseEmpId: form.houseEmpId,
  secondInfo: secondInfoOf(form, phonesOf(form)),
})

/**
 * The id may arrive as text from the page's options, so '12' is sent as 12.
 */
export const houseSideData = (form: SignForm, applyContractId: Value) => ({
  applyContractId: Number(applyContractId),
  expandInfo: expandInfoOf(
    form,
    phonesOf(form),
    form.images.map(({ url }) => url),
  ),
})
