/*
 * Runs the inspection of a listing through the server: its steps, papers, furniture, rooms,
 * owners, plan and reports. Tests take a listing at a given step from `atStep`, send requests as
 * one or more employees, and then look at the answer, at the rendered page or directly at the
 * stored records. Several tests are about who may see or change something, and about refused calls
 * that must leave no trace.
 */
import { beforeEach, expect, test } from 'vitest'
import { agencies } from '../../../src/api/codes/listings'
import { freshServer, sendFile } from '../../../test/ask'
import { atStep } from '../../../test/inspection-samples'
import { landlordsOf, listings, type HouseListing } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { careOf, estates, maintainPlates } from '../estates/estates'
import { houseScore } from '../listing/house-score'
import { openDays } from '../listing/listing-records'
import { findingsOf, furnitureOf, lossesOf } from './inspections'
import { gradeOf, questions } from './questions'
import { itemsOf, itemTypes, repairCompanies } from './repairs'

let server: ReturnType<typeof freshServer>
let agent: Awaited<ReturnType<typeof server.login>>
// Tests change records directly, such as `createBy` or `unilateralStatus`, so each one begins with
// a server and a login of its own.
beforeEach(async () => {
  server = freshServer()
  agent = await server.login('1005')
})

/**
 * Gives the HTML of a report page. Without a `header` the page is asked for with no login, as by
 * somebody outside; the agent's headers must be passed to be known as a colleague.
 */
const pageOf = async (path: string, { id }: HouseListing, header = {}) =>
  (await server.app.request(`http://x/api/agentWeb?params=${encodeURIComponent(JSON.stringify({ path, houseId: id, header }))}`)).text()
/**
 * Uploads a picture and gives its file id. The headers decide whose file it is, which the
 * furniture test relies on.
 */
const uploaded = async (headers = agent.headers) =>
  ((await (await sendFile(server, 'system/file/uploadFile', 'a.png', headers)).json()) as { data: { id: number } }).data.id

/**
 * Answers each question with the option at the same place, so every question needs at least three
 * options for the places 0 to 2.
 */
const answersAt = (place: number) => questions.map(({ id, options }) => ({ sqId: id, sqcId: options[place]!.id }))
/**
 * `company` and `item` are places in the lists, counted from 0, and not ids.
 */
const line = (houseId: number, company: number, item: number, decshpTimes: number) => ({
  decshpHouseId: houseId,
  deccsTypeId: itemTypes.of(itemsOf(repairCompanies.all()[company]!.id)[item]!.id),
  decshpTimes,
})
const priceStr = JSON.stringify({ showPrice: 12_000, showTotal: 123.45, tranPrice: 10_000, tranTotal: 111.5, negotiatedRatio: 10.72 })

// Each row pairs a step with the request that completes it.
test.each([
  [0, (houseId: number) => agent.ask('saveHouseInspectionReport', { houseId, url: 'https://x/report' })],
  [10, (houseId: number) => agent.ask('saveHouseTotalRatio', { houseId, priceStr })],
  [30, (secondHouseId: number) => agent.ask('postHouseAnwser', { secondHouseId, answerList: answersAt(0) })],
  [50, (houseId: number) => agent.ask('insertOrUpdateList', { params: [line(houseId, 0, 0, 1)] })],
])('the work of step %i moves on only a listing that stands there', async (own, work) => {
  // The same work is done on a listing at each of the seven steps. All calls succeed, but only the
  // listing at the step of that work goes on by 10: for 30 the result is 0, 10, 20, 40, 40, 50,
  // 60.
  const steps = [0, 10, 20, 30, 40, 50, 60]
  const some = steps.map((step) => atStep(step))
  for (const { id } of some) expect(await work(id)).toMatchObject({ responseCode: 200 })
  expect(some.map(({ processStatus }) => processStatus)).toEqual(steps.map((step) => (step === own ? step + 10 : step)))
})

test('the marketing plan is a step once a colleague has it made; an agency that was signed before its turn is passed over', async () => {
  const listing = atStep(20)
  // An anonymous visit shows the page but must not count as the step.
  await pageOf('/marketingPrograms', listing)
  expect(listing.processStatus).toBe(20)
  await pageOf('/marketingPrograms', listing, agent.headers)
  expect(listing.processStatus).toBe(30)

  // Signing the sole agency is step 40. It is done here while the listing stands at 30, so
  // finishing the grading leads straight to 50.
  listing.unilateralStatus = agencies.sole
  await agent.ask('postHouseAnwser', { secondHouseId: listing.id, answerList: answersAt(0) })
  expect(listing.processStatus).toBe(50)
})

