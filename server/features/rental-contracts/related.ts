/*
 * Answers two requests about signed or unsigned contracts: a paged list of those the caller is on
 * the staff of, and the details of a single one. Both build on the same row, which joins the
 * contract with the names of its parties and, where the listing is found, with its house. The list
 * picks by kind, staff and state before sorting and paging, while the details leave finding the
 * contract to askedContract and add the staff and the report's numbers.
 */
import { contractKinds, contractParties, contractStates, relatedContracts } from '../../../src/api/codes/contracts'
import { layoutText } from '../../../src/runtime/text/values'
import { companyOf } from '../../common/departments/companies'
import { deptName } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { listings, type HouseListing } from '../../common/records/listings'
import { contractNumbers, contracts, staffOf, type Contract } from '../../common/signing/contracts'
import { askedContract } from '../../common/signing/signing'
import { answer, newest, pageOf } from '../../core'
import { placeOf } from '../listing/listing.view'
import { cityOf, paidOn } from './payments/orders'

/** What each `type` of the list holds. */
const selections: Record<number, number> = {
  [relatedContracts.house]: contractKinds.house,
  [relatedContracts.franchise]: contractKinds.franchise,
  [relatedContracts.agency]: contractKinds.agency,
}

/** The agency stands between two parties as the third; where only one other signs, it is the second. */
function partiesOf({ fddSignatures, employeeId }: Contract) {
  // Several signers on one side become one text joined by 、, and a side without signers becomes an
  // empty text, which the fallbacks below rely on.
  const [firstName, secondName] = [contractParties.first, contractParties.second].map((side) =>
    fddSignatures.flatMap((one) => (one.dreamFactory === side ? one.name : [])).join('、'),
  )
  const agency = companyOf(employees.get(employeeId)?.employeeDept)?.companyName ?? ''
  // With signers A and B and agency C the result is A, B, C. Without B it is A, C and an empty
  // third name, so the agency is not named twice.
  return { firstName, secondName: secondName || agency, threeName: secondName && agency }
}

function houseOf(listing: HouseListing) {
  const { estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
  const { id, propertyNo, coverUrl, countRoom, countHall, countToilet } = listing
  const roomInfo = layoutText(countRoom, countHall, countToilet)
  return { houseId: id, propertyNo, coverUrl, estateName, ridgepole, unitName, roomNo: roomNumber, houseNumber: roomNumber, roomInfo }
}

/**
 * Spreading an undefined listing adds nothing, so a contract whose listing isn't found still gives
 * a row, just without the house fields.
 */
function contractRow(contract: Contract) {
  const { id, docTitle, contractTypeSelection, contractType, createTime } = contract
  const listing = listings.get(contract.houseId)
  return {
    contractId: id,
    docTitle,
    contractTypeSelection,
    contractType,
    createDate: createTime,
    ...partiesOf(contract),
    ...(listing && houseOf(listing)),
  }
}

answer({
  getContractByEmployee(call) {
    // A type outside the table gives undefined, which matches no contract's numeric kind, so the
    // answer is an empty page and not an error.
    const selection = selections[call.number('type')]
    const found = contracts.where(
      (one) =>
        one.contractTypeSelection === selection &&
        // What was paid on a contract is still to be found when it is void.
        (one.contractType !== contractStates.voided || paidOn(one.id).length > 0) &&
        staffOf(one).includes(call.me.id),
    )
    return pageOf(found.sort(newest('createTime')), call.data, contractRow)
  },

  getContractInfo(call) {
    const contract = askedContract(call)
    return {
      ...contractRow(contract),
      createTime: contract.createTime,
      finishTime: contract.finishTime || null,
      emp: staffOf(contract)
        .flatMap((id) => employees.get(id) ?? [])
        .map((one) => ({ empUrl: one.photoUrl, empName: one.name, deptName: deptName(one.employeeDept), empPhone: one.phoneNumber })),
      transactionReportInfo: { fddRecordId: contractNumbers.fddRecordId.of(contract.id), cityId: cityOf(contract) },
    }
  },
})
