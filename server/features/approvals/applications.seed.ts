import { departments, deptName } from '../../common/departments/organisation'
import { colleagues, employees, nameOf, type Employee } from '../../common/people/people'
import { accountIds, mainAgent } from '../../common/seeding/accounts'
import { addDays, dayText, timeText, toDate, type Random, type Seeding } from '../../core'
import { transactionReports } from '../deals/deals'
import { estates } from '../estates/estates'
import { listings, type HouseListing } from '../listing/listings'
import { tasks } from '../work-logs/tasks'
import { occurrences, workLogs } from '../work-logs/work-logs'
import type { Application } from './application-kinds'
import { applications, draftOf, type Filing } from './applications'
import type { Expense } from './applications-money'

interface Given {
  applicant: Employee
  random: Random
  now: Date
}
type Example = (given: Given) => Filing<unknown>

const [, , , teamLeader, storeOwner] = accountIds
const fact = (showData: Record<string, string>, about: object = {}): Filing<unknown> => ({ about, showData })
const yuan = (amount: number) => `${amount}元`

const nameOfListing = (one: HouseListing) => `${estates.get(one.estateId)?.name ?? ''} ${one.propertyNo}`
const someListing = ({ applicant, random }: Given, test: (one: HouseListing) => boolean = () => true) => {
  const open = listings.where((one) => one.tradeStatus === '有效' && one.cityId === applicant.cityId && !one.hidden && test(one))
  return open.length ? random.pick(open) : listings.all()[0]!
}
const someReport = ({ random }: Given, test: (status: number) => boolean) =>
  random.pick(transactionReports.where((one) => test(one.status)))

const spending: [type: string, description: string, amount: number][] = [
  ['办公费-办公易耗品', '打印纸和墨盒', 268],
  ['维修费', '门店空调维修', 420],
  ['招聘奖', '新人招聘海报', 350],
  ['办公费-设备易耗件', '更换门禁电池', 96.5],
  ['其他', '客户来访茶水', 158],
]

const payment: Example = (given) => {
  const report = someReport(given, (status) => status === 30)
  return fact(
    { 成交编号: report.transactionNo, 金额: yuan(report.firstPay), 房源: report.estateName, 付款方: report.customerName },
    { reportId: report.id },
  )
}