test('seeded listings past a step have its record, and a grade that is their level', () => {
  for (const listing of listings.where(({ sellPrice }) => sellPrice > 0)) {
    const { titles, pricing, answers, plan } = findingsOf(listing)
    // A record is due once its step lies behind: at 30 there are titles and pricing, but neither
    // answers nor plan, because 30 > 30 fails.
    expect([titles, pricing, answers, plan].map(Boolean)).toEqual([0, 10, 30, 50].map((step) => listing.processStatus > step))
    // Without answers both sides are the same empty value, so only graded listings are really
    // compared.
    expect(answers && gradeOf(answers).level).toBe(answers && listing.level)
  }
})

test('the answers decide the level, and an open question is refused', async () => {
  const levels = await Promise.all([0, 1, 2].map((place) => agent.ask<{ level: string }>('getLevel', { answerList: answersAt(place) })))
  expect(levels.map(({ data }) => data.level)).toEqual(['A级', 'B级', 'C级'])
  // `slice(1)` leaves the first question open.
  expect(await agent.ask('getLevel', { answerList: answersAt(0).slice(1) })).toMatchObject({ responseMessage: '请先完成所有问题' })
})

test('the deed and the title investigation of an inspection are among the papers of its listing, until another takes their place', async () => {
  const listing = atStep(0)
  // Clears the papers the listing came with, so that later pictures and points come from this test
  // alone.
  await agent.ask('request.saveAttachment', { id: listing.id, propertyCertificateUrl: '[]' })
  // Stores a deed and gives its id, which the inspection then refers to.
  const deed = async (certificateNumber: string, url: string) =>
    (await agent.ask<number>('updateRecognizeEstateCertification', { certificateNumber, url, houseId: listing.id })).data
  // Saves one certificate with its deed and the uploaded file of the title investigation, then
  // reads the pictures and the score from the listing's detail.
  const inspect = async (propertyCertificateId: number, productionAdjustment: number) => {
    const facts = { houseId: listing.id, certificateStatus: '在手', mortgage: '无抵押', household: '有户口' }
    await agent.ask('savePropertyCertificateInfo', {
      propertyCertificateModels: [{ ...facts, propertyCertificateId, productionAdjustment }],
    })
    const { data } = await agent.ask<{ propertyCertificateUrl: string; houseScore: number }>('getHouseDetailInfoById', {
      houseId: listing.id,
    })
    return { pictures: JSON.parse(data.propertyCertificateUrl) as string[], score: data.houseScore }
  }
  // Taken after the papers were cleared; the 10 points below are therefore what the first
  // inspection adds.
  const before = houseScore(listing)
  const first = await inspect(await deed('川1号', 'https://x/1.png'), await uploaded())
  expect(first).toEqual({ pictures: ['https://x/1.png', expect.stringContaining('/files/')], score: before + 10 })
  const second = await inspect(await deed('川2号', 'https://x/2.png'), await uploaded())
  // The new deed has replaced the old one in first place, and the second picture must be the new
  // upload, not the earlier one.
  expect(second.pictures).toEqual(['https://x/2.png', expect.not.stringContaining(first.pictures[1]!)])
})

test('the inspection report shows what was found, and nothing of the owner or his papers', async () => {
  const listing = atStep(20)
  // Step 20 is past the title step, so the listing has `titles` whose holder and certificate
  // number can be looked for on the page.
  const { titles } = findingsOf(listing)
  const owner = { name: '欧阳业主', phone: '13900000001', idCard: '51010419850312001X', frontUrl: 'https://x/front.png' }
  await agent.ask('saveHouseOwnerInfo', { houseLandlords: [{ houseId: listing.id, ...owner }] })
  const page = await pageOf('/houseInspection', listing)
  // The findings must be there, otherwise an empty page would pass the check for secrets below.
  for (const text of [...furnitureOf(listing.id).map(({ name }) => name), ...lossesOf(listing.id).map(({ des }) => des)])
    expect(page).toContain(text)
  // Covers the owner just saved, the holder and number in the title, and the path under which
  // pictures of papers are served.
  for (const secret of [...Object.values(owner), titles![0]!.facts!.obligee!, titles![0]!.facts!.certificateNumber, '/pictures/paper/'])
    expect(page).not.toContain(secret)
})

