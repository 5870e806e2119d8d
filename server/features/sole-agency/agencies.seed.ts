/*
 * Fills the practice data with sole agency contracts in four states, together with the papers they
 * rest on. The function contracted picks the listings, and three seeders build on that choice:
 * certificates, persons and then the contracts themselves. A contract's form reads the certificate
 * and the owners back from their tables, so those two must be filled before it. The position nth
 * of a listing within its group varies the term, the kind of contract, the sharing and the
 * outcome.
 */
import { renewals } from '../../../src/api/codes/contracts'
import { agencies, serviceSteps } from '../../../src/api/codes/listings'
import { certificates } from '../../common/files/recognition'
import { colleagues } from '../../common/people/people'
import { persons } from '../../common/people/persons'
import { forSale, landlordsOf, listings, type HouseListing } from '../../common/records/listings'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { contractOf } from '../../common/signing/contract-work'
import { contracts } from '../../common/signing/contracts'
import { addDays, daysFrom, dayText, picture, timeText, toDate, type Random } from '../../core'
import { limits } from '../../limits'
import { placeOf } from '../listing/listing.view'
import { modes, type AgencyForm, type OwnerAgency } from './agencies'
import { ownerAgency } from './agency-paper'

/**
 * Decides which listings qualify, when the term lies and how the contract ended.
 */
type State = 'signing' | 'running' | 'sold' | 'expired'

/** Which listings have a contract. The oldest come first: their contracts are the nearest to their end. */
function contracted(now: Date): { listing: HouseListing; state: State; nth: number }[] {
  const kept = listings.where((one) => forSale(one) && one.employeeUuid > 0).sort((a, b) => a.createTime.localeCompare(b.createTime))
  // Makes a filter for listings created more than so many days ago. A sold or expired contract
  // needs one old enough to hold a term that is already over.
  const before = (days: number) => (one: HouseListing) => one.createTime < timeText(addDays(now, -days))
  const plain = kept.filter((one) => one.tradeStatus === '有效' && one.checkReal && one.processStatus < serviceSteps.soleAgency)
  // Each row holds a state, its candidates, and how many to take from the main agent and from
  // others. Infinity keeps every listing already marked as sole agency, so none of the chosen
  // candidates carries that mark without a contract. The signing row is reversed to start with the
  // newest.
  const states: [State, HouseListing[], ofMain: number, ofOthers: number][] = [
    ['running', kept.filter((one) => one.unilateralStatus === agencies.sole), Infinity, Infinity],
    ['signing', plain.filter((one) => one.processStatus === serviceSteps.grading).toReversed(), 3, 8],
    ['sold', kept.filter((one) => one.tradeStatus.endsWith('售')).filter(before(45)), 5, 12],
    ['expired', plain.filter(before(45)), 9, 12],
  ]
  const isOfAccount = (one: HouseListing) => one.employeeUuid === mainAgent || otherAgents.includes(one.employeeUuid)
  // For signing, one listing of each other account is put ahead of those of agents without an
  // account, so the limit of 8 reaches them first. In the other states the order by age decides.
  return states.flatMap(([state, found, ofMain, ofOthers]) => {
    const keptBy = (id: number) => found.filter((one) => one.employeeUuid === id)
    // Each of the other accounts waits for an owner to sign.
    const others =
      state === 'signing'
        ? [...otherAgents.flatMap((id) => keptBy(id).slice(0, 1)), ...found.filter((one) => !isOfAccount(one))]
        : found.filter((one) => one.employeeUuid !== mainAgent)
    // Counting starts again at 0 for the main agent and for the others, so both groups get the
    // early cases, such as the contracts nearest to their end.
    return [keptBy(mainAgent).slice(0, ofMain), others.slice(0, ofOthers)].flatMap((some) =>
      some.map((listing, index) => ({ listing, state, nth: index })),
    )
  })
}

/**
 * A listing can be chosen twice, for instance as signing and as expired, since both draw on plain.
 * The Set keeps it from getting two certificates.
 */
const housesOf = (now: Date) => [...new Set(contracted(now).map(({ listing }) => listing))]

