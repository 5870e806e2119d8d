/*
 * Turns a listing into the parameters of the next screen and opens it. Some ways lead on at once;
 * others test the listing first and open nothing when it fails. Each function works from the
 * listing that it is given and keeps nothing between calls, so they can be used in any order.
 */
import { keyForms } from '@/api/codes/keys'
import { mainCity, secondCity } from '@/api/codes/places'
import { check } from '@/controls/forms/check'
import { stillToBeHad } from '@/controls/pickers/houses/houses'
import { open, type Params } from '@/runtime/navigation/stack'
import { pointIn } from '@/runtime/places/points'
import { toast } from '@/runtime/questions/notices'
import { isMine, mapHeight, type HouseListing } from '../listing'

/** The ways from the sale detail to other screens, each with what that screen is told. */

export const toMaintenance = ({ id, tradeType }: HouseListing): void => open('maintenanceManage', { id, tradeType })
export const toCredentials = ({ id }: HouseListing): void => open('uploadCredentials', { id })
export const toWrite = ({ id }: HouseListing): void => open('roomEvaluation', { id })
/**
 * The whole listing travels as one JSON text under `item`, so the receiver has to parse it.
 */
export const toNewKey = (listing: HouseListing): void => open('keyEdit', { keyName: keyForms.newOfListing, item: JSON.stringify(listing) })

/** A listing as the viewing screens take it. */
export const toBeShown = ({ id, estateName, propertyNo, longitude, latitude }: HouseListing): Params => ({
  houseInfoFormDetail: 1,
  id,
  estateName,
  propertyNo,
  longitude,
  latitude,
})

export function toAddTakeLook(listing: HouseListing): void {
  if (check(stillToBeHad(listing, '带看'))) open('addLookList', toBeShown(listing))
}

export function toEmptyLook(listing: HouseListing, more: Params = {}): void {
  // Null or missing fields become "". `more` is spread last below, so a caller can replace any
  // field that the listing gave.
  const place = (['ridgepole', 'unitName', 'roomNo', 'longitude', 'latitude'] as const).map((name) => [name, listing[name] ?? ''])
  open('emptyLook', {
    estateName: listing.estateName,
    houseId: listing.id,
    address: listing.address,
    ...Object.fromEntries(place),
    ...more,
  })
}

export function toMapDetail(listing: HouseListing): void {
  const { latitude, longitude, estateName } = listing
  // Where `pointIn` finds no point, nothing opens and nothing is said.
  if (pointIn(listing)) open('mapdetail', { mapHeight: mapHeight(), latitude, longitude, title: estateName })
}

export function toSurvey(listing: HouseListing): void {
  const { id, longitude, latitude, emptyLookDistance } = listing
  open('surveyUpload', { id, propertyUuid: '', longitude, latitude, emptyLookDistance, coverUrl: '', listType: isMine(listing) ? 1 : 2 })
}

const citiesWithVr: number[] = [secondCity, mainCity]

/**
 * The id is turned into a number first, as `includes` compares strictly and would not find a text
 * among numbers.
 */
export function toVr({ id, cityId, propertyNo, estateName, employeeUuid }: HouseListing): void {
  if (citiesWithVr.includes(Number(cityId))) open('appointVrTask', { houseId: id, propertyNo, estateName, empId: employeeUuid })
  else toast('该城市暂未开通VR拍摄')
}
