/*
 * Shapes sole agencies for the app, as rows for the lists and as a full record of one contract. A
 * row brings together the contract, its house and its agent. Its tip and its button depend on the
 * day handed in, so they are worked out at each request and stored nowhere. The lists also use the
 * tip to decide what is a to-do.
 */
import { contractStates } from '../../../src/api/codes/contracts'
import { areaText } from '../../../src/runtime/text/values'
import { agentOf } from '../../common/people/people.view'
import { listings } from '../../common/records/listings'
import { contractNumbers, viewAddress } from '../../common/signing/contracts'
import { daysFrom } from '../../core'
import { limits } from '../../limits'
import { placeOf } from '../listing/listing.view'
import { lastDayOf, type OwnerAgency } from './agencies'
import { awaitsReport, renews, reportOf } from './agency-work'

const daysLeft = (contract: OwnerAgency, today: string) => daysFrom(today, lastDayOf(contract))

/**
 * There is no lower bound, so a sold contract that waits for its report past the last day counts
 * as near its end too.
 */
const isNearEnd = (contract: OwnerAgency, today: string) =>
  contract.contractType === contractStates.archived && !contract.closeTime && daysLeft(contract, today) <= limits.soleAgency.noticeDays

/** Why a contract is among the to-dos; "" when it is not. */
export function tipOf(contract: OwnerAgency, today: string): string {
  // The order of the questions decides the answer. A closed contract is never a to-do, so that
  // comes first.
  if (contract.closeTime) return ''
  if (contract.contractType === contractStates.beingSigned) return '确认中'
  // Has to come before the question about the end: a sold house would otherwise show a count of
  // days, and 到期, in place of the report that is due.
  if (awaitsReport(contract)) return '待成交报告'
  if (isNearEnd(contract, today)) return `${daysLeft(contract, today)}天后${renews(contract) ? '自动续期' : '到期'}`
  return reportOf(contract) ? '' : '待成交'
}

/**
 * `endTime` is the renewed last day where there is one, not the day on the paper. A `delayFlag` of
 * 0 means neither notice nor renewal, and the button for giving notice shows only while a renewal
 * is near and would happen.
 */
export function agencyRow(contract: OwnerAgency, today: string) {
  const { id, houseId, contractType, form } = contract
  const { estateName, ridgepole, unitName, roomNumber } = placeOf(listings.the(houseId))
  const { employeeName, employeeDept } = agentOf(contract.employeeId)
  return {
    fddUnilateralRecordId: contractNumbers.fddUnilateralRecordId.of(id),
    contractId: id,
    fddContractId: contractNumbers.fddContractId.of(id),
    houseId,
    unilateralType: form.unilateralType,
    contractType,
    tips: tipOf(contract, today),
    endTime: lastDayOf(contract),
    delayFlag: contract.delayFlag ?? 0,
    noDelayButton: isNearEnd(contract, today) && renews(contract),
    transactionReportId: reportOf(contract) ?? null,
    ridgepole,
    estate: estateName,
    indoorInfo: unitName + roomNumber,
    area: areaText(form.area),
    viewpdfUrl: viewAddress(contract),
    employeeName,
    deptName: employeeDept,
  }
}

/** The form as it was sent, and its house. */
export function agencyRecord({ form, houseId }: OwnerAgency) {
  // What comes from the listing is spread after the form, so it wins over anything of the same
  // name that was sent.
  const listing = listings.the(houseId)
  const { estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
  return {
    ...form,
    estateName,
    ridgepoleName: ridgepole,
    unitNumber: unitName,
    houseNumber: roomNumber,
    bedroom: listing.countRoom,
    hall: listing.countHall,
    toilet: listing.countToilet,
    balcony: listing.countBalcony,
  }
}
