import { applicationStates, salaryAnswers, todoStates } from '../../../src/api/codes/approvals'
import { application, type Application } from '../../common/approvals/application-kinds'
import { askedApplication, file, type Filing } from '../../common/approvals/applications'
import { todoKinds, todos, type Todo } from '../../common/approvals/todos'
import { companyOf } from '../../common/departments/companies'
import { deptName } from '../../common/departments/organisation'
import { sumOf } from '../../common/figures/fen'
import { employees } from '../../common/people/people'
import { addDays, answer, dayText, refuse } from '../../core'
import { limits } from '../../limits'

/** What the house agents of a store get for their work points. */
interface SalaryPayment {
  deptId: number
  brokers: { employeeId: number; totalPoint: number; attendanceDays: number; payrollPayable: number; url: string }[]
}

const type = '房源经纪人薪酬付款审批'
const totalOf = ({ brokers }: SalaryPayment) => sumOf(brokers, 'payrollPayable')

export const salaryFiling = (about: SalaryPayment): Filing<SalaryPayment> => ({
  about,
  showData: { 门店: deptName(about.deptId), 金额: `${totalOf(about)}元`, 发放人数: `${about.brokers.length}人` },
})

/** One step, since its screen always decides the first. */
application<SalaryPayment>(type, {
  steps: ['head'],
  detail({ about }) {
    const payCompany = companyOf(about.deptId)?.companyName
    const brokerList = about.brokers.map((one) => {
      const { name, photoUrl, employeeDept } = employees.the(one.employeeId)
      return { ...one, name, avatarUrl: photoUrl, deptName: deptName(employeeDept) }
    })
    return {
      detailList: { data: { deptName: deptName(about.deptId), amount: totalOf(about), payCompany, aliPayCompany: payCompany, brokerList } },
    }
  },
  refused: (refused, now) => todos.add(fileAgainTodo(refused, now)),
})

/** The application's number travels as the to-do's `remark`. */
export const fileAgainTodo = ({ id, applyEmployeeId }: Application, now: Date): Omit<Todo, 'id'> => ({
  employeeId: applyEmployeeId,
  type: todoKinds.salary,
  content: '薪酬付款未通过，请再次申请或取消',
  pagePath: '/pages/submitAccount/salaryForScoreApply/salaryForScoreApply',
  importance: 'B',
  timeLimitDate: dayText(addDays(now, limits.fileAgainDays)),
  timeLimit: '00:00',
  complete: todoStates.open,
  about: id,
  remark: String(id),
})

answer({
  /** Files a refused payment again, or gives it up. */
  launchHouseBrokerSalaryApplyProcess(call) {
    const refused = askedApplication<SalaryPayment>(call, 'processApplyId', type)
    const target = call.number('target')
    if (target !== salaryAnswers.fileAgain && target !== salaryAnswers.giveUp) refuse('请选择再次申请或取消申请')
    const todo = todos.find((one) => one.type === todoKinds.salary && one.about === refused.id && one.employeeId === call.me.id)
    if (todo?.complete !== todoStates.open) refuse('该申请已处理，请刷新后查看')
    todo.complete = todoStates.done
    if (target === salaryAnswers.fileAgain) file(type, call.me, salaryFiling(refused.about), call.now)
    else refused.status = applicationStates.cancelled
  },
})
