/*
 * Answers the calls for logging in and for setting a password. The calls open to anyone first find
 * the employee, by phone number or account, then check a code or password, and a login ends in
 * begin, which stores a session and returns its token. Checks stop a call through refuse, which
 * does not return, so the lines after it can count on what was checked.
 */
import { applicationStates } from '../../../src/api/codes/approvals'
import { employeeTypes } from '../../../src/api/codes/people'
import { checkCode, mobileNumber, sendCode } from '../../common/outside/messages'
import { employees, employeeWith, sessions, type Employee } from '../../common/people/people'
import { answer, answerRequest, refuse, type Call } from '../../core'
import { kinds, lastJoiningOf } from '../joining/applying/applicants'

/**
 * Adds a session beside those the employee already has, so several logins can run side by side.
 */
function begin(employee: Employee, since: string): string {
  const token = crypto.randomUUID()
  sessions.add({ token, employeeId: employee.id, since, state: 'open' })
  return token
}

function staff(employee: Employee | undefined, unknown: string): Employee {
  if (!employee) refuse(unknown)
  return employee.status === '在职' ? employee : refuse('该账号已离职，无法登录')
}

/** Why somebody has no account yet. */
function stateOfNewcomer(phoneNumber: string): string {
  // Without an application, last is undefined and the second test answers, so the final line can
  // count on a refused one.
  const last = lastJoiningOf(phoneNumber)
  if (last?.status === applicationStates.waiting) return `您的${last.type}申请正在审核中，通过后即可登录`
  if (last?.status !== applicationStates.refused) return '该手机号尚未注册，请先提交合作申请'
  // The app has no form for a post in the office.
  return `您的${last.type}申请未通过，请${last.type === kinds[employeeTypes.office] ? '联系公司人事' : '重新提交合作申请'}`
}

/** Whose phone number was sent. */
function asked(call: Call): Employee {
  // The format is checked before the number is looked up among employees and applications.
  const phoneNumber = call.secret('phoneNumber')
  if (!mobileNumber.test(phoneNumber)) refuse('请输入正确的手机号码')
  return staff(employeeWith(phoneNumber), stateOfNewcomer(phoneNumber))
}

/**
 * Returns the password so that it can stand in an assignment: five characters are refused, six
 * pass.
 */
function checkPassword(password: string): string {
  return password.length < 6 ? refuse('密码长度不能小于6位') : password
}

answerRequest(
  {
    getLoginCode(call) {
      const { phoneNumber } = asked(call)
      sendCode(phoneNumber, '登录', call.moment)
    },

    codeLogin(call) {
      const employee = asked(call)
      checkCode(call.secret('verificationCode'))
      return begin(employee, call.moment)
    },

    accountLogin(call) {
      const account = call.secret('account')
      const known = employees.find((one) => one.employeeNo === account || one.phoneNumber === account)
      // An unknown account gets the same message as a wrong password.
      const employee = staff(known, '账号或密码错误')
      // A newcomer has no password until he sets one.
      if (!employee.password || employee.password !== call.secret('password')) refuse('账号或密码错误')
      return { token: begin(employee, call.moment), phoneNumber: employee.phoneNumber }
    },

    getCodeForResetPwd(call) {
      const { phoneNumber } = asked(call)
      sendCode(phoneNumber, '重置密码', call.moment)
    },

    changePassword(call) {
      const employee = asked(call)
      checkCode(call.secret('verificationCode'))
      // checkPassword runs before the assignment, so a refused password leaves the old one in
      // place.
      employee.password = checkPassword(call.secret('newPassword'))
    },
  },
  { anyone: true },
)

/** Only the phone's carrier can tell whose number a proof stands for. */
answer({ userLoginphoneNumber: () => refuse('练习服务器不支持一键登录') }, { anyone: true })

// Registered without the anyone option, since both steps need call.me.
answer({
  changeAgentPassword(call) {
    if (call.secret('beforePassword') !== call.me.password) refuse('原密码错误')
    call.me.password = checkPassword(call.secret('afterPassword'))
  },
})
