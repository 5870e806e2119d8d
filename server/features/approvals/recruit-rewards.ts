/*
 * Lets an employee claim a reward for somebody he recruited. The app can first ask for the steps
 * and have the invoice checked; filing then runs its own checks, builds a filing with the clocked
 * days in it and hands it to the approvals. The details shown later take invoices and days from
 * that application, but the join date and the department from the recruit's present record.
 */
import { stillStands } from '../../../src/api/codes/approvals'
import { application } from '../../common/approvals/application-kinds'
import { applicationsOf, askedApplication, file, type Filing } from '../../common/approvals/applications'
import { processOf, stepsFor } from '../../common/approvals/processes'
import { companyOf } from '../../common/departments/companies'
import { hierarchyOf } from '../../common/departments/organisation'
import { files, fileUrl } from '../../common/files/files'
import { employees, type Employee } from '../../common/people/people'
import { answer, datesFrom, dayText, refuse, toDate, type Call } from '../../core'
import { limits } from '../../limits'

interface ClockedDay {
  shiftTime: string
  closingTime: string
  /** The photos of the two punches; one that was made up has none. */
  url1: string
  url2: string
}

interface RecruitReward {
  recruitId: number
  invoices: string[]
  /** As they stood when it was filed. */
  days: ClockedDay[]
}

const type = '招募奖励'
application<RecruitReward>(type, { steps: ['head', 'staff'] })

/** The working days of a recruit's first month, up to yesterday. */
export function clockedDays({ joinDate, photoUrl }: Employee, now: Date): ClockedDay[] {
  // Saturdays count, Sundays do not. Days are compared as text, and today is left out: filed on a
  // Thursday, Wednesday is the latest day that can count.
  return datesFrom(joinDate, 30)
    .filter((day) => toDate(day).getDay() !== 0 && day < dayText(now))
    .map((day) => ({ shiftTime: `${day} 08:55:00`, closingTime: `${day} 18:05:00`, url1: photoUrl, url2: photoUrl }))
}

/**
 * Checks nothing itself: whether the recruit is the applicant's and has enough days is up to the
 * caller. The number of days shown comes from the same list that is stored, so the two agree.
 */
export function rewardFiling(recruit: Employee, invoices: string[], now: Date): Filing<RecruitReward> {
  const days = clockedDays(recruit, now)
  return {
    about: { recruitId: recruit.id, invoices, days },
    showData: {
      招募信息: `${recruit.name}（工号${recruit.employeeNo}）`,
      奖励金额: `${limits.recruitReward}元`,
      打卡天数: `${days.length}天`,
    },
  }
}

/** The applications for a recruit's reward, oldest first. */
export const rewardApplications = (recruitId: number) =>
  applicationsOf<RecruitReward>(type).filter(({ about }) => about.recruitId === recruitId)

/**
 * An unknown number is refused just like somebody else's recruit, because a missing record has no
 * `masterId` to match the caller.
 */
function askedRecruit(call: Call, field: string): Employee {
  const recruit = employees.get(call.need(field))
  return recruit?.masterId === call.me.id ? recruit : refuse('该员工不是您招募的')
}

/** A file of the caller in which an invoice can be read. */
function askedInvoice(call: Call, field: string): string {
  // Only the first file of the list is looked at.
  const invoice = files.get(call.listIn(field)[0])
  if (invoice?.employeeId !== call.me.id) refuse('请上传发票')
  // The name decides, whatever its case: "Blurred-1.jpg" is refused as unreadable.
  if (/blurred/i.test(invoice.name)) refuse('未能识别发票，请重新上传')
  return fileUrl(invoice.id)
}

answer({
  selectRecruitmentProcess: (call) => stepsFor(processOf(type), call.me),

  verifyInvoice(call) {
    const { employeeDept } = askedRecruit(call, 'employeeId')
    // A department without a company gives undefined here, which no number equals, so it is
    // refused as well.
    if (Number(call.listIn('idList')[0]) !== companyOf(employeeDept)?.id) refuse('发票抬头与主体公司不符')
    // Called for its refusals; the address it returns is not needed here.
    askedInvoice(call, 'fileId')
  },

  recruitmentIncentiveApplication(call) {
    const recruit = askedRecruit(call, 'recruitId')
    // An earlier application blocks a new one only while its status still stands; after that the
    // reward can be claimed again.
    if (rewardApplications(recruit.id).some(({ status }) => stillStands(status))) refuse('该招募奖励已申请，请勿重复提交')
    // Built before the days are counted, since the count is taken from the filing itself. Nothing
    // is stored until `file` runs.
    const filing = rewardFiling(recruit, [askedInvoice(call, 'fileList')], call.now)
    if (filing.about.days.length < limits.recruitDays) refuse(`打卡未满${limits.recruitDays}天`)
    file(type, call.me, filing, call.now)
  },

  selectRecruitmentAuditDetails(call) {
    const { recruitId, invoices, days } = askedApplication<RecruitReward>(call, 'processId', type).about
    const { joinDate, employeeDept } = employees.the(recruitId)
    // `map` makes a new array, so the `reverse` below leaves the result of `hierarchyOf` as it
    // was.
    const above = hierarchyOf(employeeDept).map((one) => one.deptName)
    return { joinTime: joinDate, deptInfo: above.reverse().join('\n'), PunchIn: days.length, fileView: invoices, workRecords: days }
  },
})
