/*
 * Tests several service operations through real requests to a server that is set up anew before
 * each test, with 1005 logged in as the main agent. The tests also read the server's own tables,
 * which live in the same process, to find ids and to see what a request changed or left alone.
 * Other logins, 1004 and 1000, stand for people with other rights.
 */
import { readFileSync } from 'node:fs'
import { inflateSync } from 'node:zlib'
import { beforeEach, expect, test } from 'vitest'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
// @vitest-environment node
import { employeeTypes } from '../../../src/api/codes/people'
import { freshServer, sendFile, type OperationName } from '../../../test/ask'
import { applications } from '../../common/approvals/applications'
import { employees } from '../../common/people/people'
import { mainAgent } from '../../common/seeding/accounts'
import { questions, questionVisits } from './help/questions'
import { invitedBy } from './recruiting/invited'

let server: ReturnType<typeof freshServer>
let agent: Awaited<ReturnType<typeof server.login>>
beforeEach(async () => {
  server = freshServer()
  agent = await server.login('1005')
})

test('the invitation picture is a PNG whose code holds the invitation code', async () => {
  // The reader gets its WebAssembly as bytes from disk and needn't fetch it. The path is relative,
  // so the tests must run from the directory that holds node_modules.
  const wasmBinary = new Uint8Array(readFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm')).buffer
  prepareZXingModule({ overrides: { wasmBinary } })
  const { invitationCode } = (await agent.ask<{ invitationCode: string }>('generateInvitationCodeForEmployee')).data
  // In a PNG the compressed data starts right after the name IDAT, and before the name IEND lie 4
  // bytes of checksum and 4 of length. That is why the slice below runs from 4 after the one to 8
  // before the other, which holds for a picture with a single IDAT chunk.
  const png = Buffer.from((await agent.ask<{ inviteCodeImg: string }>('generateInvitationCodeForEmployeeImg')).data.inviteCodeImg, 'base64')
  const [code] = await readBarcodes(new Uint8Array(png))
  expect(code?.text).toMatch(new RegExp(`^http.*invitationCode=${invitationCode}$`))
  // The scanner overlooks a wrong checksum; a browser doesn't.
  expect(() => inflateSync(png.subarray(png.indexOf('IDAT') + 4, png.indexOf('IEND') - 8))).not.toThrow()
})

test('the statistics of a period agree with its days, and are the general manager’s alone', async () => {
  const period = { startTime: '2026-04-28 00:00:00', endTime: '2026-05-03 23:59:59' }
  expect((await agent.ask('generalManagerStatistic', period)).responseCode).toBe(500)
  const { data } = await (await server.login('1000')).ask<Record<string, never>>('generalManagerStatistic', period)
  // Without a start value reduce throws on an empty list, so a series without days fails the test
  // and doesn't pass as 0.
  const total = (values: unknown) => (values as number[]).reduce((one, other) => one + other)
  expect(data.timeList).toEqual(['2026-04-28', '2026-04-29', '2026-04-30', '2026-05-01', '2026-05-02', '2026-05-03'])
  // Without this, the next check would also hold for a period in which nothing happened, as 0
  // equals 0.
  expect(data.totalSharedInThisPeriodTime).toBeGreaterThan(0)
  expect(total(data.recommendNumberEveryDay)).toBe(data.totalSharedInThisPeriodTime)
  // Sums of fractional yuan carry rounding errors, so they are compared to two decimals.
  expect(total([data.hasWithdrawalToAlipay, data.unWithdrawalToAlipay])).toBeCloseTo(total(data.totalRewardOneDay))
})

test('only the recruiter changes a remark or a star, and a star is a whole number from 1 to 5', async () => {
  // This person's remark is empty from the seed, which the last line of the test counts on. Both
  // he and the free agent are live rows and show what the requests did.
  const person = invitedBy(mainAgent)[1]!
  const free = employees.find(
    ({ type, masterId, status }) => type === employeeTypes.freeAgent && masterId === mainAgent && status === '在职',
  )!
  const before = free.star
  const owner = await server.login('1004')
  await owner.ask('updataByEmployeeId', { userId: person.id, nickname: '别人的' })
  await owner.ask('updateStarById', { id: free.id, star: 5 })
  // Seven characters, one more than a remark may have.
  await agent.ask('updataByEmployeeId', { userId: person.id, nickname: '一二三四五六七' })
  // One below the range, one within it but not whole, and one above it.
  for (const star of [0, 2.5, 6]) await agent.ask('updateStarById', { id: free.id, star })
  expect([person.nickname, free.star]).toEqual(['', before])
})

test('the baby-mom role is applied for with one’s own pictures, once, and taken away by the office alone', async () => {
  // Returns the id of the stored file. The headers decide whose upload it is.
  const upload = async (headers: Record<string, string>) =>
    ((await (await sendFile(server, 'system/file/uploadFile', 'a.png', headers)).json()) as { data: { id: number } }).data.id
  const owner = await server.login('1004')
  const pictureList = [await upload(agent.headers)]
  const apply = async (list = pictureList) => (await agent.ask('babyMomApply', { pictureList: list })).responseMessage

  // The picture was uploaded by somebody else, so the agent can't apply with it.
  expect(await apply([await upload(owner.headers)])).toBe('图片已失效，请重新上传')
  // This first application goes through, and the repeat below must meet it while it still waits.
  await apply()
  expect(await apply()).toBe('您的申请正在审批中，请勿重复提交')
  // The application filed last is the agent's own, as the refused attempts add none.
  await owner.ask('approveBabyMom', { processApplyId: applications.all().at(-1)!.id, status: 1 })
  expect(await apply()).toBe('您已拥有宝爸/宝妈角色')

  // The store owner could approve the role but can't take it away, so it is still there
  // afterwards.
  await owner.ask('removeBabyMom', { empId: mainAgent })
  expect(employees.the(mainAgent).babyMom).toBe(1)
  await (await server.login('1000')).ask('removeBabyMom', { empId: mainAgent })
  expect(employees.the(mainAgent).babyMom).toBeUndefined()
})

test('a search keeps the groups that lead to a rule, and all of a group that it names', async () => {
  // Walks the tree level by level and goes down into the groups with the same search text.
  // Promise.all keeps the order of its input, so the titles come out parent first, whatever order
  // the answers arrive in.
  async function titlesUnder(searchName: string, id: unknown = ''): Promise<string[]> {
    const { data } = await agent.ask<{ id: number; title: string; isList: boolean }[]>('getRuleList', { searchName, id })
    return (await Promise.all(data.map(async (one) => [one.title, ...(one.isList ? await titlesUnder(searchName, one.id) : [])]))).flat()
  }
  // The first search finds a rule and keeps the two groups above it. The second names the group
  // 成长, which keeps both rules in it whatever their own text says.
  expect(await titlesUnder('换锁')).toEqual(['房源规则', '维护与钥匙', '钥匙借还规定'])
  expect(await titlesUnder('成长')).toEqual(['人事制度', '成长', '星级升降办法', '信用分管理办法'])
})

test('an opened answer rises in the hot list, and stands once at the head of a history that nobody else clears', async () => {
  // The least viewed question is taken, so it can reach the top only by the twenty openings below.
  const { id, ask } = questions.all().sort((one, other) => one.views - other.views)[0]!
  const asks = async (operation: OperationName) => (await agent.ask<{ ask: string }[]>(operation)).data.map((one) => one.ask)
  for (let times = 0; times < 20; times++) await agent.ask('getAssistantAnswerAForAgent', { id })
  // Somebody else asks to delete all visits by their ids, which must leave the agent's history as
  // it is.
  await (await server.login('1004')).ask('deleteAccessHistory', { idList: questionVisits.all().map((one) => one.id) })

  expect((await asks('getAssistantAnswerATopFive'))[0]).toBe(ask)
  // The last index being 0 proves both things: the question is at the head, and it isn't repeated
  // further down.
  expect((await asks('getAccessHistoryListForAgent')).lastIndexOf(ask)).toBe(0)
})
