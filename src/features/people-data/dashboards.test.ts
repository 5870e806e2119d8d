/*
 * Drives the people and business data screens through a simulated phone and checks what is shown
 * against what was requested. Each test starts its own phone as some employee, opens a screen,
 * taps through it, and waits with sees, until or idle before it compares. Many checks count
 * requests or look for leftovers of an earlier choice, so the order of the steps is part of what
 * is tested.
 */
import { describe, expect, test } from 'vitest'
import { topScreen } from '@/runtime/navigation/stack'
import { departments } from '../../../server/common/departments/organisation'
import { texts } from '../../../test/dashboards'
import { startPhone, type Phone } from '../../../test/phone'

/**
 * Ids and types become texts because the screen options are compared with this object as a whole.
 * A name that isn't in the organisation throws here.
 */
function department(name: string) {
  const { id, deptName, deptType } = departments.find((one) => one.deptName === name)!
  return { deptId: String(id), deptName, deptType: String(deptType) }
}

const opened = () => topScreen.value!.options
/**
 * Reads the number at the start of the first figure that ends with the label: '12考勤正常' gives 12.
 * Without such a figure or number it is NaN, which some tests below expect.
 */
const figure = (label: string) => parseFloat(texts('.whole').find((text) => text.endsWith(label))!)
/**
 * Undefined as long as the operation hasn't been requested.
 */
const lastSent = (phone: Phone, operation: Parameters<Phone['requests']>[0]) => phone.requests(operation).at(-1)?.data

describe('人员数据', () => {
  test('只看全职 changes the figures without a request, and each chart keeps its own step', async () => {
    const phone = await startPhone({ as: '1003' })
    phone.open('managementData')
    await phone.sees('总数增量')
    await phone.idle()
    await phone.tap('月增长', 0)
    await phone.idle()
    // The charts are read through their labels for screen readers, which carry the data as text.
    const lines = () => [...document.querySelectorAll('.growth-card [role=img]')].map((one) => one.getAttribute('aria-label')!)
    // Taken before the switches are touched, to be compared again once they are back where they
    // were.
    const [everybody, requests, loaded] = [phone.text, phone.sent.length, lines()]
    // Counts the entries before the first '；'. The charts differ, 12 against 14, so the step
    // chosen for one didn't carry over to the other.
    expect(loaded.map((line) => line.split('；')[0]!.split('，').length)).toEqual([12, 14])

    await phone.tap('独立经纪人', 2)
    // The first chart has to stay exactly as it was; of the second it is enough that its old label
    // is gone.
    expect(lines()).toEqual([loaded[0], expect.not.stringContaining(loaded[1]!)])
    await phone.tap('只看全职')
    expect(phone.text + lines().join()).not.toMatch(/自由经纪人|全民经纪人/)
    await phone.tap('只看全职')
    // The same number of requests as at the start shows that switching on and off again worked on
    // data already loaded.
    expect([phone.text, phone.sent.length, lines()]).toEqual([everybody, requests, loaded])
    await phone.tap('增量')
    await phone.misses('只看全职')
  })

  test('a franchise store lists its people; 全民经纪人 go by their masked phone and cannot be called', async () => {
    const phone = await startPhone({ as: '1003' })
    phone.open('managementData', department('东大渠道店'))
    await phone.sees('何永康')
    await phone.idle()
    // Asserted after idle, so that a late request for the chart would be noticed.
    expect(phone.requests('personnelIncrementChart')).toEqual([])
    await phone.tap('全民经纪人', 1)
    await phone.sees('138****1007')
    expect(texts('.dial, .van-rate')).toEqual([])
  })

  test('the search waits for a pause in the typing, and an empty box asks nothing', async () => {
    const phone = await startPhone({ as: '1003' })
    phone.open('peopleSearch')
    const box = '搜索名字、工号、花名'
    await phone.search(box)
    await phone.sees('请输入名字、工号、花名')
    // Both texts are typed without waiting in between, so '1005' replaces '10' before the pause is
    // over.
    await Promise.all(['10', '1005'].map((text) => phone.type(box, text)))
    await phone.sees('招募人：刘建国')
    await phone.type(box, '')
    await phone.misses('招募人')
    // One request in all: neither the '10' that was typed over nor the emptied box was sent.
    expect(phone.requests('employeeDataSearch').map(({ data }) => data.searchText)).toEqual(['1005'])
  })

  test('a department without changes says so and closes', async () => {
    const phone = await startPhone({ as: '1003' })
    phone.open('managementData', department('合江亭加盟店'))
    await phone.tap('人员异动')
    await phone.sees('合江亭加盟店下无人员异动')
    // The closing is waited for, as the message may be seen while the screen is still open.
    await phone.until(() => phone.screen === '/pages/data/managementData', 'it has closed')
  })
})

