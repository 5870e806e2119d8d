import { computed, reactive, ref, watch, watchEffect } from 'vue'
import { api, isServerRefusal, messageOf, Refusal } from '@/api'
import { useNote } from '@/controls/lists/told'
import { useDraft } from '@/controls/saving/draft'
import { onLoad, useScreen } from '@/runtime/navigation/screen'
import { type Options } from '@/runtime/navigation/stack'
import { own } from '@/runtime/own'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { emptyForm, isRateLocked, largestDeposit, noPapers, usualRate, type ContractForm, type HouseSummary } from './form'
import { papersOnRecord } from './on-record'

const draftKeys = { 普通代理: 'unilateralAgentDataNew', 保价代理: 'unilateralAgentDataNew1', 风险代理: 'unilateralAgentDataNew2' }

/** The form of a new contract: what it is opened with, its draft, and what is on record of the listing. */
export function useNewForm({ type = '', sellPrice, areaName, houseIdByRouter, curHouseObjByRouter }: Options) {
  const houseId = Number(houseIdByRouter) || ''
  const form = reactive<ContractForm>({
    ...emptyForm(type),
    houseId,
    papersOf: houseId,
    sellPrice: Number(sellPrice) || '',
    cooperatorList: [{ person: { id: Number(store.employeeId), name: store.name }, percent: 100 }],
  })

  /** For a listing from the route, not before the server has said that it can be put under contract. */
  const allowed = ref(!houseId)
  const refusal = ref('')
  const draftKey = own(draftKeys, type)
  const draft = useDraft(() => (allowed.value ? draftKey && `${draftKey}:${houseId}` : undefined), form)

  const tell = useNote()
  const screen = useScreen()
  function refuse(error: Refusal) {
    refusal.value = messageOf(error, '当前房源不可签约！')
    toast(refusal.value)
    screen.closeAfter(2000)
  }

  async function fillFromRecords() {
    const of = form.houseId
    if (!of) return
    const papers = await papersOnRecord(of, tell).finally(mask('获取产权信息中...'))
    if (form.houseId === of) draft.fill({ ...noPapers(), ...papers })
  }
  // The draft may be of another house, picked in the form.
  watch(
    () => draft.restored && form.houseId !== houseId,
    (another) => another && fillFromRecords(),
  )

  onLoad(async () => {
    if (!houseId) return
    draft.fill({ curHouseObj: JSON.parse(curHouseObjByRouter || '{}') as HouseSummary })
    try {
      await api.houseUnilateral({ houseId })
    } catch (error) {
      // A lost connection is worth another try.
      if (isServerRefusal(error)) return refuse(error)
      throw error
    }
    allowed.value = true
    await fillFromRecords()
  })

  const rateLocked = computed(() => isRateLocked(store.userCityId, areaName))
  watchEffect(() => {
    if (rateLocked.value && form.ratioOfThis !== usualRate) form.ratioOfThis = usualRate
  })

  // The field has to show the typed value first, or it would keep it where the deposit was 0 before.
  watch(() => form.deposit, guardDeposit, { flush: 'post' })
  function guardDeposit() {
    if (!(Number(form.deposit) > largestDeposit)) return
    toast('保证金范围为0-50000元！')
    form.deposit = 0
  }

  return { form, draft, allowed, refusal, rateLocked, tell }
}
