/*
 * Holds the state of the form for a change of role or place, and sends it. The screen's parameters
 * become a `Change`, the user's input goes into `choices`, and loaders and watchers derive the
 * rest from the two: steps, process, termination and the recruiter rule. `known` gathers these
 * answers for the check and the request alike. Sending first runs `maySend`, which reloads what is
 * unfinished, then builds the request, posts it and leaves the screen.
 */
import { computed, reactive, ref, watch } from 'vue'
import { api, callApi, isServerRefusal, messageOf } from '@/api'
import { careerProcesses, recruiterAnswers } from '@/api/codes/careers'
import { employeeTypes } from '@/api/codes/people'
import { check } from '@/controls/forms/check'
import { told, useLoad } from '@/controls/lists/load'
import { useEdits, type Edits } from '@/controls/saving/edits'
import { submit } from '@/controls/saving/submit'
import { back } from '@/runtime/navigation/back'
import { onShow, useScreen } from '@/runtime/navigation/screen'
import { open } from '@/runtime/navigation/stack'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { store } from '@/store/fields'
import { holdsCertificate, offerTraining } from '../certificate'
import { invoicesAreDone } from '../invoices'
import { endsContract, moves, noChoices, replaces, stepsDown, type Change, type Choices } from './change'
import { missingIn, recordOf, requestOf, type Known } from './request'

export interface FormerStore {
  recruitmentAgent: number | null
  recruitmentAgentName: string | null
  deptName: string | null
}

/** Who recruits a new store owner is settled for a former one, and for an agent who lately became a free one. */
function useRecruiterRule(change: Change, choices: Choices, settle: Edits<Choices>['replace']) {
  // Locked from the start for a future store owner, until both answers in `ask` are in; a former
  // owner stays locked afterwards.
  const rule = reactive({ again: false, recruiterSettled: false, locked: change.target === '加盟店东', choosing: false })

  async function ask() {
    // Each question catches its own error and then yields undefined, so one failure neither
    // rejects the pair nor hides the other answer.
    const [former, mayChoose] = await Promise.all([
      api.becomingAFranchiseOwnerAgain().then(
        ({ data }) => data?.[0],
        (error) => void report(error),
      ),
      told(api.findIndependenceToFreedom({ empId: change.me.employeeId })).then(
        ({ data }) => data === recruiterAnswers.chosen,
        (error) => void report(error),
      ),
    ])
    // `mayChoose` has three states: false settles the recruiter, true can open the choice, and
    // undefined, after a failure, does neither.
    Object.assign(rule, { again: !!former, locked: !!former, recruiterSettled: !!former || mayChoose === false })
    if (former) {
      settle({
        recruiter: { id: former.recruitmentAgent ?? '', name: former.recruitmentAgentName ?? '' },
        franchiseName: former.deptName ?? '',
      })
    } else if (mayChoose === false) {
      settle({ recruiter: { id: '', name: '已有招募人' } })
      toast('你在两个月之内通过了独立转自由的申请，升职为店长后，加盟店招募人为原店长', 4000)
    } else rule.choosing = mayChoose === true && !choices.recruiter
  }

  if (rule.locked) void ask()
  return rule
}

/** As the parameter of the screen tells it. */
const toOwner = String(employeeTypes.storeOwner)

/** The steps that the server proposes. Those of a new store owner hang on the team that he chooses: until then there are none to show. */
function useSteps({ role, params }: Change, choices: Choices) {
  // The other moves carry empty `params`, so `nowType` is undefined for them and the list of steps
  // stays empty.
  const nowType = role === moves.recruiter ? String(careerProcesses.recruiter) : params.nowType
  const changeDept = () => (choices.franchise ?? choices.team)?.id
  return useLoad(
    async () => {
      if (!nowType) return []
      if (nowType === toOwner && !changeDept()) return undefined
      return (await api.getLevel1ProcessId({ nowType, changeDept: changeDept() })).data ?? []
    },
    { watch: changeDept },
  )
}

/** The process that the reviewers are chosen for. Where the server refuses to name one, there is none. */
async function findProcess(): Promise<number | undefined> {
  try {
    return (await api.getProcessByType({ type: '个人异动' })).data?.[0]?.id
  } catch (error) {
    // An error that is no refusal goes on to `process.error`, where `maySend` finds it and stops
    // the sending.
    if (!isServerRefusal(error)) throw error
    return undefined
  }
}

