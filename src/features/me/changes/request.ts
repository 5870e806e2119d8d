/*
 * Turns a change and the choices made for it into the one request that files it. `lackingRows` and
 * `missingIn` come first: they tell what still has to be chosen, and `requestOf` relies on that
 * check and doesn't repeat it. For a role change, `recordOf` lays the choices out under the
 * server's field names, and both the check and `roleChange` read that same record. Nothing is sent
 * from here; the caller gets the operation's name and its data.
 */
import type { Answering, Data } from '@/api'
import { careerProcesses, postChanges } from '@/api/codes/careers'
import { employeeTypes } from '@/api/codes/people'
import type { DataFor } from '@/api/requests'
import type { Complaint } from '@/controls/forms/check'
import type { ApplyProcessStep } from '@/controls/reviews/process'
import { endsContract, isAgentRole, isType, moves, ownUnit, replaces, type Change, type Choices, type Row } from './change'

/** What the server has told the form. */
export interface Known {
  /**
   * May be empty. Then `processId` and `reviewers` stand in for what the steps would have given.
   */
  steps: ApplyProcessStep[]
  /** Of the kind "个人异动". */
  processId?: number
  /** What the reviewer chooser shows. */
  reviewers: (number | '')[]
  /** One of `terminationKinds`. */
  terminationKind?: number | null
  /** A former store owner applies again. */
  again: boolean
  /**
   * When true, the recruiter is not asked for, even if none is chosen.
   */
  recruiterSettled: boolean
}

/** Fields that the server expects, and that no row fills. */
const unfilled = {
  applyId: '',
  changedeptm: '',
  teamName: '',
  teamId: '',
  id: '',
  changeDeptName1: '',
  changeDeptName1Id: '',
  framework: '',
  change: '否',
}

/** The choices of a role change under the server's names, several of which mean one thing. */
export function recordOf({ target, me }: Change, choices: Choices) {
  const { store, team, franchise, recruiter, company, place } = choices
  // Text typed for one target must not leak into another's request, so it counts only for the
  // targets listed. Trimming turns a name of mere blanks into '', which the check then reports as
  // missing.
  const typed = (text: string, ...targets: string[]) => (targets.includes(target) ? text.trim() : '')
  const dept = typed(choices.storeName, '副总')
  // Absent choices become '' and not undefined, so that every field is present and the check can
  // test each one for being empty. `changeDept` takes the franchise store first, then the team,
  // and only for agent roles the present department.
  return {
    ...unfilled,
    dept,
    storeName: dept,
    team: typed(choices.teamName, '副总'),
    deptNames: typed(choices.franchiseName, '副总') || typed(choices.teamName, '总监'),
    store: typed(choices.franchiseName, '总监'),
    deptName: typed(choices.franchiseName, '加盟店东'),
    recruitmentAgent: recruiter?.id ?? '',
    teamRecruitmentAgent: recruiter?.id ?? '',
    recruitmentAgentName: recruiter?.name ?? '',
    changeDept: (franchise ?? team)?.id ?? (isAgentRole(target) ? (me.employeeDept ?? '') : ''),
    changeDept1: franchise?.id ?? '',
    changeDeptName: (isAgentRole(target) ? franchise : team)?.name ?? '',
    changeDeptNameId: franchise?.id ?? '',
    changeDeptNames: team?.name ?? '',
    changeDeptNamesId: team?.id ?? '',
    changeDeptName2: store?.name ?? '',
    changeDeptName2Id: store?.id ?? '',
    changestore: store?.name ?? '',
    storeChangeId: store?.id ?? '',
    changeteam: '',
    teamChangeId: '',
    changeRecruitName: '',
    recruitId: '',
    branchCompanyId: choices.branchCompany?.id ?? '',
    storeLongitude: place?.longitude ?? '',
    storeLatitude: place?.latitude ?? '',
    site: place?.address ?? '',
    openingTime: choices.openingTime,
    jia: company?.name ?? '',
    jiaid: company?.id ?? '',
  }
}
type ChangeRecord = ReturnType<typeof recordOf>

const { deputy, director, storeOwner, independentAgent, freeAgent } = employeeTypes
/**
 * Both kinds of agent owe the same entries in most rows of `needs`, which is why they are spread
 * in together.
 */
const agents = [independentAgent, freeAgent]

