/*
 * Plays through setting and browsing the yearly, quarterly and monthly targets on a simulated
 * phone. The tests steer the server's answers by refusing, holding or replacing them, then compare
 * what the screen shows with what was sent. They cover failed saves, stale lists, refreshing, and
 * the way from a city down to a team.
 */
import { expect, test } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import { quartersOf } from '@/runtime/text/calendar'
import { startPhone } from '../../../../test/phone'
import { lastSent, sentList, typeCount, walk } from '../../../../test/targets'

test('the head of the city sets a quarter; a refusal keeps what he typed', async () => {
  const phone = await walk('1000', '成都', '年度目标', '设置')
  await typeCount(phone, '完成业绩', '88.5')
  await phone.type('请输入口号', '新年新气象')
  phone.refuse('saveDepartmentCityTarget', '稍后再试')
  await phone.tap('确定')
  await phone.sees('稍后再试')
  phone.mend('saveDepartmentCityTarget')
  // Nothing is typed again between the refusal and this tap, so the values sent can only be those
  // the form kept.
  await phone.tap('确定')
  await phone.sees('/88.5万')
  expect(phone.text).toContain('新年新气象')
  // Matches the serialised text, so it pins the order of the keys as well as the kinds of value:
  // `deptId` goes as a string, `commissionNum` as a number.
  expect(lastSent(phone, 'saveDepartmentCityTarget').departmentCityTarget).toMatch(
    /^\[{"id":"","deptId":"601","type":"\d","peopleNum":0,"commissionNum":88.5,"slogan":"新年新气象","startDate":"[\d-]+","endDate":"[\d-]+"}]$/,
  )
  expect(lastSent(phone, 'getDepartmentCityTarget')).not.toHaveProperty('cityId')
})

test.each([
  ['yearTarget', 'getDepartmentCityTarget'],
  ['quarterTarget', 'selectDepartmentTarget'],
  ['monthTarget', 'selectDepartmentTarget'],
  ['mothGoals', 'getEmployeeDepartment'],
] as const)('%s is pulled down to see what is new', async (name, operation) => {
  const phone = await startPhone({ as: '1000' })
  phone.open(name, { deptId: 601, deptName: '成都', deptType: 4 })
  await phone.sees('总目标')
  await phone.idle()
  // Opening the screen has already asked at least once, so the count is taken before the pull and
  // must then grow.
  const asked = phone.requests(operation).length
  await phone.pullDown()
  await phone.until(() => phone.requests(operation).length > asked, 'it is asked for again')
})

test("whoever may not set another city's quarter is told so", async () => {
  const phone = await walk('1000', '西昌', '城市年度目标', '设置', '确定')
  await phone.sees('您不能设置该部门的目标')
  expect(phone.screen).toBe('/pages/index/target/addYearTarget')
})

test("a quarter's months are added exactly and go back with every field; the link reads 修改 once both targets are set", async () => {
  const phone = await walk('1002', '门店季度目标', '设置')
  await typeCount(phone, '业绩：', '0.1')
  await typeCount(phone, '业绩：', '0.2', 1)
  // Plain floating point addition gives 0.30000000000000004 for 0.1 + 0.2. The anchors demand a
  // line that is exactly 0.3.
  await phone.sees(/^0\.3$/m)
  // Holds back the list's next reply, so that the list is still the old one when the form is
  // opened a second time.
  const anew = phone.hold('selectDepartmentTarget')
  await phone.tap('确定')
  await phone.sees('设置成功')
  await phone.until(() => phone.screen === '/pages/index/target/quarterTarget', 'the list is back')
  // It doesn't show them yet.
  await phone.tap('设置')
  // Lets the held reply through only after the form was opened from the old list. The second save
  // must still carry what the first one stored.
  anew()
  await typeCount(phone, '人增：', '2', 2)
  await phone.tap('确定')
  await phone.sees('修改')
  // Quarters count from 1: in May `getMonth()` is 4, so the number is 1 + 1 = 2.
  const stored = { id: expect.any(Number), deptId: 602, type: 2, num: Math.floor(new Date().getMonth() / 3) + 1 }
  // An array in `toMatchObject` must have the same length, so this also checks that three months
  // are sent. The 0.2 comes from the first save, the 2 from the second.
  expect(sentList(phone, 'setDepartmentTarget', 'departmentTargetList')).toMatchObject([
    stored,
    { commissionTarget: 0.2 },
    { peopleTarget: 2 },
  ])

  // Hands the form a single month, February 2025, with a field the form doesn't know.
  phone.open('addMonthTarget', { deptId: 602, type: 2, currentQuarter: 1, quarterMoth: [{ ...quartersOf('2025')[0]!.date[1], more: 'x' }] })
  await phone.sees('2025-02-01 至 2025-02-28目标')
  await phone.tap('确定')
  await phone.idle()
  // The title pads the date to 2025-02-01, but the row goes back with the `startTime` it came
  // with, and with the unknown field.
  expect(sentList(phone, 'setDepartmentTarget', 'departmentTargetList')).toMatchObject([{ id: '', startTime: '2025-2-1', more: 'x' }])
})

test("a team's first month target is one row without a quarter", async () => {
  const phone = await walk('1003', '团队月度目标', '设置', '确定')
  await phone.sees('设置成功')
  // Takes the dates from the list's own last request, so the test holds in whichever month it
  // runs.
  const { startDate: startTime, endDate: endTime } = lastSent(phone, 'selectDepartmentTarget')
  expect(sentList(phone, 'setDepartmentTarget', 'departmentTargetList')).toMatchObject([
    { type: 1, num: null, flag: 1, startTime, endTime },
  ])
})

test('the managed ids travel down, a team leads no further, and an empty list closes its screen', async () => {
  const phone = await walk('1000', '成都', '团队月度目标', '武侯店', '武侯一队')
  await phone.idle()
  // The top screen is still the store's after its team was tapped. `niandu` was handed down from
  // the hub and stays the city's id, although the screen shows a store.
  expect(topScreen.value?.options).toMatchObject({ deptName: '武侯店', niandu: '601' })
  phone.back()
  await phone.sees('青羊店')
  await phone.idle()
  // Replaces the reply with an empty list, on which the newly opened screen has to close again.
  phone.answerWith('selectDepartmentTarget', { hashMapList: [] })
  await phone.tap('青羊店')
  await phone.sees('没有更多啦！')
  expect(topScreen.value?.options.deptName).not.toBe('青羊店')
})
