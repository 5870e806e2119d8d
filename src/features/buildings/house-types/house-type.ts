import { api, messageOf, Refusal } from '@/api'
import { toast } from '@/runtime/questions/notices'
import { areaText, layoutText, type Value } from '@/runtime/text/values'

/** A house type of an estate. */
export interface HouseModel {
  id: number
  name: string | null
  /** Rooms, halls, baths and balconies. */
  countF: number | null
  countT: number | null
  countW: number | null
  countY: number | null
  direction: string | null
  /** Built, usable, shared and gift area. */
  buildSqure: Value
  houseArea: Value
  sharedArea: Value
  freeArea: Value
  evaluate: string | null
  /** The plan, as lists name it, and as the detail does. */
  url?: string | null
  modelImageUrl?: string | null
  modelImageId?: number | null
  /** Yuan for a square metre. */
  price: Value
  /** Listings on sale. */
  count: number | null
  /** A picture of its VR view, once there is one. */
  vrUrl: string | null
  /** The shooting that was asked for. */
  vrTask: Value
}

/** "3室2厅1卫" */
export const layoutOf = ({ countF, countT, countW }: Partial<HouseModel>): string => layoutText(countF, countT, countW)

export const squareMetres = (area: Value): string => areaText(area, '㎡') || '—'

export async function readHouseType(id: Value): Promise<HouseModel> {
  try {
    const reply = await api.getHouseModelDetail({ id })
    if (!reply.data) throw new Refusal('该户型不存在', 404, reply)
    return reply.data
  } catch (error) {
    toast(messageOf(error, '获取详情失败！'))
    throw error
  }
}
