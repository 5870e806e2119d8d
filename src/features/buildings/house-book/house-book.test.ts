/*
 * Plays the house book, the listing archive and the menu on a test phone. The checks look at the
 * requests that went out and at the stack of open screens, not only at the text shown. Listings
 * and menu entries are looked up in the server's own tables, so the tests follow the data there.
 */
import { expect, test } from 'vitest'
import { addressOf } from '@/runtime/navigation/names'
import { openLink, openScreens } from '@/runtime/navigation/stack'
import { menu } from '../../../../server/common/menus/menus'
import { employees } from '../../../../server/common/people/people'
import { listings } from '../../../../server/common/records/listings'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { startPhone } from '../../../../test/phone'

test('the filters go out together, and 重置 sends nothing until 确定', async () => {
  const phone = await startPhone({ as: '1005' })
  // Answers the latest list request, even if these taps sent none. The step with 重置 relies on
  // that: it gets the earlier request back.
  const asked = async (...texts: string[]) => {
    for (const text of texts) await phone.tap(text)
    await phone.idle()
    return phone.requests('getCurrentAreaHousesList').at(-1)!.data
  }
  phone.open('floorb')
  await phone.sees('1栋1单元101号')
  // Comparing the whole list proves two things: opening the screen asks once, and no filter key
  // goes along.
  expect(phone.requests('getCurrentAreaHousesList').map(({ data }) => Object.keys(data))).toEqual([['index', 'pageSize', 'cityId']])
  expect(await asked('区域', '盐市口', '确定')).toMatchObject({ firstAreaId: '', secondAreaId: '402' })
  // Choosing the whole district replaces the smaller area, so secondAreaId must be empty again.
  expect(await asked('盐市口', '青羊区', '确定')).toMatchObject({ firstAreaId: '302', secondAreaId: '' })
  await phone.type('请输入小区名称、业主名称、经纪人名称', '金沙')
  const narrow = { condition: '金沙', firstAreaId: '302', minSquare: '210', maxSquare: '', bedRoom: '3', bedroom: '3' }
  // 三室 is tapped twice and bedRoom is still 3: a second tap doesn't take the choice back.
  expect(await asked('建筑面积', '210平以上', '确定', '户型', '三室', '三室', '确定')).toMatchObject(narrow)

  expect(await asked('关联性', '重置')).toMatchObject(narrow)
  // A reset filter goes out as empty strings; its keys are not dropped.
  expect(await asked('确定')).toMatchObject(Object.fromEntries(Object.keys(narrow).map((key) => [key, ''])))
})

// The last case shows that 他售 outweighs the trade: a sale opens rentHouse, with two more options.
test.each([
  ['有效', '出售', 'secondDetailNew', {}],
  ['有效', '出租', 'rentHouse', {}],
  ['他售', '出售', 'rentHouse', { isOperation: '出售', DHouseId: expect.any(String) }],
])('an archived listing that is %s and %s opens %s alone', async (status, trade, name, options) => {
  const phone = await startPhone({ as: '1005' })
  const listing = listings.find((one) => one.tradeStatus === status && one.tradeType === trade)!
  phone.open('houseHistoryArchives', { DHouseId: listing.houseId })
  await phone.tap(`房源编号：${listing.propertyNo}`)
  // The last two screens are compared, so a second screen opened on top of the first would fail
  // the test.
  const opened = openScreens.value.slice(-2).map(({ address, options }) => ({ address, options }))
  expect(opened).toEqual([
    expect.objectContaining({ address: addressOf('houseHistoryArchives').address }),
    { address: addressOf(name).address, options: { id: String(listing.id), ...options } },
  ])
})

test('the menu opens a room that has facts', async () => {
  const phone = await startPhone({ as: '1005' })
  openLink(menu('second', employees.the(mainAgent)).find(({ desc }) => desc === '房间详情')!.routerPath)
  await phone.sees(/\d室\d厅/)
})