/** Everything that the change form knows and does, apart from its rows. */
export function useChangeForm(reviewersAreReady: () => true | string) {
  const screen = useScreen()
  const { role, beforType, nowType, loginTypeName, roleName = '', type } = screen.options
  const change: Change = {
    role: Number(role) || 0,
    target: role ? '' : roleName,
    params: role ? {} : { beforType, nowType, loginTypeName, roleName, type },
    // A getter, so that a profile replaced in the store later is the one that is read.
    get me() {
      return store.profile
    },
  }
  const choices = reactive(noChoices())
  // Sync, so that the clearing happens within the assignment: were it put off, code that sets a
  // store and then its team would lose the team again. A new store clears the team, and that in
  // turn clears the franchise through the watcher below.
  watch(
    () => choices.store?.id,
    () => (choices.team = undefined),
    { flush: 'sync' },
  )
  watch(
    () => choices.team?.id,
    () => (choices.franchise = undefined),
    { flush: 'sync' },
  )

  const edits = useEdits(choices)
  const rule = useRecruiterRule(change, choices, edits.replace)
  const steps = useSteps(change, choices)
  const reviewers = ref<(number | '')[]>([])
  const process = useLoad(findProcess, {
    now: change.role === moves.department || (!change.role && nowType !== toOwner),
  })
  const termination = useLoad(async () => {
    if (!stepsDown(change)) return undefined
    const { data } = await told(api.getTerminationStatus({ deptId: change.me.employeeDept }))
    if (!data) toast('未查到相关解约信息，请联系运维处理')
    return data
  })

  const known = computed((): Known => ({
    steps: steps.data ?? [],
    processId: process.data,
    reviewers: reviewers.value,
    terminationKind: termination.data,
    again: rule.again,
    recruiterSettled: rule.recruiterSettled,
  }))

  const ownerStepsDown = stepsDown(change) && loginTypeName === '加盟店东'
  // Runs each time the screen shows. An error is told and closes the screen after a second; a
  // plain false is left to `maySend`, which asks again.
  onShow(async () => {
    if (!ownerStepsDown) return
    try {
      await invoicesAreDone()
    } catch (error) {
      toast(messageOf(error))
      screen.closeAfter(1000)
    }
  })

  /** A free agent needs the certificate wherever he goes. `refusal` is said when he lacks it. */
  async function isCertified(refusal?: string): Promise<boolean> {
    const deptId = change.target === '总监' ? change.me.deptId3 : recordOf(change, choices).changeDept
    // Without a department there is nothing to ask the server about, so the check passes.
    if (loginTypeName !== '自由经纪人' || !deptId) return true
    const idCard = change.me.idCard ?? ''
    if (await holdsCertificate({ idCard, deptId })) return true
    if (refusal) toast(refusal)
    // The watcher calls without a `refusal` and leaves the dialog out while `send` is busy;
    // `maySend` gives one and gets the dialog regardless. The dialog is not awaited, so false
    // comes back at once. `send` is declared further down, which works because it is read here
    // after an await, when the setup has run.
    if (screen.visible.value && (refusal || !send.busy))
      void offerTraining({ idCard, telPhone: store.phoneNumber, name: store.name, deptId })
    return false
  }
  watch(
    () => choices.franchise,
    (chosen) => chosen && isCertified().catch(report),
  )

  async function maySend(): Promise<boolean> {
    // A `creation` such as 顶替门店 skips every check below.
    if (replaces(choices)) return true
    if (ownerStepsDown && !(await invoicesAreDone())) return false
    if (!(await isCertified('请先获得资格证书'))) return false
    // What is still on its way would be missing in the request, and the steps of an earlier choice would be wrong in it.
    await Promise.all([steps, termination, process].filter(({ loading, error }) => loading || error).map(({ reload }) => reload()))
    // `known` is read after the reloads, so it holds their results. Where `missingIn` gives null
    // or undefined, that counts as true.
    return check(missingIn(change, choices, known.value) ?? true, !process.error || messageOf(process.error), reviewersAreReady())
  }

  const send = submit(
    async () => {
      const [operation, data] = requestOf(change, choices, known.value)
      return (await callApi<{ uninvoiced?: string | null } | null>(operation, data)).data?.uninvoiced
    },
    {
      check: maySend,
      busy: '加载中',
      done: (uninvoiced) => uninvoiced || '提交成功',
      failed: (error) => messageOf(error, isServerRefusal(error) ? '信息不完整' : undefined),
      changes: 'approvals',
      saves: edits,
      // Where the contract ends, the user goes to the tax list if the server named something
      // uninvoiced, and otherwise to `index`. Any other change leads back.
      next: (uninvoiced) => (endsContract(change) ? open(uninvoiced ? 'taxList' : 'index') : back()),
    },
  )

  return { change, choices, rule, steps, process, known, reviewers, send }
}
