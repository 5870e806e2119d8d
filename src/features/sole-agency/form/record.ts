/*
 * Flattens the form into the record that the paper is made from. Owners become comma-separated
 * texts, partners a JSON text, and dates are given both whole and in parts. Entries that are
 * incomplete are dropped silently here, so whatever should stop or warn the user has to run on the
 * form beforehand.
 */
import { agencyNow } from '@/runtime/text/agency-time'
import { isGiven } from '@/runtime/text/values'
import type { ContractForm, Owner } from './form'
import { getSumMonth } from './term'

/**
 * Blanks alone count as missing. The portrait isn't asked for here.
 */
export const isCompleteOwner = ({ landlordName, phone, idCard }: Owner): boolean =>
  [landlordName, phone, idCard].every((text) => text.trim())

/** The record that is previewed, shared and signed. */
export function toTidyUp(form: ContractForm, today = agencyNow()) {
  const { unilateralType, agentType, houseId, area, houseCondition, propertyList, startTime, endTime } = form
  // "2026-05-31" gives "2026", "05" and "31", with the zero kept. An empty date splits into one
  // empty text, and the defaults fill the other two parts.
  const [startYear = '', startMonth = '', startDay = ''] = startTime.split('-')
  const [endYear = '', endMonth = '', endDay = ''] = endTime.split('-')
  // All three owner texts are built from this one filtered list, so the same position means the
  // same person in each. ownersOf in sent.ts relies on that when it splits them again.
  const owners = form.idcardFontList.filter(isCompleteOwner)
  const ofOwners = (field: keyof Owner) => owners.map((owner) => owner[field].trim()).join(',')
  // An empty array makes flatMap leave the partner out. The percentage goes in as it was entered,
  // so "60" stays a text.
  const partners = form.cooperatorList.flatMap(({ person, percent }) =>
    person?.id && isGiven(percent) ? { cooperatorId: person.id, cooperatorRatio: percent } : [],
  )
  return {
    unilateralType,
    agentType,
    price: form.sellPrice,
    houseId,
    // The certificates travel in `propertyCertificateDtos`; the paper's own slots for them stay empty.
    propertyCertificateUrl: JSON.stringify(['', '']),
    authorizationUrl: JSON.stringify(form.authorizationUrlList),
    address: propertyList.at(-1)?.location ?? '',
    area,
    propertyCertificateId: '',
    propertyRight1: '',
    propertyRight2: '/',
    propertyRight3: '/',
    startTime,
    startYear,
    startMonth,
    startDay,
    endTime,
    endYear,
    endMonth,
    endDay,
    signDay: today.getDate(),
    signMonth: today.getMonth() + 1,
    signYear: today.getFullYear(),
    sumMonth: getSumMonth(startTime, endTime),
    houseCondition,
    expire: 0,
    delay: 0,
    beyondAmount: form.beyondAmount,
    commissionOfOther: form.commissionOfOther,
    ratioOfThis: form.ratioOfThis,
    deposit: form.deposit,
    propertyCertificateDtos: propertyList.map(({ propertyCertificateId, certificateNumber, url }) => ({
      propertyCertificateId,
      certificateNumber,
      url,
    })),
    landlordIdCardUrl: form.landlordIdCardUrl,
    firstAgent: form.firstAgent,
    firstAgentIdCard: form.firstAgentIdCard,
    firstAgentPhone: form.firstAgentPhone,
    cooperatorStr: JSON.stringify(partners),
    firstParty: ofOwners('landlordName'),
    firstPartyPhone: ofOwners('phone'),
    idCard: ofOwners('idCard'),
  }
}

/**
 * Derived from the function, so a field added there also reaches SentRecord and the keys that
 * paperOf accepts.
 */
export type UnilateralContract = ReturnType<typeof toTidyUp>
