import { shallowRef, type ShallowRef } from 'vue'
import { every } from '@/runtime/every'
import { onShow, useScreen } from '@/runtime/navigation/screen'
import { openAppSettings, openLocationSettings } from '@/runtime/phone/app-settings'
import { platform } from '@/runtime/phone/platform'
import { isAt, locate, position, tellsUnasked, type Place } from '@/runtime/places/location'
import { confirm } from '@/runtime/questions'

/**
 * Where the phone was last seen with an address. While the screen is seen it is asked every second, unless it still owes an answer
 * or would ask its user.
 */
export function followPhone(): { place: ShallowRef<Place | undefined>; look: () => Promise<void> } {
  const place = shallowRef<Place>()
  /** Where the address was looked up. */
  let addressed: Place | undefined
  let asking: Promise<void> | undefined

  async function ask() {
    const found = await locate(addressed).catch(() => undefined)
    if (!found?.city) return
    if (!addressed || !isAt(addressed, found)) addressed = found
    place.value = found
  }
  const look = () => (asking ??= ask().finally(() => (asking = undefined)))

  every(1000, async () => {
    if (await tellsUnasked()) await look()
  })
  return { place, look }
}

export const addressText = ({ city, district, number, name, street }: Place): string => [city, district, number, name || street].join('')

/** Whenever the screen comes up and the phone gives no position, offers the way to its settings. */
export function checkLocationOnShow(): void {
  const { visible } = useScreen()
  let checking = false
  async function offerSettings() {
    if (!visible.value || !(await confirm({ title: '请打开定位!', text: '获取定位失败，是否授权打开定位' }))) return
    await (platform === 'ios' ? openAppSettings() : openLocationSettings())
  }
  onShow(async () => {
    if (checking) return
    checking = true
    await position()
      .catch(offerSettings)
      .finally(() => (checking = false))
  })
}
