import { todoStates } from '../../../../src/api/codes/approvals'
import { contractStates } from '../../../../src/api/codes/contracts'
import { canBePutOff, signsAutomatically, storeVerified } from '../../../../src/api/codes/joining'
import { departmentTypes } from '../../../../src/api/codes/people'
import { file, waitingApplications } from '../../../common/approvals/applications'
import { chosenReviewers, processOf } from '../../../common/approvals/processes'
import { extendedTodos, todos } from '../../../common/approvals/todos'
import { deptName, levelOf } from '../../../common/departments/organisation'
import { readLicence } from '../../../common/files/recognition'
import { nameOf } from '../../../common/people/people'
import { readable } from '../../../common/people/persons'
import { contracts, signingAddress, viewAddress } from '../../../common/signing/contracts'
import { addDays, answer, answerPath, dayText, refuse, toDate, type Call } from '../../../core'
import { limits } from '../../../limits'
import { idNumber, ownPicture, sentPicture } from '../applying/applicants'
import { drawUpContract, recordLicence } from './store-work'
import { isCertified, licenceFields, namesOneLegalPerson, ownStore, pageAddress, type LegalPerson, type Store } from './stores'

/**
 * A voided contract counts as none, so the owner can be given a new one in its place.
 */
const contractOf = (id?: number) => contracts.find((one) => one.id === id && one.contractType !== contractStates.voided)
const licenceOf = ({ licence }: Store) => licence ?? refuse('请先上传营业执照')
const customerIdOf = ({ id }: Store) => `C${id}`

/**
 * Both ways of entering the legal person end here, with the card's details in `card` and the rest
 * read from the call. The record is replaced as a whole, and only after every check has passed, so
 * a refusal leaves the old one untouched.
 */
function recordLegalPerson(call: Call, card: Omit<LegalPerson, 'legalIdcard' | 'legalPhone' | 'email'>): void {
  const store = ownStore(call)
  licenceOf(store)
  if (!card.fontUrl || !card.backUrl) refuse('请上传法人身份证的正面和背面')
  const legalIdcard = call.text('idCard').toUpperCase()
  if (!idNumber.test(legalIdcard)) refuse('请输入正确的身份证号码')
  store.legalPerson = {
    ...card,
    legalIdcard,
    legalPhone: call.need('legalPhone', '请输入正确的手机号'),
    email: call.need('email', '请输入正确的邮箱'),
  }
}

// The legal person on the licence is set to the caller's own name, the same name that
// `uploadLegalMessage` takes for the ID card, so the two agree when the owner is the legal person
// himself.
answerPath('POST /user/employee/saveBusinessMessage', (call) => {
  const store = ownStore(call)
  const { file: kept, random } = readable(call)
  recordLicence(store, { ...readLicence(random), legal: call.me.name, businessUrl: kept.url })
  return kept
})

/** `type` of a legal person whom the store has entered. */
const recorded = 1

