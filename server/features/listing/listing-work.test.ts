/*
 * Tests the work on listings from the outside: requests go to a fresh server, and the results are
 * read from the answers and straight from the tables. Each test calls agents first, then picks a
 * seeded listing by the property it needs and asks as employee 1005 (mine) or 1006 (other). The
 * picked rows are live, so they show what a request changed. server.pass moves the clock on where
 * a deadline matters.
 */
import { expect, test } from 'vitest'
import { contractStates, signStages } from '../../../src/api/codes/contracts'
import { grabStates, verifications } from '../../../src/api/codes/listings'
import { employeeTypes } from '../../../src/api/codes/people'
import { viewingStates } from '../../../src/api/codes/viewings'
import { encrypt } from '../../../src/api/password'
import { freshServer, sendFile } from '../../../test/ask'
import { noticesTo } from '../../../test/notices'
import { smsCode } from '../../common/outside/messages'
import { employees } from '../../common/people/people'
import { landlordsOf, listings, type HouseListing } from '../../common/records/listings'
import { isToDo, sheetsWith, takeLooks } from '../../common/records/viewings'
import { closesDeal, contracts } from '../../common/signing/contracts'
import { signApplications } from '../sale-contracts/sign-applications'
import { historyOf, mediaOf, openDaysOf } from './listing-records'
import { isInTeamCare } from './listing-work'

/** A Wednesday. */
const now = new Date('2026-05-20T15:00:00')

/**
 * Has to come before any row is picked, since the helpers below read the tables that the fresh
 * server works on.
 */
async function agents() {
  const server = freshServer(now)
  return { server, mine: await server.login('1005'), other: await server.login('1006') }
}
const employee = (employeeNo: string) => employees.find((one) => one.employeeNo === employeeNo)!
/**
 * Finds the first visible listing for sale that fits. The test may return anything, so a length
 * serves as a condition. If the seed holds no match, the result is undefined despite the
 * exclamation mark, and the test fails where it is used.
 */
const listed = (test: (one: HouseListing) => unknown) =>
  listings.find((one) => one.tradeType === '出售' && !one.hidden && Boolean(test(one)))!
/**
 * Narrows the search to listings that 1005 maintains, so that mine has the rights of a maintainer
 * and other does not.
 */
const kept = (test: (one: HouseListing) => unknown) => listed((one) => one.employeeUuid === employee('1005').id && test(one))
const ownerPhone = ({ houseId }: HouseListing) => landlordsOf(houseId)[0]!.phone
/**
 * Compares the exact message, so a request refused for another reason does not pass as the
 * expected one.
 */
const refusal = (responseMessage: string) => ({ responseCode: 500, responseMessage })
const accepted = { responseCode: 200 }

test('a verification needs a fresh code that this agent had sent to an owner of this listing', async () => {
  const { server, mine, other } = await agents()
  const listing = kept((one) => !one.checkReal)
  const to = { houseId: listing.id, phoneNumber: encrypt(ownerPhone(listing)) }
  const right = { ...to, verificationCode: encrypt(smsCode) }

  // A number that belongs to no owner is answered with 502, not with the 500 of the refusals
  // below.
  expect(await mine.ask('getCheckRealCode', { ...to, phoneNumber: encrypt('13900000000') })).toMatchObject({ responseCode: 502 })
  // The failed sending left no code behind, so even the right digits are refused.
  expect(await mine.ask('checkRealByCode', right)).toMatchObject(refusal('请先发送验证码'))
  await mine.ask('getCheckRealCode', to)
  // The code was sent for mine, so the same digits from a colleague count as never sent.
  expect(await other.ask('checkRealByCode', right)).toMatchObject(refusal('请先发送验证码'))
  expect(await mine.ask('checkRealByCode', { ...to, verificationCode: encrypt('111111') })).toMatchObject(refusal('验证码错误'))
  // The code was sent at 15:00, and six minutes later it is no longer valid.
  server.pass(new Date('2026-05-20T15:06:00'))
  expect(await mine.ask('checkRealByCode', right)).toMatchObject(refusal('验证码已过期，请重新发送'))

  // The digits are the same as before; only the new sending makes them valid again.
  await mine.ask('getCheckRealCode', to)
  expect(await mine.ask('checkRealByCode', right)).toMatchObject(accepted)
  expect(listing.checkReal).toBe(1)
})

