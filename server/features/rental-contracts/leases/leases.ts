/*
 * Answers the calls with which an agent prepares, starts, edits, reads and lists leases. A start
 * goes through sentLease, which refuses an incomplete form, then through leaseOf, which draws up
 * the lease; the result either overwrites the agent's open lease or starts a new one. Reading goes
 * the other way: storedLease and leaseRow turn the stored row back into what the client shows. A
 * refusal ends the call, so the lines after a check may count on what it checked.
 */
import { contractStates } from '../../../../src/api/codes/contracts'
import { sentAmount } from '../../../common/figures/fen'
import { certificates } from '../../../common/files/recognition'
import { forRent, landlordsOf, listings } from '../../../common/records/listings'
import { takeLooks } from '../../../common/records/viewings'
import { rewrite, startSigning } from '../../../common/signing/contract-work'
import { fileAddress, viewAddress } from '../../../common/signing/contracts'
import { previewOf } from '../../../common/signing/papers'
import { askedContract } from '../../../common/signing/signing'
import { answer, newest, pageOf, refuse, type Call } from '../../../core'
import { refuseIfGone } from '../../listing/listing-work'
import { seesOwners, worksOn } from '../../listing/listing.view'
import { authorisationOf } from '../../sole-agency/agencies'
import { customerOf } from '../../viewings/viewing.view'
import { isLease, leasedUntil, leases, type Lease, type LeaseForm } from './lease-form'
import { leaseOf, leasePaper } from './lease-paper'

const askedListing = (call: Call) => listings.get(call.number('houseId')) ?? refuse('该房源不存在')

/** The viewings in which the caller showed the listing that he asks about. */
const ownViewings = (call: Call) =>
  takeLooks.where((one) => [one.employeeId, one.accompanyId].includes(call.me.id) && one.houseIds.includes(call.number('houseId')))

/**
 * The keys are fields of the form and the values begin the message: a cashPledge of '-1' is
 * refused with '押金格式不正确'.
 */
const amounts = { sumMoney: '月租金', cashPledge: '押金', agencyFee: '中介费' }

/**
 * The checks run from the listing to the parties, papers, dates and amounts, and the first that
 * fails gives the message. The listing's number and the papers are laid over the sent data in the
 * form in which they were checked; the other fields pass on as they came.
 */
function sentLease(call: Call): LeaseForm {
  if (!forRent(askedListing(call))) refuse('该房源不是出租房源')
  for (const name of ['lessor', 'lessorIdCard', 'phoneA']) call.need(name, '请完善业主信息')
  for (const name of ['leasee', 'leaseeIdCard', 'phoneB']) call.need(name, '请完善客户信息')
  const papers = call.listIn<LeaseForm['propertyCertificateDtos'][number] | null>('propertyCertificateDtos')
  // The empty list needs its own test, since some() finds nothing wrong in it.
  if (!papers.length || papers.some((one) => !certificates.get(one?.propertyCertificateId))) refuse('请完善产权证信息')
  const [start, end] = [call.day('startTime'), call.day('endTime')]
  // This has to come before the comparison below, which is one of texts and follows the calendar
  // only when both days have the same padded shape: '2026-09-30' < '2026-10-01'. A lease that ends
  // on the day it starts passes.
  if (![start, end].every((day) => /^\d{4}-\d\d-\d\d$/.test(day))) refuse('请选择租赁时间')
  if (end < start) refuse('结束时间不能在开始时间之前')
  // Called for its refusal alone; the form keeps the amounts as they were sent.
  for (const [name, label] of Object.entries(amounts)) sentAmount(call.text(name), `${label}格式不正确`)
  return { ...call.data, houseId: call.number('houseId'), propertyCertificateDtos: papers } as unknown as LeaseForm
}

