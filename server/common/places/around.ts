import { answer } from '../../core'
import { placesAround, pointOf } from './surroundings'

/** The map service's codes for the kinds that the agency's server passes on to it. */
const codes: Record<string, string> = {
  交通: '150000',
  教育: '141200',
  医疗: '090000',
  银行: '160100',
  美食: '050000',
  购物: '060400',
  休闲: '110100',
}
const walkingDistance = 800

answer({
  getNewHouseAround(call) {
    const kind = call.text('keyword')
    const code = Object.hasOwn(codes, kind) && codes[kind]
    const around = code ? placesAround(pointOf(call.need('location')), code, '').filter(({ distance }) => distance <= walkingDistance) : []
    return { count: { count: around.length }, around }
  },
})