test('a bargain holds for the price that the owner was told, once, and not against protection', async () => {
  const { mine, other } = await agents()
  const listing = kept((one) => one.isGrab === grabStates.open)
  const bargain = { houseId: listing.id, price: 50, phoneNumber: ownerPhone(listing), verificationCode: smsCode }

  // Protection already stops the sending of the code, before any price is agreed.
  const guarded = kept((one) => one.isGrab === grabStates.protected)
  expect(
    await other.ask('getHouseResourceCheckTrueCode', { ...bargain, houseId: guarded.id, phoneNumber: ownerPhone(guarded) }),
  ).toMatchObject(refusal('该房源处于验真保护期，暂不可抢'))
  await other.ask('getHouseResourceCheckTrueCode', bargain)
  // The owner was told 50, so the code does not hold for 10. This failed try does not use it up,
  // as the next line shows.
  expect(await other.ask('checkHouseResourceBargain', { ...bargain, price: 10 })).toMatchObject(refusal('请先发送验证码'))
  expect(await other.ask('checkHouseResourceBargain', bargain)).toMatchObject(accepted)
  expect(listing).toMatchObject({ sellPrice: 50, employeeUuid: employee('1006').id })
  // The bargain leaves two records at the end of the history, and their order is part of what is
  // expected.
  expect(
    historyOf(listing.id)
      .slice(-2)
      .map(({ type }) => type),
  ).toEqual([4, 9])

  // The listing has just passed to 1006, so its former maintainer can no longer assign it.
  expect(
    await mine.ask('modifyHouseResource', { id: listing.id, employeeId: employee('1005').id, operationType: 'maintainerChange' }),
  ).toMatchObject({ responseCode: 500 })
  // Hands the listing back to 1005, so that the refusal below comes from the spent code and not
  // from other already being the maintainer.
  await other.ask('modifyHouseResource', { id: listing.id, employeeId: employee('1005').id, operationType: 'maintainerChange' })
  expect(await other.ask('checkHouseResourceBargain', bargain)).toMatchObject(refusal('请先发送验证码'))
})

// Each row pairs a way of taking over with the condition that must hold for it; the test then
// tries a listing that meets it and one that does not.
test.each<[way: string, isGround: (listing: HouseListing) => boolean]>([
  ['公盘', (one) => one.employeeUuid === 0],
  ['自由经纪人', (one) => employees.get(one.employeeUuid)?.type === employeeTypes.freeAgent],
  ['组对盘', (one) => isInTeamCare(one, employee('1005'))],
])('a listing is taken over as %s only where that is true of it', async (way, isGround) => {
  const { mine } = await agents()
  // Leaves out protected listings and those of 1005, so that only the ground itself can decide
  // between right and wrong.
  const free = (one: HouseListing) => one.isGrab === grabStates.open && one.employeeUuid !== employee('1005').id
  const [right, wrong] = [listed((one) => free(one) && isGround(one)), listed((one) => free(one) && !isGround(one))]
  expect(await mine.ask('request.toBeEmployee', { houseId: wrong.id, way })).toMatchObject({ responseCode: 500 })
  // Read before the request, which overwrites employeeUuid. It is 0 for a listing without a
  // maintainer, and then there is nobody to notify.
  const former = right.employeeUuid
  expect(await mine.ask('request.toBeEmployee', { houseId: right.id, way })).toMatchObject(accepted)
  if (former) expect(noticesTo(former).at(-1)).toBe(`房源${right.propertyNo}现在由${employee('1005').name}维护，不再由您维护。`)
  expect([right, wrong].map((one) => one.employeeUuid === employee('1005').id)).toEqual([true, false])
})