describe('经营数据', () => {
  async function openSelector() {
    const phone = await startPhone({ as: '1000' })
    phone.open('operationalData')
    await phone.tapOn('.department-bar')
    await phone.sees('青羊店')
    return phone
  }
  // The department that the latest request asked for, which tells when a choice has taken effect.
  const shown = (phone: Phone) => lastSent(phone, 'queryWorkPointData')?.deptId

  test('the selector goes level by level, 全部 means the level above, and the links follow', async () => {
    const phone = await openSelector()
    await phone.tap('加盟店')
    await phone.sees('请选择团队')
    await phone.tap('确定')
    await phone.idle()
    // The one request is from opening the screen; confirming before a team is chosen adds none.
    expect(phone.requests('queryWorkPointData')).toHaveLength(1)

    // 全部 drops 春熙加盟店 again and leaves the level above it, so the bar reads 锦江店｜锦江一队.
    for (const text of ['锦江店', '团队', '锦江一队', '加盟店', '春熙加盟店', '全部', '确定']) await phone.tap(text)
    await phone.sees(/^锦江店｜锦江一队$/m)
    // Two periods are tapped without a wait, and the last request of each operation must carry the
    // later one.
    await phone.tap('月')
    await phone.tap('周')
    await phone.idle()
    for (const operation of ['secondHandTransactionVolume', 'queryLeDonationData', 'queryWorkPointData', 'queryAttendanceData'] as const)
      expect(lastSent(phone, operation)).toMatchObject({ deptId: department('锦江一队').deptId, type: '2' })
    await phone.tap('更多', 5)
    await phone.sees('考勤数据 - 锦江一队')
    // Compared as a whole, so the link may pass on nothing but the department.
    expect(opened()).toEqual(department('锦江一队'))

    phone.back()
    for (const text of ['锦江店｜锦江一队', '全部', '确定']) await phone.tap(text)
    await phone.until(() => shown(phone) === department('成都').deptId, 'the city is shown again')
  })

  test('an entry whose children could not be loaded is the choice all the same, and shows none of the one before', async () => {
    const phone = await openSelector()
    for (const text of ['锦江店', '团队', '锦江一队', '门店']) await phone.tap(text)
    // Set only now, after the children of 锦江店 have loaded, so that it is the ones of 武侯店 that
    // fail.
    phone.fail('queryChildDeptInfo')
    for (const text of ['武侯店', '团队']) await phone.tap(text)
    await phone.sees('数据获取失败')
    expect(phone.text).not.toContain('锦江一队')
    await phone.tap('确定')
    await phone.until(() => shown(phone) === department('武侯店').deptId, 'the store is shown')
  })
})

test('an attendance cell opens the tab of its figure, and the day goes down with a card', async () => {
  const phone = await startPhone({ as: '1003' })
  phone.open('totalAttendance')
  await phone.tap('昨天')
  await phone.idle()
  // The date sent after 昨天 was chosen, kept to check that the detail screen receives the same one.
  const { startDate } = lastSent(phone, 'getWorkAttendanceTotal')!
  // Cell on the left, expected tab on the right. The rate has no tab of its own and opens the
  // people with normal attendance.
  for (const [cell, tab] of Object.entries({ 考勤异常: '考勤异常', 出勤率: '考勤正常' })) {
    // Read before leaving the screen. It is the figure of the tab, not of the cell, because a rate
    // can't be compared with a number of rows.
    const rows = figure(tab)
    await phone.tap(cell, 0)
    await phone.sees('数据范围')
    await phone.idle()
    expect([texts('[aria-selected=true]')[0], texts('.person-row').length]).toEqual([tab, rows])
    phone.back()
    await phone.sees('考勤总数据')
  }
  await phone.tap('查看详情', 0)
  await phone.sees('考勤数据 - 春熙加盟店')
  expect(opened()).toMatchObject({ startDate, Timecurrent: '1' })
})

