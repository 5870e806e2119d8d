import { computed, onBeforeUnmount, ref, shallowRef, type Ref } from 'vue'
import { api, messageOf } from '@/api'
import type { Code } from '@/api/codes/code'
import { companionSteps } from '@/api/codes/viewings'
import { usePoll } from '@/controls/lists/poll'
import type { Referee } from '@/controls/pickers/people/employees'
import { toast } from '@/runtime/questions/notices'
import { store } from '@/store/fields'

/** A colleague comes along: he is chosen, scans the code on his own phone, and counts as `scanned` once the server has his scan. */
export function useAccompany(houseId: string, scanned: Ref<Referee | undefined>) {
  const invited = shallowRef<Referee>()
  const colleague = computed(() => invited.value ?? scanned.value)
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
    invited.value = scanned.value = undefined
    showCode.value = false
  }

  const askForScan = () => api.isScanCodeAccompany({ apId: colleague.value?.id }).then(() => true)

  function confirmScan() {
    stopPolling()
    scanned.value = invited.value
    showCode.value = false
  }

  async function report(step: Code<typeof companionSteps>) {
    const mine = round
    try {
      const { data: registered } = await api.saveAccompany(asking(step))
      if (mine !== round) return
      const isReported = step === companionSteps.reported
      if (isReported && !registered) return drop('陪看人还没有扫码，请重新选择')
      if (isReported) showCode.value = false
      // Whoever submits right after the scan would lose the colleague to the wait for the next poll.
      poll.start(askForScan, Boolean, confirmScan, { atOnce: isReported })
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
    invited.value = chosen
    showCode.value = true
    void report(companionSteps.shown)
  }

  onBeforeUnmount(stopPolling)
  return { colleague, showCode, code, invite, withdraw, stopPolling, reportScanned: () => report(companionSteps.reported) }
}
