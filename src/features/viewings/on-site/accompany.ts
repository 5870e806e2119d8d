import { computed, onBeforeUnmount, ref, shallowRef } from 'vue'
import { api, messageOf } from '@/api'
import type { Referee } from '@/controls/pickers/employees'
import { toast } from '@/runtime/questions/notices'
import { store } from '@/store/fields'

const steps = { shown: 1, scanned: 3 }
const pollEvery = 2000

/** A colleague comes along: he is chosen, scans the code on his own phone, and counts once the server has his scan. */
export function useAccompany(houseId: string) {
  const colleague = shallowRef<Referee>()
  const confirmed = ref(false)
  const showCode = ref(false)
  let timer: ReturnType<typeof setInterval> | undefined
  /** Answers that belong to an earlier round are dropped. */
  let round = 0

  const asking = (type: number) => ({ houseId, apId: colleague.value?.id ?? '', id: store.employeeId, type })
  const code = computed(() => JSON.stringify(asking(steps.shown)))

  function stopPolling() {
    round++
    clearInterval(timer)
  }

  function withdraw() {
    stopPolling()
    colleague.value = undefined
    confirmed.value = showCode.value = false
  }

  async function poll() {
    const mine = round
    const scanned = await api.isScanCodeAccompany({ apId: colleague.value?.id }).then(
      () => true,
      () => false,
    )
    if (!scanned || mine !== round) return
    stopPolling()
    confirmed.value = true
    showCode.value = false
  }

  async function report(step: number) {
    const mine = round
    try {
      const { data: registered } = await api.saveAccompany(asking(step))
      if (mine !== round) return
      clearInterval(timer)
      timer = setInterval(poll, pollEvery)
      if (step === steps.shown) return
      if (!registered) return drop('陪看人还没有扫码，请重新选择')
      showCode.value = false
      // Whoever submits right away would lose the colleague to the wait for the next poll.
      await poll()
    } catch (error) {
      if (mine === round) drop(messageOf(error))
    }
  }

  function drop(why: string) {
    withdraw()
    toast(why)
  }

  function invite(chosen: Referee) {
    withdraw()
    colleague.value = chosen
    showCode.value = true
    void report(steps.shown)
  }

  onBeforeUnmount(stopPolling)
  return { colleague, confirmed, showCode, code, invite, withdraw, stopPolling, reportScanned: () => report(steps.scanned) }
}
