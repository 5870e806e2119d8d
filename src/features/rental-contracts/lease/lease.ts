/*
 * Holds the form of a rental contract and translates it in both directions. `emptyLease` gives a
 * blank form, `listingFacts` the part that a viewing knows, `requestBody` what is sent, and
 * `leaseOf` turns a stored lease back into a form. Plain texts keep their names and pass through
 * the shared list `fields`; lists are renamed and travel as JSON text, so a list added to one
 * direction has to be added to the other by hand.
 */
import type { InventoryRow } from '@/controls/forms/InventoryTable.vue'
import { emptyCertificate, type Certificate } from '@/controls/papers/certificates'
import type { Photo } from '@/controls/papers/photograph'
import { slotsIn } from '@/runtime/text/json'
import { dateText, isGiven, type Value } from '@/runtime/text/values'

/** What travels under the name that it has in the form. Whatever is typed stays a text. */
const emptyFields = () => ({
  waterAndEleType: '水电气表',
  water: '',
  electricity: '',
  gas: '',
  houseName: '',
  houseNum: '',
  address: '',
  propertyRight: '',
  propertyCertificateId: '',
  /** The landlord. */
  lessor: '',
  lessorIdCard: '',
  phoneA: '',
  /** The tenant. */
  leasee: '',
  leaseeIdCard: '',
  phoneB: '',
  /** "2026-05-31" */
  startTime: '',
  endTime: '',
  rentalProperty: '商业',
  payment: '一个月',
  sumMoney: '',
  beforeDay: '',
  cashPledge: '',
  agencyFee: '',
  remark: '',
})
export type Field = keyof ReturnType<typeof emptyFields>
/**
 * Taken from the blank form, so a text added to `emptyFields` is both sent and read back without
 * further code.
 */
const fields = Object.keys(emptyFields()) as Field[]

/**
 * A function and not a constant, so that two forms don't share their arrays and rows; an entry in
 * one would otherwise show up in the other.
 */
export const emptyLease = () => ({
  ...emptyFields(),
  houseId: undefined as number | undefined,
  area: undefined as number | undefined,
  /** Photos of the water, the electricity and the gas meter. */
  utilitiesAndElectricityList: ['', '', ''],
  furnitureList: [{ name: '', count: '', remark: '' }] as InventoryRow[],
  appliancesList: [{ name: '', count: '', brand: '', remark: '' }] as InventoryRow[],
  imagesList: [] as Photo[],
  /** The side with the portrait, and the one with the emblem. */
  landlordIdCardList: ['', ''],
  clientIdCardList: ['', ''],
  allPropertyCertificateUrlList: [emptyCertificate()],
})

export type RentalContract = ReturnType<typeof emptyLease>

/** The flat has meters; otherwise prepaid cards. */
export const hasMeters = ({ waterAndEleType }: RentalContract) => waterAndEleType === '水电气表'

/** Water, electricity and gas as this flat counts them; `name` is "水表" or "水卡". */
export const utilitiesOf = (lease: RentalContract) =>
  (
    [
      { field: 'water', word: '水', unit: 'm³' },
      { field: 'electricity', word: '电', unit: 'kW·h' },
      { field: 'gas', word: '气', unit: 'm³' },
    ] as const
  ).map(({ field, word, unit }) => (hasMeters(lease) ? { field, name: `${word}表`, unit } : { field, name: `${word}卡`, unit: '元' }))

/**
 * Without the check for a given value an empty text would become 0, because `Number('')` is 0. So
 * '88.5' gives 88.5, 0 stays 0, and an empty or unreadable text gives undefined.
 */
const numberOf = (value: Value) => (isGiven(value) && Number.isFinite(Number(value)) ? Number(value) : undefined)

/** The listing as a viewing hands it over. Its `houseName` ends in "-" and the listing's number. */
export function listingFacts({ houseId, houseName = '', houseNum = '', squre }: Partial<Record<string, string>>) {
  const ending = `-${houseNum}`
  // "A-1-公馆-CD7" with the number "CD7" gives "A-1-公馆". A name without that ending stays whole.
  const estate = houseName.endsWith(ending) ? houseName.slice(0, -ending.length) : houseName
  return { houseId: numberOf(houseId), houseName: estate, houseNum, area: numberOf(squre) }
}

