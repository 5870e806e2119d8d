/*
 * Checks the list screen with its two tabs through a simulated phone: searching, filtering, prices
 * and refreshing. Most checks read the last query sent, since a filter counts only if it reaches
 * the server.
 */
import { expect, test } from 'vitest'
import { shops } from '../../../../server/features/commercial/commercial'
import { startPhone } from '../../../../test/phone'

test('each tab shows and keeps its own search and filters', async () => {
  const phone = await startPhone({ as: '1005' })
  const last = (name: 'getAllShopResource' | 'getAllBuildingResource') => phone.requests(name).at(-1)!.data
  phone.open('shopMange')
  for (const text of ['排序', '价格低到高', '交易类型', '出租']) await phone.tap(text)
  await phone.type('搜索商铺名称或房源编号', '春熙')
  await phone.tap('搜索')
  await phone.tap('写字楼')
  expect(phone.text).not.toContain('价格低到高')
  for (const text of ['排序', '面积大到小']) await phone.tap(text)
  await phone.idle()
  expect(last('getAllShopResource')).toMatchObject({ searchName: '春熙', tradeType: '出租', order: 'priceFloorHigh ', stateShop: '' })
  expect(last('getAllBuildingResource')).toMatchObject({ searchName: '', tradeType: '', order: 'squareMaxMin', room: '' })
  // Both send the 4 fields of the query and 12 common unused keys. Shops add 7 unused keys of
  // their own and offices 5, hence the difference of 2.
  expect([last('getAllShopResource'), last('getAllBuildingResource')].map((query) => Object.keys(query).length)).toEqual([26, 24])
  await phone.tap('商铺')
  await phone.sees('价格低到高')
})

test('every choice can be taken back', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('shopMange')
  for (const [filter, choice] of [
    ['区域', '锦江区'],
    ['交易类型', '出售'],
    ['排序', '面积大到小'],
  ] as const) {
    await phone.tap(filter)
    await phone.tap(choice, 0)
    // The filter now bears the name of the choice.
    await phone.tap(choice, 0)
    // Taking a choice back has to send an empty value again, not leave the former one in force.
    await phone.tap('不限')
  }
  await phone.idle()
  expect(phone.requests('getAllShopResource').at(-1)!.data).toMatchObject({ areaId: '', tradeType: '', order: '' })
})

test('a shop that is sold or let tells both its prices, in the list and in its detail', async () => {
  const phone = await startPhone({ as: '1005' })
  const shop = Object.assign(shops.all()[0]!, { tradeType: '租售', sellPrice: 1465, rentPrice: 18600, rentPriceUnit: '元/季' })
  phone.open('shopMange')
  // The listing's number narrows the list to this shop, so that the card tapped below is its card.
  await phone.type('搜索商铺名称或房源编号', shop.propertyNo)
  await phone.tap('搜索')
  await phone.sees(/1,465\n万元\n18,600\n元\/季/)
  await phone.tapOn('.commercial-card')
  await phone.sees(/售价\n1,465万元\n租价\n18,600元\/季/)
})

test('the way back from a detail refreshes all the rows that were loaded', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('shopMange')
  await phone.sees('录入：')
  await phone.scrollToEnd()
  await phone.idle()
  await phone.tapOn('.commercial-card')
  await phone.sees('基本商铺信息')
  // Changed on the server while the detail is open, so the new text can only come from rows that
  // are asked for again.
  for (const shop of shops.all()) shop.finish = '新装修'
  phone.back()
  await phone.sees('新装修')
  // Pages 1 and 2 come from opening and scrolling, the second pair from the way back.
  expect(phone.requests('getAllShopResource').map(({ data }) => `${data.index} of ${data.pageSize}`)).toEqual([
    '1 of 20',
    '2 of 20',
    '1 of 20',
    '2 of 20',
  ])
  await phone.scrollToEnd()
  await phone.sees('我也是有底线的')
})
