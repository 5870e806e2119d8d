/*
 * Picks the icon that stands beside a place, from a table of kinds first and from the place's name
 * second.
 */
import type { Component } from 'vue'
import IconBus from '~icons/lucide/bus'
import IconSchool from '~icons/lucide/graduation-cap'
import IconHospital from '~icons/lucide/hospital'
import IconBank from '~icons/lucide/landmark'
import IconPlace from '~icons/lucide/map-pin'
import IconShop from '~icons/lucide/shopping-bag'
import IconSubway from '~icons/lucide/train-front'
import IconPark from '~icons/lucide/trees'
import IconFood from '~icons/lucide/utensils'

const icons: Record<string, Component> = {
  教育: IconSchool,
  医疗: IconHospital,
  银行: IconBank,
  美食: IconFood,
  购物: IconShop,
  生活: IconShop,
  休闲: IconPark,
}

/** By its kind; stops and stations are told apart by their names. */
export function placeIcon(kind: string, name: string | null): Component {
  // 交通 is not in the table, so its places are told apart by name: "春熙路地铁站" gets the subway, a null
  // name the pin.
  return icons[kind] ?? (name?.includes('公交站') ? IconBus : name?.includes('地铁站') ? IconSubway : IconPlace)
}
