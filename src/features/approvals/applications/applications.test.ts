import { expect, test } from 'vitest'
import { startPhone } from '../../../../test/phone'
import { kindOf, loadApplications, openApplication, summaryOf, type ProcessApply } from './applications'
import { sendDecision } from './decisions'

const application = (more: Partial<ProcessApply>): ProcessApply => ({
  id: 1,
  type: '报销',
  title: '王芳发起的报销',
  status: 1,
  statusStr: '审批中',
  showData: { employeeId: '7', 报销金额: '268元', 报销类型: '办公费', 报销说明: '墨盒', 申请时间: '2026-05-20' },
  ...more,
})

test('a card sums up what an application says', () => {
  const labels = (type: string) => summaryOf(application({ type })).map(([label]) => label)
  expect(labels('报销')).toEqual(['报销金额', '报销类型', '报销说明'])
  expect(labels('付款审批')).toEqual(['报销金额', '报销类型', '报销说明', '申请时间'])
  const reported = { 举报类型: '5:价格不实:1', 举报原因: '价格不符:低10万', 房源: 'CD1' }
  expect(summaryOf(application({ type: '虚假房源信息处罚', showData: reported }))).toEqual([
    ['举报原因', '价格不符'],
    ['房源', 'CD1'],
  ])
  expect(kindOf(application({ type: '休假', treat: 3 }))).toBe('撤销休假申请')
})

test.each([
  ['1004', true],
  ['1003', false],
])('%s decides on every kind of application', async (account, agreed) => {
  await startPhone({ as: account })
  const waiting = async () => (await loadApplications({ status: 1 }, { index: 1, pageSize: 100 })).list
  const rows = await waiting()
  expect(new Set(rows.map(({ type }) => type)).size).toBeGreaterThan(30)
  for (const { id, type, treat } of rows) await sendDecision({ processApplyId: id, step: 1, type, treat, agreed })
  expect(await waiting()).toEqual([])
})

test('an approved application leaves the list', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('toDoList')
  await phone.tap('审批')
  await phone.until(() => /审批\n\(\d+\)/.test(phone.text), 'they are counted')
  const count = () => Number(/审批\n\((\d+)\)/.exec(phone.text)?.[1])
  const [before, title] = [count(), /由(.*发起的.*)/.exec(phone.text)![1]!]

  await phone.tap(`由${title}`)
  await phone.tap('拒绝')
  phone.back()
  await phone.tap('同意')
  await phone.type('请输入审批意见', '情况属实')
  const [asked] = phone.requests('getReimbursementDetail')
  await phone.tap('确认')
  await phone.sees('提交成功')
  await phone.until(() => phone.screen === '/pages/toDo/index' && count() === before - 1, 'one less is counted')
  expect(phone.text).not.toContain(title)

  phone.open('submitAccountList')
  await phone.tap('已处理')
  await phone.tap(title)
  await phone.sees('情况属实')
  expect(phone.requests('getReimbursementDetail').at(-1)!.data.id).toBe(asked!.data.id)
  expect(phone.text).not.toContain('同意')
})

test('a decision with a notice counts; without a reason nobody’s vain visit is refused', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('toDoList')
  const { list } = await loadApplications({ status: 1 }, { index: 1, pageSize: 100 })
  openApplication(list.find(({ type }) => type === 'openHouse空看审批')!)
  phone.refuse('openHouseEmptyLookApplyPassOrProject', '空看已由总部确认', 600)
  await phone.tap('拒绝')
  await phone.tap('确认')
  await phone.sees('请输入审批意见')
  expect(phone.requests('openHouseEmptyLookApplyPassOrProject')).toEqual([])
  await phone.type('请输入审批意见', '门店当天无客户')
  await phone.tap('确认')
  await phone.sees('空看已由总部确认')
  await phone.until(() => phone.screen === '/pages/toDo/index', 'the list is back')
})

test('what was decided on another phone meanwhile is shown as it is', async () => {
  const phone = await startPhone({ as: '1004' })
  phone.open('toDoList')
  const { list } = await loadApplications({ status: 1 }, { index: 1, pageSize: 100 })
  const { id, type } = list[0]!
  openApplication(list[0]!)
  await phone.tap('同意')
  await sendDecision({ processApplyId: id, step: 1, type, agreed: false, opinion: '材料不全' })
  await phone.tap('确认')
  await phone.sees('该审批已处理')
  await phone.sees('材料不全')
  await phone.misses('确认同意')
})

test('applications are searched and narrowed', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('submitAccountList', { type: 'myLunch' })
  await phone.sees('李思琪发起的')
  const asked = () => phone.requests('getApproveProcessApplyList').at(-1)!.data
  expect(asked()).toMatchObject({ status: '', isOwner: '1', type: 'myLunch' })

  await phone.type('输入备注信息进行搜索', '墨盒')
  await phone.until(() => asked().searchText === '墨盒', 'the words are sent')
  await phone.tap('已处理')
  await phone.sees('暂无数据')
  expect(asked()).toMatchObject({ searchText: '', status: '23', isOwner: '0' })

  await phone.tap('我发起')
  await phone.tap('筛选')
  await phone.tap('休假')
  await phone.tap('全部日期')
  await phone.tap('取消')
  await phone.tap('确定')
  await phone.until(() => asked().type === '休假', 'the kind is sent')
  expect(asked()).not.toHaveProperty('startTime')
  await phone.misses('发起的报销')
  await phone.sees('李思琪发起的休假')
})
