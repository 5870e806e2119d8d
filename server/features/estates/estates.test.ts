/*
 * Tests the estate features through requests to a freshly seeded server, and looks into the tables
 * where an answer would not tell enough. The tests log in under several accounts, since much of
 * what they check is who may do what. Estates and departments are found by their seeded names, so
 * renaming one in the seeds breaks the tests that use it.
 */
import { beforeEach, expect, test } from 'vitest'
import { freshServer, sendFile } from '../../../test/ask'
import { applications } from '../../common/approvals/applications'
import { departments } from '../../common/departments/organisation'
import { maintenanceAreas, proposers } from './areas/areas'
import { careOf, estates, houseModelsOf, ridgepolePlates, ridgepolesOf } from './estates'

let server: ReturnType<typeof freshServer>
// `void` keeps the hook from returning the assigned value; Vitest would call a returned function
// as cleanup.
beforeEach(() => void (server = freshServer()))

const named = (name: string) => estates.find((one) => one.name === name)!
const dept = (name: string) => departments.find(({ deptName }) => deptName === name)!.id

/**
 * Numbers are sent as texts here, and the zeros are deliberate values: a car park count of 0 must
 * pass as filled in.
 */
const buildingFacts = {
  buildDate: '1985',
  close: '是',
  used: '是',
  afforestRate: '30',
  floor: '9',
  architecture: '9',
  cubage: '2',
  carport: '是',
  undergroundCarport: '0',
  floorCarport: '0',
}
const propertyFacts = {
  propertyName: '新物业',
  propertyPhone: '1',
  waterType: '民用',
  electricityType: '商用',
  waterPrice: '5~10',
  electricPrice: '1',
  carportPrice: '1',
  propertyPrice: '1',
  monitoring: '否',
}
const developerFacts = { developers: '蜀锦置业', getLandDate: '1983', deliveryDate: '1986年' }
/**
 * What a seeded estate without building facts still lacks. It has its basics and a first picture
 * already.
 */
const missingFacts = { ...buildingFacts, ...propertyFacts, ...developerFacts }

test('an estate is complete when all five steps are, and both details tell the same facts', async () => {
  const { ask, headers } = await server.login('1005')
  // Reads the first estate of the list, so the test relies on the newly saved one standing there.
  const write = async () => (await ask<{ list: { write: number }[] }>('getEstateAllByEmployeeId')).data.list[0]!.write
  await ask('saveEstate', { areaId: 301, addr: '锦江区', name: '水井坊' })
  const { id } = named('水井坊')
  const basics = {
    address: '东大',
    site: '东大街1号',
    community: '春熙路社区',
    type: '["住宅"]',
    label: '[]',
    longitude: 104,
    latitude: 30,
  }
  // Four of the five steps, sent one after the other; the picture uploaded below is the fifth and
  // moves `write` from 1 to 2.
  for (const step of [basics, buildingFacts, propertyFacts, developerFacts]) await ask('saveEstate', { id, ...step })
  expect(await write()).toBe(1)
  await sendFile(server, 'second/estate/uploadFile', 'a.png', headers, { form: { estateId: id, remark: '效果图' } })
  expect(await write()).toBe(2)

  // The price gains its unit and the car park text "0" comes back as a number.
  expect((await ask('getEstateById', { id })).data).toMatchObject({
    propertyName: '新物业',
    waterPrice: '5~10元/吨',
    floorCarport: 0,
    type: '住宅',
  })
  expect((await ask('getEstateDetailInfoByEstateId', { estateId: id })).data).toMatchObject({
    propertyId: [{ name: '新物业' }],
    developersId: [{ name: '蜀锦置业' }],
    houseType: ['住宅'],
    photoUrl: [{ categoryCnName: '环境' }],
  })
})

test.each([
  [{ alias: '改了', waterPrice: '五块' }, '水费格式不正确'],
  [{ alias: '改了', name: '锦江华庭' }, '该小区已存在'],
])('%j is refused, and changes nothing', async (facts, responseMessage) => {
  const { ask } = await server.login('1005')
  // A copy is needed: rows are changed in place, so the row compared with itself would always be
  // equal. The valid `alias` sent along would show up if fields were written before all were
  // checked.
  const before = structuredClone(named('春熙阁'))
  expect(await ask('saveEstate', { id: before.id, ...facts })).toMatchObject({ responseMessage })
  expect(estates.get(before.id)).toEqual(before)
})

test('an estate has one keeper at each layer, only heads share it out, and leaving a store ends the care of its team', async () => {
  const [manager, agent] = [await server.login('1000'), await server.login('1005')]
  const estateId = named('春熙阁').id
  expect(await manager.ask('addMaintainEstate', { deptId: dept('武侯店'), estateId, layer: 1 })).toMatchObject({
    responseMessage: '锦江店已经在维护该小区',
  })
  expect(await manager.ask('delMaintainEstate', { deptId: dept('武侯店'), estateId, layer: 2 })).toMatchObject({ responseCode: 500 })
  expect(await agent.ask('delMaintainEstate', { deptId: dept('锦江店'), estateId, layer: 1 })).toMatchObject({
    responseMessage: '没有该部门的权限',
  })

  // `specialId` names the store that loses the estate, though `deptId` is another one. Ending
  // layer 1 must clear layer 2 as well, and afterwards no team can take the estate until a store
  // has it.
  await manager.ask('delMaintainEstate', { deptId: dept('武侯店'), specialId: dept('锦江店'), estateId, layer: 1 })
  expect([careOf(estateId, 1), careOf(estateId, 2)]).toEqual([undefined, undefined])
  expect(await manager.ask('addMaintainEstate', { deptId: dept('锦江一队'), estateId, layer: 2 })).toMatchObject({
    responseMessage: '该小区不在本店的店对盘中',
  })
})

