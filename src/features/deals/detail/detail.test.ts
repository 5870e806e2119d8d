/*
 * Walks an agent through the deal list and the report detail on a simulated phone: filtering,
 * confirming a split, objecting to it, changing ratios and sending invoices. The deals are the
 * test server's live records, so a test can change one between two taps and see whether the page
 * notices. Many tests first provoke a refusal, a lost answer or a stale page and then repeat the
 * action, because the repetition is where something could be sent twice or carried over.
 */
import { expect, test, vi } from 'vitest'
import { dealStages, dealStates, dealTypes } from '@/api/codes/deals'
import { yuanText } from '@/runtime/text/values'
import { applications } from '../../../../server/common/approvals/applications'
import { distributionsOf, transactionReports, type TransactionReport } from '../../../../server/common/records/deals'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { startPhone } from '../../../../test/phone'

/**
 * Finds the main agent's first deal that is not voided and passes the test. The seeded data must
 * hold one, since the result is used without a check. It is the server's own object, so assigning
 * to it changes later answers.
 */
const own = (test: (deal: TransactionReport) => boolean) =>
  transactionReports.find((one) => one.employeeId === mainAgent && one.status !== dealStates.voided && test(one))!
const photos = (count: number) => Array.from({ length: count }, (_, index) => new File(['picture'], `${index}.png`, { type: 'image/png' }))
/**
 * Splitting yields one piece more than there are occurrences: two hits cut the text into three
 * pieces.
 */
const count = (text: string, words: string) => text.split(words).length - 1

test('the list begins with what is unsettled, keeps the search, and opens the face of each kind', async () => {
  const phone = await startPhone({ as: '1005' })
  // A function, so that it reads the latest request at the moment of the check and not the one at
  // the start.
  const last = () => phone.requests('getTransactionReportListForAgent').at(-1)?.data
  const deal = own((one) => one.dealType === dealTypes.secondHand && !one.costStatus)
  phone.open('transactionList')
  await phone.sees('成交经纪人')
  expect(last()).toMatchObject({ commissionStatus: '1', relation: '1', dealType: '', order: '', status: '' })
  await phone.type('客户/成交经纪人姓名,楼盘名字', deal.customerName)
  await phone.tap('搜索')
  await phone.tap('相关人')
  await phone.tap('我成交的')
  await phone.tap('类型')
  await phone.tap('不限')
  await phone.idle()
  expect(last()).toMatchObject({ searchText: deal.customerName, relation: '2', dealType: '' })
  // A chosen option takes the place of its filter's heading, here 不限 for the type and 我成交的 for the
  // relation; the two filters between them keep their headings.
  expect(phone.text).toMatch(/不限\n佣金状态\n排序\n我成交的/)

  // The cards are read into an array because the tap needs a position, and the estate's name alone
  // could also match a deal of another kind.
  const cards = [...document.querySelectorAll('.row-card')].map((card) => card.textContent)
  await phone.tapOn(
    '.row-card',
    cards.findIndex((text) => text.includes(`${deal.estateName}二手`)),
  )
  await phone.sees('房源方分成')
  expect(phone.screen).toBe('/pages/transactionReport/newHouseList/secondReportDetail/secondReportDetail')
  expect(phone.requests('getTransactionReportByIdOld')).toHaveLength(1)
  await phone.tap('查看更多')
  await phone.sees(`报告编号\n${deal.transactionNo}`)
})

test('a report that may not be seen says so once', async () => {
  const phone = await startPhone({ as: '1006' })
  phone.open('newReportDtail', { id: own((one) => one.dealType === dealTypes.newHouse).id, costStatus: 1 })
  await phone.sees('您不能查看这份成交报告')
  // Waits until nothing is pending, so that a second message would have had time to appear before
  // the count.
  await phone.idle()
  expect(count(phone.text, '您不能查看')).toBe(1)
  expect(phone.text).not.toContain('失败')
})

