import type { Data } from '@/api'
import { isForRent, isForSale } from '@/api/codes/listings'
import { employeeTypes } from '@/api/codes/people'
import type { Replies } from '@/api/replies'
import type { EmployeeChoice } from '@/controls/pickers/people/employees'
import { emptyPlace } from '@/controls/pickers/places/place'
import type { Options } from '@/runtime/navigation/stack'
import { isGiven, type Value } from '@/runtime/text/values'
import { store } from '@/store/fields'

export interface Owner {
  houseLandlordId?: number
  name: string
  phone: string
  describe: string
}

export const emptyOwner = (): Owner => ({ name: '', phone: '', describe: '' })

/** What makes the form an existing listing's. It only ever comes from that listing's record. */
const noListing = { id: '', propertyUuid: '', employeeId: '', tradeStatus: '', panorama: '[]' }

const noAmounts = { square: '', internalSquare: '', sellPrice: '', floorPrice: '', rentPrice: '', tenancyTerm: '' }

/** All that a listing brings along when it is taken over, and that goes with it. */
export const emptyFacts = () => ({
  ...noListing,
  ...noAmounts,
  countRoom: '0',
  countHall: '0',
  countToilet: '0',
  countBalcony: '0',
  newRoomName: '',
  direction: '',
  dealType: '',
  entrustSource: '',
  sellPriceUnit: '万元',
  rentPriceUnit: '',
  tenancyTermUnit: '月',
  title: '',
  content: '',
  owners: [emptyOwner()],
  tags: [] as number[],
})

export const emptyForm = () => ({
  tradeType: '出售',
  rentType: '',
  cityId: String(store.userCityId),
  cityName: store.cityName,
  cityAreaId: '',
  areaName: '',
  maintainer: undefined as EmployeeChoice | undefined,
  ...emptyPlace(),
  ...emptyFacts(),
})

/** Here `houseId` is the room; the listing is `id`. */
export type ListingForm = ReturnType<typeof emptyForm>

export type TextField = { [Field in keyof ListingForm]: ListingForm[Field] extends string ? Field : never }[keyof ListingForm]

export const forSale = ({ tradeType }: ListingForm) => isForSale(tradeType)
export const forRent = ({ tradeType }: ListingForm) => isForRent(tradeType)

/** Free agents, and independent ones below four stars, name who is to maintain their new listing. */
export const choosesMaintainer = ({ id, estateId }: ListingForm): boolean =>
  !id &&
  isGiven(estateId) &&
  (store.employeeType === employeeTypes.freeAgent ||
    (store.employeeType === employeeTypes.independentAgent && (store.profile.star ?? 0) < 4))

/** The values that bear the name of a text of the form. An amount of 0 is none. */
function byName(source: Data): Partial<ListingForm> {
  const isThere = (field: string) => isGiven(source[field] as Value) && !(field in noAmounts && Number(source[field]) === 0)
  const texts = Object.entries(emptyForm()).filter(([field, empty]) => typeof empty === 'string' && isThere(field))
  return Object.fromEntries(texts.map(([field]) => [field, String(source[field])]))
}

export function fromRecord(id: Value, record: NonNullable<Replies['getHouseDetailInfoById']>): Partial<ListingForm> {
  const { comment, ridgepole, roomNo, roomName, employeeUuid, landlordArray, tags } = record
  const renamed = { id, content: comment, buildingName: ridgepole, houseNumber: roomNo, newRoomName: roomName, employeeId: employeeUuid }
  const owners = (landlordArray ?? []).map((one) => ({
    ...one,
    name: one.name ?? '',
    phone: one.phone ?? '',
    describe: one.describe ?? '',
  }))
  return {
    title: '',
    content: '',
    ...byName({ ...record, ...renamed }),
    owners: owners.length ? owners : [emptyOwner()],
    tags: (tags ?? []).map(({ tagId }) => Number(tagId)),
  }
}

/** What a share code tells of the house, apart from where it is. */
function factsOfShare(shared: Data): Partial<ListingForm> {
  const facts = Object.entries(byName(shared)).filter(([field]) => field in emptyFacts() && !(field in noListing))
  return { ...Object.fromEntries(facts), entrustSource: '网络' }
}

/** An estate of its own replaces the whole place that was chosen before. */
export function fromShare(shared: Data): Partial<ListingForm> {
  const named = byName({ cityAreaId: shared.areaId, ...shared, cityName: shared.selectCityName })
  return { ...(named.estateId && emptyPlace()), ...named, ...noListing, ...factsOfShare(shared) }
}

/** A row of an estate's room list, for a room without a listing. There `unitName` is the ending of the building's name. */
export function fromRoomRow(row: Options): Partial<ListingForm> | undefined {
  if (row.id || row.houseId || (row.call === undefined && !row.dictionariesHouseId)) return undefined
  const { estateId, estateName, unitId, houseNumber, tradeType, landlordName = '', phone = '' } = row
  const building = { ridgeId: row.ridgepoleId, buildingName: (row.ridgepole ?? '') + (row.unitName ?? '') }
  const room = { unitId, unitName: row.unitNumber, floor: row.floorHeight, houseId: row.dictionariesHouseId, houseNumber }
  return { ...byName({ tradeType, estateId, estateName, ...building, ...room }), owners: [{ name: landlordName, phone, describe: '' }] }
}

/**
 * What both entry screens send: also the city, which a manager chooses. Every value travels as the text it is, so a room
 * "3A" or "0101" keeps its name.
 */
export function bodyOf(form: ListingForm): Data {
  const { owners, maintainer, cityName: _shown, title: _title, content: _content, tags: _tags, panorama: _panorama, ...fields } = form
  return {
    ...fields,
    needCityId: true,
    tradeStatus: form.id ? form.tradeStatus : '',
    floorPrice: form.floorPrice && Number(form.floorPrice),
    landlordArray: JSON.stringify(owners),
    empId: (choosesMaintainer(form) && maintainer?.id) || '',
  }
}
