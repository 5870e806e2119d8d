/*
 * Serves the pages on sub-areas: a list by district, the full description of one, and the places
 * around it. A block holds only the id of its sub-area, so names, district and city are looked up
 * through the organisation on each request. Surroundings are computed from the block's coordinates
 * and a fixed table of keywords.
 */
import { areaName, areas, subAreas } from '../../../common/departments/organisation'
import { placesAround } from '../../../common/places/surroundings'
import { answer, own, pageOf, refuse, table, type Call, type Row } from '../../../core'

type Chapter =
  | 'development'
  | 'industrialStructure'
  | 'plan'
  | 'advantage'
  | 'disadvantage'
  | 'planComparison'
  | 'aroundComparison'
  | 'industrialComparison'
  | 'trafficComparison'

/** What the agency knows of a sub-area. The chapters are markup. It travels under the sub-area's id. */
export interface Block extends Row, Partial<Record<Chapter, string>> {
  /**
   * Requests and answers use this id, not the row's own.
   */
  subAreaId: number
  coverUrl?: string
  target?: string[]
  longitude?: number
  latitude?: number
}

export const blocks = table<Block>('blocks', { from: 7_030_001 })

const districtOf = ({ subAreaId }: Block) => areas.get(subAreas.get(subAreaId)?.areaId)

function blockRow({ subAreaId, coverUrl }: Block) {
  const subArea = subAreas.get(subAreaId)
  return { id: subAreaId, name: subArea?.secondAreaName, coverUrl, areaName: areaName(subArea?.areaId) }
}

const asked = (call: Call) => blocks.find(({ subAreaId }) => subAreaId === call.number('id')) ?? refuse('板块不存在')

/** The map's code and word for each keyword; the practice city has no airport, no ferry and no university. */
const keywords: Record<string, [code: string, word: string]> = {
  地铁站: ['150000', '地铁站'],
  公交站: ['150000', '公交站'],
  中学: ['141200', '中学'],
  小学: ['141200', '小学'],
  幼儿园: ['141200', '幼儿园'],
  综合医院: ['090000', '社区医院'],
  三级甲等医院: ['090000', '人民医院'],
  周边休闲: ['110100', ''],
  购物生活: ['060400', ''],
}
/**
 * The limit is inclusive: a place at distance 900 is kept, one at 901 is dropped.
 */
const reach = 900

answer({
  plateListCommon(call) {
    const chosen = call.list<number>('areaId').map(Number)
    const found = blocks.where((block) => {
      const district = districtOf(block)
      // No chosen district means the whole city. A block whose district can't be found is left
      // out.
      return district?.cityId === call.cityId && (!chosen.length || chosen.includes(district.id))
    })
    return pageOf(found, call.data, blockRow)
  },

  plateInfo(call) {
    const block = asked(call)
    const row = blockRow(block)
    // The row is spread after the block so that its id, the sub-area's, replaces the id of the
    // block.
    return { ...block, ...row, target: block.target, areaList: [row.areaName] }
  },

  getAroundOfPlate(call) {
    const { longitude, latitude } = asked(call)
    const kind = own(keywords, call.text('keyword'))
    // An unknown keyword or a block without coordinates gives an empty list, not a refusal.
    const places = kind && longitude && latitude ? placesAround({ longitude, latitude }, ...kind) : []
    return { around: places.filter(({ distance }) => distance <= reach) }
  },
})