test('the amount kind changes the total, and a reload adds nothing', async () => {
  const phone = await startPhone({ as: '1005' })
  const deal = own((one) => one.status === dealStates.settled && one.dealType === dealTypes.secondHand)
  // Added up in whole fen, since fractions of a yuan do not add exactly: 0.1 and 0.2 become 10 +
  // 20 = 30 fen, then 0.3.
  const deducted = distributionsOf(deal.id).reduce((fen, one) => fen + Math.round(one.deductionAmount * 100), 0) / 100
  phone.open('newReportDtail', { id: deal.id, costStatus: 0 })
  await phone.sees(yuanText(deal.totalCommission.toFixed(2)))
  await phone.tap('扣款')
  await phone.tap('查看更多')
  await phone.sees('房源信息')
  phone.back()
  // Coming back loads the report a second time. If the rows were appended instead of replaced, the
  // total checked below would come out too high.
  await phone.until(() => phone.requests('getTransactionReportForAgent').length === 2, 'the report is loaded again')
  await phone.idle()
  expect(phone.text).toContain(`${yuanText(deducted.toFixed(2))}\n`)
  expect(phone.text).toContain('平台费（合计：0.00）')
})

// The third column is the number of questions before a confirmation is sent: one where the split
// is shown by sides, two on the other page.
test.each([
  ['secondReportDetail', 2, 1],
  ['newReportDtail', 3, 2],
] as const)(
  'on %s, 确认 is back after a refusal and when the split is another one by now, and the badges are new after a success',
  async (name, dealType, questions) => {
    const phone = await startPhone({ as: '1005' })
    const deal = own((one) => one.dealType === dealType && one.detailStatus === dealStages.confirming)
    const confirmIt = async () => {
      await phone.tap('确认')
      // Answers just the first question or both, in the order in which the page asks them.
      for (const text of ['即代表你已确认', '请再三确认'].slice(0, questions)) {
        await phone.sees(text)
        await phone.tap('确定')
      }
    }
    phone.open(name, { id: deal.id, costStatus: 1 })
    await phone.sees('无法打款原因(分成人未确认)')
    phone.refuse('stakeholderCheck', '请稍后再确认')
    await confirmIt()
    await phone.sees('请稍后再确认')
    phone.mend('stakeholderCheck')
    await phone.idle()
    // Makes the split on the server differ from the one on the screen. The next confirmation must
    // be held back, and the one after it passes because the page then shows the new amounts.
    distributionsOf(deal.id)[0]!.receiptAmount += 1
    await confirmIt()
    await phone.sees('分成刚被他人修改，请核对后再确认')
    await confirmIt()
    await phone.misses('未确认')
    expect(phone.text.split('\n')).not.toContain('确认')
  },
)

test('a second objection, be it to a deal that is fully paid, carries nothing of the first', async () => {
  const phone = await startPhone({ as: '1005' })
  const deal = own((one) => one.dealType === dealTypes.newHouse && one.status === dealStates.settled)
  phone.refuse('getProcessStepByTypeToApply', '没有流程')
  phone.open('transactionDetail', { id: deal.id })
  await phone.tap('分成有异')
  await phone.type('请输入原因', '少了陪看人')
  await phone.pick('选择图片', photos(2))
  await phone.idle()
  await phone.tap('确认')
  await phone.sees('获取审批失败')
  phone.mend('getProcessStepByTypeToApply')
  await phone.tap('确认')
  await phone.misses('分成人有异议')
  // The reason and both pictures were entered before the refusal, so finding them here proves that
  // the form kept its content through it.
  expect(applications.all().at(-1)).toMatchObject({
    showData: { 异议内容: '少了陪看人' },
    about: { reportId: deal.id, pictures: { length: 2 } },
  })

  await phone.tap('分成有异')
  await phone.tap('确认')
  await phone.idle()
  // Index 1 is the second objection, as the attempt that failed while fetching the approval steps
  // sent none. Nothing was typed for it, so both fields must be empty.
  expect(phone.requests('savePerformanceObjection')[1]!.data).toMatchObject({ reason: '', fileList: '' })
})