test('only the maintainer moves the service on and keeps its open days, which begin on a coming Wednesday', async () => {
  const { mine, other } = await agents()
  const { id: houseId } = kept((one) => one.processStatus === 50)
  // Drops the year: 2026-05-27 becomes 05-27.
  const dates = () => openDaysOf(houseId).map(({ lookTime }) => lookTime.slice(5))
  const notHis = refusal('您不是该房源的维护人，无法操作')

  // At step 50 open days cannot be planned yet, even on a date that is accepted later.
  expect(await mine.ask('houseOpenHouse', { houseId, lookTime: '2026-05-27' })).toMatchObject(refusal('请先完成房屋美化'))
  expect(await other.ask('saveHouseProcessStatus', { houseId, status: 60 })).toMatchObject(notHis)
  // From 50 the next step is 60, so 80 would skip one and is refused.
  expect(await mine.ask('saveHouseProcessStatus', { houseId, status: 80 })).toMatchObject({ responseCode: 500 })
  await mine.ask('saveHouseProcessStatus', { houseId, status: 60 })

  // No date, a Thursday, and a Wednesday that has passed: none of them may leave an open day.
  for (const lookTime of ['', '2026-05-28', '2026-05-13']) await mine.ask('houseOpenHouse', { houseId, lookTime })
  expect(await other.ask('houseOpenHouse', { houseId, lookTime: '2026-05-27' })).toMatchObject(notHis)
  expect(dates()).toEqual([])
  // The first request creates the whole series, a Wednesday and the four Saturdays after it; the
  // second adds nothing.
  for (const lookTime of ['2026-05-27', '2026-06-03']) await mine.ask('houseOpenHouse', { houseId, lookTime })
  expect(dates()).toEqual(['05-27', '05-30', '06-06', '06-13', '06-20'])

  const [first, second] = openDaysOf(houseId)
  // Moving the first day moves the rest along: the Saturdays now start at 06-06, the first after
  // 06-03.
  await mine.ask('updateOpenHouse', { ...first, lookTime: '2026-06-03' })
  expect(dates()).toEqual(['06-03', '06-06', '06-13', '06-20', '06-27'])
  expect(await other.ask('cancelOpenHouse', { type: -1, cancelId: second!.id })).toMatchObject(notHis)
  expect(await other.ask('openOrCloseOpenHouse', { houseId, isClose: -1 })).toMatchObject(notHis)
})

test('a visit on an open day counts as one of its groups, and stands in its record', async () => {
  const { server, other } = await agents()
  // The listing's first open day has to be today, because the visit below is expected to count
  // there.
  const { id: houseId } = listed((one) => openDaysOf(one.id)[0]?.lookTime === '2026-05-20')
  // The photo is uploaded first, since the visit refers to it by the id of the stored file.
  const photo = (await (await sendFile(server, 'system/file/uploadFile', 'a.png', other.headers)).json()) as { data: { id: number } }
  await other.ask('saveOpenHouseTakeLooks', { houseId1: houseId, evidenceIds: [photo.data.id], remark: '很满意' })

  const days = await other.ask<{ data: { count: number }[] }>('houseOpenHouseRecord', { houseId })
  // The series has five days, and the visit counts only on the first.
  expect(days.data.data.map(({ count }) => count)).toEqual([1, 0, 0, 0, 0])
  const record = await other.ask('houseOpenHouseRecordInfo', { houseId })
  expect(record.data).toMatchObject([{ data: [{ name: employee('1006').name, evaluate: '很满意', url: [{ type: 1 }] }] }])
})

test('a status change erases nothing by the empty fields of its record', async () => {
  const { mine } = await agents()
  // Tags must be present, or an empty tags field could erase nothing that the test would notice.
  const listing = kept((one) => one.tradeStatus === '有效' && one.tags.length)
  // A deep copy is needed: the listing is the live row, and a plain reference would be compared
  // with itself.
  const before = structuredClone(listing)
  const empty = { content: '', entrustSource: '', tags: '', sellPrice: '', landlordArray: '' }
  await mine.ask('modifyHouseResource', { ...empty, id: listing.id, operationType: 'tradeStatus', tradeStatus: '暂缓' })
  expect(listing).toEqual({ ...before, tradeStatus: '暂缓' })
})

