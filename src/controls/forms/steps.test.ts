/*
 * Walks through two example screens of the gallery, one whose steps must be filled in order and
 * one whose steps are free. The user's taps and texts go in through the phone, and the outcome is
 * read from its messages and straight from the document. The helpers below query anew at each
 * call, so they show the page as it is after the latest tap.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../test/phone'

async function example(name: string) {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: name })
  return phone
}
const all = (selector: string) => [...document.querySelectorAll(selector)]
/**
 * The titles of the finished steps, in the order of the bar.
 */
const ticked = () => all('.step-bar .done').map(({ textContent }) => textContent.trim())

test('an incomplete step holds the user, and the end brings him back to one that he skipped', async () => {
  const phone = await example('StepScreen')
  await phone.tap('合约信息')
  await phone.sees('请先将本页信息填写完整！')
  await phone.tap('下一步')
  await phone.sees('请填写水表信息!')
  // The messages that stand at the fields themselves, apart from the one that is shown for the
  // whole step.
  const complaints = () => all('[data-complaint]').map((field) => (field as HTMLElement).dataset.complaint)
  expect(complaints()).toContain('请填写水表信息!')

  await phone.type('水表显示', '0')
  // Filling the field takes its complaint away at once, without another tap on the button.
  expect(complaints()).toEqual([])
  await phone.tap('合约信息')
  await phone.tap('清单信息')
  await phone.tap('合约信息')
  // Having been opened is not enough for a tick: the contract step was visited and left, but its
  // rent is still missing.
  expect(ticked()).toEqual(['清单信息'])
  await phone.type('月租金', '3200')
  await phone.tap('去签约')
  await phone.sees('请填写房名！')
  await phone.type('房名', '银杏里')
  await phone.tap('下一步')
  await phone.type('姓名', '顾明远')
  await phone.tap('下一步')
  // Completing the skipped steps only leads back to the end. Nothing is sent until the button
  // there is tapped again.
  expect(phone.text).not.toContain('已发起签约')
  await phone.tap('去签约')
  await phone.sees('已发起签约')
})

test('free steps can all be tapped, and one is left by the button only when it is saved', async () => {
  const phone = await example('FreeSteps')
  await phone.tap('家电')
  await phone.tap('下一步')
  // With nothing typed the button must not report a save.
  expect(phone.text).not.toContain('已保存')
  await phone.type('家电情况', '不')
  await phone.tap('下一步')
  await phone.sees('保存失败')
  await phone.type('家电情况', '齐全')
  await phone.tap('下一步')
  // The refused save before this left the step open; only the second one ticks it and leads on.
  expect(ticked()).toEqual(['家电'])
  await phone.type('装修检查情况', '良好')
  await phone.tap('提交')
  await phone.sees('生成成功')
})

test('an inventory grows only when its rows are filled, and keeps its default rows and its last one', async () => {
  const phone = await example('StepScreen')
  const names = () => all('.inventory-table .name textarea').map((one) => (one as HTMLTextAreaElement).value)
  await phone.tap('添加家电')
  await phone.sees('请先将已有表单项填写完整')
  expect(all('[aria-label="删除"]')).toHaveLength(0)

  await phone.type('名称', '冰箱')
  await phone.type('数量', '1')
  await phone.tap('添加家电')
  await phone.type('名称', '空调')
  const sofas = document.querySelector<HTMLInputElement>('.inventory-table .count input')!
  // The count is filled and then emptied by hand, with an `input` event each time because setting
  // `value` fires none. A new row can still be added afterwards.
  for (const count of ['2', '']) {
    sofas.value = count
    sofas.dispatchEvent(new Event('input'))
    await phone.settle()
  }
  await phone.tap('添加家具/钥匙')
  expect(names()).toEqual(['沙发', '餐桌', '', '冰箱', '空调'])
  // Three rows can be deleted here: the blank one, 冰箱 and 空调. Taking the second first leaves the
  // blank one at 0, and 空调, now the last of its table, loses its button.
  await phone.tap('删除', 1)
  await phone.tap('删除', 0)
  expect(names()).toEqual(['沙发', '餐桌', '空调'])
  expect(all('[aria-label="删除"]')).toHaveLength(0)
})
