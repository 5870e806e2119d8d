/*
 * Answers the reads of estates: two paged lists within the caller's city, and two single records
 * in different shapes. The lists share one filter and sort, and leave the shaping of rows to
 * pageOf.
 */
import { careLayers } from '../../../../src/api/codes/estates'
import { departmentsBelow, hierarchyOf } from '../../../common/departments/organisation'
import { answer, newest, pageOf, type Call } from '../../../core'
import { caredFor, estateNamed, estates, type Estate } from '../estates'
import { writeOf } from './completeness'
import { estateDetail, estateRecord, estateRow } from './estate.view'

const inCity = (call: Call, test: (estate: Estate) => boolean) =>
  estates.where((one) => one.cityId === call.cityId && test(one)).sort(newest('createTime'))

answer({
  getEstateByPage(call) {
    const words = call.text('name')
    // An empty search text finds every estate of the city, because includes('') is true.
    const found = inCity(call, ({ name, alias }) => name.includes(words) || alias.includes(words))
    return pageOf(found, call.data, estateRow)
  },

  /** What somebody has added, and what his team cares for; whoever stands above the teams gets those of all below him. */
  getEstateAllByEmployeeId(call) {
    const { id, employeeDept } = call.me
    const kept = caredFor(
      new Set([...hierarchyOf(employeeDept).map((dept) => dept.id), ...departmentsBelow(employeeDept)]),
      careLayers.team,
    )
    // The cared-for estates are gathered once beforehand, so this test is a mere lookup. An estate
    // that the caller both added and cares for still appears once.
    const mine = inCity(call, (one) => one.createdId === id || kept.has(one.id))
    return pageOf(mine, call.data, (estate) => ({ ...estateRow(estate), write: writeOf(estate) }))
  },

  getEstateById: (call) => estateRecord(estateNamed(call.need('id'))),
  getEstateDetailInfoByEstateId: (call) => estateDetail(estateNamed(call.need('estateId'))),
})
