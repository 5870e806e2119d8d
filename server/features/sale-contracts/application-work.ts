/*
 * Carries an application for signing a sale contract through its stages: filed, responded, being
 * signed and closed. Changes to a stored application go through one helper that edits it in place
 * and stamps updateTime, and the steps that settle a piece of work also finish its to-dos. Once an
 * application has a contract it follows that contract, so withdrawing voids the contract and
 * leaves the closing to the event listeners at the end. Other listeners close unstarted
 * applications when their listing goes and hand the house side to a new maintainer.
 */
import { todoStates } from '../../../src/api/codes/approvals'
import { signStages, type SignStage } from '../../../src/api/codes/contracts'
import { todoKinds, todos } from '../../common/approvals/todos'
import { notify } from '../../common/chat/chat'
import { listings, tellGone, type HouseListing } from '../../common/records/listings'
import { revive, voidContract } from '../../common/signing/contract-work'
import { contracts, type Contract } from '../../common/signing/contracts'
import { on, refuse, timeText } from '../../core'
import { staysFor } from '../listing/listing-work'
import { lacksContract, refuseIfTaken } from '../listing/signed-away'
import { houseSideOf } from './house-info'
import type { SaleForm } from './sale-terms'
import { finishSaleTodos, todosOf } from './sale-todos'
import { applicationFor, signApplications, type SignApplication } from './sign-applications'

/**
 * What a filer has to supply. The starting values are subtracted by the keys that justFiled
 * returns, so a field added there drops out of this type by itself.
 */
type Filing = Omit<SignApplication, 'id' | keyof ReturnType<typeof justFiled>>

/**
 * The state an application begins in. A contractId of 0 means that there is no contract yet, and
 * empty times mean that the step hasn't happened.
 */
const justFiled = (createTime: string) => ({
  expandInfo: '',
  respondStatus: signStages.filed as SignStage,
  cancelled: false,
  contractId: 0,
  createTime,
  respondTime: '',
  updateTime: createTime,
  finishTime: '',
})

/** The lists are lists of applications, so a contract that nobody applied for gets one of its own. */
export const ownApplication = ({ id, form, employeeId, createTime }: Contract<SaleForm>): Omit<SignApplication, 'id'> => ({
  ...justFiled(createTime),
  respondStatus: signStages.beingSigned,
  respondTime: createTime,
  contractId: id,
  takeLookId: 0,
  houseId: Number(form.houseId),
  employeeId: Number(form.delPeople),
  contractHandler: employeeId,
  houseEmpId: Number(form.housePeople),
  customerName: form.secondName,
  customerPhone: form.partyBPhone,
  customerGender: '',
  price: String(Number(form.makePrice) / 10_000),
  signDate: form.saleDate,
  remark: '',
  secondInfo: JSON.stringify({
    deliveryMethod: form.deliveryMethod,
    accompanyingSignature: form.accompanyingSignature,
    buyerAgent: form.secondAgent ? '是' : '否',
    certificate: form.partyBPhone.split(','),
  }),
})

const { signingResponse, signingHouseSide } = todoKinds

/**
 * updateTime comes last in the assignment, so it wins over any value for it in the changes.
 */
function change(application: SignApplication, changes: Partial<SignApplication>, now: Date): void {
  Object.assign(application, changes, { updateTime: timeText(now) })
}

/**
 * One customer can have one running application for a house. The phone is compared as a whole
 * text, and closed applications don't count, so the same customer may apply again after a
 * withdrawal.
 */
export function fileApplication(filing: Filing, now: Date): void {
  const twin = signApplications.find(
    (one) => one.respondStatus !== signStages.closed && one.houseId === filing.houseId && one.customerPhone === filing.customerPhone,
  )
  if (twin) refuse('该客户对此房源已有进行中的签约申请')
  // The to-dos are made from what add returns, not from the filing, because they refer to the
  // application by its id.
  for (const todo of todosOf(signApplications.add({ ...filing, ...justFiled(timeText(now)) }))) todos.add(todo)
}

/**
 * Lets filed and responded applications pass. Once a contract is being signed or the application
 * is closed, neither side's preparation may change it.
 */
export function checkNotStarted({ respondStatus }: SignApplication): void {
  if (respondStatus === signStages.beingSigned) refuse('该签约申请已发起签约')
  if (respondStatus === signStages.closed) refuse('该签约申请已结束')
}

