/*
 * Changes the trade status of a listing, from the choice in a list to the saved record. The picked
 * value is confirmed, then the listing is loaded afresh and sent back whole with the new status in
 * it. Whether the change still waits for a maintainer is worked out from the listing that the
 * caller passed, and decides the closing message.
 */
import { api, Refusal, type Data } from '@/api'
import { submit } from '@/controls/saving/submit'
import { askToOfferAgain } from '@/features/listing-entry'
import { pick } from '@/runtime/questions'
import { parameter } from '@/store/fields'
import { isMine, type HouseListing } from '../../listing'

const recordFields = [
  ['title', 'content', 'level', 'inputType', 'tenancyTermUnit', 'tenancyTerm', 'newRoomName', 'rentType', 'id', 'cityId', 'empId'],
  ['tradeType', 'tradeStatus', 'sellPrice', 'floorPrice', 'sellPriceUnit', 'rentPrice', 'rentPriceUnit'],
  ['countRoom', 'countHall', 'countBalcony', 'countToilet', 'cityAreaId', 'areaName', 'estateId', 'estateName', 'ridgeId', 'buildingName'],
  ['unitId', 'unitName', 'houseId', 'houseNumber', 'floor', 'direction', 'internalSquare', 'square'],
  ['landlordArray', 'entrustSource', 'dealType', 'tags'],
].flat()

/** The server takes a new status only with the whole record of the entry form: as it is now, for colleagues change it, too. */
async function statusRecord(id: number, tradeStatus: string): Promise<Data> {
  const { data: listing } = await api.getHouseDetailInfoById({ houseId: id })
  // Stops before `modifyHouseResource` is called, so nothing is written for a listing that is
  // gone.
  if (!listing) throw new Refusal('该房源不存在或已被删除', 404)
  const known: Record<string, unknown> = { ...listing }
  // The keys after the spread win over the copied ones, so the order matters: `empId` is first
  // copied from the field of the same name and then replaced by `employeeUuid`.
  return {
    ...Object.fromEntries(recordFields.map((name) => [name, known[name] ?? ''])),
    tenancyTermUnit: '月',
    sellPriceUnit: '万元',
    entrustSource: '',
    empId: listing.employeeUuid ?? '',
    landlordArray: listing.landlordArray ? JSON.stringify(listing.landlordArray) : '',
    tags: listing.tags ? undefined : '',
    tradeStatus,
    operationType: 'tradeStatus',
  }
}

/** Makes the action that asks for a new status and sends it. Where somebody else maintains the listing, he has to agree. */
export function statusChange(): (listing: HouseListing) => Promise<void> {
  const send = submit(
    async (listing: HouseListing, status: string) => {
      await api.modifyHouseResource(await statusRecord(listing.id, status))
      return Boolean(listing.employeeUuid) && !isMine(listing)
    },
    {
      confirm: (listing, status) => askToOfferAgain(listing.tradeStatus, status),
      busy: '请稍等...',
      done: (waits) => (waits ? '操作成功，待维护人同意后生效' : '操作成功'),
      otherwise: '操作失败！',
      changes: 'listings',
    },
  )
  return async (listing) => {
    const states = parameter('addUnit_status').map(({ label, value }) => ({ text: label, value }))
    // Where `pick` gives nothing back, the empty array leaves `chosen` undefined and nothing is
    // sent.
    const [chosen] = (await pick(states, { title: '修改房源状态', value: [listing.tradeStatus ?? ''] })) ?? []
    if (chosen) await send(listing, String(chosen.value))
  }
}
