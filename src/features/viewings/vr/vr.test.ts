/*
 * Follows VR tasks on the phone from the list to the server's records. One test searches, takes,
 * marks and cancels a task, the other creates one through the house picker after a first refusal.
 */
import { expect, test } from 'vitest'
import { mainCity } from '@/api/codes/places'
import { vrTaskStates } from '@/api/codes/viewings'
import { vrTasks } from '../../../../server/common/records/keys'
import { listings } from '../../../../server/common/records/listings'
import { startPhone } from '../../../../test/phone'

test('a search reloads only the tab in sight; a taken task is marked and cancelled', async () => {
  const phone = await startPhone({ as: '1001' })
  const task = vrTasks.find((one) => one.status === vrTaskStates.public)!
  const { propertyNo } = listings.the(task.houseId)
  phone.open('vrTaskList')
  await phone.type('请输入小区名或房源编号', propertyNo)
  await phone.sees('已预约1套房')
  // Opening the list requests the three states 2, 0 and 1. The search adds a single request, for
  // state 2, which is the tab in sight.
  expect(phone.requests('getVrTaskList').map(({ data }) => data.status)).toEqual(['2', '0', '1', '2'])

  await phone.tap('我拍')
  await phone.sees('tips：暂无经纪人预约拍摄任务哦')
  await phone.idle()
  await phone.tap('待拍摄')
  await phone.tap('操作')
  await phone.tap('经纪人未陪同拍摄')
  await phone.sees('-未陪同')
  await phone.tap('操作')
  await phone.tap('取消任务')
  await phone.tap('确定')
  await phone.sees('tips：点击右上角按钮可创建拍摄任务哦')
  // Cancelling leaves the record in place but hidden, still with the mark made before.
  expect(task).toMatchObject({ isAccompany: -1, hidden: true })
})

test('the picker searches when it is asked to, and stays open until the task exists', async () => {
  const phone = await startPhone({ as: '1001' })
  // The listing must have no task yet, so that the one found at the end is new.
  const { id, propertyNo } = listings.find((one) => one.cityId === mainCity && !vrTasks.find((task) => task.houseId === one.id))!
  const search = '请输入小区名/房源编号/房东号码'
  phone.open('vrTaskList')
  await phone.tap('创建')
  await phone.type(search, propertyNo)
  // Typing alone must not send a request; only the explicit search does.
  expect(phone.requests('getHouseForSelectNew')).toEqual([])
  await phone.search(search)

  phone.refuse('saveVrTask', '稍后再试')
  await phone.tap(propertyNo)
  await phone.tap('确定')
  await phone.sees('稍后再试')
  phone.mend('saveVrTask')
  // The house can be tapped again because the refusal left the picker open.
  await phone.tap(propertyNo)
  await phone.tap('确定')
  await phone.misses('按小区创建')
  expect(vrTasks.all().at(-1)).toMatchObject({ houseId: id, status: 0 })
})
