/*
 * Takes sign-ups for the certificate training and lets the management decide on them. The calls
 * answered with `anyone` add a sign-up and look up who brought the applicant. The others all reach
 * the table through `visibleTo`, which limits them to the management and to one city. Issuing
 * creates the certificate, and from then on the same ID number cannot sign up again.
 */
import type { Code } from '../../../src/api/codes/code'
import { signUpStates } from '../../../src/api/codes/joining'
import { management } from '../../../src/api/codes/type-groups'
import { deptName } from '../../common/departments/organisation'
import { mobileNumber, sendText } from '../../common/outside/messages'
import { employees } from '../../common/people/people'
import { answer, newest, page, refuse, table, type Call, type Row } from '../../core'
import { holdsCertificate, issueCertificate } from '../me/careers/certificates'
import { idNumber } from './applying/applicants'

/** Somebody wants to attend the training that ends with the independent agent's certificate. */
interface SignUp extends Row {
  name: string
  telPhone: string
  idCard: string
  cityId: number
  /** Who brought him; 0 for nobody. */
  masterId: number
  createTime: string
  status: Code<typeof signUpStates>
}

export const signUps = table<SignUp>('certificateSignUps', { from: 3_110_001 })

/** Sign-ups hold ID numbers, so only the management sees those of its city. */
function visibleTo(call: Call): SignUp[] {
  // A manager sees the city that the call names, the others only the city they belong to.
  const { type, isManager, cityId } = call.me
  if (!management.includes(type)) refuse('您没有管理资格证书的权限')
  return signUps.where((one) => one.cityId === (isManager ? call.cityId : cityId))
}

/**
 * Searching only what is visible means that a sign-up of another city is refused just like one
 * that does not exist.
 */
const askedSignUp = (call: Call) => visibleTo(call).find(({ id }) => id === call.number('id')) ?? refuse('没有这条报名')

answer(
  {
    saveCertificateSignUp(call) {
      // ID numbers are stored in capitals, so that a final x and X count as the same number in the
      // checks below.
      const [name, telPhone, idCard] = [call.need('name', '请输入姓名'), call.text('telPhone'), call.text('idCard').toUpperCase()]
      if (!mobileNumber.test(telPhone)) refuse('请输入正确的手机号码')
      if (!idNumber.test(idCard)) refuse('请输入正确的证件号码')
      if (holdsCertificate(idCard)) refuse('您已获得资格证书，请直接提交合作申请')
      // Only an open sign-up stands in the way, so whoever was refused may sign up again.
      if (signUps.find((one) => one.idCard === idCard && one.status === signUpStates.open)) refuse('您已报名，请按时参加培训')
      // An unknown recruiter does not stop the sign-up; it is stored as 0.
      const masterId = employees.get(call.number('masterId'))?.id ?? 0
      signUps.add({ name, telPhone, idCard, cityId: call.cityId, masterId, createTime: call.moment, status: signUpStates.open })
    },

    selectCertificateMaster(call) {
      // The last sign-up that was not refused tells who brought the applicant. The answer is null
      // if there is none, or if the recruiter is no longer 在职.
      const last = signUps.where(({ idCard, status }) => idCard === call.text('idCard') && status !== signUpStates.refused).at(-1)
      const recruiter = employees.get(last?.masterId)
      return recruiter?.status === '在职' ? { id: recruiter.id, name: recruiter.name } : null
    },
  },
  { anyone: true },
)

answer({
  selectCertificateList(call) {
    // Dates are compared as text with `createTime`, so 2024/05/01 first has to become 2024-05-01.
    // An empty end sets no upper limit.
    const [from = '', to] = ['startTime', 'endTime'].map((name) => call.text(name).replaceAll('/', '-'))
    const words = call.text('name')
    // The search words may match the applicant's name or the department of his recruiter. Empty
    // words match everything.
    const found = visibleTo(call)
      .filter(({ status, createTime }) => status === call.number('status') && createTime >= from && (!to || createTime <= to))
      .filter(({ name, masterId }) => name.includes(words) || deptName(employees.get(masterId)?.employeeDept).includes(words))
    return page(found.sort(newest('createTime')), call.data)
  },

  sendCertificate(call) {
    const signUp = askedSignUp(call)
    // Issued is final, but a refused sign-up can still be issued later.
    if (signUp.status === signUpStates.issued) refuse('该资格证书已发放')
    // Every status other than issued counts as a refusal. The applicant gets a message either way,
    // but a certificate only when issued.
    const issued = Number(call.need('status')) === signUpStates.issued
    signUp.status = issued ? signUpStates.issued : signUpStates.refused
    if (issued) issueCertificate(signUp.idCard, call.now)
    sendText(
      signUp.telPhone,
      `【经纪人】${issued ? '您已获得独立经纪人资格证书，请重新提交合作申请。' : '您未通过本次独立经纪人培训。'}`,
      call.moment,
    )
  },

  delCertificateSignUp: (call) => signUps.remove(askedSignUp(call).id),
})