describe('工分统计', () => {
  test('the marked switch is the one that the chart shows', async () => {
    const phone = await startPhone({ as: '1003' })
    phone.open('pointsStatistics')
    // Looks at the first marked tab on the screen and waits, since the mark may follow the tap
    // with a delay.
    const marks = (text: string) => phone.until(() => texts('[aria-selected=true]')[0] === text, `${text} is marked`)
    await marks('按月查看')
    await phone.tap('上上周')
    await marks('按周查看')
    await phone.idle()
    expect(lastSent(phone, 'getFractionTotal')).toMatchObject({ type: '3' })
    phone.refuse('getFractionTotal', '系统维护中')
    await phone.tap('按月查看')
    await phone.sees('系统维护中')
    // The refused month never reached the chart, so the mark has to be on the week that is still
    // shown.
    await marks('按周查看')
  })

  test("a week that can't be had shows none of the week before, and a row opens that agent's stars", async () => {
    const phone = await startPhone({ as: '1004' })
    phone.open('pointsStatistics')
    await phone.sees('李思琪')
    await phone.tap('达标率')
    phone.fail('queryScoreInformation')
    await phone.tap('上周')
    await phone.until(() => phone.failedLoads.length > 0, 'the failure is told')
    // NaN means that the figure is gone altogether; a 0 would claim an answer that never came.
    expect([figure('未达标'), phone.text.includes('李思琪')]).toEqual([NaN, false])

    // Has to come before the next tap, which loads the week again.
    phone.mend('queryScoreInformation')
    for (const text of ['本周', '王浩然']) await phone.tap(text)
    await phone.sees('工分数据 - 王浩然')
    await phone.tap('升降记录')
    await phone.sees(/王浩然\n\d星独立经纪人/)
  })
})

test('工分查询 wants both dates', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('workpointDetails')
  await phone.sees(/\n\+[\d.]+/)
  await phone.tap('请选择结束时间')
  await phone.tap('确定')
  await phone.tap('查 询')
  await phone.sees('请输入时间')
  // The one request was made on opening; with just the end date chosen, the query isn't sent.
  expect(phone.requests('getFractionRecordByDate')).toHaveLength(1)
})

test('我的数据 under 不限 sends no dates, and a figure opens its own tab', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('mineData')
  await phone.tap('不限')
  await phone.idle()
  // The dates go out as empty texts and are not left out.
  expect(lastSent(phone, 'employeeOperationData')).toMatchObject({ startTime: '', endTime: '' })
  const recruits = figure('独立经纪人')
  await phone.tap('独立经纪人')
  await phone.sees('招募人：李思琪')
  expect(texts('.person-row')).toHaveLength(recruits)
})

test('a figure reads 0 only once the server has said so', async () => {
  const phone = await startPhone({ as: '1005' })
  // Holds the answer about deals back until answerDeals is called, so that both states can be seen
  // on one screen.
  const answerDeals = phone.hold('selectPersonalCommission')
  phone.answerWith('employeeOperationData', null)
  phone.open('mineData')
  // An answer of null counts as answered and reads 0, while the held figure next to it is still
  // NaN.
  await phone.until(() => figure('带看') === 0, 'nothing was answered for the viewings')
  expect(figure('新房')).toBeNaN()
  answerDeals()
  await phone.until(() => figure('新房') >= 0, 'the figure is there')
})

describe('团队分', () => {
  test('a score from 1 to 10 is taken, and the ranking shows it on return', async () => {
    const phone = await startPhone({ as: '1000' })
    phone.open('teamScore')
    await phone.sees('总分')
    // Whether scoring is allowed isn't asked on opening; the test below sees the one request after
    // 本周.
    expect(phone.requests('judgeTeamFraction')).toEqual([])
    await phone.tap('本周')
    await phone.tap('团队展示分打分入口')
    // One above the range, one empty and one that is no number; after each refusal the box is back
    // at 0.
    for (const wrong of ['11', '', '好']) {
      await phone.type('锦江一队的展示分', wrong)
      await phone.tap('提交', 0)
      await phone.sees('打分失败，只能打1-10分')
      expect(document.querySelector<HTMLInputElement>('.team-scoring input')!.value).toBe('0')
    }
    // Typed but not submitted: it must outlast the submission for the other team, and the single
    // request proves that it wasn't sent along.
    await phone.type('锦江二队的展示分', '7')
    await phone.type('锦江一队的展示分', '9.25')
    await phone.tap('提交', 0)
    await phone.sees('操作成功')
    await phone.idle()
    expect(phone.text).toMatch(/锦江二队\n7/)
    expect(phone.requests('setTeamExhibitionScore')).toHaveLength(1)
    phone.back()
    await phone.sees('9.25')
  })

  test('a director is offered no scoring', async () => {
    const phone = await startPhone({ as: '1003' })
    phone.open('teamScore')
    await phone.tap('本周')
    await phone.idle()
    // The question was asked once, so the missing entry follows from the answer and not from a
    // request that never went out.
    expect([phone.requests('judgeTeamFraction').length, phone.text.includes('打分入口')]).toEqual([1, false])
  })
})
