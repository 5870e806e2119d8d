/*
 * Turns a contract that was sent back into a form, the reverse of toTidyUp. getReshowData fetches
 * the record, then the owners and certificates on record for its house, and formOf merges them.
 * What the paper says comes first; the house's data fill in what the paper lacks, such as
 * portraits and the addresses of earlier certificates.
 */
import { api } from '@/api'
import { emptyCertificate, type Certificate } from '@/controls/papers/certificates'
import { dateText, joined, type Gaps, type Value } from '@/runtime/text/values'
import { emptyForm, type ContractForm, type Owner } from './form'
import { getPropertyList, houseOwnerInfo, picturesIn } from './on-record'
import type { UnilateralContract } from './record'

/**
 * These are left out before they are added again with the wider type; a plain intersection would
 * keep the narrower one from toTidyUp.
 */
type Counted = 'sumMonth' | 'signYear' | 'signMonth' | 'signDay'
/** What was counted may come back as a text. */
export type SentRecord = Gaps<Omit<UnilateralContract, Counted> & Record<Counted, Value>>
export type HouseFacts = Gaps<
  Record<'estateName' | 'ridgepoleName' | 'unitNumber' | 'houseNumber', string> & Record<'bedroom' | 'hall' | 'toilet' | 'balcony', number>
>

/** Those whom the paper names; the listing may have others by now. Their portraits are on record only. */
function ownersOf({ firstParty, firstPartyPhone, idCard }: SentRecord, onRecord: Owner[]): Owner[] {
  // A record that names no owner shows those of the house instead.
  if (!firstParty) return onRecord
  const [phones, cards] = [firstPartyPhone?.split(',') ?? [], idCard?.split(',') ?? []]
  // Name, phone and card belong together by position. The portrait is looked up by phone, so an
  // owner whose phone is no longer on record gets none.
  return firstParty.split(',').map((landlordName, index) => ({
    landlordName,
    phone: phones[index] ?? '',
    idCard: cards[index] ?? '',
    frontUrl: onRecord.find((one) => one.phone === phones[index])?.frontUrl ?? '',
  }))
}

/** The same for the certificates: the paper has the address of the last one only. */
function certificatesOf({ propertyCertificateDtos: own, address }: SentRecord, onRecord: Certificate[]): Certificate[] {
  // There is at least one certificate in the result, if only an empty one, as in a new form.
  if (!own?.length) return onRecord.length ? onRecord : [emptyCertificate()]
  return own.map((one, index) => {
    // Compared as texts, so that 7 and "7" are the same certificate.
    const known = onRecord.find(({ propertyCertificateId }) => String(propertyCertificateId) === String(one.propertyCertificateId))
    // With two certificates the record's address goes to the second, and the first takes the one
    // on record, or "" if it isn't known there.
    return { ...one, location: (index === own.length - 1 && address) || known?.location || '' }
  })
}

/**
 * The separate parts come first; the whole date serves only when they give no text.
 */
const dayOf = (parts: Value[], whole: Value) => dateText(joined(parts, '-')) || dateText(whole)

function formOf(record: SentRecord, owners: Owner[], certificates: Certificate[]): ContractForm {
  // Fields that aren't set below, such as `papersOf`, keep their empty values.
  return {
    ...emptyForm(record.unilateralType ?? ''),
    houseId: record.houseId ?? '',
    sellPrice: record.price,
    houseCondition: record.houseCondition ?? '',
    idcardFontList: ownersOf(record, owners),
    propertyList: certificatesOf(record, certificates),
    area: record.area || certificates[0]?.buildingArea,
    agentType: record.agentType ?? '业主本人',
    firstAgent: record.firstAgent ?? '',
    firstAgentPhone: record.firstAgentPhone ?? '',
    firstAgentIdCard: record.firstAgentIdCard ?? '',
    authorizationUrlList: picturesIn(record.authorizationUrl),
    deposit: record.deposit,
    ratioOfThis: record.ratioOfThis,
    commissionOfOther: record.commissionOfOther,
    beyondAmount: record.beyondAmount,
    startTime: dayOf([record.startYear, record.startMonth, record.startDay], record.startTime),
    endTime: dayOf([record.endYear, record.endMonth, record.endDay], record.endTime),
  }
}

/** A contract that was sent: its record as it is, and the form that shows it. */
export async function getReshowData(fddUnilateralRecordId: number, listed?: string) {
  // A failure here goes to the caller, since there is nothing to show without the record. Failed
  // lookups of owners or certificates further down only leave their lists empty.
  const { data } = await api.getFddUnilateralRecordInfoById({ fddUnilateralRecordId })
  // The facts about the house are taken out, so the `record` that is returned doesn't carry them.
  const { estateName, ridgepoleName, unitNumber, houseNumber, bedroom, hall, toilet, balcony, ...record } = data
  // `listed` serves the lookups only: the form's own `houseId` comes from the record.
  const houseId = record.houseId || listed
  // The defaults cover both cases: no house to ask about, and a lookup that failed and gave
  // undefined.
  const [owners = [], certificates = []] = houseId ? await Promise.all([houseOwnerInfo(houseId), getPropertyList(houseId)]) : []
  const curHouseObj = {
    estateName: estateName || '暂无信息',
    ridgepole: ridgepoleName,
    unitName: unitNumber,
    roomNumber: houseNumber,
    countRoom: bedroom,
    countHall: hall,
    countToilet: toilet,
    countBalcony: balcony,
  }
  // Has to follow the spread, which brings an empty `curHouseObj`.
  const form: ContractForm = { ...formOf(record, owners, certificates), curHouseObj }
  return { record, form }
}
