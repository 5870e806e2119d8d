/*
 * Adds the house book and the room details to the `second` menu.
 */
import { menuEntries } from '../../common/menus/entries'
import { listings } from '../../common/records/listings'
import { isOnMarket } from './rooms.view'

/**
 * The details entry needs a real room and listing; with nothing on the market there are no
 * parameters.
 */
function listedRoom() {
  const listing = listings.find(isOnMarket)
  return listing && { DHouseId: String(listing.houseId), houseId: String(listing.id) }
}

menuEntries([
  { desc: '房本', icon: 'notebook-text', opens: 'floorb', places: { second: 80 } },
  { desc: '房间详情', icon: 'door-open', opens: '/pages/floortest/details/details', params: listedRoom, places: { second: 81 } },
])
