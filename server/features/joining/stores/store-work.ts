import { applicationStates, todoStates } from '../../../../src/api/codes/approvals'
import { contractKinds, contractParties } from '../../../../src/api/codes/contracts'
import { storeTodos } from '../../../../src/api/codes/joining'
import { employeeTypes } from '../../../../src/api/codes/people'
import { finishTodos, todos } from '../../../common/approvals/todos'
import { companyOf } from '../../../common/departments/companies'
import { departments, deptName } from '../../../common/departments/organisation'
import { headOf, leaderOf, type Employee } from '../../../common/people/people'
import { contractOf, signedBy } from '../../../common/signing/contract-work'
import { contracts } from '../../../common/signing/contracts'
import { emit, on, timeText, toDate } from '../../../core'
import { dueIn } from '../todos'
import { isCertified, namesOneLegalPerson, storeAt, stores, termFrom, type Store } from './stores'

/**
 * Adds the event to the shared list, so that `emit` and `on` know its name and what it carries.
 */
declare module '../../../core/events' {
  interface Events {
    'store.renewed': { store: Store }
  }
}

/** What an owner has to see to. */
const duties = {
  licence: { type: storeTodos.licence, content: '上传营业执照', pagePath: '/pages/data/myStore' },
  verification: { type: storeTodos.verification, content: '完成加盟店实名认证', pagePath: '/pages/data/myStore' },
  automaticSigning: { type: storeTodos.verification, content: '开通自动签', pagePath: '/pages/data/myStore' },
  contract: { type: storeTodos.contract, content: '办理支付宝账户并签署加盟合同', pagePath: '/pages/data/myStore' },
  renewal: { type: storeTodos.contract, content: '加盟合同即将到期，请续约或解约', pagePath: '/pages/data/terminationAndRenewal' },
  termination: { type: storeTodos.termination, content: '不再续约的，请办理解约', pagePath: '/pages/data/terminaTion' },
}
type Duty = keyof typeof duties

export function dutyTodo({ id: employeeId, employeeDept }: Employee, duty: Duty, days: number, now: Date) {
  const { pagePath, ...todo } = duties[duty]
  // Only the termination page is told its department in the address.
  const query = duty === 'termination' ? `?depId=${employeeDept}` : ''
  return dueIn(days, now, { ...todo, employeeId, pagePath: pagePath + query, about: employeeDept })
}

function done(deptId: number, ...finished: Duty[]): void {
  finishTodos(({ about, content }) => about === deptId && finished.some((duty) => duties[duty].content === content))
}

/** A contract with the agency, whose signature is on it already. */
export function storeContract(owner: Employee, title: string, time: string, company?: string) {
  // The owner must have a leader, who signs for the agency.
  const head = leaderOf(owner)!
  const facts = { 甲方: companyOf(owner.employeeDept)?.companyName, 乙方: company ?? owner.name, 门店: deptName(owner.employeeDept) }
  const clauses = [
    '甲方许可乙方在约定区域内使用甲方的品牌和系统，开展房地产经纪业务。',
    '乙方的佣金按成交报告确认的比例结算，付至乙方的企业账户。',
    '本合同期限为一年。期满前，乙方可签署续约合同，或办理解约。',
  ]
  const drawn = contractOf(
    {
      kind: 'franchise',
      contractTypeSelection: owner.type === employeeTypes.channelOwner ? contractKinds.channel : contractKinds.franchise,
      employeeId: head.id,
      form: { deptId: owner.employeeDept },
      paper: {
        title: `${company ?? owner.name}${title}`,
        sections: [
          { heading: '各方信息', facts },
          { heading: '约定', clauses },
        ],
      },
      signers: [
        { name: head.name, dreamFactory: contractParties.first, employeeId: head.id },
        { name: owner.name, dreamFactory: contractParties.second, employeeId: owner.id },
      ],
    },
    time,
  )
  // With the leader's signature in place, only the owner's is still to come.
  return signedBy(drawn, head.id, time)
}

export const drawUpContract = ({ deptId }: Store, title: string, now: Date, company?: string) =>
  contracts.add(storeContract(headOf(deptId)!, title, timeText(now), company))

/** A new owner gets what he has to see to, a week for each. A channel partner's contract is asked for by his form. */
export function openStore(owner: Employee, now: Date, licence?: Store['licence']): void {
  // Opening without a licence also clears one that the record may have held, as the undefined
  // value is written too.
  const store = Object.assign(storeAt(owner.employeeDept), { licence, endTime: termFrom(now) })
  // The mark stays on the department until the store's first contract is archived.
  departments.the(store.deptId).withoutAlipay = true
  if (owner.type === employeeTypes.storeOwner) store.personalContractId = drawUpContract(store, '加盟合同', now).id
  const open: Duty[] = [...(licence ? [] : (['licence'] as const)), 'verification', 'automaticSigning', 'contract']
  for (const [index, duty] of open.entries()) todos.add(dutyTodo(owner, duty, 7 * (index + 1), now))
}

export function recordLicence(store: Store, licence: Store['licence']): void {
  store.licence = licence
  done(store.deptId, 'licence')
}

export function verify(store: Store): void {
  // Ends silently when the licence and the ID card name different people; telling the owner is
  // left to the callers.
  if (!namesOneLegalPerson(store)) return
  store.verified = true
  done(store.deptId, 'verification')
}

export function authorise(store: Store): void {
  // Automatic signing needs a certified store, so this has no effect before `verify` has
  // succeeded.
  if (!isCertified(store)) return
  store.signsAutomatically = true
  done(store.deptId, 'automaticSigning')
}

on('contract.archived', ({ contract }) => {
  // Only the company contract and its renewal are looked for. Archiving an owner's personal
  // contract finds no store and changes nothing.
  const store = stores.find(({ contractId, renewalId }) => [contractId, renewalId].includes(contract.id))
  if (!store) return
  if (store.renewalId === contract.id) {
    // The new term starts where the old one ends, not today, so an owner who renews a month early
    // loses nothing.
    store.endTime = termFrom(toDate(store.endTime))
    done(store.deptId, 'renewal', 'termination')
    return emit('store.renewed', { store })
  }
  delete departments.the(store.deptId).withoutAlipay
  done(store.deptId, 'contract')
})

// Once a termination has passed, nothing is left to do for the store, so every kind of duty is
// closed for the department it had.
on('application.decided', ({ application: { type, status, about } }) => {
  if (type === '解约加盟' && status === applicationStates.passed)
    done((about as { oldDeptId: number }).oldDeptId, ...(Object.keys(duties) as Duty[]))
})

/** The duties of a store are its owner's; until it has a new one they are nobody's. */
on('heads.changed', () => {
  const contents = Object.values(duties).map(({ content }) => content)
  for (const todo of todos.where(({ complete, content }) => complete === todoStates.open && contents.includes(content))) {
    const owner = headOf(todo.about)
    todo.employeeId = owner?.employeeDept === todo.about ? owner!.id : 0
  }
})
