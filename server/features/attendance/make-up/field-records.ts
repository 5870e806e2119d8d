/*
 * Lets an employee make up one of today's punches by pointing to field work done at that time.
 * Each lister turns one sort of record into the common shape of a `FieldRecord`, `listed` narrows
 * it to the time in question, and `kinds` ties each type of make-up to its lister. The filing call
 * runs the same list again, so what can be filed is what can be shown. Once approved,
 * `mendAsAsked` corrects the punch.
 */
import { fieldWork, halvesOfDay } from '../../../../src/api/codes/attendance'
import { dealStates, dealTypes } from '../../../../src/api/codes/deals'
import { evidenceTypes, reportStates } from '../../../../src/api/codes/new-houses'
import type { FieldOf } from '../../../../src/api/requests'
import { application } from '../../../common/approvals/application-kinds'
import { file } from '../../../common/approvals/applications'
import type { Employee } from '../../../common/people/people'
import { customers } from '../../../common/records/customers'
import { transactionReports } from '../../../common/records/deals'
import { listings } from '../../../common/records/listings'
import { isDone, takeLooks } from '../../../common/records/viewings'
import { answer, own, refuse, type Call } from '../../../core'
import { estates } from '../../estates/estates'
import { newHouses, reports, type Report } from '../../new-houses/new-houses'
import { sideNames } from '../punching'
import { mendAsAsked, needNoneWaiting, sentPicture, type MakeUp } from './make-ups'

type Told = 'address' | 'estateName' | 'locationName' | 'customerName' | 'waterMarkPhotoPath' | 'visitEvidencePath' | 'url'

/** The work that shows why a punch was missed. */
type FieldRecord = { id: number } & Partial<Record<Told, string>>
/**
 * `isToday` checks more than the day: for the morning it also refuses moments from 13:00 on. An
 * empty text fails it, which is how a lister can leave a record out.
 */
type Lister = (me: Employee, isToday: (moment: string) => boolean) => FieldRecord[]

/**
 * The three lists of new-house work differ just in the time that counts, so `timeOf` is their one
 * parameter. Hidden reports and those not visited are left out of each.
 */
const reportsBy =
  (timeOf: (report: Report) => string): Lister =>
  (me, isToday) =>
    reports
      .where((one) => one.employeeId === me.id && !one.hidden && one.status !== reportStates.notVisited && isToday(timeOf(one)))
      .map(({ id, newHouseId, customers: [customer], confirmVisitTime, signTime, evidence }) => {
        // The place shown is the house's; the customer is the first one of the report.
        const { name, address, longitude, latitude } = newHouses.the(newHouseId)
        return {
          id,
          empName: me.name,
          locationName: name,
          address,
          longitude,
          latitude,
          customerName: customer?.name,
          customerPhone: customer?.phone,
          confirmVisitTime,
          signContactTime: signTime,
          waterMarkPhotoPath: evidence[evidenceTypes.watermark]?.[0]?.url,
          visitEvidencePath: evidence[evidenceTypes.visitSheet]?.[0]?.url,
        }
      })

/**
 * One report can stand in several lists, since each goes by its own time: visited on Monday,
 * decided and signed on Wednesday, it is on Wednesday a revisit and a signing, but no visit.
 */
const visits = reportsBy((one) => one.confirmVisitTime)
/** The customer came again on a later day to make up his mind. */
const revisits = reportsBy((one) => (one.confirmIntentionTime.slice(0, 10) > one.confirmVisitTime ? one.confirmIntentionTime : ''))
const signings = reportsBy((one) => one.signTime)

const viewings: Lister = (me, isToday) =>
  takeLooks
    .where((one) => one.employeeId === me.id && isDone(one) && isToday(one.finishTime))
    .map(({ id, houseIds, customerId, visitor, finishTime, phones }) => {
      // The first house stands for the whole viewing. If its listing or estate is gone, the place
      // stays empty and the record is still listed.
      const estate = estates.get(listings.get(houseIds[0])?.estateId)
      // A viewing without a known customer shows the visitor noted with it.
      const customer = customers.get(customerId) ?? visitor
      return {
        id,
        estateName: estate?.name,
        address: estate?.site,
        longitude: estate?.longitude,
        latitude: estate?.latitude,
        customerName: customer?.name,
        customerPhone: customer?.phoneNumber,
        reviewTime: finishTime,
        url: phones[0],
      }
    })

