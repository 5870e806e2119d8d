/*
 * Saves estates, whether new or known, from requests that may carry only some of the facts. A
 * table of readers checks and converts each fact by its key; company links arrive either as ids or
 * as joined names. All facts and ids are read before a row is added or changed, so a malformed one
 * refuses the request while the table is still untouched.
 */
import { areas } from '../../../common/departments/organisation'
import { answer, refuse, type Call } from '../../../core'
import { estateNamed, estates, type Estate } from '../estates'
import { developers, idsNamed, propertyCompanies } from './companies'

type Reader = (sent: Call, key: string) => unknown

const text: Reader = (sent, key) => sent.text(key)
const number: Reader = (sent, key) => sent.number(key)
/**
 * Entries are trimmed and blank ones dropped; repeats stay.
 */
const list: Reader = (sent, key) => sent.listIn(key).flatMap((entry) => String(entry).trim() || [])

/** A text of a certain form, or none at all. */
const written = (form: RegExp, label: string) => (sent: Call, key: string) => {
  // Empty text becomes undefined, which Object.assign in saveEstate still copies over the old
  // value. Sending "" therefore clears the fact.
  const value = sent.text(key)
  return value === '' ? undefined : form.test(value) ? value : refuse(`${label}格式不正确`)
}
/**
 * Takes 12, 12.5 and 12. but neither .5 nor -1. The value stays a text.
 */
const decimal = (label: string) => written(/^\d+(\.\d*)?$/, label)
/**
 * One price or a range of two, such as 2.8 or 2.8~3.5.
 */
const price = (label: string) => written(/^\d+(\.\d+)?([~～]\d+(\.\d+)?)?$/, label)
const yesNo = (label: string) => written(/^[是否]$/, label)
const supply = (label: string) => written(/^[民商]用$/, label)
const count =
  (label: string): Reader =>
  (sent, key) => {
    const digits = written(/^\d+$/, label)(sent, key)
    // "0" is a non-empty text and so becomes the number 0, while a missing count stays undefined.
    // isComplete relies on that difference for the car parks.
    return digits && Number(digits)
  }

/**
 * The keys also limit what a request can change: cityId, status or createdId have no reader, so
 * sending them has no effect on the record.
 */
const readers = {
  name: (sent, key) => sent.need(key, '请填写小区名称'),
  alias: text,
  community: text,
  address: text,
  administrativeAddress: text,
  site: text,
  longitude: number,
  latitude: number,
  desc: text,
  label: list,
  type: list,
  buildDate: written(/^\d{4}$/, '建造时间'),
  close: yesNo('是否封闭'),
  used: yesNo('是否老旧小区'),
  afforest: decimal('绿化面积'),
  afforestRate: decimal('绿化率'),
  floor: decimal('占地面积'),
  architecture: decimal('建筑面积'),
  cubage: decimal('容积率'),
  carport: yesNo('是否有车位'),
  undergroundCarport: count('地下车位数'),
  floorCarport: count('地面车位数'),
  propertyPhone: text,
  propertyAddress: text,
  waterType: supply('用水类型'),
  electricityType: supply('用电类型'),
  waterPrice: price('水费'),
  electricPrice: price('电费'),
  propertyPrice: price('物业费'),
  carportPrice: decimal('车位管理费'),
  monitoring: yesNo('是否有监控'),
  propertyRightType: text,
  itemsName: text,
  addressDesc: text,
  getLandDate: text,
  itemsDate: text,
  deliveryDate: text,
} satisfies Partial<Record<keyof Estate, Reader>>

/** Only what a request carries: whoever saves one step leaves the others as his colleagues wrote them. */
function factsIn(sent: Call): Partial<Estate> {
  // Tests for the key, not for its content, so an emptied field is still read and stored.
  const carried = Object.entries<Reader>(readers).filter(([key]) => key in sent.data)
  return Object.fromEntries(carried.map(([key, read]) => [key, read(sent, key)]))
}

function refuseDouble(name: string | undefined, cityId: number, id?: number): void {
  // The estate's own id is left out so that saving it under its present name passes. Without a
  // name nothing matches, as every estate added here has one.
  if (estates.find((one) => one.name === name && one.cityId === cityId && one.id !== id)) refuse('该小区已存在')
}

function addEstate(sent: Call): Estate {
  const area = areas.get(sent.number('areaId')) ?? refuse('请选择区域')
  const name = sent.need('name', '请填写小区名称')
  refuseDouble(name, area.cityId)
  const unknown = { alias: '', community: '', address: '', administrativeAddress: '', site: '', desc: '', label: [], type: [] }
  const place = { cityId: area.cityId, areaId: area.id, citySecondAreaId: 0, longitude: 0, latitude: 0 }
  return estates.add({ name, ...unknown, ...place, status: '有效', emptyLookDistance: 0.5, createdId: sent.me.id, createTime: sent.moment })
}

/**
 * Undefined means that the request says nothing about these companies, and the estate keeps those
 * it has. One unknown id refuses the whole save.
 */
function chosenIds(call: Call, key: string, companies: typeof developers): number[] | undefined {
  return key in call.data ? call.list(key).map((id) => (companies.get(id) ?? refuse('所选公司不存在')).id) : undefined
}

answer({
  /** Takes the quick add, one step of the editor, or the long form, which wraps its facts and names its companies by id. */
  saveEstate(call) {
    // The long form wraps the facts, but its company ids stay outside, which is why chosenIds
    // below reads from call and not from sent.
    const sent = call.data.estate ? call.inner(call.data.estate) : call
    const facts = factsIn(sent)
    const propertyIds = chosenIds(call, 'propertyId', propertyCompanies)
    const developerIds = chosenIds(call, 'developersId', developers)
    const estate = sent.text('id') ? estateNamed(sent.text('id')) : addEstate(sent)
    refuseDouble(facts.name, estate.cityId, estate.id)

    // Object.assign skips undefined, so links that were not sent stay as they are. An empty list
    // is truthy and removes them all.
    Object.assign(estate, facts, propertyIds && { propertyIds }, developerIds && { developerIds }, { modifierId: call.me.id })
    // Runs after the ids are assigned, so names win when a request carries both. It may also add
    // companies, which is one more reason to do it after the checks.
    if ('propertyName' in sent.data) estate.propertyIds = idsNamed(propertyCompanies, sent.text('propertyName'))
    if ('developers' in sent.data) estate.developerIds = idsNamed(developers, sent.text('developers'))
  },
})
