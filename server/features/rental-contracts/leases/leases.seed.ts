/*
 * Seeds complete leases, each with the certificate that was read for it. lettings settles who
 * rents what, when, and how far the signing got; it runs once for the certificates and once for
 * the contracts, and both runs must agree. Certificates have to be seeded first, because each
 * contract looks up its own by the picture's address. formOf and contents then fill the form, and
 * leaseOf draws up the contract as it does for the app.
 */
import { contractStates } from '../../../../src/api/codes/contracts'
import { secondCity } from '../../../../src/api/codes/places'
import { viewingTrades } from '../../../../src/api/codes/viewings'
import { certificates, type Certificate } from '../../../common/files/recognition'
import { employees } from '../../../common/people/people'
import { forRent, landlordsOf, listings, monthlyRent, type HouseListing } from '../../../common/records/listings'
import { mainAgent } from '../../../common/seeding/accounts'
import { later, momentOn } from '../../../common/seeding/moments'
import { mobileNumber, person } from '../../../common/seeding/names'
import { contractOf, signedBy } from '../../../common/signing/contract-work'
import { contracts } from '../../../common/signing/contracts'
import { addDays, dayText, picture, Random, toDate } from '../../../core'
import { placeOf } from '../../listing/listing.view'
import { seededCertificate } from '../../listing/seeded-certificate'
import { matchesOf } from '../../viewings/matches'
import type { LeaseForm } from './lease-form'
import { leaseOf } from './lease-paper'

/**
 * How far the signing got. Only `archived` has everybody's signature.
 */
type Stage = 'unsigned' | 'signed by the agent' | 'archived' | 'voided'
/**
 * Taken in turn, so six lettings give two unsigned, two archived, one signed by the agent alone
 * and one voided.
 */
const stages: Stage[] = ['unsigned', 'archived', 'signed by the agent', 'archived', 'unsigned', 'voided']

/**
 * The tenant has no id where he is no customer on record, and the contract then has no customerId.
 */
interface Letting {
  listing: HouseListing
  tenant: { id?: number; name: string; phoneNumber: string }
  createTime: string
  stage: Stage
}

/** The main agent's last rental viewings led to leases; one more he made in 西昌. */
function lettings(now: Date): Letting[] {
  // A generator of its own with a fixed seed makes each run give the same lettings. Drawing from
  // the `random` of a seeding would give the certificates and the contracts different ones.
  const random = new Random('leases')
  const shown = matchesOf(mainAgent, viewingTrades.rent)
    .slice(0, 24)
    .map(({ look, listing, customer }, index) => ({
      listing,
      tenant: customer,
      createTime: later(look.finishTime, now, random, 2),
      stage: stages[index % stages.length]!,
    }))
  // A landlord is asked for because formOf takes the first one without checking.
  const far = listings.find((one) => one.cityId === secondCity && forRent(one) && landlordsOf(one.houseId).length > 0)
  if (!far) return shown
  const tenant = { name: person(random).name, phoneNumber: mobileNumber(random) }
  return [...shown, { listing: far, tenant, createTime: momentOn(now, 6, random), stage: 'archived' }]
}

/**
 * Depends on the listing alone, so the contracts can work out the address again and find the
 * certificate by it.
 */
const certificatePicture = ({ id }: HouseListing) => picture('paper', `${id}-lease`, '不动产权证')

certificates.seedMore('leases', ({ random, now }) =>
  lettings(now).map(({ listing }) => ({
    ...seededCertificate(listing, certificatePicture(listing), random),
    // It was read for the lease, and is none of the listing's papers.
    houseId: 0,
  })),
)

/**
 * About a quarter have prepaid cards; these have no meters, so the list of photos is empty. Lists
 * are written as JSON texts because that is how the form keeps them and listIn reads them.
 */
