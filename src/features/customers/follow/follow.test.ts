/*
 * Plays the follow-up screens through a simulated phone and compares what they show with the
 * requests sent. A follow-up is a note with an optional plan, stored by two separate requests, so
 * most tests check that neither is lost or stored twice when the other is lacking, refused or cut
 * off. The last tests check the queries behind the lists of records and plans.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { openLink, restoreStack, saveStack } from '@/runtime/navigation/stack'
import { customerFollows } from '../../../../server/common/records/customers'
import { startPhone, type Phone } from '../../../../test/phone'

async function beginFollowUp() {
  const phone = await startPhone({ as: '1005' })
  await phone.tap('客户')
  await phone.tap('写跟进', 0)
  return phone
}
/**
 * Fills all three parts of a plan; the time is confirmed just as the picker proposes it.
 */
async function fillPlan(phone: Phone) {
  await phone.type('计划主题', '带合同上门')
  await phone.tap('计划时间')
  await phone.tap('确定')
  await phone.type('计划内容', '记得带笔')
}
/**
 * Requests sent so far, notes before plans. Refused ones count as well.
 */
const counts = (phone: Phone) => [phone.requests('saveCustomerFollow').length, phone.requests('saveCustomerFollowPlan').length]

test('a phrase follows what was typed, half a plan has to be completed, and the note stands on the card', async () => {
  const phone = await beginFollowUp()
  await phone.tap('电话')
  await phone.type('请输入跟进内容', '先写了一点')
  await phone.tap('无人接听')
  await phone.type('计划主题', '再打一次')
  await phone.tap('提交')
  await phone.sees('请选择计划时间')
  // The missing time holds back the note too, although that is complete.
  expect(counts(phone)).toEqual([0, 0])
  await phone.type('计划主题', '')
  // A time that was set and then cleared must not count as a plan begun, so the note goes out
  // alone.
  for (const answer of ['确定', '清空']) {
    await phone.tap('计划时间')
    await phone.tap(answer)
  }
  await phone.tap('提交')
  await phone.sees('我的客源')
  // The tapped phrase is joined to the typed text by a comma instead of replacing it.
  await phone.sees(/最近跟进：\n先写了一点，无人接听/)
  expect(counts(phone)).toEqual([1, 0])
})

test('a complete plan is saved once, whatever the note still lacks', async () => {
  const phone = await beginFollowUp()
  await fillPlan(phone)
  // Holds the answer back until `answer()` is called, so that the form can be looked at while the
  // plan is under way.
  const answer = phone.hold('saveCustomerFollowPlan')
  await phone.tap('提交')
  await phone.until(() => counts(phone)[1] === 1, 'the plan is sent')
  // What would be typed into it now would stand there as stored.
  expect(phone.shows('[inert] [data-field=followPlan]')).toBe(true)
  answer()
  await phone.sees('新增计划成功，请选择跟进方式')
  await phone.sees('已保存')
  expect(counts(phone)).toEqual([0, 1])
  await phone.tap('看房')
  // Blanks alone are no note, and this try must not send the stored plan again.
  await phone.type('请输入跟进内容', '  ')
  await phone.tap('提交')
  await phone.sees('请输入跟进内容')
  expect(counts(phone)).toEqual([0, 1])
  await phone.tap('有看房意向')
  await phone.tap('提交')
  await phone.sees('我的客源')
  expect(counts(phone)).toEqual([1, 1])
})

test('after a plan alone nothing is left to lose', async () => {
  const phone = await beginFollowUp()
  await fillPlan(phone)
  await phone.tap('提交')
  await phone.sees('已保存')
  // The list has to show right away, with no question to answer in between.
  phone.back()
  await phone.sees('我的客源')
})

