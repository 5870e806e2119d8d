/*
 * Takes a confirmed salary through approval to payment. The confirmation files an application; if
 * it passes, its salaries are paid, and if it is refused, the applicant gets a to-do. Through that
 * to-do he either files the same salaries again or gives up, which sends the unpaid ones back to
 * be confirmed. An application stores ids instead of amounts, so its details are worked out from
 * the salaries when they are asked for.
 */
import { applicationStates, salaryAnswers, todoStates } from '../../../src/api/codes/approvals'
import { salaryStates } from '../../../src/api/codes/wallet'
import { application, type Application } from '../../common/approvals/application-kinds'
import { askedApplication, file, type Filing } from '../../common/approvals/applications'
import { todoKinds, todos, type Todo } from '../../common/approvals/todos'
import { companyOf } from '../../common/departments/companies'
import { deptName } from '../../common/departments/organisation'
import { sumOf } from '../../common/figures/fen'
import { fileUrl } from '../../common/files/files'
import { employees } from '../../common/people/people'
import { addDays, answer, dayText, on, picture, refuse } from '../../core'
import { limits } from '../../limits'
import { paySalary, salaries } from '../wallet/salaries/salaries'

/** What house agents of a store get for their work points: the salaries that they have confirmed. */
export interface SalaryPayment {
  deptId: number
  salaryIds: number[]
}

export const salaryPaymentKind = '房源经纪人薪酬付款审批'
export const salariesIn = ({ salaryIds }: SalaryPayment) => salaryIds.map((id) => salaries.the(id))
/**
 * Worked out anew at each call. The amount in `showData`, by contrast, is text made when the
 * filing is built.
 */
const totalOf = (payment: SalaryPayment) => sumOf(salariesIn(payment), 'payrollPayable')

export const salaryFiling = (about: SalaryPayment): Filing<SalaryPayment> => ({
  about,
  showData: { 门店: deptName(about.deptId), 金额: `${totalOf(about)}元`, 发放人数: `${about.salaryIds.length}人` },
})

// A salary with nothing to pay files no application, as 0 counts as false.
on('salary.confirmed', ({ salary, agent, now }) => {
  if (salary.payrollPayable) file(salaryPaymentKind, agent, salaryFiling({ deptId: agent.employeeDept, salaryIds: [salary.id] }), now)
})

/** One step, since its screen always decides the first. */
application<SalaryPayment>(salaryPaymentKind, {
  steps: ['head'],
  detail({ about }) {
    const payCompany = companyOf(about.deptId)?.companyName
    const brokerList = salariesIn(about).map(({ employeeId, totalPoint, attendanceDays, payrollPayable, invoice }) => {
      const { name, photoUrl, employeeDept } = employees.the(employeeId)
      // Without an address for the invoice a drawn one takes its place. The remainder keeps its
      // number below 200 and the same for the same agent: employee 1234 gets 34.
      const url = fileUrl(invoice) || picture('paper', employeeId % 200, '劳务发票')
      return { totalPoint, attendanceDays, payrollPayable, url, name, avatarUrl: photoUrl, deptName: deptName(employeeDept) }
    })
    return {
      detailList: { data: { deptName: deptName(about.deptId), amount: totalOf(about), payCompany, aliPayCompany: payCompany, brokerList } },
    }
  },
  passed({ about }, now) {
    for (const salary of salariesIn(about)) paySalary(salary, now)
  },
  // The to-do carries the application's id in `about`, by which the answer below finds it again.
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

/** Its agents can confirm once more, with another invoice. */
function giveUp(refused: Application<SalaryPayment>): void {
  refused.status = applicationStates.cancelled
  // A salary that has been paid keeps its status. The others return to `toConfirm`, and confirming
  // one again files a new application through the event above.
  for (const salary of salariesIn(refused.about)) if (!salary.paidTime) salary.status = salaryStates.toConfirm
}

answer({
  /** Files a refused payment again, or gives it up. */
  launchHouseBrokerSalaryApplyProcess(call) {
    const refused = askedApplication<SalaryPayment>(call, 'processApplyId', salaryPaymentKind)
    const target = call.number('target')
    // Checked before the to-do is touched, so that an unknown choice leaves it open.
    if (target !== salaryAnswers.fileAgain && target !== salaryAnswers.giveUp) refuse('请选择再次申请或取消申请')
    const todo = todos.find((one) => one.type === todoKinds.salary && one.about === refused.id && one.employeeId === call.me.id)
    // The to-do is what keeps a refusal from being answered twice: the first answer marks it done,
    // and a second finds it so and is refused. A missing to-do, or one of another employee, ends
    // here too.
    if (todo?.complete !== todoStates.open) refuse('该申请已处理，请刷新后查看')
    todo.complete = todoStates.done
    // Makes a new application from the same department and salary ids, with the total added up
    // afresh; the refused one is not changed here.
    if (target === salaryAnswers.fileAgain) file(salaryPaymentKind, call.me, salaryFiling(refused.about), call.now)
    else giveUp(refused)
  },
})
