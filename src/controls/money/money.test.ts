/*
 * Types into the gallery's Money example and reads the amount fields back as the user sees them.
 * The first three are amounts of money, and the percentages of the share rows follow from index 3.
 * The example is opened anew before every test.
 */
import { beforeEach, expect, test } from 'vitest'
import { startPhone, type Phone } from '../../../test/phone'

let phone: Phone
beforeEach(async () => {
  phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'Money' })
})
const amounts = () => [...document.querySelectorAll<HTMLInputElement>('.amount-field input')].map(({ value }) => value)

test('typing is cut to the fen, a value that was given is not, and the words follow', async () => {
  await phone.type('成交价', '1000.456')
  // The typed 1000.456 is cut, not rounded, while the given 1.125 keeps its third decimal.
  expect(amounts().slice(0, 3)).toEqual(['1,000.45', '1.125', '11.26'])
  await phone.sees('壹仟元肆角伍分')
  const input = document.querySelector('.amount-field input')!
  // A focused field shows the number without its thousands comma, which returns on blur.
  input.dispatchEvent(new FocusEvent('focus'))
  await phone.idle()
  expect(amounts()[0]).toBe('1000.45')
  input.dispatchEvent(new FocusEvent('blur'))
  await phone.idle()
  expect(amounts()[0]).toBe('1,000.45')
})

test('shares are checked row by row, and the one that passes 100 becomes 0', async () => {
  await phone.type('分成比例1', '70.1')
  await phone.tap('增加分成人')
  await phone.tap('确认分成')
  await phone.sees('请填写分成人2的姓名')
  await phone.tapOn('.share-rows .pick-field', 1)
  await phone.tap('林晓燕【成都 1001】')
  await phone.tap('增加分成人')
  await phone.sees('请填写分成2比例')

  // 70.1 and 30 make 100.1, already too much, and the row typed last is the one that falls to 0.
  // With 29.9 the sum is exactly 100 and passes.
  for (const tooMuch of ['30', '31']) {
    await phone.type('分成比例2', tooMuch)
    expect(amounts().slice(3)).toEqual(['70.1', '0'])
  }
  await phone.sees('分成比例和不得大于100')
  await phone.type('分成比例2', '29.9')
  await phone.tap('确认分成')
  await phone.sees('操作成功')

  await phone.tap('删除')
  await phone.tap('确定')
  await phone.misses('分成人（2）')
})