/**
 * Shared by loan, transfer and handover, so the three offer the same deals: second-hand ones, not
 * voided, that were signed or transferred in the time asked for.
 */
const afterSales: Lister = (me, isToday) =>
  transactionReports
    .where(
      (one) =>
        one.employeeId === me.id &&
        one.dealType === dealTypes.secondHand &&
        one.status !== dealStates.voided &&
        [one.signingTime, one.transferTime].some(isToday),
    )
    .map(({ id, estateName, buildingName, unitName, roomNo, customerName, customerPhone, signingTime }) => ({
      id,
      estateName,
      houseNumber: `${buildingName}${unitName}${roomNo}`,
      customerName,
      customerPhone,
      signingTime,
    }))

/** Today's work: of the morning that before 13:00, of the afternoon all of it. */
const listed = (list: Lister) => (call: Call<FieldOf<'getReportRecord'>>) =>
  list(call.me, (moment) => moment.startsWith(call.today) && (call.number('flag') === halvesOfDay.afternoon || moment < `${call.today} 13`))

/** By `makeCardType`. */
const kinds: Record<string, { name: string; list: Lister; needsPhoto?: true }> = {
  [fieldWork.newHouseVisit]: { name: '新房带看', list: visits },
  [fieldWork.revisit]: { name: '新房复看', list: revisits, needsPhoto: true },
  [fieldWork.newHouseSigning]: { name: '新房签约', list: signings, needsPhoto: true },
  [fieldWork.viewing]: { name: '二手带看', list: viewings },
  [fieldWork.loan]: { name: '贷款', list: afterSales, needsPhoto: true },
  [fieldWork.transfer]: { name: '过户', list: afterSales },
  [fieldWork.handover]: { name: '交房', list: afterSales },
}

// The name has to end in 补卡, by which `needNoneWaiting` finds applications for a punch, whichever
// of the two kinds they are.
application<MakeUp & { makeCardDetails: Partial<FieldRecord>; evidenceUrl: string }>('综合补卡', {
  steps: ['head'],
  detail: ({ about: { makeCardDetails, evidenceUrl } }) => ({ detailList: { data: { makeCardDetails, evidenceUrl } } }),
  passed: mendAsAsked,
})

answer({
  getReportRecord: listed(visits),
  getReTakeLookRecord: listed(revisits),
  getSignRecord: listed(signings),
  getTakeLookRecord: listed(viewings),
  getAfterSalesRecord: listed(afterSales),

  /** In the morning it stands for today's clock-in, in the afternoon for the clock-out. */
  commonMakeCardApproval(call) {
    const kind = own(kinds, call.text('makeCardType')) ?? refuse('请选择补卡类型')
    // Searches the caller's own list for the half day, not the whole table. For the morning, a
    // visit at 12:59 is found, while one at 14:10 is refused, because its text sorts after that of
    // 13.
    const makeCardDetails = listed(kind.list)(call).find(({ id }) => id === call.number('recordId')) ?? refuse('请选择今天的记录')
    const evidenceUrl = sentPicture(call, 'evidenceId')
    // An empty address means that no picture of the caller's came along; the kinds with
    // `needsPhoto` stop here.
    if (kind.needsPhoto && !evidenceUrl) refuse('请上传图片')
    // The flag that limits the list also picks the punch, so morning work cannot be filed under a
    // flag for the clock-in and mend the clock-out.
    const punch: MakeUp = { date: call.today, side: call.number('flag') === halvesOfDay.afternoon ? 'closing' : 'shift' }
    // Must come before `file`: the new application would otherwise count as the one that waits.
    needNoneWaiting(call.me.id, punch)
    const showData = { 补卡日期: punch.date, 补卡类型: `${kind.name}补卡`, 补卡班次: sideNames[punch.side] }
    // `date` and `side` lie at the top of `about`, where `mendAsAsked` and `needNoneWaiting` read
    // them.
    file('综合补卡', call.me, { about: { ...punch, makeCardDetails, evidenceUrl }, showData }, call.now)
  },
})
