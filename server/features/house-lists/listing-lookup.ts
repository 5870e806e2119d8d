/*
 * Looks a typed text up in one category or in all, and answers an object with one list per
 * category. `lookUp` first narrows the listings to valid ones of the caller's city and trade that
 * he may see, then passes them to the finders in `categories`. Areas and estates are searched in
 * their own tables by city; phones, agents and numbers are drawn from the narrowed listings.
 */
import type { FieldOf } from '../../../src/api/requests'
import { areas } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { agentOf } from '../../common/people/people.view'
import { forRent, forSale, landlordsOf, listings, type HouseListing } from '../../common/records/listings'
import { answer, own, page, refuse, type Call } from '../../core'
import { estates } from '../estates/estates'
import { visibleTo } from './listing-search'

/** The agents behind a field of the listings, by name or number. */
function agents(found: HouseListing[], words: string, who: (listing: HouseListing) => number) {
  // The set leaves one entry per person however many listings he has, and ids without an employee
  // drop out. A name matches in part, a number only as a whole.
  const ids = [...new Set(found.map(who))].filter((id) => {
    const employee = employees.get(id)
    return employee && (employee.name.includes(words) || employee.employeeNo === words)
  })
  return ids.map((id) => {
    const { employeeName, employeeDept, employeeAvatar } = agentOf(id)
    return { id, employeeName, deptName: employeeDept, url: employeeAvatar }
  })
}

const areaOf = (id: number) => areas.get(id)?.areaName ?? ''

/** What the search screen looks a text up in. Only what leads to a listing is found. */
const categories: Record<string, (found: HouseListing[], words: string, cityId: number) => object[]> = {
  area: (_, words, cityId) =>
    areas.where((one) => one.cityId === cityId && one.areaName.includes(words)).map(({ id, areaName }) => ({ areaId: id, areaName })),
  estate: (_, words, cityId) =>
    estates
      .where((one) => one.cityId === cityId && (one.name.includes(words) || one.alias.includes(words)))
      .map(({ id, name, areaId, site }) => {
        // An unknown area gives an empty name, and replacing that with nothing leaves the address
        // as it is.
        const areaName = areaOf(areaId)
        // The district is shown before the address, which then needn't name it again.
        return { estateId: id, estateName: name, areaName, address: site.replace(areaName, '') }
      }),
  landlordPhone: (found, words) => {
    // Listings of the same house bring the same owners, hence the set below.
    const phones = found.flatMap((one) => landlordsOf(one.houseId).map((owner) => owner.phone))
    return [...new Set(phones)].filter((phone) => phone.includes(words)).map((phone) => ({ phone }))
  },
  maintainers: (found, words) => agents(found, words, (one) => one.employeeUuid),
  input: (found, words) => agents(found, words, (one) => one.createBy),
  propertyNo: (found, words) =>
    found
      .filter((one) => one.propertyNo.toLowerCase().includes(words.toLowerCase()))
      .map(({ id, propertyNo }) => ({ propertyNo, houseId: id })),
}

function lookUp(call: Call<FieldOf<'getHouseResourceOfClassify'>>) {
  const type = call.text('type') || 'all'
  // Without this refusal an unknown type would match no category and be answered with an empty
  // object.
  if (type !== 'all' && !own(categories, type)) refuse(`不支持的查询类型${type}`)
  const words = call.text('searchText')
  // Whatever isn't '出租', a missing trade included, is looked up among sales.
  const wanted = call.text('tradeType') === '出租' ? forRent : forSale
  // Made once per request and then applied to listing after listing.
  const shown = visibleTo(call.me.id)
  const found = listings.where((one) => one.tradeStatus === '有效' && one.cityId === call.cityId && wanted(one) && shown(one))
  const asked = Object.entries(categories).filter(([name]) => type === 'all' || type === name)
  // Any text includes the empty one, so without the check on `words` an empty search would match
  // everything. The categories asked for still appear, with empty lists.
  return Object.fromEntries(asked.map(([name, find]) => [name, words ? page(find(found, words, call.cityId), call.data).list : []]))
}

answer({ getHouseResourceOfClassify: lookUp })
