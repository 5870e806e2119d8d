/*
 * Keeps the certificates and answers who holds one. The question from the app, the page that
 * issues them and the operations that need one all look through holdsCertificate, so a certificate
 * issued on the page counts from the next request on.
 */
import { html } from 'hono/html'
import { certificateAnswers } from '../../../../src/api/codes/careers'
import { colleagues, employees } from '../../../common/people/people'
import { answer, outside, outsideButton, table, timeText, type Row } from '../../../core'

/** The independent agent's qualification. It hangs on the ID number, since people earn it before they join. */
interface Certificate extends Row {
  idCard: string
  time: string
}

export const certificates = table<Certificate>('agentCertificates', { from: 2_640_001 })

export const holdsCertificate = (idCard: string) => certificates.find((one) => one.idCard === idCard) !== undefined

export function issueCertificate(idCard: string, now: Date): void {
  // Issuing twice leaves the first row and its time as they were.
  if (!holdsCertificate(idCard)) certificates.add({ idCard, time: timeText(now) })
}

answer(
  {
    // With call.who set, the ID number of the employee asked about comes first. If there is no
    // such employee, or call.who is unset, the ID number sent along decides.
    needCertificate: (call) =>
      holdsCertificate((call.who && employees.get(call.number('employeeId'))?.idCard) ?? call.need('idCard', '请先填写身份证号'))
        ? certificateAnswers.held
        : certificateAnswers.missing,
  },
  { anyone: true },
)

outside({
  title: '资格证书',
  show() {
    const without = colleagues().filter((one) => !holdsCertificate(one.idCard))
    return without.length
      ? html`${without.map(({ id, name }) => outsideButton('issueCertificate', `给${name}发证`, { id }))}`
      : html`<p class="soft">所有员工都有资格证书。</p>`
  },
  actions: {
    issueCertificate({ id }, now) {
      const employee = employees.get(id)
      if (!employee) return '没有这位员工'
      issueCertificate(employee.idCard, now)
      return `${employee.name}已获得资格证书`
    },
  },
})