// The last column is `counts` at the end: the refused request was sent twice, the stored one once.
test.each([
  ['saveCustomerFollow', false, [2, 1]],
  ['saveCustomerFollowPlan', false, [1, 2]],
  ['saveCustomerFollowPlan', true, [1, 2]],
] as const)('after %s was refused, only that is sent again; after a restart of the app: %s', async (operation, restarts, sent) => {
  const phone = await beginFollowUp()
  await phone.tap('微信')
  await phone.tap('有看房意向')
  await fillPlan(phone)
  phone.refuse(operation, '请稍后再试')
  await phone.tap('提交')
  await phone.sees('请稍后再试')
  await phone.sees('已保存')
  phone.mend(operation)
  // Saving and restoring the stack stands for the restart: what was already stored must still be
  // known afterwards.
  if (restarts) restoreStack(saveStack())
  await phone.idle()
  await phone.tap('提交')
  await phone.sees('我的客源')
  expect(counts(phone)).toEqual(sent)
  // The subject of the plan travels as `followType`, and its time ends in zero seconds.
  expect(phone.requests('saveCustomerFollowPlan').at(-1)!.data).toMatchObject({
    followType: '带合同上门',
    followTime: expect.stringMatching(/^[\d-]{10} \d\d:\d\d:00$/),
  })
})

test.each([
  ['that arrived without an answer is not sent again', 'lose', '有看房意向', ['有看房意向']],
  ['that never arrived is sent again', 'fail', '有看房意向', ['有看房意向']],
  ['that was changed after an unsure try is another one, if the user says so', 'lose', '无意向看房', ['有看房意向', '无意向看房']],
] as const)('a note %s', async (_, breaks, then, noted) => {
  const phone = await beginFollowUp()
  // Stored notes are counted on the server's side, since the number of requests can't tell whether
  // a lost one arrived.
  const before = customerFollows.all().length
  await phone.tap('微信')
  await phone.tap('有看房意向')
  phone[breaks]('saveCustomerFollow')
  await phone.tap('提交')
  await phone.idle()
  phone.mend('saveCustomerFollow')
  await phone.tap(then)
  await phone.tap('提交')
  // Only the changed note raises a question, and confirming it leaves both notes stored.
  if (noted.length > 1) await phone.tap('再提交')
  await phone.sees('我的客源')
  const added = customerFollows.all().slice(before)
  expect(added.map(({ content }) => content)).toEqual(noted)
})

test('records are asked for by yesterday, by a day and by kind', async () => {
  const phone = await startPhone({ as: '1005' })
  const asked = async () => {
    await phone.idle()
    const { flag, startTime, endTime, type } = phone.requests('getALLCustomerFollow').at(-1)!.data
    return { flag, startTime, endTime, type }
  }
  phone.open('followRecords')
  // `toEqual` passes over undefined keys, so this holds only while no `flag` is sent.
  expect(await asked()).toEqual({ startTime: '', endTime: '', type: '' })
  await phone.tap('全部时间')
  await phone.tap('昨天')
  expect(await asked()).toEqual({ flag: '1', startTime: '', endTime: '', type: '' })

  const day = dayjs().format('YYYY-MM-15')
  await phone.tap(dayjs().subtract(1, 'day').format('YYYY-M-D'))
  await phone.tap('选择日期')
  await phone.tap(day, 0)
  await phone.tap('全部类型')
  await phone.tap('带看')
  // A chosen day takes the place of the flag and runs from its first second to its last.
  expect(await asked()).toEqual({ startTime: `${day} 00:00:00`, endTime: `${day} 23:59:59`, type: '带看' })
})

const badges = () => [...document.querySelectorAll('.tab-heads sup')].slice(-4).map(({ textContent }) => textContent)

test.each([
  ['followPlan', 'getCustomerResourceOfNeedFollow', '客源-跟进计划', ['1', '0', '0', '0']],
  ['followPlan?type=39', 'getHouseResourceOfNeedFollow', '房源-跟进计划', ['25', '0', '2', '0']],
] as const)('%s counts every grade from one page', async (link, operation, title, expected) => {
  const phone = await startPhone({ as: '1005' })
  const rows = (length: number) => Array.from({ length }, (_, id) => ({ id }))
  // One answer serves both cases: customers read the key `A`, houses the keys with 级, hence 1
  // against 25 for the first grade.
  phone.answerWith(operation, { A: rows(1), A级: rows(25), C级: rows(2) })
  openLink(link)
  await phone.sees(/xxx\n暂未跟进/)
  // Reaching the end must not ask for a second page.
  await phone.scrollToEnd()
  expect(phone.text).toContain(title)
  expect(badges()).toEqual(expected)
  expect(phone.requests(operation).map(({ data }) => [data.index, data.pageSize])).toEqual([['1', '999']])
})
