import { api, messageOf } from '@/api'
import { emptyCertificate, type Certificate } from '@/controls/papers/certificates'
import type { Draft } from '@/controls/saving/draft'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { valueIn } from '@/runtime/text/json'
import { isGiven, type Value } from '@/runtime/text/values'
import { customerSideOf, houseSideOf } from '../application/record'
import { firstLoanType } from '../contract/choices'
import { agentOf, houseOf, refitted, type HouseInfo } from '../contract/house-info'
import { emptyContract, type HouseCertificate, type SaleContract } from '../contract/record'
import { reopened, type StoredContract } from '../contract/reopen'
import { essential, loadApplication, loadHouse } from '../parts/loads'
import { partiesOf } from '../parts/persons'

/** What the forms are filled with when they open. */

/** A draft belongs to what the form was opened for. */
export const draftName = (...about: [kind: string, id: string | undefined, customerPhone?: string]) =>
  about[1] ? `signInfoForSell:${about.join(':')}` : 'signInfoForSell'

const listedIn = ({ propertyList }: HouseInfo) => (propertyList ?? []).map((one) => ({ ...one }))

/** All that the main form takes from a listing. Of another one nothing stays but what was entered of its furniture. */
export const withHouse = (houseId: Value, info: HouseInfo, contract = emptyContract()): Partial<SaleContract> => ({
  house: houseOf(houseId, info),
  propertyList: info.propertyList?.length ? info.propertyList : [emptyCertificate()],
  listed: listedIn(info),
  typedLocation: null,
  ...refitted(contract, info),
})

export async function fillFromApplication(
  draft: Draft<SaleContract>,
  applyContractId: string,
  agentId: Value,
  tell: (text: string) => void,
): Promise<void> {
  const application = await loadApplication(applyContractId)
  const [buying, selling] = [customerSideOf(application), houseSideOf(application)]
  tell('已存在部分信息，请将余下信息填写完整即可！')
  const [info, buyerList, sellerList] = await Promise.all([
    // Without it the signer can still choose the house himself.
    loadHouse(application.houseId, { delEmpId: Number(agentId) || application.applyEmployeeUuid }).catch(
      (error: unknown) => void toast(messageOf(error)),
    ),
    partiesOf(buying?.phones),
    partiesOf(selling?.phones),
  ])
  const deliveryWay = buying?.answers.deliveryWay || '按揭付款'
  draft.fill({
    ...(info && { ...withHouse(application.houseId, info), agent: agentOf(info) }),
    ...(buying && { ...buying.answers, deliveryWay, loanType: firstLoanType(deliveryWay) }),
    ...selling?.answers,
    buyerList,
    sellerList,
  })
}

/**
 * The certificates of a restored draft with what the listing says of them today and those that it has got since. What was taken out
 * stays out, and a number that was typed stays.
 */
function renewed({ propertyList, listed }: SaleContract, today: Certificate[]): HouseCertificate[] {
  const idOf = ({ propertyCertificateId }: Certificate) => String(propertyCertificateId ?? '')
  const known = listed.map(idOf)
  const kept = propertyList.flatMap((one) => {
    const [before, now] = [listed, today].map((all) => all.find((other) => idOf(other) === idOf(one)))
    if (now)
      return { ...one, ...now, ...(one.certificateNumber !== before?.certificateNumber && { certificateNumber: one.certificateNumber }) }
    return before ? [] : one
  })
  const isThere = (one: Certificate) =>
    kept.some((other) => idOf(other) === idOf(one) || (one.certificateNumber && other.certificateNumber === one.certificateNumber))
  const all = [
    ...kept.filter(({ url, certificateNumber }) => url || certificateNumber),
    ...today.filter((one) => !known.includes(idOf(one)) && !isThere(one)),
  ]
  return all.length ? all : [emptyCertificate()]
}

/** A restored draft names house and agent; who looks after it, and the listing's certificates, are asked for again. */
export async function renewHouse(contract: SaleContract): Promise<void> {
  const { houseId } = contract.house
  const delEmpId = contract.agent.delPeople
  if (!houseId) return
  const info = await loadHouse(houseId, delEmpId ? { delEmpId } : {})
  // Whoever got out from under the mask may have chosen others.
  if (delEmpId && contract.agent.delPeople === delEmpId) contract.agent = agentOf(info)
  if (contract.house.houseId !== houseId) return
  contract.house = houseOf(houseId, info)
  if (!info.propertyList?.length) return
  contract.propertyList = renewed(contract, info.propertyList)
  contract.listed = listedIn(info)
}

/** For the older form, which can choose neither house nor agent. */
export async function fillFromListing(
  draft: Draft<SaleContract>,
  { houseId, delEmpId, customerPhone }: Record<string, string>,
): Promise<void> {
  const info = await loadHouse(houseId, { delEmpId, customerPhone })
  const [sellerList, buyerList] = await Promise.all([partiesOf(info.partyAPhone), partiesOf(info.partyBPhone)])
  const { url, certificateNumber, location } = info.propertyList?.[0] ?? {}
  draft.fill({
    house: houseOf(houseId, info),
    agent: agentOf(info),
    propertyUrl: url ?? '',
    certificateNumber: certificateNumber ?? '',
    typedLocation: location ? { text: location, over: '' } : null,
    sellerList,
    buyerList,
  })
}

/** The older form sends a certificate without its id. The listing still knows it, so it needn't be filed again. */
async function withListedId(contract: SaleContract): Promise<SaleContract> {
  const [certificate] = contract.propertyList
  if (!certificate?.certificateNumber || isGiven(certificate.propertyCertificateId)) return contract
  // Without it the certificate can still be completed by hand.
  const info = await loadHouse(contract.house.houseId).catch(report)
  const listed = info?.propertyList?.find((one) => one.certificateNumber === certificate.certificateNumber)
  return listed ? { ...contract, propertyList: [{ ...certificate, propertyCertificateId: listed.propertyCertificateId }] } : contract
}

export async function loadStored(fddRecordId: string): Promise<SaleContract> {
  async function load() {
    const { data } = await api.getAppSecondContractInfo({ fddRecordId })
    const stored = valueIn<StoredContract>(data?.secondInfo) ?? {}
    return Object.keys(stored).length ? withListedId(reopened(stored)) : undefined
  }
  return essential(load(), '合同获取失败！')
}
