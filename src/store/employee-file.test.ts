/*
 * Drives the loading of an employee's file against a phone whose replies each test sets, then
 * reads the six derived names from the shared `employeeFile`. The names are computed from the
 * stored ids and the option lists, so they show whether a load was taken over whole, left out or
 * wiped with its session.
 */
import { expect, test } from 'vitest'
import { startPhone, type Phone } from '../../test/phone'
import { employeeFile, getEmployeeFile } from './employee-file'
import { store } from './fields'
import { session } from './session'

const names = () => {
  const { hobby, strongPoint, politicalStatus, yellowSize, shirtSize, educationalBackground } = employeeFile
  return [hobby, strongPoint, politicalStatus, yellowSize, shirtSize, educationalBackground]
}
/**
 * An empty file names nothing, but a missing size gives the id 1 instead of a text.
 */
const blank = ['', '', '', 1, 1, '']
const load = () => getEmployeeFile({ empId: store.employeeId })
const answerFile = (phone: Phone, data: object) => phone.answerWith('request.employeeFile', data)

// Ids match as texts, so '2' and 202 both find their option. An unknown id gives ''; a size of 0
// counts as given and gives '' too, while null or '' falls back to 1.
test.each([
  [{ hobby: '2', strongPoint: 202, politicalStatus: '3', yellowSize: 4, shirtSize: '1' }, 6, ['音乐', '吉他', '党员', 'XL', 'S', '本科']],
  [{ hobby: 99, strongPoint: 99, politicalStatus: 9, yellowSize: 9, shirtSize: 0 }, 9, ['', '', '', '', '', '']],
  [{ hobby: null, yellowSize: '', shirtSize: null }, null, blank],
])('the choices %o are named', async (employeeInfo, educationalBackground, expected) => {
  const phone = await startPhone({ as: '1005' })
  // With null the `&&` passes null on as the whole list, which tests the file without any
  // education list.
  answerFile(phone, { employeeInfo, applicationEmployeeEducationList: educationalBackground && [{ educationalBackground }] })
  await load()
  expect(names()).toEqual(expected)
})

test('a file stays when the next one fails, and goes with its session', async () => {
  const phone = await startPhone({ as: '1005' })
  await load()
  const first = names()
  // No name may be blank here, or the later comparison with `first` would prove nothing.
  expect(first.filter((name) => name === '' || name === 1)).toEqual([])

  answerFile(phone, { entryInfo: {} })
  await expect(load()).rejects.toThrow('请求失败')
  // This file passes the check for `employeeInfo`, so the load gets as far as the strong points
  // and fails there, before anything of the file is assigned.
  answerFile(phone, { employeeInfo: {} })
  phone.refuse('request.acquireSpecialFeatures', '系统维护中')
  await expect(load()).rejects.toThrow('系统维护中')
  expect(names()).toEqual(first)

  phone.mend('request.employeeFile')
  const release = phone.hold('request.acquireSpecialFeatures')
  const late = load()
  // The third request is the held one: the first load and the refused one sent one each, and the
  // file without `employeeInfo` failed before asking.
  await phone.until(() => phone.requests('request.acquireSpecialFeatures').length === 3, 'the strong points are asked for')
  // Ending the session changes the token, which blanks the file at once; the released reply then
  // finds another token and is refused.
  session.end()
  release()
  await expect(late).rejects.toThrow('请求失败')
  expect(names()).toEqual(blank)
})