/** The form leaves the certificates' addresses out, but for the last one's, which the agent may have corrected. */
function storedLease(lease: Lease) {
  const { address, propertyCertificateDtos: papers } = lease.form
  // The form is spread first, so that the fields below win over those of the same name. Of two
  // papers with a corrected address, the first shows its certificate's own location and the second
  // the correction; an empty address falls back to the certificate for both.
  return {
    ...lease.form,
    contractId: lease.id,
    contractType: lease.contractType,
    propertyRight: papers.map((one) => one.certificateNumber).join('、'),
    propertyCertificateUrl: JSON.stringify(papers.map(({ url }) => url)),
    propertyCertificateDtos: papers.map((one) => ({
      ...one,
      location: (one === papers.at(-1) && address) || certificates.get(one.propertyCertificateId)?.location,
    })),
    viewpdfUrl: viewAddress(lease),
    downloadUrl: fileAddress(lease),
  }
}

function leaseRow(lease: Lease) {
  const { houseName, houseNum, lessor, leasee, sumMoney } = lease.form
  return {
    contractId: lease.id,
    houseInfo: `${houseName} ${houseNum}`,
    firstName: lessor,
    secondName: leasee,
    makePrice: sumMoney,
    saleDate: lease.createTime.slice(0, 10),
    contractType: lease.contractType,
    viewpdfUrl: viewAddress(lease),
  }
}

answer({
  /** Whoever has shown a house needs its owner's number for the contract; the papers stay with those who work on it. */
  getLandlordByHouseId(call) {
    const listing = askedListing(call)
    // There are two ways in: a right to the listing's owners, or a viewing in which the caller
    // took part, be it as the one who led it or as the one who came along.
    if (!seesOwners(listing, call.me) && !ownViewings(call).length) refuse('您不能查看该房源的业主')
    const [owner] = landlordsOf(listing.houseId)
    // Someone who may see the owner but does not work on the listing gets the text '[]', so the
    // fields are there and can be parsed for both kinds of caller.
    const papers = (addresses: string[]) => JSON.stringify(worksOn(listing, call.me) ? addresses : [])
    // A listing without an owner gives no object at all, and no refusal either.
    return (
      owner && {
        landlord1Name: owner.landlordName,
        landlord1Phone: owner.phone,
        landlordIdCardUrl: papers(listing.landlordIdCardUrl),
        propertyCertificateUrl: papers(listing.propertyCertificateUrl),
        authorizationUrl: papers(authorisationOf(listing.id)),
        leasedUntil: leasedUntil(listing, call.today),
      }
    )
  },

  // The form is not put through sentLease here, so the paper is drawn from whatever has been
  // filled in so far.
  viewRentHouseContract: (call) => previewOf(leasePaper(call.data)),

  /** An edited lease comes without its number: it is known by its listing and its tenant. */
  initiateSigningRentHouse(call) {
    const form = sentLease(call)
    const viewing = ownViewings(call).find((one) => customerOf(one).customerPhone.includes(form.phoneB))
    // Only a lease that is still being signed counts as open. Once it is archived or cancelled,
    // the same listing and tenant lead to a new one.
    const open = leases().find(
      (one) => one.contractType === contractStates.beingSigned && one.houseId === form.houseId && one.form.phoneB === form.phoneB,
    )
    if (open && open.employeeId !== call.me.id) refuse('该客户的这套房源已由其他经纪人发起签约')
    // The caller's own viewing names the customer first. Without one the open lease's customer is
    // kept, so that an edit does not lose him.
    const drawn = leaseOf(form, call.me, viewing?.customerId ?? open?.customerId)
    if (open) rewrite(open, drawn)
    else {
      // Asked only for a new lease: an open one can still be edited when its listing is gone.
      refuseIfGone(askedListing(call), '签约')
      startSigning(drawn, call.now)
    }
  },

  getSigningRentHouseNew(call) {
    const contract = askedContract(call)
    return isLease(contract) ? storedLease(contract) : refuse('该合同不是租赁合同')
  },

  getEmployeeInitRentContract(call) {
    const own = leases().filter((one) => one.employeeId === call.me.id)
    // The filter has made a new array, so sorting it leaves the order of the stored leases alone.
    return pageOf(own.sort(newest('createTime')), call.data, leaseRow)
  },
})
