/*
 * Covers the donation rules as plain functions and the donation screens through a simulated phone
 * with a server behind it. The table tests pin the texts and their order. The screen tests open a
 * page as some account, tap and type as a user would, and then look at the requests that went out.
 * Several of them disturb one request with `hold`, `lose` or `fail`, to see that a second tap
 * neither doubles an entry nor takes another for its own.
 */
import { expect, test } from 'vitest'
import { departmentTypes } from '@/api/codes/people'
import { daysOf } from '@/controls/figures/periods'
import { colleague } from '../../../../test/ask'
import { startPhone } from '../../../../test/phone'
import { readChange, withdrawalRules } from './donations'

test.each([
  ['1、2、3。迟到、早退。补记', ['1元', '2元', '3元'], '迟到、早退。补记'],
  ['1、2', ['1元', '2元', '元'], ''],
  [null, ['元', '元', '元'], ''],
])('the change %s', (content, amounts, description) => expect(readChange(content)).toEqual({ amounts, description }))

// Each row names only the fields that differ from an application that passes, then the sum
// available, then the first message expected.
test.each([
  [{ alipayId: undefined }, 0, '请选择账户'],
  [{ amount: '' }, 0, '可提现金额不足'],
  [{ amount: '' }, 20, '请填写提现金额'],
  [{ amount: '0.00' }, 20, '请填写提现金额'],
  [{ amount: '120.345' }, 20, '请正确填写提现金额'],
  [{ amount: '-5' }, 20, '请正确填写提现金额'],
  [{ amount: '五' }, 20, '请正确填写提现金额'],
  [{ amount: '100' }, 20, '可提现金额不足'],
  [{ firstApprovalId: '', secondApprovalId: '' }, 20, '请选择第财务审核人'],
  [{ firstApprovalId: '' }, 20, '请选择城市总经理'],
  [{}, 12.34, undefined],
] as const)('a withdrawal with %j of %d: %s', (differs, available, message) => {
  // `differs` is spread last so that it overrides the defaults. In the last row the amount equals
  // the 12.34 available, so the limit itself may still be withdrawn.
  const application = { amount: '12.34', alipayId: 1, firstApprovalId: 2, secondApprovalId: 3, ...differs }
  // Only the first broken rule counts, so the rows also pin the order: with both approvers empty,
  // the finance one is asked for first. `find` gives undefined when every rule is true.
  expect(withdrawalRules(application, available).find((rule) => rule !== true)).toBe(message)
})

test('a level below keeps dates of one’s own under the first preset, and sends its kind', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('giving', {
    deptId: 601,
    deptName: '成都',
    deptType: departmentTypes.city,
    tag: 0,
    startTime: '2026-01-02',
    endTime: '2026-03-04',
  })
  await phone.tap('查看详情 >', 0)
  await phone.idle()
  // The opened department asks first and the level under it second, so the order of the requests
  // tells the two apart.
  const [above, below] = phone.requests('getDonateVoluntarilyRecords').map(({ data }) => data)
  // The dates are those the screen was opened with, although `tag` 0 names a preset. Under a city
  // the type sent is that of a store, as text.
  expect(below).toMatchObject({ startDate: '2026-01-02', endDate: '2026-03-04', type: String(departmentTypes.store) })
  expect(below!.deptId).not.toBe(above!.deptId)
})

test('the total has two decimals, and the balance is for heads', async () => {
  const phone = await startPhone({ as: '1003' })
  const data = { list: [], count: 120.5, IsManager: false }
  phone.answerWith('getDonateVoluntarilyRecords', data)
  phone.open('giving', { deptId: 603, deptName: '一区', deptType: departmentTypes.team })
  await phone.sees('120.50')
  expect(phone.text).not.toContain('提现记录')
  // Opened without dates, the screen starts at 今天, and for a team the type goes out empty.
  expect(phone.requests('getDonateVoluntarilyRecords')[0]!.data).toMatchObject({ type: '', startDate: daysOf('今天').startTime })
})