test('the reports show the agent’s own prices, and the exact sum of his plan', async () => {
  const listing = atStep(50)
  await agent.ask('saveHouseTotalRatio', { houseId: listing.id, priceStr })
  // The `s` flag lets `.*` run over line breaks, so the two totals need only appear in this order.
  expect(await pageOf('/pricingReport', listing)).toMatch(/123\.45万.*111\.5万/s)

  await agent.ask('insertOrUpdateList', { params: [line(listing.id, 2, 0, 3), line(listing.id, 2, 1, 0)] })
  // The ">" before the sum ties it to the start of an element's text, so 126.40 would not pass.
  // The line with 0 times adds nothing to the sum.
  expect(await pageOf('/houseBeautification', listing)).toMatch(/净美空间.*深度保洁.*瓷砖美缝.*>26\.40元/s)
  // Two lines from two companies: a plan must stay with one.
  const mixed = await agent.ask('insertOrUpdateList', { params: [line(listing.id, 0, 0, 1), line(listing.id, 1, 0, 1)] })
  expect(mixed.responseMessage).toBe('检修项目不属于同一家公司')
})

test('the owner is the room’s landlord: known by phone or name, else a new one, and listed last', async () => {
  // Needs a listing of the main agent with exactly two landlords, so that it shows which one moves
  // to the end and which stays.
  const listing = listings.find((one) => one.employeeUuid === mainAgent && landlordsOf(one.houseId).length === 2)!
  const [first, second] = landlordsOf(listing.houseId).map(({ landlordName, phone }) => ({ landlordName, phone }))
  // Saves an owner and gives the landlords as they are listed afterwards.
  const save = async (name: string, phone: string) => {
    await agent.ask('saveHouseOwnerInfo', { houseLandlords: [{ houseId: listing.id, name, phone, career: '医生', idCard: '5101' }] })
    return (await agent.ask<object[]>('houseOwnerInfo', { houseId: listing.id })).data
  }
  // The phone is known, so the first landlord is renamed and not added: the list still has two,
  // now with him last.
  expect(await save('欧阳改名', first!.phone)).toMatchObject([second, { ...first, landlordName: '欧阳改名', career: '医生' }])
  // Neither the phone nor the name is known, so a third one is added.
  expect(await save('司马新人', '13900000000')).toMatchObject([second, { landlordName: '欧阳改名' }, { landlordName: '司马新人' }])
  expect((await agent.ask('getUserInfoByPhone', { phone: '13900000000' })).data).toMatchObject({ identityNumber: '5101' })
  // This time the name is known and the phone is new: the same person takes the new phone.
  expect((await save('司马新人', 'wx_sima')).at(-1)).toMatchObject({ phone: 'wx_sima', idCard: '5101' })

  // Neither entered it, nor cares for its estate.
  listing.createBy = mainAgent
  // Together with `createBy` above, this takes away what could still tie the colleague to the
  // listing, so the checks below meet a real outsider.
  maintainPlates.remove(careOf(listing.estateId, 2)?.id)
  const colleague = await server.login('1007')
  // The colleague may ask, but the identity number and the career must not be in the answer.
  expect(JSON.stringify(await colleague.ask('houseOwnerInfo', { houseId: listing.id }))).not.toMatch(/"5101"|医生/)
  expect((await colleague.ask('saveHouseOwnerInfo', { houseLandlords: [{ houseId: listing.id, name: '某' }] })).responseCode).toBe(500)
})