/**
 * Leaves respondStatus alone, so the house side may be completed before or after the signer
 * responds. Doing it again before signing replaces the earlier text.
 */
export function completeHouseSide(application: SignApplication, expandInfo: string, now: Date): void {
  checkNotStarted(application)
  change(application, { expandInfo }, now)
  finishSaleTodos(application.id, signingHouseSide)
}

/**
 * A repeated response keeps the first respondTime and moves only updateTime.
 */
export function respond(application: SignApplication, now: Date): void {
  checkNotStarted(application)
  change(application, { respondStatus: signStages.responded, respondTime: application.respondTime || timeText(now) }, now)
  finishSaleTodos(application.id, signingResponse)
}

/** Its contract lies before the parties, for the first time or anew. The signer may have chosen another house. */
export function putToSign(application: SignApplication, { id, houseId }: Contract, now: Date): void {
  // There is no check of the stage here, since a contract may be put to sign anew. If nobody had
  // responded, starting the contract counts as the response, and both kinds of to-do are finished
  // at once.
  change(
    application,
    { respondStatus: signStages.beingSigned, contractId: id, houseId, respondTime: application.respondTime || timeText(now) },
    now,
  )
  finishSaleTodos(application.id, signingResponse, signingHouseSide)
}

/**
 * Accepts undefined because the contract events also come for contracts that have no application.
 * A finishTime that is already set is kept.
 */
function close(application: SignApplication | undefined, cancelled: boolean, now: Date): void {
  if (!application) return
  change(application, { respondStatus: signStages.closed, cancelled, finishTime: application.finishTime || timeText(now) }, now)
  finishSaleTodos(application.id, signingResponse, signingHouseSide)
}

export function withdraw(application: SignApplication, now: Date): void {
  if (application.respondStatus === signStages.closed) refuse('该签约申请已结束')
  const contract = contracts.get(application.contractId)
  // The application isn't closed on this path. That is left to the listener on contract.voided,
  // which marks it as cancelled.
  if (contract) voidContract(contract, now)
  else close(application, true, now)
}

export function reviveSale(contract: Contract, now: Date): void {
  // The refusal has to come before revive, so that a house taken meanwhile leaves both the
  // contract and the application as they were.
  refuseIfTaken(listings.the(contract.houseId), '恢复合同')
  revive(contract, now)
  const application = applicationFor(contract.id)
  if (!application) return
  const { finishTime } = contract
  // A contract that was finished returns its application to closed, now not cancelled; one that
  // wasn't goes back to being signed. Copying the contract's finishTime also replaces the one that
  // closing had set on the application.
  change(application, { cancelled: false, respondStatus: finishTime ? signStages.closed : signStages.beingSigned, finishTime }, now)
}

const isNotStarted = ({ respondStatus }: SignApplication) => respondStatus === signStages.filed || respondStatus === signStages.responded

const notStartedFor = ({ id }: HouseListing) => signApplications.where((one) => one.houseId === id && isNotStarted(one))

staysFor((listing) => notStartedFor(listing).length > 0)

on('listing.gone', ({ listing, now }) => {
  if (lacksContract(listing)) return
  for (const application of notStartedFor(listing)) {
    close(application, true, now)
    const text = `${tellGone(listing)}，${application.customerName}的签约申请已撤销。`
    // The Set gives one message to somebody who both filed the application and handles it.
    for (const employeeId of new Set([application.employeeId, application.contractHandler]))
      notify(employeeId, { title: '签约申请', text, open: 'toTakeLookAt?current1=3' }, timeText(now))
  }
})

/** The house side is the maintainer's, whoever that is by now. */
on('listing.maintainer', ({ listing, now }) => {
  // Applications already being signed or closed keep the house side they had.
  for (const application of notStartedFor(listing)) {
    change(application, { houseEmpId: houseSideOf(listing) }, now)
    // Open to-dos move to the new maintainer together with the application; completed ones stay
    // with whoever did them.
    for (const todo of todos.where(
      (one) => one.about === application.id && one.type === signingHouseSide && one.complete === todoStates.open,
    ))
      todo.employeeId = application.houseEmpId
  }
})

// Both events close the application. Archiving leaves it as not cancelled, voiding marks it
// cancelled, and contractStateOf reads that mark.
on('contract.archived', ({ contract, now }) => close(applicationFor(contract.id), false, now))
on('contract.voided', ({ contract, now }) => close(applicationFor(contract.id), true, now))
