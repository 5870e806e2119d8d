import { expect, test } from 'vitest'
import type { HouseListRow } from '@/features/house-lists'
import { startPhone } from '../../../test/phone'

test('a row opens its listing; what could not be loaded can be tried again or left', async () => {
  const phone = await startPhone({ as: '1005' })
  const rows: HouseListRow[] = []
  phone.answer('request.searchHouseNew', async (request) => {
    const reply = (await (await phone.server.fetch(request)).json()) as { data: { list: HouseListRow[] } }
    rows.push(...reply.data.list)
    return Response.json(reply)
  })
  phone.open('houseNew')
  phone.refuse('getHouseDetailInfoById', '该房源不存在或已被删除')
  await phone.tapOn('.listing-card')
  await phone.sees('该房源不存在或已被删除')
  await phone.tap('返回')
  expect(phone.screen).toBe('/pages/houseNew/houseNew')

  await phone.tapOn('.listing-card')
  await phone.sees('该房源不存在或已被删除')
  phone.mend('getHouseDetailInfoById')
  await phone.tap('重新加载')
  await phone.sees('房源信息')
  const [{ estateName, propertyNo, sellPrice, employeeName }] = rows as [HouseListRow]
  for (const shown of [estateName, propertyNo, `${sellPrice}`, employeeName || '公盘']) expect(phone.text).toContain(shown)
})