/** What a role change needs, in the order it is asked for, and the row that takes it. No types: all of them. */
const needs: [target: string, types: number[], field: keyof ChangeRecord, row: Row, message: string][] = [
  ['加盟店东', [freeAgent], 'recruitmentAgentName', 'recruiter', '请选择加盟店东招募人'],
  ['副总', [], 'dept', 'storeName', '请输入门店名称'],
  ['副总', [], 'branchCompanyId', 'branchCompany', '请选择分公司'],
  ['副总', [storeOwner, ...agents], 'team', 'teamName', '请输入团队名称'],
  ['副总', agents, 'deptNames', 'franchiseName', '请输入加盟店名称'],
  ['加盟店东', agents, 'deptName', 'franchiseName', '请输入加盟店名称'],
  ['加盟店东', [storeOwner, ...agents], 'changeDeptName', 'team', '请输入团队'],
  ['加盟店东', [deputy], 'changeDeptName2', 'store', '请选择门店'],
  ['加盟店东', [deputy, director], 'changeDeptNames', 'team', '请选择团队'],
  ['总监', [storeOwner, ...agents], 'deptNames', 'teamName', '请输入团队名称'],
  ['总监', [deputy], 'changeDeptName2', 'store', '请选择门店'],
  ['总监', agents, 'store', 'franchiseName', '请输入加盟店名称'],
  ['自由经纪人', [deputy], 'changeDeptName2', 'store', '请选择门店'],
  ['独立经纪人', [deputy], 'changeDeptName2', 'store', '请选择门店'],
  ['独立经纪人', [deputy, director], 'changeDeptNames', 'team', '请选择团队'],
  ['自由经纪人', [deputy, director], 'changeDeptNames', 'team', '请选择团队'],
  ['自由经纪人', [], 'changeDeptName', 'franchise', '请选择要加入的地产'],
  ['独立经纪人', [], 'changeDeptName', 'franchise', '请选择要加入的地产'],
]

/** What the rows of the form lack. */
export function lackingRows(change: Change, choices: Choices, known: Known): Complaint[] {
  // These three moves have a single required row each, so one complaint ends the check before any
  // record is built.
  if (change.role === moves.department && !choices.department) return [{ field: 'department', text: '请选择部门' }]
  if (change.role === moves.recruiter && !choices.recruiter) return [{ field: 'recruiter', text: '请选择招募人' }]
  if (change.role === moves.store && !choices.store) return [{ field: 'store', text: '请选择门店' }]
  const record = recordOf(change, choices)
  // The order of `needs` is kept, and `missingIn` shows only the first complaint. A deputy who
  // becomes a free agent with nothing chosen is thus asked for the store, then the team, then the
  // franchise store. A row whose `types` is empty holds for everybody with that target.
  return needs
    .filter(
      ([target, types, field]) =>
        target === change.target &&
        (!types.length || isType(change, ...types)) &&
        !record[field] &&
        !(field === 'recruitmentAgentName' && known.recruiterSettled),
    )
    .map(([, , , row, text]) => ({ field: row, text }))
}

/** Why the form can't be sent yet. */
export const missingIn = (change: Change, choices: Choices, known: Known): string | undefined =>
  lackingRows(change, choices, known)[0]?.text ??
  (endsContract(change) && !known.terminationKind ? '未查到相关节约信息，请联系运维处理' : undefined)

/** The way down to the new place, as the server reads it: by names where units are founded, by ids where they are joined. */
function composedName(change: Change, record: ChangeRecord): string {
  const { dept, team, deptNames, store, changeDeptName2Id, changeDeptNamesId, changeDeptNameId, changeDept } = record
  // The first way that applies wins. A deputy (type 1) joining as 加盟店东 with store 11 and team 21
  // gets "11-21"; a store owner (type 3) founding 店 and 队 gets "店-队".
  const ways: [applies: boolean, parts: (string | number)[]][] = [
    [endsContract(change) && isType(change, deputy, director), [changeDeptName2Id, changeDeptNamesId, changeDeptNameId]],
    [change.target === '副总', [dept, team, deptNames]],
    [change.target === '总监', isType(change, deputy) ? [changeDeptName2Id] : [deptNames, store]],
    [change.target === '加盟店东' && isType(change, deputy), [changeDeptName2Id, changeDept]],
  ]
  // Empty parts are dropped before joining, so a director, who chooses no store, gets "21-31"
  // without a leading dash. The fallback to `deptName` serves only changes for which no way
  // applies; a way with nothing but empty parts still yields ''.
  return (
    ways
      .find(([applies]) => applies)?.[1]
      .filter(Boolean)
      .join('-') ?? record.deptName
  )
}

/**
 * The operation and its data travel as a pair, so the caller can send any kind of change in the
 * same way.
 */
type Request = [operation: Answering<{ uninvoiced?: string | null } | null>, data: Data]

/**
 * Every type that `endsContract` lets through needs an entry here, or `direction` would begin with
 * "undefined".
 */