test('an objection that has arrived without an answer is not filed a second time because a word was mended', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('transactionDetail', { id: own((one) => one.dealType === dealTypes.newHouse).id })
  await phone.tap('分成有异')
  await phone.type('请输入原因', '少了陪看')
  // The request reaches the server and only its answer is lost, so the objection exists although
  // the page cannot know it.
  phone.lose('savePerformanceObjection')
  await phone.tap('确认')
  await phone.sees('没有收到回复，可能已经成功')
  phone.mend('savePerformanceObjection')
  await phone.type('请输入原因', '少了陪看人')
  await phone.tap('确认')
  await phone.sees('上次提交已经成功，但内容与现在的不同')
  await phone.tap('先不提交')
  // The question came in place of a second request, and 先不提交 sends nothing either.
  expect(phone.requests('savePerformanceObjection')).toHaveLength(1)
})

test('new ratios go out as fractions, and the card says that they are being changed', async () => {
  const phone = await startPhone({ as: '1005' })
  const deal = own((one) => one.dealType === dealTypes.newHouse && one.detailStatus === dealStages.collecting)
  deal.submitTime = '2999-01-01 00:00:00'
  phone.open('transactionList')
  await phone.sees('成交经纪人')
  // Other cards may already carry the words, so the test looks for one more than before.
  const before = count(phone.text, '业绩变更中')
  // Of a deal that nothing has been paid for yet the server knows no sums.
  phone.answerWith('getCommissionRealListForApp', { amount: { amount: null, paidInAmount: null } })
  phone.open('newReportDtail', { id: deal.id, costStatus: 1 })
  await phone.tap('分成比例变更')
  for (const [nth, [label, percent]] of [
    ['成交经纪人:', '57'],
    ['合伙人:', '12.5'],
  ].entries()) {
    // The first row is there from the start, the second has to be added. The picked position moves
    // along with it, to 4 and then 5, so that the two sharers are different people.
    if (nth) await phone.tap('增加合伙人')
    await phone.tap(label!)
    await phone.tapOn('.search-picker .found', nth + 4)
    await phone.type('请输入分成比例', percent!)
  }
  await phone.tapOn('.sheet-bottom .van-button--primary')
  // 57 and 12.5 make 69.5, which falls short of 100 and is therefore questioned, but can still be
  // submitted.
  await phone.sees('请填写完整比例，目前合计69.5%')
  await phone.tap('仍然提交')
  await phone.until(
    () => phone.screen === '/pages/transactionReport/transactionList' && count(phone.text, '业绩变更中') === before + 1,
    'the card is new',
  )
  expect(phone.requests('updateRatioByAgentApprove')[0]!.data.list).toMatchObject([{ ratio: 0.57 }, { ratio: 0.125 }])
})

test('the invoices of a channel go out once, and then stand on the report', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('newReportDtail', { id: own((one) => one.costStatus === 3).id, costStatus: 3 })
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  await phone.tap('开票信息')
  // `[^]+` also matches line breaks, so other lines may stand between the tax number and the
  // amount.
  expect(copied.mock.lastCall![0]).toMatch(/^税号：[^]+\n开票金额：￥\d{4,}(\.\d+)?$/)
  await phone.tap('上传发票')
  await phone.pick('选择图片', photos(2))
  await phone.idle()
  await phone.tap('确定')
  await phone.until(() => phone.shows('.picture-row img'), 'the invoices are shown')
  // Two pictures give two ids joined by a hyphen, such as 12-13.
  expect(phone.requests('startChannelCollectionApproval')[0]!.data.fileId).toMatch(/^\d+-\d+$/)
  // The sheet opens empty after the success, so 确定 asks for pictures and does not send the old
  // ones again.
  await phone.tap('上传发票')
  await phone.tap('确定')
  await phone.sees('请上传发票')
})
