/*
 * Tests which buttons a contract's row has, and then plays two whole visits to the list on a
 * simulated phone against the project's own server code. Those visits check both what the screen
 * shows and what was requested, and the second also changes the server's data directly.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { notices } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { contractNumbers } from '../../../../server/common/signing/contracts'
import { ownerAgencies } from '../../../../server/features/sole-agency/agencies'
import { startPhone, type Phone } from '../../../../test/phone'
import { actionsOf, type UnilateralContractRow } from './rows'

// On its last day a contract of type 2 can still be marked as sold, even two seconds before
// midnight; a day later only the report is left. A report that exists takes its button away.
test.each<[Partial<UnilateralContractRow>, string[]]>([
  [{ contractType: 2, endTime: '2026-05-20', noDelayButton: true }, ['已售', '不续期', '生成成交报告']],
  [{ contractType: 2, endTime: '2026-05-19' }, ['生成成交报告']],
  [{ contractType: 2, endTime: '2026-06-01', transactionReportId: 7 }, ['已售']],
  [{ contractType: 3, endTime: '2026-06-01' }, []],
  [{ contractType: 1, endTime: '2026-06-01' }, ['作废']],
])('late on 20 May, %j has the buttons %j', (row, buttons) => {
  expect(actionsOf(row as UnilateralContractRow, new Date('2026-05-20T23:59:58'))).toEqual(buttons)
})

/**
 * The latest request tells which filters are in force, so wait until the phone is idle before
 * reading it.
 */
const lastQuery = (phone: Phone) => phone.requests('getEmpInitUnilateralContract').at(-1)!.data

test('a refused void asks again about the same contract; only to-dos have buttons', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('unilateralAgentList')
  await phone.sees('确认中')
  expect(phone.shows('.agency-modes')).toBe(false)
  // Splitting gives one more than the number of matches. That does no harm, as only the difference
  // between two counts is used.
  const waiting = () => phone.text.split('确认中').length
  const before = waiting()

  // The refusal has to be in place before the tap, and is lifted only once the question has come
  // back.
  phone.refuse('cancellationContract', '')
  await phone.tap('作废', 0)
  await phone.tap('确定')
  // The message and the repeated question may stand in either order in the text. `[^]` also
  // matches line breaks.
  await phone.sees(/确定作废当前合约吗？[^]*出错了|出错了[^]*确定作废当前合约吗？/)
  phone.mend('cancellationContract')
  await phone.tap('确定')
  await phone.until(() => waiting() === before - 1, 'the contract is gone')
  // The refused request and the repeated one are both in the list, and a set of size 1 means that
  // they named the same contract.
  expect(new Set(phone.requests('cancellationContract').map(({ data }) => data.contractId)).size).toBe(1)

  await phone.tap('已签约')
  await phone.misses('确认中')
  expect(phone.shows('.card-actions')).toBe(false)
})

test('a sold contract is found in the history by mode and date, and opens its document', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('unilateralAgentList')
  await phone.tap('已售', 0)
  await phone.tap('确定')
  await phone.sees('操作成功！')
  const { fddUnilateralRecordId } = phone.requests('changeUnilateralContract')[0]!.data
  // The request carries the number used outside the server, which idOf turns back into the
  // server's own id.
  const sold = ownerAgencies().find(({ id }) => id === contractNumbers.fddUnilateralRecordId.idOf(fddUnilateralRecordId))!
  await phone.sees('待成交报告')
  // It has been reported.
  const today = dayjs().format('YYYY-MM-DD')
  // Written straight into the server's record, and dated today so that the range chosen below
  // includes it.
  sold.closeTime = `${today} 12:00:00`
  const mode = sold.form.unilateralType

  await phone.tap('历史')
  await phone.tap('全部状态')
  await phone.tap('不续期')
  await phone.tap('全部模式', 0)
  await phone.tap(mode)
  await phone.tap('确定')
  await phone.tap('全部时间')
  // Answers the open question directly instead of tapping through a date picker.
  notices.questions[0]!.answer([today, today])
  await phone.idle()
  // One day picked as both ends has to cover that whole day, hence 00:00:00 to 24:00:00.
  expect(lastQuery(phone)).toMatchObject({
    unilateralType: mode,
    delayFlag: '',
    startTime: `${today} 00:00:00`,
    endTime: `${today} 24:00:00`,
  })

  // Tapping the chosen mode a second time clears it, so the next query has no mode.
  await phone.tap('全部模式', 0)
  await phone.tap(mode)
  await phone.tap('确定')
  await phone.idle()
  expect(lastQuery(phone).unilateralType).toBe('')
  await phone.tapOn('.row-card .opener')
  // The key ties the opened page to this very contract, not just to any row of the list.
  expect(store.webUrl).toContain(sold.key)
})
