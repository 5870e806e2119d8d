import { computed, onBeforeUnmount, ref, shallowRef } from 'vue'
import { api, messageOf } from '@/api'
import type { Code } from '@/api/codes/code'
import { companionSteps } from '@/api/codes/viewings'
import { usePoll } from '@/controls/lists/poll'
import type { Referee } from '@/controls/pickers/people/employees'
import { toast } from '@/runtime/questions/notices'
import { store } from '@/store/fields'

/** A colleague comes along: he is chosen, scans the code on his own phone, and counts once the server has his scan. */
export function useAccompany(houseId: string) {
  const colleague = shallowRef<Referee>()
  const confirmed = ref(false)
  const showCode = ref(false)
  const poll = usePoll(2000)
  /** Answers that belong to an earlier round are dropped. */
  let round = 0

  const asking = (type: number) => ({ houseId, apId: colleague.value?.id ?? '', id: store.id, type })
  const code = computed(() => JSON.stringify(asking(companionSteps.shown)))

  function stopPolling() {
    round++
    poll.stop()
  }

  function withdraw() {
    stopPolling()
    colleague.value = undefined
    confirmed.value = showCode.value = false
  }

  const askForScan = () => api.isScanCodeAccompany({ apId: colleague.value?.id }).then(() => true)

  function confirmScan() {
    stopPolling()
    confirmed.value = true
    showCode.value = false
  }

  async function report(step: Code<typeof companionSteps>) {
    const mine = round
    try {
      const { data: registered } = await api.saveAccompany(asking(step))
      if (mine !== round) return
      const scanned = step === companionSteps.reported
      if (scanned && !registered) return drop('陪看人还没有扫码，请重新选择')
      if (scanned) showCode.value = false
      // Whoever submits right after the scan would lose the colleague to the wait for the next poll.
      poll.start(askForScan, Boolean, confirmScan, { atOnce: scanned })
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
    void report(companionSteps.shown)
  }

  onBeforeUnmount(stopPolling)
  return { colleague, confirmed, showCode, code, invite, withdraw, stopPolling, reportScanned: () => report(companionSteps.reported) }
}
