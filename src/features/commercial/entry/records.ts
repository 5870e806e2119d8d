const blankListing = {
  id: '',
  cityId: '',
  areaId: '',
  tradeType: '',
  tradeStatus: '',
  square: '',
  internalSquare: '',
  maintainUuid: '',
  proprietor: '',
  proprietorPhone: '',
  proprietorDescribe: '',
  entrustSource: '',
  sellPrice: '',
  floorPrice: '',
  sellPriceUnit: '',
  rentPrice: '',
  rentPriceUnit: '',
}

export const blankShop = {
  ...blankListing,
  sellPriceUnit: '万元',
  businessId: '',
  businessEstateId: '',
  businessEstateName: '',
  businessShopId: '',
  /** The name of a shop that the dictionary lacks. A loaded listing has the name to show here, also a dictionary shop's. */
  newShopName: '',
  ridgepole: '',
  floor: '',
  morphology: '',
}

export const blankOffice = { ...blankListing, officeBuildingId: '', officeRidgepoleId: '', officeUnitId: '', officeRoomId: '' }

/** What a loaded listing brings to be shown. */
type Names<Name extends string> = Partial<Record<Name, string>>

/** A listing as its form holds and sends it: every value is a text. */
export type ListingRecord = typeof blankListing & Names<'cityName'>
export type ShopResource = ListingRecord & typeof blankShop & Names<'businessName'>
export type OfficeName = 'buildingName' | 'ridgepoleName' | 'unitName' | 'floorHeight' | 'roomName'
export type BuildingResource = ListingRecord & typeof blankOffice & Names<OfficeName>

/** A loaded listing for its form. Fields that the form doesn't know stay in it, and are sent back. */
export function asRecord<R extends ListingRecord>(blank: R, loaded: Record<string, unknown>): R {
  const texts = Object.entries(loaded).map(([name, value]) => [name, typeof value === 'number' ? String(value) : (value ?? '')])
  return { ...blank, ...Object.fromEntries(texts) }
}