test('a main house type is marked in the list of types, and counted for its team', async () => {
  const { ask } = await server.login('1003')
  const estateId = named('锦江华庭').id
  const { id, countF } = houseModelsOf(estateId)[0]!
  const count = async () =>
    (await ask<{ relevanceModel: number }[]>('getLeaderTeamPlate', { deptId: dept('锦江店') })).data[0]!.relevanceModel
  // The count rises by exactly one only if the chosen type was not a main one before, which the
  // seeds must grant.
  const before = await count()
  await ask('saveTeamModelPlate', { estateId, houseModelId: id })
  expect(await count()).toBe(before + 1)
  expect((await ask('getHouseModelByEstateId', { estateId, houseModel: countF })).data).toContainEqual(
    expect.objectContaining({ id, checked: true }),
  )
})

test.each([
  [1, 3],
  [2, 4],
])('a group is filed only with complete estates; the decision %i leaves it in state %i', async (status, state) => {
  const [deputy, owner] = [await server.login('1002'), await server.login('1004')]
  // One building from each of two estates, so that filing depends on the facts of both.
  const ridgepoleIds = ['春熙阁', '金沙雅居'].map((name) => ridgepolesOf(named(name).id)[0]!.id)
  await deputy.ask('saveRidgepolePlate', { name: '新组', ridgepoleIds })
  // This is the stored row itself, so the last check sees what later requests assign to it.
  const group = ridgepolePlates.find(({ name }) => name === '新组')!
  // The handler reads only the `id`; the state it sets does not come from the `status` sent.
  await owner.ask('applyRidgepolePlate', { id: group.id, status: 4 })
  // Status 1 is the free state, so the request passes the first check and is refused because the
  // deputy is not in the applicant's department.
  expect(await deputy.ask('updateRidgepolePlate', { id: group.id, status: 1 })).toMatchObject({
    responseMessage: '该组对盘不是您的部门申请的',
  })

  const filing = { ridgepoleAreaId: group.id, firstApprovalId: (await owner.ask<{ id: number }>('getDeputyGeneralManager')).data.id }
  expect(await owner.ask('maintainPlateApply', filing)).toMatchObject({ responseMessage: '请先完善小区信息' })
  await owner.ask('saveEstate', { id: named('金沙雅居').id, ...missingFacts })
  await owner.ask('maintainPlateApply', filing)
  // The group is in review after filing, and `changeable` then refuses even the store that owns
  // it.
  expect(await deputy.ask('deleteRidgepolePlate', { ridgepolePlateId: group.id })).toMatchObject({ responseCode: 500 })

  await deputy.ask('maintainPlateApplyProcessOrReject', { processApplyId: applications.all().at(-1)!.id, step: 1, status })
  // The applicant stays in `deptId3` whichever way the decision goes.
  expect(group).toMatchObject({ status: state, deptId3: dept('春熙加盟店') })
})

test('an area is submitted once its estates and buildings are complete, and who is passed becomes their expert', async () => {
  const { ask } = await server.login('1005')
  const estate = named('金沙雅居')
  const maintenanceAreaId = maintenanceAreas.find(({ estateIds }) => estateIds.includes(estate.id))!.id
  const apply = async () => (await ask('submitApplications', { maintenanceAreaId, state: 2 })).data
  // The calls run in order: the first application is taken, and the repeated one answers 0.
  expect([await apply(), await apply()]).toEqual([1, 0])

  const { id } = proposers.all().at(-1)!
  const submit = async () => (await ask('submitApplications', { maintenanceAreaId, maintenanceProposerId: id, state: 5 })).data
  // The answers tell what is missing: -1 while the estate lacks facts, -2 while one of its
  // buildings does, 1 once it is submitted.
  expect(await submit()).toBe(-1)
  await ask('saveEstate', { id: estate.id, ...missingFacts })
  const building = ridgepolesOf(estate.id)[0]!
  // Emptied directly in the stored row, so that the building is the only thing still incomplete.
  building.hotWaterPrice = ''
  expect(await submit()).toBe(-2)
  building.hotWaterPrice = '28'
  expect(await submit()).toBe(1)

  await server.app.request('http://x/practice/passArea', { method: 'POST', body: new URLSearchParams({ id: String(id), message: '欢迎' }) })
  expect((await ask('getApplicationsByEmployeeId')).data).toContainEqual(
    expect.objectContaining({ maintenanceProposerId: id, state: 3, message: '欢迎' }),
  )
  expect((await ask('getEstateById', { id: estate.id })).data).toMatchObject({ maintenanceEmployeeInfo: [{ deptName: '春熙加盟店' }] })
})

// The estate is the same for both accounts, so the 200 proves it is a centre estate and the 500
// can only come from the caller's department.
test.each([
  ['1009', 200],
  ['1005', 500],
])('%s asks for the visitors of a centre estate: %i', async (account, responseCode) => {
  const { ask } = await server.login(account)
  expect(await ask('getVisitorList', { estateId: named('春熙阁').id })).toMatchObject({ responseCode })
})
