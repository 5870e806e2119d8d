/*
 * Drives the areas screen on a simulated phone, to check the paging of a search and the way from
 * an application turned back to the unfinished estates.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../../test/phone'

test('a search starts at page 1 of the list in sight, and keeps its text on later pages', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('houseKeeper1')
  await phone.sees('春熙路片区')
  // Moves the list past its first page, so that a search carrying on from there would be noticed.
  await phone.scrollToEnd()
  await phone.sees('桐梓林片区')
  await phone.type('请输入区域名/区域负责人/小区名进行搜索', '片区')
  await phone.tap('搜索')
  await phone.idle()
  await phone.scrollToEnd()
  await phone.idle()
  const searches = phone.requests('getAllMaintenanceArea').filter(({ data }) => data.searchName === '片区')
  expect(searches.map(({ data }) => [data.index, data.state])).toEqual([
    ['1', undefined],
    ['2', undefined],
  ])
})

test('an application that is turned back leads to the estates that are to be completed', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('houseKeeper1')
  await phone.type('请输入区域名/区域负责人/小区名进行搜索', '金沙')
  await phone.tap('搜索')
  // The list from before the search has to be gone, so that the button tapped next belongs to a
  // found area.
  await phone.misses('春熙路片区')
  await phone.tap('申 请')
  await phone.tap('我的')
  await phone.sees(/区域名：\n金沙片区/)
  await phone.tap('提交申请', 0)
  await phone.sees('小区资料未完善')
  await phone.sees(/金沙雅居[^]*信息未完善/)
})
