import { open } from '@/runtime/navigation/stack'
import { settings } from '@/settings'
import { store } from '@/store/fields'

/** Opens a VR view or a panorama by its address. */
export function showVrPage(address: string): void {
  store.vrTaskPreviewUrl = address
  open('vrTaskPreview')
}

/** A type's `vrUrl` is only a picture of its view: the page is found by the type's id. */
export const showHouseTypeVr = (id: number): void => showVrPage(`${settings.policyHost}/vrHouse/?hid=houseModel${id}`)
