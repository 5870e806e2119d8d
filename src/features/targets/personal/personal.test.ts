/*
 * Follows one personal target on a simulated phone from empty to written, changed and finished.
 * The steps build on one another: the target is saved for next year, edited, interrupted, saved
 * again and then confirmed twice. The last request of each kind shows what was really sent.
 */
import { expect, test } from 'vitest'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { notices } from '@/runtime/questions/notices'
import { lastSent, walk } from '../../../../test/targets'

test('a personal target is written, plan first, changed, and done after two confirmations', async () => {
  const year = new Date().getFullYear()
  const phone = await walk('1005', '我的目标', String(year))
  // Answers the newest open question, the choice of a year, with next year. The first save must
  // then carry that year as its `date`.
  notices.questions.at(-1)!.answer(String(year + 1))
  for (const text of ['4.每月成交目标', '确定']) await phone.tap(text)
  await phone.sees('计划不能为空')
  await phone.type('例：每月带看不少于20次', '多带看')
  await phone.tap('确定')
  await phone.sees('目标不能为空')
  await phone.type('例：每月成交两单', '两单')
  phone.refuse('setEmployeeTarget', '稍后再试')
  await phone.tap('确定')
  await phone.sees('提交失败')
  phone.mend('setEmployeeTarget')
  await phone.tap('确定')
  await phone.sees('已设置')
  expect(lastSent(phone, 'setEmployeeTarget')).toMatchObject({ target: '两单', plan: '多带看', date: String(year + 1) })

  for (const text of ['4.每月成交目标', '去修改']) await phone.tap(text)
  await phone.type('例：每月成交两单', '三单')
  // Saves and restores the screen stack in the middle of the edit. 三单 has not been sent yet.
  restoreStack(saveStack())
  await phone.idle()
  // Submits without typing, so the 三单 expected below must have outlived the restore.
  for (const text of ['4.每月成交目标', '去修改', '确定']) await phone.tap(text)
  await phone.idle()
  expect(lastSent(phone, 'setEmployeeTarget')).toMatchObject({ target: '三单', plan: '多带看' })

  for (const text of ['4.每月成交目标', '我已完成']) await phone.tap(text)
  await phone.sees('请再次确认您已完成您的每月成交目标')
  // The first 我已完成 only brings up the second confirmation. No request may go out before that is
  // answered.
  expect(phone.requests('finishTarget')).toEqual([])
  await phone.tap('我已完成')
  await phone.sees(/^已完成$/m)
  await phone.tap('4.每月成交目标')
  await phone.sees('恭喜你已完成！！！')
})