test('a director applies for his team’s balance, also while another period still loads', async () => {
  const phone = await startPhone({ as: '1003' })
  phone.open('giving')
  await phone.sees('提现记录')
  // Held until the next screen has been tapped, so the reply for 本月 arrives after the user has
  // moved on.
  const release = phone.hold('getDonateVoluntarilyRecords')
  await phone.tap('本月')
  await phone.tap('提现记录')
  release()
  await phone.sees('变动时间：')
  await phone.tap('乐捐提现')
  await phone.sees('城市总经理')
  await phone.tapOn('.pick-field')
  await phone.tap('确定')
  phone.lose('donateVoluntarilyApply')
  await phone.tap('发起提现审批')
  await phone.idle()
  phone.mend('donateVoluntarilyApply')
  await phone.tap('发起提现审批')
  await phone.sees('发起审批成功')
  // The button was tapped twice and the success text came after the second tap, yet only one
  // application went out: the first had arrived although its reply was lost.
  expect(phone.requests('donateVoluntarilyApply')).toHaveLength(1)
  expect(phone.requests('donateVoluntarilyApply')[0]!.data).toMatchObject({ firstApprovalId: '2001', secondApprovalId: '2002' })
  // One read comes from opening the balance, the other follows the application.
  await phone.until(() => phone.requests('getDonateVoluntarilyWallet').length === 2, 'the balance is read again')
})

test('a manual donation is checked, listed under 本月 and deleted', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('manualDonation')
  await phone.tap('上周')
  await phone.tap('新增')
  await phone.type('请输入乐捐金额', '-3')
  await phone.type('请输入乐捐理由', '脏')
  await phone.tap('提交')
  // Both messages must show at once, the amount's before the reason's. `[^]*` also matches the
  // line breaks between them.
  await phone.sees(/请填写正确的数字[^]*理由不能少于2个字/)
  await phone.type('请输入乐捐金额', '66.6')
  await phone.type('请输入乐捐理由', '门口堆放杂物')
  await phone.tap('提交')
  await phone.sees('请选择乐捐经纪人')
  await phone.tapOn('.pick-field')
  await phone.tap('刘建国')
  phone.lose('proposeDonateVoluntarily')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('proposeDonateVoluntarily')
  await phone.tap('提交')
  await phone.sees('理由:\n门口堆放杂物')
  // A snapshot from before the search, against which the count is compared further down.
  const lists = phone.requests('proposeDonateVoluntarilyList')
  // The list stood at 上周 when the donation was added. It has moved to 本月, where the new entry can
  // be seen.
  expect(lists.at(-1)!.data).toMatchObject({ tag: '4', ...daysOf('本月') })
  await phone.type('搜索姓名', '刘')
  await phone.search('搜索姓名')
  await phone.idle()
  // Exactly one request more: typing the name and searching for it don't each load the list.
  expect(phone.requests('proposeDonateVoluntarilyList')).toHaveLength(lists.length + 1)
  await phone.tap('删除', 0)
  await phone.tap('确定')
  await phone.misses('门口堆放杂物')
})

test('a donation that never arrived isn’t taken for a colleague’s of the same sum', async () => {
  const phone = await startPhone({ as: '1000' })
  phone.open('/pages/manualDonation/add')
  await phone.type('请输入乐捐金额', '66')
  await phone.type('请输入乐捐理由', '未按时提交周报')
  await phone.tapOn('.pick-field')
  await phone.tap('刘建国')
  phone.fail('proposeDonateVoluntarily')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('proposeDonateVoluntarily')
  const other = await colleague(phone.server, '1000')
  // 刘建国 is left out, so the entries on the server agree in sum and reason but none is for the
  // person chosen on the phone.
  const owners = (await other.ask<{ id: number; name: string }[]>('shopOwnerList')).data.filter(({ name }) => name !== '刘建国')
  const entered = await Promise.all(
    owners.map(({ id: employeeId }) => other.ask('proposeDonateVoluntarily', { amount: 66, reason: '未按时提交周报', employeeId })),
  )
  // At least one colleague's entry must have been accepted, or there would be nothing to confuse
  // the lost donation with.
  expect(entered.filter(({ responseCode }) => responseCode === 200)).not.toEqual([])
  await phone.tap('提交')
  await phone.idle()
  // The second tap has to send again, since the first donation isn't on the server.
  expect(phone.requests('proposeDonateVoluntarily')).toHaveLength(2)
})

test('a department with more rows than the server gives at once shows them all', async () => {
  const phone = await startPhone({ as: '1003' })
  const rowOf = (id: number) => ({ id, deptName: `第${id}店`, amount: 1, creatTime: '2026-05-20' })
  // Answers with one row a page, whose id is the page's index. Pages 1 and 2 announce another and
  // page 3 is the last.
  phone.answer('getDonateVoluntarilyRecords', async ({ url }) => {
    const index = Number(new URL(url).searchParams.get('index'))
    return Response.json({ responseCode: 200, data: { list: [rowOf(index)], count: 3, IsManager: 0, hasNextPage: index < 3 } })
  })
  phone.open('giving')
  for (const id of [1, 2, 3]) await phone.sees(`第${id}店`)
})