// Listings that already have a certificate keep it, and the form uses that one.
certificates.seedMore('sole-agency', ({ random, now }) =>
  housesOf(now)
    .filter(({ id }) => !certificates.find((one) => one.houseId === id))
    .map((listing) => {
      const { areaName, estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
      return {
        houseId: listing.id,
        certificateNumber: `川（${random.between(2012, 2022)}）不动产权第${random.between(100_000, 999_999)}号`,
        url: picture('paper', `${listing.id}-s`, '不动产权证'),
        photoId: 0,
        location: areaName + estateName + ridgepole + unitName + roomNumber,
        buildingArea: (listing.square - 0.4).toFixed(2),
      }
    }),
)

// Matched by phone, because formOf looks the owners up by phone. Somebody already known is not
// added again.
persons.seedMore('sole-agency', ({ random, now }) =>
  housesOf(now)
    .flatMap(({ houseId }) => landlordsOf(houseId))
    .filter(({ phone }) => !persons.find((one) => one.phone === phone))
    .map(({ id, landlordName: name, phone }) => ({
      phone,
      name,
      identityNumber: `510104${random.between(1960, 1995)}0${random.between(1, 9)}${random.between(10, 28)}${random.between(1000, 9999)}`,
      address: '',
      urls: [picture('paper', id, '身份证'), ''],
    })),
)

/** The first and the last day, counted from today. */
function termOf(state: State, nth: number, age: number): [number, number] {
  // The first four running contracts end within two weeks. Later ones find no entry here and end
  // 30 to 79 days ahead: nth 4 gives 30 + 28 = 58.
  const near = [2, 5, 9, 13][nth]
  const end = { signing: 89, running: near ?? 30 + ((nth * 7) % 50), sold: -5 - ((nth * 3) % 20), expired: -2 - ((nth * 3) % 25) }[state]
  // The term reaches back 89 days from its end, but not to before the listing was created. A
  // signing contract ends on day 89 and so starts today.
  const start = Math.max(end - 89, -age)
  // Keeps at least ten days between start and end for a young listing: with an age of 3 and an end
  // on day 2, the start is -3 and the end moves to 7.
  return [start, Math.max(end, start + 10)]
}

function formOf(listing: HouseListing, nth: number, [first, last]: [Date, Date], random: Random): AgencyForm {
  // Names, phones and identity numbers are joined from this one list, so the same position in each
  // text belongs to the same owner. The lookup counts on the persons seeded above.
  const owners = landlordsOf(listing.houseId).map(({ phone }) => persons.find((one) => one.phone === phone)!)
  const papers = certificates.where((one) => one.houseId === listing.id)
  const colleague = random.pick(colleagues(listing.cityId).filter((one) => one.id !== listing.employeeUuid))
  // Positions 1, 5, 9 and so on share with a colleague. The listing's own agent takes the first
  // share, and the shares add up to 100.
  const shares = nth % 4 === 1 ? [70, 30] : [100]
  const unilateralType = modes[nth % modes.length]!
  return {
    unilateralType,
    houseId: listing.id,
    price: listing.sellPrice,
    houseCondition: listing.decoration === '毛坯' ? '清水房' : '含装修无家具家电',
    firstParty: owners.map((one) => one.name).join(),
    firstPartyPhone: owners.map((one) => one.phone).join(),
    idCard: owners.map((one) => one.identityNumber).join(),
    agentType: '业主本人',
    firstAgent: '',
    firstAgentPhone: '',
    firstAgentIdCard: '',
    authorizationUrl: '[]',
    address: papers.at(-1)!.location,
    area: papers[0]!.buildingArea,
    propertyCertificateDtos: papers.map(({ id, certificateNumber, url }) => ({ propertyCertificateId: id, certificateNumber, url })),
    ...(nth % 2 ? { ratioOfThis: 3, commissionOfOther: 2, beyondAmount: 2 } : { ratioOfThis: 2, commissionOfOther: 1, beyondAmount: 1 }),
    deposit: unilateralType === '风险代理' ? random.pick([1000, 3000, 5000]) : 0,
    cooperatorStr: JSON.stringify(
      shares.map((cooperatorRatio, index) => ({ cooperatorId: index ? colleague.id : listing.employeeUuid, cooperatorRatio })),
    ),
    startTime: dayText(first),
    endTime: dayText(last),
    sumMonth: daysFrom(dayText(first), dayText(last)),
    signYear: first.getFullYear(),
    signMonth: first.getMonth() + 1,
    signDay: first.getDate(),
  }
}

/** What became of a signed contract. */
function courseOf(state: State, nth: number, last: Date): Partial<OwnerAgency> {
  const renewed = { delayFlag: renewals.done, renewedUntil: dayText(addDays(last, limits.soleAgency.renewalDays)) } as const
  // Odd positions were renewed and closed three days after the original last day, the others four
  // days before it. Sold terms ended at least five days ago, so both times lie in the past.
  if (state === 'sold') return nth % 2 ? { ...renewed, closeTime: timeText(addDays(last, 3)) } : { closeTime: timeText(addDays(last, -4)) }
  if (state === 'expired') return { closeTime: `${dayText(last)} 23:59:59`, delayFlag: renewals.refused }
  return state === 'running' && nth === 1 ? { delayFlag: renewals.refused } : {}
}

contracts.seedMore('ownerAgency', ({ random, now }) =>
  contracted(now).map(({ listing, state, nth }) => {
    // Whole days since the listing was created, which termOf uses as the earliest possible start.
    const age = Math.floor((now.getTime() - toDate(listing.createTime).getTime()) / 86_400_000)
    const days = termOf(state, nth, age).map((day) => addDays(now, day)) as [Date, Date]
    const time = timeText(days[0])
    const drawn = ownerAgency(formOf(listing, nth, days, random), listing.employeeUuid)
    // The outcome is spread last, so that its closing time and renewal state replace what
    // contractOf may have set.
    return { ...contractOf(drawn, time, state === 'signing' ? '' : time), ...courseOf(state, nth, days[1]) }
  }),
)
