/*
 * Drives the matching and intention screens through a simulated phone and checks both what is on
 * the screen and what was sent. `openWith` gives each test a customer without intentions, so that
 * the counts below start at none. The tests then cover filters and search across both tabs,
 * choosing and showing houses, and a tap on a row of the former tab. The steps within a test build
 * on each other: filters set early are still expected in the last requests.
 */
import { expect, test } from 'vitest'
import { customerTrades } from '@/api/codes/customers'
import { customers, intentions, intentionsOf } from '../../../../server/common/records/customers'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { startPhone } from '../../../../test/phone'

/** A buyer who has no intentions yet. */
async function openWith(screen: 'matchCustomerHouse' | 'customerDtail') {
  const phone = await startPhone({ as: '1005' })
  const { id } = customers.find((one) => one.employeeId === mainAgent && one.trade === customerTrades.buy)!
  for (const intention of intentionsOf(id)) intentions.remove(intention.id)
  phone.open(screen, { customerId: id })
  await phone.idle()
  return { phone, id }
}

test('each filter adds its own keys; they and the search hold for both tabs', async () => {
  const { phone, id } = await openWith('matchCustomerHouse')
  const base = { pageSize: '10', index: '1', customerId: String(id), cityId: '35' }
  // Taps the texts in turn and answers the latest request for second-hand matches; without a text,
  // that of the first load. Once the tab is 新房 its answer is out of date, hence `asked` below.
  const after = async (...taps: string[]) => {
    for (const text of taps) await phone.tap(text)
    await phone.idle()
    return phone.requests('selectAllHouseResourceNewCustomer').at(-1)!.data
  }
  expect(await after()).toEqual(base)
  // Choosing 全部 sends both bounds as "", whereas an untouched filter sends no keys.
  expect(await after('价格', '全部', '确定')).toEqual({ ...base, searchPriceMin: '', searchPriceMax: '' })
  await after('价格', '1千以下')
  expect([...document.querySelectorAll('.choice-list [aria-current="true"]')].map((one) => one.textContent)).toEqual(['1千以下'])
  expect(await after('确定')).toMatchObject({ searchPriceMin: '0', searchPriceMax: '1000' })
  await phone.sees('暂无“匹配房源”相关内容')
  const anyPrice = { ...base, searchPriceMin: '0', searchPriceMax: '9999999' }
  // 重置 applies at once, without 确定, and leaves 0 to 9999999 instead of removing the keys. That is
  // why `anyPrice` is the base from here on.
  expect(await after('价格', '重置')).toEqual(anyPrice)
  expect(await after('区域', '锦江区', '确定')).toEqual({ ...anyPrice, areaId: '301' })
  await phone.tap('区域')
  await phone.tapOn('.area-columns > div + div button', 1)
  await after('确定', '房型', '套三', '确定', '更多', '200㎡以上', '确定')
  // The closing panel has a button of the same name.
  await phone.misses('重置')
  // Confirmed without picking anything, this filter still adds `matchPercentage: '1'`.
  await after('匹配度', '确定')

  await phone.tap('搜索房源')
  await phone.search('搜索')
  await phone.sees('请输入搜索关键词')
  // The spaces around the words must not reach the request, which is expected to carry the bare
  // text.
  await phone.type('搜索', ' 无此楼盘 ')
  await after('新房')
  await phone.sees('没有搜索到无此楼盘相关内容')
  const narrowed = {
    areaId: '301',
    secondAreaId: '401',
    bedRoomNumber: '3',
    searchSquareMin: '200',
    searchSquareMax: '',
    matchPercentage: '1',
  }
  const asked = () => phone.requests('getHouseByCustomerldAndRequires').at(-1)!.data
  expect(asked()).toEqual({ ...anyPrice, ...narrowed, searchCondition: '无此楼盘' })
  // 取消 ends the search alone: `searchCondition` goes, the filters stay.
  await after('取消')
  expect(asked()).toEqual({ ...anyPrice, ...narrowed })
})

test('houses become intentions, are shown once, and are counted in the detail', async () => {
  const { phone, id } = await openWith('customerDtail')
  const chosen = () => document.querySelectorAll('.house-match[aria-checked="true"]').length
  // Waits for the number of chosen houses in sight, `then`, as the mark follows only after the
  // request.
  const select = async (row: number, then: number) => {
    await phone.tapOn('.house-match', row)
    await phone.tap('确定')
    await phone.until(() => chosen() === then, `${then} are chosen`)
  }
  await phone.tap('意向房源')
  await phone.tap('添加')
  await select(0, 1)
  await phone.tap('新房')
  await phone.idle()
  await select(0, 1)
  await select(1, 2)
  // The second tap on row 0 takes it back, so 2 falls to 1 and the delete request checked below
  // goes out.
  await select(0, 1)
  expect(phone.requests('deleteNewByPrimaryKey')[0]!.data.customerId).toBe(String(id))
  phone.refuse('insertNewSelective', '该楼盘已下架')
  // The refused house must not count: row 1 alone stays chosen.
  await select(2, 1)
  await phone.sees('该楼盘已下架')
  expect(chosen()).toBe(1)

  phone.back()
  await phone.tap('未带看')
  await phone.tap('确定')
  await phone.tap('已带看')
  await phone.sees('该房源已被带看，请勿重复操作！')
  // One request in all shows that the second attempt was stopped before sending.
  expect(phone.requests('updateSelectSelective').map(({ data }) => data.cishStatus)).toEqual(['0'])
  expect(intentionsOf(id).map(({ kind, status }) => [kind, status])).toEqual([
    ['second', 1],
    ['new', 0],
  ])
  phone.back()
  await phone.sees(/意向套数\n2套/)
})

test('a house that was tapped before those of the other kind took its place becomes an intention all the same', async () => {
  const { phone, id } = await openWith('matchCustomerHouse')
  await phone.sees('元/㎡')
  // Holds back the new houses until `others()` is called, so the tap below hits a second-hand row
  // while the tab already says 新房.
  const others = phone.hold('getHouseByCustomerldAndRequires')
  await phone.tap('新房')
  await phone.tapOn('.house-match', 0)
  others()
  await phone.idle()
  // By now no row has the tapped id and kind, so `confirmed` falls back to the tapped house
  // itself.
  await phone.tap('确定')
  await phone.until(() => intentionsOf(id).length === 1, 'it is one')
  expect(intentionsOf(id)[0]!.kind).toBe('second')
})
