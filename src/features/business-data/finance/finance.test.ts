/*
 * Drives the company finance screens end to end on a simulated phone: the company list, the
 * balance and monthly breakdowns, and the records behind a category. Each test starts its own
 * phone, prepares replies for named operations, opens a screen by its short name, then checks what
 * is shown and what was requested. Replies must be in place before the screen that asks for them
 * opens. The pickers are replaced for the whole file, so tapping one answers at once with a fixed
 * choice.
 */
import { expect, test, vi } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import * as questions from '@/runtime/questions'
import { store } from '@/store/fields'
import { answering, texts } from '../../../../test/dashboards'
import { startPhone } from '../../../../test/phone'

// Tapping the month leads straight to February 2024, a leap month, which lets the third test check
// that the period ends on the 29th.
vi.spyOn(questions, 'pickMonth').mockResolvedValue('2024-02')
const pick = vi.spyOn(questions, 'pick').mockResolvedValue([{ value: 1, text: '西昌' }])

const company = { companyId: 504, companyName: '西昌邛海', cityId: 1 }

// The city picked by the mock is 1, while the user starts in 54. The list must therefore lose the
// companies of other cities, and the search typed afterwards must still carry the picked city.
test('only the head office chooses a city, whose companies are then searched', async () => {
  const phone = await startPhone({ as: '1000' })
  Object.assign(store, { userCityId: 54, cityName: '总部' })
  phone.answerWith('getAllCity', [
    { id: 900, cityName: '四川', allSon: [{ id: 1, cityName: '西昌' }] },
    { id: 54, cityName: '总部' },
  ])
  phone.open('companydata')
  await phone.tap('总部')
  // The picker opens on the user's own city, before the mocked answer replaces it.
  expect(pick.mock.lastCall![1]!.value![0]).toBe(54)
  await phone.misses('成都锦江')
  await phone.sees('西昌邛海')
  expect(phone.shows('.company-city')).toBe(false)
  await phone.type('公司', '没有这家')
  await phone.sees('暂无成员')
  expect(phone.requests('getCompanyInfoByEmId').at(-1)!.data).toMatchObject({ cityId: '1', searchText: '没有这家', needCityId: 'true' })
})

test('the balance is added exactly; its categories explain themselves and open nothing', async () => {
  const phone = await startPhone({ as: '1000' })
  answering(phone, 'getCompanyPropertyProfitDetails', {
    propertyList: [
      { describe: '银行存款', amount: 1 },
      { describe: '长期投资', amount: 0.005 },
    ],
    liabilitiesList: [{ describe: '应付账款', amount: 3 }],
  })
  phone.open('companyDetail', { id: 504, name: '西昌邛海', cityId: 1 })
  await phone.tap('资产负债')
  await phone.tap('银行存款')
  expect(phone.screen).toBe('/pages/data/company/detailList')
  // 1 + 0.005 is 1.005, which must show as 1.01; a binary float holds it slightly lower and would
  // give 1.00. The remainder, 1.005 - 3 = -1.995, shows as -2.00.
  expect(texts('.company-balance .figure')).toEqual(['1.01', '3.00', '-2.00'])
  await phone.tap('长期投资说明')
  await phone.sees('不属于其他类别的款项')
})

test('a category opens on its trade and on the month shown, in the company’s city; its explanation opens nothing', async () => {
  const phone = await startPhone({ as: '1000' })
  // Lines come back for February 2024 alone, so the first month shown is empty and the category
  // can appear only once the month has been picked.
  answering(phone, 'getCompanyRealProfitDetails', ({ mouthDate }) => ({
    propertyList: mouthDate === '2024-02' ? [{ describe: '二手实收佣金', amount: 8 }] : [],
  }))
  answering(phone, 'getReceivedCompanyTransactionReport', {
    list: [
      { id: 5, transactionNo: 'CJ5', amount: 8 },
      { id: 6, transactionNo: 'CJ6', dealType: 1, costStatus: 3 },
    ],
  })
  phone.open('companydetailList', { type: 2, ...company })
  await phone.sees('还没有实收款项哦')
  await phone.tapOn('.finance-dates')
  await phone.tap('二手实收佣金说明')
  await phone.tap('我已知晓')
  expect(phone.screen).toBe('/pages/data/company/detailList')

  await phone.tap('二手实收佣金')
  await phone.sees('CJ5')
  expect(texts('.row-card')[0]).toBe('CJ5金额8元')
  // Matching against an array also fixes its length, so tapping the explanation must not have sent
  // a request of its own. The values are strings because they are read back as sent.
  expect(phone.requests('getReceivedCompanyTransactionReport').map(({ data }) => data)).toMatchObject([
    { companyId: '504', cityId: '1', needCityId: 'true', dealType: '2', startDate: '2024-02-01', endDate: '2024-02-29' },
  ])

  // CJ5 has no deal type and opens the second-hand report with an empty cost status; CJ6 has deal
  // type 1 and opens the new-house report with its status 3. Going back after each puts the list
  // on top again for the next tap.
  for (const [number, address, options] of [
    ['CJ5', '/pages/transactionReport/newHouseList/secondReportDetail/secondReportDetail', { id: '5', costStatus: '' }],
    ['CJ6', '/pages/transactionReport/newHouseList/newReportDtail', { id: '6', costStatus: '3' }],
  ] as const) {
    await phone.tap(number)
    await phone.until(() => phone.screen === address, `${number} is open`)
    expect(topScreen.value!.options).toEqual(options)
    phone.back()
  }
})

test('the refusal of a tab that has been left says nothing', async () => {
  const phone = await startPhone({ as: '1000' })
  // Replaced when the request for deal type 2 arrives, so that the test decides when that reply
  // comes.
  let refuse = () => {}
  phone.answer('getReceivedCompanyTransactionReport', ({ url }) => {
    const ofSales = new URL(url).searchParams.get('dealType') === '2'
    const refusal = { responseCode: 500, responseMessage: '系统维护中' }
    if (ofSales) return new Promise((resolve) => (refuse = () => resolve(Response.json(refusal))))
    return Promise.resolve(Response.json({ responseCode: 200, data: [{ id: 5, transactionNo: 'CJ5' }] }))
  })
  phone.open('financeList', { describe: '二手实收佣金', ...company })
  await phone.tap('租赁')
  await phone.sees('CJ5')
  // Refusing only after the rows of the other tab are visible makes the late reply belong to a tab
  // already left. The wait for idleness then gives a message the chance to appear before its
  // absence is checked.
  refuse()
  await phone.idle()
  expect(phone.text).not.toContain('系统维护中')
})

test('an application shows its facts without the ids, and heading and kind alone where they are no object', async () => {
  const phone = await startPhone({ as: '1000' })
  const facts = JSON.stringify({ employeeId: 7, 金额: '9元', 薪资单id的集合: '[1]' })
  // The position in the array serves as treat, so 0, 1 and 2 show as 报销, 休假 and 出差申请 although
  // every row has the type 报销. The second showData parses to an array and the third does not parse
  // at all; both rows keep only heading and kind.
  answering(phone, 'getCompanyPropertyTypeDetails', {
    list: [facts, '["a"]', '{'].map((showData, treat) => ({ description: '申请', type: '报销', treat, showData })),
  })
  phone.open('financeList', { describe: '报销', ...company })
  await phone.sees('出差申请')
  expect(texts('.row-card')).toEqual(['申请金额：9元申请类型：报销', '申请申请类型：休假', '申请申请类型：出差申请'])
  expect(texts('.tab-heads')).toEqual([])
})