test('a new video takes the place of the old one, and nothing else passes for one', async () => {
  const { server, mine } = await agents()
  // Rows without a video give an empty array, which flatMap drops, so only real addresses remain.
  const videos = (id: number) => mediaOf(id).flatMap(({ videoUrl }) => videoUrl || [])
  const { id } = kept((one) => videos(one.id).length)
  const before = videos(id)
  // File name and form stay the same, so the declared type alone decides between refusal and
  // success.
  const send = (type: string) =>
    sendFile(server, 'second/houseResource/uploadHouseVideo', 'a.mp4', mine.headers, { type, form: { houseId: id } })

  await send('text/html')
  expect(videos(id)).toEqual(before)
  await send('video/mp4')
  // Exactly one address is expected, so the test also fails if the new video were added beside the
  // seeded one.
  expect(videos(id)).toEqual([expect.stringContaining('/files/')])
})

test('a follow-up on a viewing is deleted by its writer, not by any colleague', async () => {
  const { mine, other } = await agents()
  // A viewing that is not 1006's own, so that other is a mere colleague here.
  const viewing = takeLooks.find((one) => one.STATUS === viewingStates.done && one.employeeId !== employee('1006').id)!
  await mine.ask('saveTakeLookFollow', { takeLookId: viewing.id, content: '客户想再看一次' })
  const { id } = viewing.follows.at(-1)!
  // The colleague tries first, while the follow-up still exists; the writer then deletes the same
  // one.
  expect(await other.ask('deleteTakeLookFollowById', { id })).toMatchObject(refusal('只能删除自己的跟进'))
  expect(await mine.ask('deleteTakeLookFollowById', { id })).toMatchObject(accepted)
})

// Checks the seeded data itself: without such a listing, planning a first open day could not be
// tried out from this account.
test('the main agent has a listing at open house that has no days yet', async () => {
  await agents()
  expect(kept((one) => one.processStatus === 60 && !openDaysOf(one.id).length)).toBeDefined()
})

test('a listing that nobody verified in time goes, unless it is to be viewed, applied for or signed for', async () => {
  const { server, other } = await agents()
  // Listings already applied for or under contract are left out, as are those on a viewing sheet,
  // so that each of the four below has at most the one reason to stay that the test gives it.
  const busy = new Set([...signApplications.all(), ...contracts.all()].map((one) => one.houseId))
  const [plain, viewed, applied, signed] = listings
    .where((one) => one.tradeStatus === '有效' && !busy.has(one.id) && !sheetsWith(one.id).length)
    .map((one) => Object.assign(one, { checkReal: verifications.awaited, checkRealTime: '2026-05-21 09:00:00' })) as [
    HouseListing,
    HouseListing,
    HouseListing,
    HouseListing,
  ]
  const look = takeLooks.find(isToDo)!
  // The copies get an undefined id, so that they do not take over the id of the row they come
  // from. The viewing lies on 30 May, still ahead when the clock stands at 22 May.
  takeLooks.add({ ...look, id: undefined, houseIds: [viewed.id], startTime: '2026-05-30 09:00:00', endTime: '2026-05-30 10:00:00' })
  signApplications.add({ ...signApplications.all()[0]!, id: undefined, houseId: applied.id, respondStatus: signStages.filed })
  contracts.add({ ...contracts.find(closesDeal)!, id: undefined, houseId: signed.id, contractType: contractStates.beingSigned })

  // The deadline was 21 May at 09:00, so it has passed for all four listings.
  server.pass(new Date('2026-05-22T08:00:00'))
  // The answer is not looked at; what counts is which listings are hidden afterwards.
  await other.ask('getHouseScoreRecord', { houseId: plain.id })
  expect([plain, viewed, applied, signed].map((one) => Boolean(one.hidden))).toEqual([true, false, false, false])
})