function contents({ listing, createTime }: Letting, random: Random) {
  const cards = random.chance(0.25)
  const papers = (...texts: string[]) => JSON.stringify(texts.map((text, index) => picture('paper', `${listing.id}-${index}`, text)))
  return {
    waterAndEleType: cards ? '水电气卡' : '水电气表',
    water: String(random.between(300, 4000) / 10),
    electricity: String(random.between(50, 900)),
    gas: String(random.between(0, 300)),
    waterAndElePhoto: cards ? '[]' : papers('水表', '电表', '气表'),
    landlordIdCardUrl: papers('业主身份证人像面', '业主身份证国徽面'),
    customerIdCardUrl: papers('客户身份证人像面', '客户身份证国徽面'),
    housePhoto: JSON.stringify(
      [1, 2].map((at) => ({ url: picture('room', `l${listing.id}-${at}`), time: createTime.replaceAll('-', '/') })),
    ),
    furniture: JSON.stringify([
      { name: '床', count: String(listing.countRoom), remark: '含床垫' },
      { name: '入户钥匙', count: '2', remark: '' },
    ]),
    homeAppliances: JSON.stringify([
      { name: '空调', count: String(listing.countRoom), brand: '', remark: '遥控器齐全' },
      { name: '冰箱', count: '1', brand: '', remark: '' },
    ]),
  }
}

/**
 * The lease starts a week after it was drawn up and runs 365 days, both ends counted: drawn up on
 * 2026-05-24, it lasts from 2026-05-31 to 2027-05-30.
 */
function formOf(letting: Letting, certificate: Certificate, random: Random): LeaseForm {
  const { listing, tenant, createTime } = letting
  const owner = landlordsOf(listing.houseId)[0]!
  // Six digits, a year, a month from 01 to 09, a day from 10 to 28 and four more digits make 18.
  // These ranges need no padding, and the day exists in every month.
  const idCard = () => `510104${random.between(1965, 2002)}0${random.between(1, 9)}${random.between(10, 28)}${random.between(1000, 9999)}`
  // Rounded once, so that rent, deposit and agency fee start from the same figure.
  const [drawn, rent] = [toDate(createTime), Math.round(monthlyRent(listing))]
  // Fields are filled from top to bottom and several draw from `random`, so moving one changes the
  // seeded values of the others.
  return {
    ...contents(letting, random),
    houseId: listing.id,
    houseName: placeOf(listing).estateName,
    houseNum: listing.propertyNo,
    area: listing.square,
    address: certificate.location,
    propertyCertificateDtos: [
      { propertyCertificateId: certificate.id, certificateNumber: certificate.certificateNumber, url: certificate.url },
    ],
    lessor: owner.landlordName,
    lessorIdCard: idCard(),
    phoneA: owner.phone,
    leasee: tenant.name,
    leaseeIdCard: idCard(),
    phoneB: tenant.phoneNumber.split(',')[0]!,
    startTime: dayText(addDays(drawn, 7)),
    endTime: dayText(addDays(drawn, 7 + 364)),
    rentalProperty: '住房',
    payment: random.pick(['一个月', '三个月', '六个月', '十二个月']),
    sumMoney: String(rent),
    beforeDay: random.pick(['7', '15']),
    cashPledge: String(rent),
    agencyFee: String(random.pick([rent, rent / 2])),
    remark: random.pick(['', '物业费由甲方承担。', '不得饲养宠物，退租时恢复墙面。']),
    signYear: drawn.getFullYear(),
    signMonth: drawn.getMonth() + 1,
    signDay: drawn.getDate(),
  }
}

contracts.seedMore('leases', ({ random, now }) =>
  lettings(now).map((letting) => {
    const { listing, tenant, createTime, stage } = letting
    // The certificates were seeded from the same lettings, so there is one for this listing.
    const certificate = certificates.find(({ url }) => url === certificatePicture(listing))!
    const drawn = leaseOf(formOf(letting, certificate, random), employees.the(mainAgent), tenant.id)
    // Drawn for every stage, even where it goes unused, so a changed stage doesn't shift the
    // random values of later leases.
    const signTime = later(createTime, now, random, 2)
    const lease = contractOf(drawn, createTime, stage === 'archived' ? signTime : '')
    // The agent has signed, while landlord and tenant are still awaited, so the lease stays open.
    if (stage === 'signed by the agent') return signedBy(lease, mainAgent, signTime)
    return stage === 'voided' ? { ...lease, contractType: contractStates.voided } : lease
  }),
)
