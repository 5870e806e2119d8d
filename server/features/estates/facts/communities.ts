/*
 * Keeps the table of neighbourhood offices and answers three calls about them: the districts of
 * the caller's city, a searchable list, and a save. An office has no city of its own; the list
 * reaches it through the office's area, so one whose area is unknown does not appear.
 */
import { areas } from '../../../common/departments/organisation'
import { answer, page, refuse, table, type Row } from '../../../core'

/** A neighbourhood office. Estates name theirs. */
interface Community extends Row {
  areaId: number
  name: string
  location: string
  phoneNumber: string
}

export const communities = table<Community>('communities', { from: 7_020_001 })

answer({
  getAdministrativeDistrict: (call) =>
    areas.where(({ cityId }) => cityId === call.cityId).map(({ id, areaName }) => ({ value: id, label: areaName })),

  communityList(call) {
    const found = communities.where(
      ({ areaId, name }) => areas.get(areaId)?.cityId === call.cityId && name.includes(call.text('searchName')),
    )
    return page(found.reverse(), call.data).list
  },

  saveCommunity(call) {
    const area = areas.get(call.number('areaId')) ?? refuse('请选择行政区域')
    const name = call.need('name', '请填写社区名称')
    // A name has to be unique within its area only, so two areas may each have an office of the
    // same name.
    if (communities.find((one) => one.areaId === area.id && one.name === name)) refuse('该社区已存在')
    communities.add({ areaId: area.id, name, location: call.text('location'), phoneNumber: call.text('phoneNumber') })
  },
})