/** What an application of each kind says, and what it is about. */
const examples: Record<string, Example> = {
  报销({ random }) {
    const [type, description, amount] = random.pick(spending)
    const item: Expense = {
      id: random.between(10_000, 99_999),
      amount: String(amount),
      type,
      description,
      invoiceFlag: 3,
      invoiceAttachment: [],
    }
    return fact({ 报销金额: yuan(amount), 报销类型: type, 报销说明: description }, { items: [item] })
  },
  付款审批: payment,
  收款审批: payment,
  乐捐提现: () => fact({ 提现金额: '600元', 提现用途: '团队建设', 收款账户: '支付宝' }),
  房源经纪人薪酬付款审批: ({ applicant }) => fact({ 门店: deptName(applicant.employeeDept), 金额: '8640元', 发放人数: '4人' }),
  Brevan行动补贴审批: () => fact({ 补贴月份: '上月', 金额: '1500元', 说明: '完成当月招募目标' }),
  品质金退还: () => fact({ 退还金额: '2000元', 收款方式: '支付宝', 退还原因: '合作到期' }),

  休假({ random, now }) {
    const [from, days] = [random.between(1, 6), random.between(1, 3)]
    const day = (add: number) => dayText(addDays(now, from + add))
    const why = random.pick(['家中有事', '身体不适，需要休息', '回老家探亲'])
    return {
      treat: 1,
      ...fact({
        休假类型: random.pick(['事假', '病假', '调休']),
        休假时间: `${day(0)} 至 ${day(days - 1)}`,
        休假原因: why,
        休假天数: `${days}天`,
      }),
    }
  },
  补卡: ({ now }) => fact({ 补卡日期: dayText(addDays(now, -1)), 补卡班次: '上班', 补卡原因: '早上直接去带看，忘记打卡' }),
  综合补卡: ({ now }) => fact({ 补卡日期: dayText(addDays(now, -1)), 补卡类型: '带看补卡', 补卡原因: '客户临时改时间' }),
  会议请假({ applicant, now }) {
    const meeting = occurrences.find(({ logId, actualTime }) => {
      const { logType, members } = workLogs.get(logId)!
      return logType === 1 && members.includes(applicant.id) && actualTime > timeText(addDays(now, 1))
    })!
    return fact(
      { 会议名称: workLogs.get(meeting.logId)!.logName, 会议时间: meeting.actualTime.slice(0, 16), 请假原因: '已约客户看房' },
      { actualId: meeting.id },
    )
  },
  人脸审批: ({ applicant }) => fact({ 人脸: applicant.photoUrl, 录入原因: '更换手机，需要重新录入' }),
  任务审批({ now }) {
    const task = tasks.find((one) => one.taskStatus === 2)!
    const day = dayText(now)
    return fact(
      { 事项名称: task.logName, 任务名称: task.details[0]!.detailTaskName, 完成时间: day },
      { detailId: task.details[0]!.id, day, delay: false },
    )
  },
  加盟商待办延期: ({ now }) => fact({ 待办内容: '上传营业执照', 延期至: dayText(addDays(now, 7)), 延期原因: '工商变更还在办理' }),
  抖音任务审批: () => fact({ 任务: '每周短视频', 完成情况: '3/3', 说明: '已全部发布' }),
  物资借用: () => fact({ 物资: '投影仪', 数量: '1', 归还时间: '三天后' }),
  物资出库: () => fact({ 物资: '宣传单页', 数量: '500', 金额: '120元' }),
  退库申请: () => fact({ 物资: '工牌', 数量: '2', 退库原因: '尺寸不符' }),

  个人异动({ applicant, random }) {
    const dept = random.pick(
      departments.where((one) => one.deptType === 0 && one.id !== applicant.employeeDept && one.cityId === applicant.cityId),
    )
    return fact({ 转换类型: '部门变更', 之前部门: deptName(applicant.employeeDept), 之后部门: dept.deptName }, { deptId: dept.id })
  },
  升降: () => fact({ 升降类型: '晋升', 之前角色: '自由经纪人', 之后角色: '独立经纪人' }, { type: 4 }),
  职位顶替: ({ applicant }) =>
    fact(
      { 之前部门: deptName(applicant.employeeDept), 顶替部门: deptName(applicant.employeeDept), 顶替说明: '店长长期休假，代管门店' },
      { deptId: applicant.employeeDept },
    ),
  招募人变更: ({ applicant }) =>
    fact({ 之前招募人: nameOf(applicant.masterId), 之后招募人: nameOf(mainAgent), 变更原因: '入职时填错' }, { masterId: mainAgent }),
  加盟商团队变更: movingDepartment,
  团队门店变更: movingDepartment,
  解约加盟({ applicant }) {
    const to = departments.find((one) => one.deptType === 0 && one.id !== applicant.employeeDept)!
    const employeeIds = colleagues()
      .filter((one) => one.employeeDept === applicant.employeeDept)
      .map((one) => one.id)
    return fact(
      { 解约加盟店: deptName(applicant.employeeDept), 解约加盟店东: applicant.name, 人员解约去向: to.deptName },
      { employeeIds, newDeptId: to.id },
    )
  },
  宝妈申请: () => fact({ 角色: '宝妈', 申请原因: '照顾孩子，申请弹性考勤', 孩子年龄: '1岁' }),
  渠道经纪人入职: () => fact({ 入职信息: '陈晓雨，28岁，有两年房产经验', 入职岗位: '渠道经纪人', 入职时间: '下周一' }),
  租售中心认证: ({ applicant }) => fact({ 认证岗位: '租售中心', 所在部门: deptName(applicant.employeeDept), 从业年限: '5年' }, {}),
  招募奖励: () => fact({ 招募信息: '招募独立经纪人1名，已满勤30天', 奖励金额: '500元', 打卡天数: '30天' }),

  精选好房审批(given) {
    const one = someListing(given, ({ isHot }) => isHot === 1)
    return fact({ 房源: nameOfListing(one), 交易类型: one.tradeType, 面积: `${one.square}㎡` }, { houseId: one.id })
  },
  虚假房源信息处罚(given) {
    const one = someListing(given)
    return fact(
      {
        举报类型: `${one.id}:价格不实:1`,
        举报原因: '挂牌价与业主报价不符:业主称低于挂牌价10万',
        房源: nameOfListing(one),
        处罚金额: '50元',
      },
      { houseId: one.id },
    )
  },
  openHouse带看审批: (given) => fact({ 房源: nameOfListing(someListing(given)), 带看组数: '3组', 带看评价: '采光好，客户意向较强' }),
  openHouse空看审批: (given) => fact({ 房源: nameOfListing(someListing(given)), 金额: '20元', 发起人: given.applicant.name }),
  分成人比例变更审批(given) {
    const { id, transactionNo, employeeId, employeeName } = someReport(given, (status) => status === 10)
    return fact(
      { 成交编号: transactionNo, 成交人: employeeName, 变更说明: '成交人独占全部分成' },
      { reportId: id, sharers: [{ tenant: 0, employeeId, ratio: 1 }] },
    )
  },
  成交报告业绩异议审批: (given) =>
    fact({ 成交编号: someReport(given, (status) => status >= 10).transactionNo, 异议内容: '带看人应计入分成' }),
  加盟商解约开票审批: ({ applicant }) => fact({ 加盟店: deptName(applicant.employeeDept), 开票金额: '12800元', 是否已结清: '是' }),
}

