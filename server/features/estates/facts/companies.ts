/*
 * Keeps property companies and developers in two tables of one shape, and translates between the
 * ids that estates hold and the joined names that screens show and send. Because that text is
 * taken apart again at its separator, saving a company refuses names that contain it.
 */
import type { FieldOf } from '../../../../src/api/requests'
import { answer, page, refuse, table, type Call, type Row } from '../../../core'
import type { Estate } from '../estates'

/** A property company or a developer. */
interface Company extends Row {
  name: string
  location: string
  phoneNumber: string
  /** Its business state: 1 存续 … 8 清算. */
  status?: number
}

export const propertyCompanies = table<Company>('propertyCompanies', { from: 7_010_001 })
export const developers = table<Company>('developers', { from: 7_015_001 })
type Companies = typeof developers

/**
 * An id without a company is dropped silently, since flatMap flattens the empty array away. The
 * order of the ids is kept.
 */
export const companiesOf = (companies: Companies, ids: number[] = []) => ids.flatMap((id) => companies.get(id) ?? [])

const between = '、'
const namesOf = (companies: Companies, ids?: number[]) =>
  companiesOf(companies, ids)
    .map(({ name }) => name)
    .join(between)

/** The companies of an estate as one text; "" when it has none. */
export const propertyNameOf = (estate: Estate) => namesOf(propertyCompanies, estate.propertyIds)
export const developersOf = (estate: Estate) => namesOf(developers, estate.developerIds)

/** The ids behind such a text. A name that nobody knows yet becomes a company. */
export function idsNamed(companies: Companies, text: string): number[] {
  // Blanks and repeats fall out here: "甲、 乙、、甲" gives 甲 and 乙, and an empty text gives no ids at
  // all.
  const names = new Set(text.split(between).flatMap((name) => name.trim() || []))
  return [...names].map((name) => (companies.find((one) => one.name === name) ?? companies.add({ name, location: '', phoneNumber: '' })).id)
}

const search = (companies: Companies) => (call: Call<FieldOf<'propertyList'>>) =>
  page(companies.where(({ name }) => name.includes(call.text('name'))).reverse(), call.data)

function register(companies: Companies, call: Call): Company {
  const name = call.need('name', '请填写公司名称')
  // idsNamed would split such a name into two companies when the text comes back from an editor.
  if (name.includes(between)) refuse(`公司名称不能包含“${between}”`)
  if (companies.find((one) => one.name === name)) refuse('该公司已存在')
  // A status of 0 is stored as undefined, the same as one that was not given.
  return companies.add({
    name,
    location: call.text('location'),
    phoneNumber: call.text('phoneNumber'),
    status: call.number('status') || undefined,
  })
}

answer({
  propertyList: search(propertyCompanies),
  developersList: search(developers),
  saveProperty: (call) => register(propertyCompanies, call),
  saveDeveloper: (call) => register(developers, call),
})
