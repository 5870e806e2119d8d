/*
 * Answers for the estates in which the centre works, and for their visitors. A `CentreEstate` row
 * is joined to the dictionary by `estateId`, and the shared estate facts are then overlaid with
 * those of the centre. Details can be asked for any estate, but the list holds only centre
 * estates, and visitors are shown only to the departments in `deptIds`.
 */
import { centreKinds } from '../../../../src/api/codes/estates'
import { deptName } from '../../../common/departments/organisation'
import { employees } from '../../../common/people/people'
import { forRent, forSale } from '../../../common/records/listings'
import { answer, newest, page, pageOf, refuse, table, type Row } from '../../../core'
import { coverOf, estateNamed, estates } from '../estates'
import { estateFacts, openListingsOf } from '../facts/estate.view'

/** An estate in which the rent and sale centre works. */
interface CentreEstate extends Row {
  estateId: number
  recommend: string
  /**
   * Stored as a list, but sent as JSON text by `centreFacts`.
   */
  linkman: { name: string; phone: string }[]
  /** The departments that work there, and may see its visitors. */
  deptIds: number[]
  /** The agent who brought the estate, if one did. */
  employeeId?: number
}

interface Visitor extends Row {
  estateId: number
  name: string
  phone: string
  visitingTime: string
}

export const centreEstates = table<CentreEstate>('centreEstates', { from: 7_040_001 })
export const visitors = table<Visitor>('visitors', { from: 7_045_001 })

const centreAt = (estateId: number) => centreEstates.find((one) => one.estateId === estateId)

/**
 * `type` is given only when an agent is found; otherwise the key is absent and the caller's own
 * value survives the spread.
 */
function centreFacts({ recommend, linkman, deptIds, employeeId }: CentreEstate) {
  const agent = employees.get(employeeId)
  return {
    recommend,
    linkman: JSON.stringify(linkman),
    deptIds,
    deptNames: deptIds.map(deptName).join('、'),
    ...(agent && { type: centreKinds.withAgent }),
    empName: agent?.name,
    empUrl: agent?.photoUrl,
    cellphone: agent?.phoneNumber,
    deptName: agent && deptName(agent.employeeDept),
  }
}

answer({
  getEstateList(call) {
    const found = estates.where(
      ({ id, cityId, name }) => cityId === call.cityId && name.includes(call.text('searchName')) && !!centreAt(id),
    )
    // `coverOf` gives "" for an estate without pictures, which is sent as null.
    return pageOf(found, call.data, (estate) => ({ ...estateFacts(estate), url: coverOf(estate.id) || null }))
  },

  /** Of any estate. `type` is no house kind here. */
  getEstateInfo(call) {
    const estate = estateNamed(call.need('estateId'))
    const centre = centreAt(estate.id)
    const open = openListingsOf(estate)
    const counts = { sellCount: open.filter(forSale).length, rentOutCount: open.filter(forRent).length }
    // The order of the spreads decides `type`: `withoutAgent` replaces what the estate facts say,
    // and the centre's facts replace that only if there is an agent.
    return { ...estateFacts(estate), ...counts, type: centreKinds.withoutAgent, ...(centre && centreFacts(centre)) }
  },

  getVisitorList(call) {
    const estateId = call.number('estateId')
    // An estate without a centre yields undefined here, so it is refused with the same words as a
    // foreign department.
    if (!centreAt(estateId)?.deptIds.includes(call.me.employeeDept)) refuse('没有查看该小区访客的权限')
    return page(visitors.where((one) => one.estateId === estateId).sort(newest('visitingTime')), call.data)
  },
})