function movingDepartment({ applicant }: Given) {
  const own = departments.get(applicant.employeeDept)!
  const to = departments.find((one) => one.deptType === 2 && one.id !== own.parentDeptId && one.cityId === own.cityId)!
  return fact(
    { 变更部门: own.deptName, 之前上级: deptName(own.parentDeptId), 之后上级: to.deptName },
    { deptId: own.id, parentDeptId: to.id },
  )
}

/**
 * Each kind waits once for the store owner and once for the director, and was decided twice, once for the main agent. So
 * his own list and those of the reviewers have several pages.
 */
function seedApplications({ random, now, empty }: Seeding): Omit<Application, 'id'>[] {
  if (empty) return []
  const accounts = new Set<number>(accountIds)
  const leads = (head: number) =>
    colleagues().filter(
      (one) =>
        !accounts.has(one.id) &&
        departments.get(one.employeeDept)?.[one.type === 3 ? 'parentDeptId' : 'id'] ===
          departments.find((dept) => dept.managerId === head)?.id,
    )
  const [agents, owners] = [leads(storeOwner), leads(teamLeader)]
  const filed = (type: string, applicant: Employee, hours: number) => {
    const moment = timeText(new Date(now.getTime() - hours * 3_600_000))
    return draftOf(type, applicant, examples[type]!({ applicant, random, now }), moment)
  }
  return Object.keys(examples).flatMap((type, index) => [
    filed(type, agents[index % agents.length]!, 2 + index * 2),
    filed(type, owners[index % owners.length]!, 3 + index * 2),
    decided(filed(type, employees.get(mainAgent)!, 30 + index * 20), 1),
    decided(filed(type, agents[(index + 1) % agents.length]!, 40 + index * 20), index % 3 ? 1 : 2),
  ])
}

/** As it is some hours after its last reviewer, or the first one that refused. */
function decided(application: Omit<Application, 'id'>, approveStatus: 1 | 2): Omit<Application, 'id'> {
  const last = approveStatus === 2 ? 1 : application.steps.length
  const approveTime = (step: number) => timeText(new Date(toDate(application.applyTime).getTime() + (step + 1) * 4 * 3_600_000))
  const approveOpinion = approveStatus === 1 ? '同意' : '材料不全，请补充后重新提交'
  return {
    ...application,
    status: approveStatus === 1 ? 2 : 3,
    currentStep: last,
    steps: application.steps.map((step, index) =>
      index < last ? { ...step, approveStatus, approveOpinion, approveTime: approveTime(index) } : step,
    ),
  }
}

applications.seed(seedApplications)