answer({
  myFranchiseeMessage(call) {
    const store = ownStore(call)
    // `team` supplies the parent's name and the city partner, `above` the deputy general manager
    // and `storefrontAscriptionName`.
    const [team, above] = [levelOf(store.deptId, departmentTypes.team), levelOf(store.deptId, departmentTypes.store)]
    const [company, personal] = [contractOf(store.contractId), contractOf(store.personalContractId)]
    return {
      ...store.licence,
      ...store.account,
      deptId: store.deptId,
      internalId: store.id,
      deptName: deptName(store.deptId),
      parentDeptName: team?.deptName,
      cityPartnerName: nameOf(team?.managerId),
      deputyGeneralManagerName: nameOf(above?.managerId),
      storefrontAscriptionName: above?.deptName,
      status: isCertified(store) ? storeVerified : 0,
      autoType: store.signsAutomatically ? signsAutomatically : 0,
      customerId: isCertified(store) ? customerIdOf(store) : '',
      contractId: company?.id,
      viewpdfUrl: company && viewAddress(company),
      persionalContractId: personal?.id,
      persionalUrl: personal && viewAddress(personal),
    }
  },

  legalMessage(call) {
    const { id, legalPerson, licence, contractId } = ownStore(call)
    if (!legalPerson) return null
    // The account fields stay null until the company contract is archived. From then on store 12
    // shows 208812 as its `accountBookId`.
    const bound = contractOf(contractId)?.contractType === contractStates.archived
    return {
      ...legalPerson,
      type: recorded,
      accountBookId: bound ? `2088${id}` : null,
      compantName: bound ? licence?.companyName : null,
      describe: bound ? legalPerson.email : null,
    }
  },

  updateBusinessMessage(call) {
    const store = ownStore(call)
    // This call names the store by its own id, while `getCompanyVerifyUrl` names it by the id of
    // its department.
    if (call.number('id') !== store.id) refuse('只能修改自己加盟店的营业执照')
    // Every licence field except `businessTerm` has to be sent, and `establishDate` arrives under
    // the name `startManagementTime`. Since the fields are written over the existing licence,
    // `businessTerm` and the picture's address stay as they were.
    const typed = licenceFields
      .filter((name) => name !== 'businessTerm')
      .map((name) => [name, call.need(name === 'establishDate' ? 'startManagementTime' : name, '请将营业执照信息填写完整')])
    Object.assign(licenceOf(store), Object.fromEntries(typed))
  },

  /** The owner is the legal person himself. */
  uploadLegalMessage(call) {
    // A picture missing from the employee becomes an empty text, which `recordLegalPerson` then
    // refuses.
    const { name, gender, nationality = '', idCardFrontImg = '', idCardBackImg = '' } = call.me
    recordLegalPerson(call, {
      legalName: name,
      legalGender: gender,
      legalNationality: nationality,
      fontUrl: idCardFrontImg,
      backUrl: idCardBackImg,
    })
  },

  /** What no new photo has told stays as it was. */
  uploadLegalMessages(call) {
    // Read before `recordLegalPerson` replaces it, because the old values fill the gaps. On a
    // first entry there are none, and the gaps become empty texts.
    const before = ownStore(call).legalPerson
    recordLegalPerson(call, {
      legalName: call.text('name') || (before?.legalName ?? ''),
      legalGender: call.text('gender') || (before?.legalGender ?? ''),
      legalNationality: call.text('nationality') || (before?.legalNationality ?? ''),
      fontUrl: sentPicture(call, 'idCardFront') || (before?.fontUrl ?? ''),
      backUrl: sentPicture(call, 'idCardBack') || (before?.backUrl ?? ''),
    })
  },

  saveCorporateAccount(call) {
    const store = ownStore(call)
    // Without a name the account gets that of the company, and only then is a licence needed.
    const accountName = call.text('accountName') || licenceOf(store).companyName
    // Card numbers may be typed in groups: "6222 0000 1111" is checked and stored as 12 digits.
    const bankCard = call.text('bankCard').replaceAll(' ', '')
    if (!/^\d{8,30}$/.test(bankCard)) refuse('请输入正确的银行卡号')
    store.account = { bank: call.need('bank', '请输入开户行'), accountName, bankCard }
  },

  getCompanyVerifyUrl(call) {
    const store = ownStore(call)
    if (call.number('internalCompanyId') !== store.deptId) refuse('只能认证自己的加盟店')
    const { licence, legalPerson } = store
    if (!licence || !legalPerson) refuse('请先完成营业执照和法人信息')
    // `verify` does nothing while the two names differ, so the owner learns here which names they
    // are, before he is sent to the page.
    if (!namesOneLegalPerson(store)) refuse(`营业执照的法人是“${licence.legal}”，身份证上是“${legalPerson.legalName}”，请修改一致后再认证`)
    return pageAddress(store, 'verify')
  },

  getAuthSignUrl(call) {
    const store = ownStore(call)
    // The customer id is the one `myFranchiseeMessage` gives out once the store is certified;
    // before that it is empty there and refused here.
    return isCertified(store) && call.text('customerId') === customerIdOf(store)
      ? pageAddress(store, 'authorise')
      : refuse('请先完成实名认证')
  },

  /** Whoever left the signing page without signing gets it again. */
  saveAlipayConfItem(call) {
    const store = ownStore(call)
    if (!store.legalPerson || !store.account) refuse('请先完善营业执照、法人信息和对公户信息')
    // A contract that exists is used again, so repeated calls do not draw up a second one. It is
    // stored on the store before signing, because `contract.archived` finds the store by this id.
    const contract = contractOf(store.contractId) ?? drawUpContract(store, '加盟商合同', call.now, licenceOf(store).companyName)
    store.contractId = contract.id
    const signer = contract.fddSignatures.find((one) => one.employeeId === call.me.id)
    // Only a caller who is a signer and has not signed yet gets the address; anybody else gets
    // 'success'.
    return signer && !signer.type ? signingAddress(contract, signer) : 'success'
  },

  selectContract: (call) => ({ endTime: ownStore(call).endTime }),

  saveEmployeeTodoApproval(call) {
    const type = '加盟商待办延期'
    const todo = todos.get(extendedTodos.idOf(call.number('empTodoId')))
    if (todo?.employeeId !== call.me.id || todo.complete !== todoStates.open || !canBePutOff(todo)) refuse('该待办不能延期')
    if (waitingApplications<{ todoId?: number }>(type).some(({ about }) => about.todoId === todo.id)) refuse('该待办的延期申请正在审批中')
    // Pictures for which `ownPicture` finds nothing are dropped, and at least one has to remain.
    const evidences = call.listIn<number>('evidenceIds').flatMap((id) => ownPicture(call, id) || [])
    if (!evidences.length) refuse('请上传证据')
    // The new day counts from the present deadline, not from today: if `extensionDays` were 3, a
    // limit of May 10 would become May 13.
    const day = dayText(addDays(toDate(todo.timeLimitDate), limits.extensionDays))
    const about = { todoId: todo.id, day, description: call.need('description', '请输入备注'), evidences }
    const reviewers = chosenReviewers(type, processOf(type).id, call.me, [call.number('empTodoHeaderId')])
    file(type, call.me, { about, reviewers, showData: { 待办内容: todo.content, 延期至: day } }, call.now)
  },
})