const headNames: Record<number, string> = { [deputy]: '副总', [director]: '总监', [storeOwner]: '加盟店店东' }

function roleChange(change: Change, choices: Choices, { steps, processId, reviewers, terminationKind, again }: Known): Request {
  const { me, target, params } = change
  const record = recordOf(change, choices)
  // The process belonging to the steps goes before the one known by kind, so that process and
  // reviewers fit together. The fixed `upOrDown` is the last resort when neither has arrived.
  const offeredProcess = steps.length ? steps[0]!.processId : (processId ?? careerProcesses.upOrDown)
  // The order matters: `params` override the record, and the computed fields below override both.
  // `record.dept` is filled only for the target 副总, so `personalMove` applies to those who found a
  // store from another role, whatever process the steps name. An empty `changeDept` gives way to
  // the present department.
  const data = {
    ...record,
    ...params,
    processId: record.dept && isType(change, director, storeOwner, ...agents) ? careerProcesses.personalMove : offeredProcess,
    approveList: steps.length ? steps.map((step) => step.approveEmployeeId) : reviewers,
    deptName: composedName(change, record),
    changeDept: record.changeDept || me.employeeDept,
  }
  // Ending a contract is decided before `again`, so a former owner's flag has no effect on a
  // termination.
  if (endsContract(change)) {
    // A termination names a single approver, the last of the chooser: of reviewers 3 and 4 it is
    // 4. With no reviewers the value is undefined and is removed below.
    const termination = {
      ...data,
      type: terminationKind,
      approveId: reviewers.at(-1),
      applyId: me.employeeId,
      deptId: me.employeeDept,
      direction: `${headNames[me.type!]}-${target}`,
      deptDirection: `${me.deptName ?? ''}-${record.changeDeptName}`,
    }
    // Everything falsy is left out, which covers '', null, undefined and also 0. An empty
    // `approveList` is an array and therefore stays.
    return ['joinTermination', Object.fromEntries(Object.entries(termination).filter(([, value]) => value))]
  }
  if (!again) return ['savePromotedApprove', data]
  // Takes the second step alone; with fewer than two steps the list is empty.
  const approveList = steps.slice(1, 2).map((step) => step.approveEmployeeId)
  // The spread has to come first, since the values after it replace the process and the reviewers
  // that `data` already holds.
  return ['reApplyToBecomeAFranchiseStoreOwner', { ...data, approveList, processId: careerProcesses.upOrDown, applyId: me.employeeId }]
}

function replacement(change: Change, { replaced }: Choices): Request {
  const { employeeId: applyId, type: beforType } = change.me
  // A store owner sends director and deputy, a director sends deputy and director; any other type
  // sends two empty strings.
  const [nowType, replacementType] = beforType === storeOwner ? [director, deputy] : beforType === director ? [deputy, director] : ['', '']
  return [
    'positionReplacementApplication',
    {
      applyId,
      beforDept: ownUnit(change),
      changeDept: replaced?.id ?? '',
      beforType,
      nowType,
      replacementType,
      type: postChanges.replacement,
    },
  ]
}

export function requestOf(change: Change, choices: Choices, known: Known): Request {
  const { type, deptId3: teamId, employeeDept, storeId, masterId, masterName } = change.me
  const { department, recruiter, team, store } = choices
  switch (change.role) {
    case moves.department:
      // The post itself doesn't change, so the same type goes out as both the old and the new one.
      return [
        'savePromotedApprove',
        {
          changeDept: department?.id,
          processId: careerProcesses.department,
          approveList: known.reviewers,
          type: postChanges.downOrAside,
          beforType: type,
          nowType: type,
        },
      ]
    case moves.recruiter:
      // The present recruiter comes from the profile and the new one from the form. Choosing
      // "nobody" sends an empty id with the name 无, while a missing or zero `masterId` becomes ''.
      return [
        'recruitChange',
        {
          recruitName: masterName ?? '',
          recruitId: masterId || '',
          changeRecruitName: recruiter?.name,
          changeRecruitId: recruiter?.id,
          processId: careerProcesses.recruiter,
        },
      ]
    case moves.team:
      return [
        'teamChange',
        { teamId, processId: careerProcesses.team, teamChangeId: team?.id ?? '', deptId: employeeDept } satisfies DataFor<'teamChange'>,
      ]
    case moves.store:
      return ['storeChange', { teamId, storeId, storeChangeId: store?.id } satisfies DataFor<'storeChange'>]
    default:
      // What remains is either an exchange with another unit or a change of role. `replaces`
      // decides from the choices alone.
      return replaces(choices) ? replacement(change, choices) : roleChange(change, choices, known)
  }
}