test('physical facts that the listing and the estate have are theirs, and a refused save changes none', async () => {
  const listing = atStep(0)
  const { data: record } = await agent.ask<{ developers: { id: number }[] }>('physicsInfo', { houseId: listing.id })
  // The record is sent back as it was read, apart from the developers, which are read as objects
  // but sent as ids, and the few facts under test.
  const sent = {
    ...record,
    developers: record.developers.map(({ id }) => id),
    bedroom: 7,
    onlyHouse: 0,
    fullYearDesc: 0,
    propertyPrice: '9.9',
  }
  // Only the developer is wrong here; the new bedroom number is valid, so its absence below shows
  // that nothing was written before the refusal.
  expect(await agent.ask('savePhysicsInfo', { ...sent, developers: [1] })).toMatchObject({ responseMessage: '该开发商不存在' })
  expect(listing.countRoom).not.toBe(7)

  await agent.ask('savePhysicsInfo', sent)
  // The form's 0 is stored as -1 on the listing, and the reading below must turn it back into 0.
  expect(listing).toMatchObject({ countRoom: 7, onlyHouse: -1, fullYearDesc: -1 })
  expect(estates.the(listing.estateId).propertyPrice).toBe('9.9')
  expect((await agent.ask('physicsInfo', { houseId: listing.id })).data).toMatchObject({ bedroom: 7, onlyHouse: 0, fullYearDesc: 0 })
})

test('furniture is saved whole or not at all, with no photo of somebody else', async () => {
  const houseId = atStep(0).id
  // The third picture is uploaded by another employee, so the agent may not attach it.
  const [mine, another, foreign] = [await uploaded(), await uploaded(), await uploaded((await server.login('1006')).headers)]
  const row = (ids: number[]) => ({ houseId, type: 1, name: '沙发', count: '1', url: JSON.stringify(ids), id: '' })
  // The good row stands first: saving row by row would have stored it before the second was
  // refused.
  expect((await agent.ask('addFurniture', { furnitureList: [row([mine]), row([foreign])] })).responseCode).toBe(500)
  expect(furnitureOf(houseId)).toEqual([])

  await agent.ask('addFurniture', { furnitureList: [row([another, mine])] })
  const { data } = await agent.ask('getFurnitureList', { houseId, type: 1 })
  // The photos keep the order in which they were sent, not that of their upload.
  expect(data).toMatchObject([{ url: `[${another},${mine}]`, furnitureUrls: [{ id: another }, { id: mine }] }])
})

test('a room of one’s own is offered only to who added it, under a name that is new', async () => {
  const add = async (name: string) => (await agent.ask('addFunctionRoom', { name })).responseCode
  // After the first success come the same name again, a name that is there already, and a blank
  // one.
  expect([await add('影音室'), await add('影音室'), await add('客厅'), await add(' ')]).toEqual([200, 500, 500, 500])

  const roomsOf = async (who: typeof agent, query = {}) =>
    (await who.ask<{ id: number; name: string }[]>('getFunctionRooms', query)).data.map(({ id, name }) => `${id} ${name}`)
  // Asking with or without a listing must offer the agent the same rooms.
  expect(await roomsOf(agent, { houseId: atStep(0).id })).toEqual(await roomsOf(agent))
  expect((await roomsOf(agent)).join()).toContain('影音室')
  expect((await roomsOf(await server.login('1006'))).join()).not.toContain('影音室')
})

test('a follow-up belongs to its open day, and only its writer or the maintainer deletes it', async () => {
  const { houseId } = openDays.find((day) => listings.the(day.houseId).employeeUuid === mainAgent)!
  // Two open days of one room are needed, to see that a follow-up does not show under the other.
  const [day, otherDay] = openDays.where((one) => one.houseId === houseId)
  const [writer, stranger] = [await server.login('1006'), await server.login('1007')]
  // Ids of the follow-ups of one open day, picked out by their text from whatever else is recorded
  // there.
  const written = async (openHouseId: number) => {
    const query = { houseId, openHouseId, types: [14] }
    const { data } = await agent.ask<{ list: { houseRecordId: number; outShow: string }[] }>('getHouseRecordByCondition', query)
    return data.list.filter(({ outShow }) => outShow === '来了三组').map(({ houseRecordId }) => ({ houseRecordId }))
  }
  // Written twice, so that the writer and the maintainer each have one to delete.
  for (const _ of [1, 2]) await writer.ask('saveOpenHouseFeedbackRecord', { houseId, openHouseId: day!.id, outShow: '来了三组', url: '[]' })
  expect(await written(otherDay!.id)).toEqual([])

  const [one, other] = await written(day!.id)
  // The refused attempt goes first, on a record that still exists, so the refusal can only be
  // about the person.
  expect((await stranger.ask('deleteOpenHouseFeedbackRecord', one)).responseCode).toBe(500)
  await writer.ask('deleteOpenHouseFeedbackRecord', one)
  await agent.ask('deleteOpenHouseFeedbackRecord', other)
  expect(await written(day!.id)).toEqual([])
})