/** What preview, share and the start of signing all send. */
export function requestBody(lease: RentalContract, today: Date) {
  // "2026-05-09" gives "2026", "05" and "09", still as texts with their zeros. An empty date gives
  // three empty parts, which the defaults keep from being undefined.
  const [startYear = '', startMonth = '', startDay = ''] = lease.startTime.split('-')
  const [endYear = '', endMonth = '', endDay = ''] = lease.endTime.split('-')
  const certificates = lease.allPropertyCertificateUrlList
  // The plain fields are spread first because later entries replace some of them: `startTime` and
  // `endTime` are put together again from their parts, and `address` is taken from the last
  // certificate, or is empty if there is none. `today` is passed in, so the date of signing
  // doesn't depend on a hidden clock; its month is raised by one because `getMonth` counts from 0.
  return {
    ...Object.fromEntries(fields.map((field) => [field, lease[field]])),
    tradeType: '出租',
    houseId: lease.houseId,
    area: lease.area,
    startYear,
    startMonth,
    startDay,
    startTime: `${startYear}-${startMonth}-${startDay}`,
    endYear,
    endMonth,
    endDay,
    endTime: `${endYear}-${endMonth}-${endDay}`,
    signYear: today.getFullYear(),
    signMonth: today.getMonth() + 1,
    signDay: today.getDate(),
    propertyCertificateUrl: '[]',
    landlordIdCardUrl: JSON.stringify(lease.landlordIdCardList),
    customerIdCardUrl: JSON.stringify(lease.clientIdCardList),
    waterAndElePhoto: JSON.stringify(hasMeters(lease) ? lease.utilitiesAndElectricityList : []),
    housePhoto: JSON.stringify(lease.imagesList),
    furniture: JSON.stringify(lease.furnitureList),
    homeAppliances: JSON.stringify(lease.appliancesList),
    propertyCertificateDtos: certificates.map(({ propertyCertificateId, certificateNumber, url }) => ({
      propertyCertificateId,
      certificateNumber,
      url,
    })),
    address: certificates.at(-1)?.location ?? '',
  }
}

/**
 * The stored columns that hold a list as JSON text. The certificates in `propertyCertificateDtos`
 * are a real list and so are typed apart.
 */
type JsonList =
  | 'landlordIdCardUrl'
  | 'customerIdCardUrl'
  | 'waterAndElePhoto'
  | 'housePhoto'
  | 'furniture'
  | 'homeAppliances'
  | 'propertyCertificateUrl'

/** A lease as the server keeps it. */
export type StoredLease = Partial<
  Record<Field | 'houseId' | 'area' | 'contractType', Value> &
    Record<JsonList | 'downloadUrl', string | null> & { propertyCertificateDtos: Certificate[] | null }
>

/** What the stored lease leaves open is as in `blank`. */
export function leaseOf(stored: StoredLease, blank = emptyLease()): RentalContract {
  // The result is as long as `empty`, whatever was stored: '["a"]' for a card gives ['a', ''], and
  // entries beyond the last slot are dropped. The position tells which picture it is, so gaps are
  // filled and not closed up.
  const slots = (text: string | null | undefined, empty: string[]) => empty.map((_, index) => slotsIn<string | null>(text)[index] ?? '')
  // An empty list is replaced as a missing one is, so that the form keeps a row to write in.
  const rows = <T>(list: T[] | null | undefined, empty: T[]) => (list?.length ? list : empty)
  // Later entries win: `blank` comes first, then the stored texts that are given, then what needs
  // converting. Filtering by `isGiven` lets a stored 0 through as '0' while an empty value leaves
  // the preset in place. The dates pass through `dateText`, which brings "2026-5-9" to the form
  // "2026-05-09" that `requestBody` splits.
  return {
    ...blank,
    ...Object.fromEntries(fields.filter((field) => isGiven(stored[field])).map((field) => [field, String(stored[field])])),
    houseId: numberOf(stored.houseId),
    area: numberOf(stored.area),
    startTime: dateText(stored.startTime),
    endTime: dateText(stored.endTime),
    utilitiesAndElectricityList: slots(stored.waterAndElePhoto, blank.utilitiesAndElectricityList),
    landlordIdCardList: slots(stored.landlordIdCardUrl, blank.landlordIdCardList),
    clientIdCardList: slots(stored.customerIdCardUrl, blank.clientIdCardList),
    furnitureList: rows(slotsIn(stored.furniture), blank.furnitureList),
    appliancesList: rows(slotsIn(stored.homeAppliances), blank.appliancesList),
    imagesList: slotsIn(stored.housePhoto),
    allPropertyCertificateUrlList: rows(stored.propertyCertificateDtos, blank.allPropertyCertificateUrlList),
  }
}
