/*
 * Confirms monthly salaries on the phone, with the month picker replaced by a mock. The tests
 * watch which invoice goes with which month and what is shown when loading or confirming fails,
 * and two of them count the confirmations that were sent.
 */
import dayjs from 'dayjs'
import { expect, test, vi } from 'vitest'
import * as questions from '@/runtime/questions'
import { startPhone } from '../../../../test/phone'

/**
 * Unless a test queues a month, the picker answers undefined, as if nothing had been chosen.
 */
const pickMonth = vi.spyOn(questions, 'pickMonth').mockResolvedValue(undefined)

const monthsAgo = (count: number) => dayjs().subtract(count, 'month').format('YYYY-MM')
const invoice = [new File(['x'], 'invoice.png', { type: 'image/png' })]

test('last month is confirmed with an invoice, once, and the list shows it', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('salaryForScoreWallet')
  await phone.tap(monthsAgo(1))
  await phone.sees('李思琪')
  await phone.tap('确定')
  await phone.sees('请上传发票')
  await phone.pick('上传发票', invoice)
  await phone.sees('上传成功')
  await phone.tap('确定')
  await phone.tap('已确定')
  await phone.sees('本月的发票已上传')
  phone.back()
  await phone.sees(`${monthsAgo(1)}\n已确认`)
  expect(phone.requests('houseBrokerSalaryConfirm')).toHaveLength(1)
})

test('an invoice stays with its month; a month without a record, or one that failed, sends nothing', async () => {
  const phone = await startPhone({ as: '1005' })
  // The month on the screen is also what opens the picker, so it has to be kept up to date for the
  // next tap.
  let shown = monthsAgo(1)
  const choose = async (month: string) => {
    pickMonth.mockResolvedValueOnce(month)
    await phone.tap(shown, 0)
    await phone.idle()
    shown = month
  }
  const upload = async () => {
    await phone.pick('上传发票', invoice)
    await phone.idle()
  }
  phone.open('salaryForScoreToConfirm')
  await upload()
  await choose(monthsAgo(0))
  await upload()
  await phone.tap('确定')
  // A picture was uploaded here, but without a record there is nothing it could confirm.
  await phone.sees('该月没有薪酬记录')

  await choose(monthsAgo(2))
  // Set only after the month before has loaded, so it is the change to last month that fails.
  phone.fail('houseBrokerSalaryDetailByDate')
  await choose(monthsAgo(1))
  await phone.sees('重新加载')
  expect(phone.text).not.toContain('暂无')
  await phone.tap('确定')
  await phone.sees('请上传发票')

  phone.mend('houseBrokerSalaryDetailByDate')
  await choose(monthsAgo(2))
  await phone.tap('确定')
  await phone.sees('已确定')
  // Nothing was uploaded while this month was shown, so the invoice is the one its record came
  // with, and no picture from another month slipped in.
  expect(phone.requests('houseBrokerSalaryConfirm').map(({ data }) => data.invoice)).toEqual(['899999'])
})

test('a salary that is confirmed already is shown so after a refusal, and a failed write says why whatever else fails', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('salaryForScoreToConfirm')
  await phone.pick('上传发票', invoice)
  await phone.idle()
  phone.fail('houseBrokerSalaryConfirm')
  // The record can't be read again either, yet the message has to be about the confirmation.
  phone.fail('houseBrokerSalaryDetailByDate')
  await phone.tap('确定')
  await phone.idle()
  await phone.sees('没有收到回复，可能已经成功')

  phone.mend('houseBrokerSalaryDetailByDate')
  // Now the record can be read, and it settles what the missing reply left open.
  phone.lose('houseBrokerSalaryConfirm')
  await phone.tap('确定')
  await phone.sees('已确定')
})
