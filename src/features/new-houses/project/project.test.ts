/*
 * Tests whom an agent can call about a project, and how the project's page behaves when panoramas
 * arrive late or the report officer is missing. The first test calls contactsOf directly, the
 * others drive the page on a simulated phone.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../../test/phone'
import { contactsOf } from './project'

test('the last manager of a type is the contact, and a free agent gets none of the channel', () => {
  const person = (name: string, type: number) => ({ name, type, phoneNumber: '1' })
  const project = {
    newHouseMangerList: [person('经理', 2), person('前任', 1), person('专员', 1), person('总监', 3)],
    agentList: null,
    channelName: '驻场',
    channelPhone: '2',
  }
  // 专员 replaces 前任 as the later one of type 1, and 总监 has a type that is not asked for.
  expect([4, 5].map((type) => contactsOf(project, type).map(({ name }) => name))).toEqual([
    ['专员', '驻场', '经理'],
    ['专员', '经理'],
  ])
})

test('panoramas that come after the project join its gallery', async () => {
  const phone = await startPhone({ as: '1005' })
  // Holds the answer back so that the page first shows the project's own six pictures; the
  // panorama then makes seven.
  const release = phone.hold('getAerialPhotographyRecord')
  phone.open('newDetail', { newHouseId: 108 })
  await phone.sees('1/6')
  release()
  await phone.sees('全景图')
  await phone.sees('1/7')
})

test('a project without a report officer takes no report', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('newDetail', { newHouseId: 108 })
  await phone.tap('报备客户')
  await phone.sees('该楼盘还未设置报备负责人，请联系客发设置！')
  await phone.tap('联系客发')
  await phone.sees('还没有相关人员哦')
})
