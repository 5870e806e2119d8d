import { computed, shallowRef } from 'vue'
import { toast } from '@/runtime/questions/notices'
import { addressAt } from './map'
import type { Point } from './points'

export interface ChosenPlace extends Point {
  name: string
  address: string
}

/** The marker of a map on which a place is chosen. Its place is only ever the marked point with that point's own address. */
export function useMarking(start: Point) {
  const known = shallowRef<ChosenPlace>()
  const asking = shallowRef<Point>()

  /** What isn't told about the point is looked up; when that fails, the marker goes back. */
  async function mark(point: Point & Partial<ChosenPlace>): Promise<void> {
    asking.value = point
    const found = point.address ? point : await addressAt(point).catch(() => undefined)
    if (asking.value !== point) return
    asking.value = undefined
    if (!found?.address) return toast('获取地址失败，请重试')
    const { latitude, longitude } = point
    known.value = { latitude, longitude, name: point.name || found.name || found.address, address: found.address }
  }

  void mark(start)
  return {
    mark,
    busy: computed(() => asking.value !== undefined),
    point: computed(() => asking.value ?? known.value ?? start),
    place: computed(() => (asking.value ? undefined : known.value)),
  }
}
