/*
 * Takes the requests about sale contract applications: filing, listing, viewing, completing the
 * house side, responding and withdrawing. Each finds its records, checks that the caller has the
 * right part in them and then hands over to the functions that change or show an application. A
 * refusal ends the request, so the checks stand before any change. The lists show callers only
 * applications tied to themselves.
 */
import { signerRole, signStages } from '../../../src/api/codes/contracts'
import { valueIn } from '../../../src/runtime/text/json'
import { colleagues, nameOf } from '../../common/people/people'
import { forSale, houseSideOf, listings } from '../../common/records/listings'
import { takeLooks } from '../../common/records/viewings'
import { contracts } from '../../common/signing/contracts'
import { answer, answerRequest, newest, pageOf, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { refuseIfGone } from '../listing/listing-work'
import { placeOf } from '../listing/listing.view'
import { completeHouseSide, fileApplication, respond, withdraw } from './application-work'
import { applicationDetail, applicationRow, contractStateOf } from './application.view'
import { signApplications, type SignApplication } from './sign-applications'

/**
 * The fields of an application that hold an employee's id, so that a part can be checked by
 * comparing the field with the caller.
 */
type Role = 'employeeId' | 'houseEmpId' | 'contractHandler'

/** The application that a request names, for those who have one of these parts in it. */
export function askedSignApplication(call: Call, roles: Role[], otherwise: string, name = 'applyContractId'): SignApplication {
  // An unknown id and an application in which the caller has none of the parts are refused with
  // different texts. One matching part is enough.
  const application = signApplications.get(call.number(name)) ?? refuse('该签约申请不存在')
  return roles.some((role) => application[role] === call.me.id) ? application : refuse(otherwise)
}

/**
 * Parses the text only to check that its certificate is an array, which may be empty, and returns
 * the text itself, since the application stores it unparsed.
 */
function answersIn(call: Call, name: string): string {
  const text = call.need(name)
  return Array.isArray(valueIn<{ certificate?: unknown }>(text)?.certificate) ? text : refuse(`${name}格式错误`)
}

/** Those that the caller handles as their signer, that he filed, or, where a query names nobody, whose contracts he started. */
function listedFor(call: Call): SignApplication[] {
  // contractHandler is looked for first, so it decides when a query names both.
  const role = (['contractHandler', 'employeeId'] as const).find((name) => call.text(name))
  // The id in the query chooses the part but can't open a colleague's list: it has to be the
  // caller's own.
  if (role && call.number(role) !== call.me.id) refuse('只能查看自己的签约申请')
  // Without a part, the match is on the employee of the contract, so applications that have no
  // contract yet are left out.
  return signApplications.where((one) => (role ? one[role] : contracts.get(one.contractId)?.employeeId) === call.me.id)
}

/**
 * A takeLookId of 0 becomes an empty text, so a search for 0 doesn't find applications that came
 * without a viewing.
 */
function searchedTexts({ customerName, customerPhone, takeLookId, employeeId, houseId }: SignApplication): string[] {
  const listing = listings.get(houseId)
  return [
    customerName,
    customerPhone,
    String(takeLookId || ''),
    nameOf(employeeId),
    ...(listing ? [placeOf(listing).estateName, listing.propertyNo] : []),
  ]
}

answerRequest({
  submitApplyContract(call) {
    const listing = askedListing(call)
    if (!forSale(listing)) refuse('该房源不是出售房源')
    refuseIfGone(listing, '申请签约')
    const look = takeLooks.get(call.number('takeLookId')) ?? refuse('该带看单不存在')
    // The viewing must be the caller's own and must have included this very listing.
    if (look.employeeId !== call.me.id || !look.houseIds.includes(listing.id)) refuse('只能为自己带看的房源申请签约')
    // The id has to belong to a colleague with the signer's role. Anybody else leaves signer
    // undefined, which is refused below where contractHandler is filled in.
    const signer = colleagues().find(({ id, roleList }) => id === call.number('contractHandler') && roleList.includes(signerRole))
    fileApplication(
      {
        takeLookId: look.id,
        houseId: listing.id,
        employeeId: call.me.id,
        contractHandler: signer?.id ?? refuse('请选择售后人员'),
        houseEmpId: houseSideOf(listing),
        customerName: call.secret('customerName'),
        customerPhone: call.secret('customerPhone'),
        customerGender: call.need('customerGender', '请选择客户性别'),
        price: call.text('price'),
        signDate: call.day('signDate') || refuse('请选择预计签约时间'),
        remark: call.text('remark'),
        secondInfo: answersIn(call, 'secondInfo'),
      },
      call.now,
    )
  },
})

answer({
  getApplyContractList(call) {
    // Every text contains the empty one, so a search without words filters nothing.
    const words = call.text('searchText')
    // A filter that the query leaves out fits everything. Once a contractType is asked for,
    // applications whose state is null drop out.
    const fits = (name: string, value: number | null) => !call.text(name) || call.number(name) === value
    const found = listedFor(call).filter(
      (one) =>
        fits('respondStatus', one.respondStatus) &&
        fits('contractType', contractStateOf(one)) &&
        searchedTexts(one).some((text) => text.includes(words)),
    )
    // A signer's list puts the latest changed first, the others the latest filed.
    return pageOf(found.sort(newest(call.text('contractHandler') ? 'updateTime' : 'createTime')), call.data, applicationRow)
  },

  getApplyContractInfoById: (call) =>
    applicationDetail(askedSignApplication(call, ['employeeId', 'houseEmpId', 'contractHandler'], '您不能查看该签约申请')),

  houseApplyContract: (call) =>
    completeHouseSide(
      askedSignApplication(call, ['houseEmpId'], '只有房源维护人可以完善房源信息'),
      answersIn(call, 'expandInfo'),
      call.now,
    ),

  respondStatusChange(call) {
    // This request can only record a response. The other stages follow from starting, voiding or
    // archiving a contract, or from withdrawing.
    if (call.number('respondStatus') !== signStages.responded) refuse('不支持该状态变更')
    respond(askedSignApplication(call, ['contractHandler'], '只有指定的签约专员可以响应'), call.now)
  },

  // The application's id comes under the name id here, not applyContractId as in the other
  // requests. The house side has no right to withdraw.
  cancelApplyContract: (call) =>
    withdraw(askedSignApplication(call, ['employeeId', 'contractHandler'], '只能撤销自己的签约申请', 'id'), call.now),
})
