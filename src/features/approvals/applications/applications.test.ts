/*
 * Checks what cards and records make of an application's labelled texts, first on plain data, then
 * on the list screen of a simulated phone. There the steps build on one another: each tap or
 * search changes what the next request asks for or what the screen shows.
 */
import { expect, test } from 'vitest'
import { applicationStates } from '@/api/codes/approvals'
import { startPhone } from '../../../../test/phone'
import { pairsOf } from '../frame/application'
import { factsOf, kindOf, shownFact, summaryOf, type ProcessApply } from './applications'

const application = (more: Partial<ProcessApply>): ProcessApply => ({
  id: 1,
  type: '报销',
  title: '王芳发起的报销',
  status: applicationStates.waiting,
  statusStr: '审批中',
  showData: { employeeId: '7', 报销金额: '268元', 报销类型: '办公费', 报销说明: '墨盒', 申请时间: '2026-05-20' },
  ...more,
})

test('a card sums up what an application says', () => {
  const labels = (type: string) => summaryOf(application({ type })).map(([label]) => label)
  expect(labels('报销')).toEqual(['报销金额', '报销类型', '报销说明'])
  // employeeId is hidden and takes up no place. Most kinds keep the first three facts, while this
  // one shows all four.
  expect(labels('付款审批')).toEqual(['报销金额', '报销类型', '报销说明', '申请时间'])
  // 举报类型 takes one of the three places and is dropped only afterwards; 举报原因 is cut at its first
  // colon.
  const reported = { 举报类型: '5:价格不实:1', 举报原因: '价格不符:低10万', 房源: 'CD1' }
  expect(summaryOf(application({ type: '虚假房源信息处罚', showData: reported }))).toEqual([
    ['举报原因', '价格不符'],
    ['房源', 'CD1'],
  ])
  expect(factsOf({ showData: reported })).toContainEqual(['举报原因', '价格不符'])
  expect(kindOf(application({ type: '休假', treat: 3 }))).toBe('撤销休假申请')
})

test('an amount can come as a number', () => {
  // amountIn groups digits only in front of a final 元, so '618' stays as it is.
  const facts = Object.entries(pairsOf('{"报销金额":618}')).map(shownFact)
  expect(facts).toEqual([['报销金额', '618', { head: 'amount' }]])
})

test('applications are searched and narrowed', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('submitAccountList', { type: 'myLunch' })
  const headings = () => new Set([...document.querySelectorAll('.row-card h3')].map(({ textContent }) => textContent))
  await phone.until(() => headings().has('休假') && headings().has('报销'), "the user's own are told apart by their kind")
  const asked = () => phone.requests('getApproveProcessApplyList').at(-1)!.data
  expect(asked()).toMatchObject({ status: '', isOwner: '1', type: 'myLunch' })

  await phone.type('输入备注信息进行搜索', '墨盒')
  await phone.until(() => asked().searchText === '墨盒', 'the words are sent')
  await phone.tap('已处理')
  await phone.sees('暂无数据')
  // Changing the tab has dropped the words that were searched for.
  expect(asked()).toMatchObject({ searchText: '', status: '23', isOwner: '0' })

  await phone.tap('我发起')
  // Refused before the filter is opened, so that the kinds fail to load and the retry appears;
  // mended before that is tapped.
  phone.refuse('getParameterByCode', '系统维护中')
  await phone.tap('筛选')
  await phone.sees('全部日期')
  phone.mend('getParameterByCode')
  await phone.tap('获取类型失败，点击重试')
  await phone.tap('休假', 0)
  await phone.tap('全部日期')
  await phone.tap('取消')
  await phone.tap('确定')
  await phone.until(() => asked().type === '休假', 'the kind is sent')
  // The date picker was cancelled, so confirming the filter must not send a day.
  expect(asked()).not.toHaveProperty('startTime')
  await phone.until(() => headings().has('休假') && !headings().has('报销'), 'only that kind is left')
})
