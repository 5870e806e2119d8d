import { computed, type ComputedRef } from 'vue'
import { api, isServerRefusal } from '@/api'
import type { EmployeeType } from '@/api/codes/people'
import { aboveTeams } from '@/api/codes/type-groups'
import { tellFailure, useLoad, type Loaded } from '@/controls/lists/load'
import { store } from '@/store/fields'
import { longLeave } from './leaves'

export interface Deputy {
  /** What the user is. The long leaves of those below a deputy go to him. */
  type: EmployeeType | null
  deputyGeneralManager: number | null
  approveEmployeeName: string | null
  approveEmployeeUrl: string | null
}

interface ForDeputy {
  deputy: ComputedRef<Deputy | undefined>
  /** The server has yet to say whether it is his. */
  open: ComputedRef<boolean>
  asked: Loaded<unknown>
  /** Makes sure that it has. */
  settled: () => Promise<void>
}

/** The deputy general manager, while a leave of so many days is his to decide. */
export function useDeputy(days: () => number): ForDeputy {
  const isLong = () => days() >= longLeave
  const loaded = useLoad(async () => (isLong() ? ((await api.findEmpType({ employeeId: store.employeeId })).data ?? null) : undefined), {
    watch: days,
  })
  tellFailure(loaded)
  /** The steps decide then. */
  const isRefused = () => isServerRefusal(loaded.error)
  return {
    deputy: computed(() => {
      const found = isLong() ? loaded.data : undefined
      // Where nobody holds that post, the steps decide.
      return found?.deputyGeneralManager && found.type !== null && !aboveTeams.includes(found.type) ? found : undefined
    }),
    open: computed(() => isLong() && loaded.data === undefined && !isRefused()),
    asked: loaded,
    async settled() {
      if (loaded.loading || (loaded.error && !isRefused())) await loaded.reload()
      if (loaded.error && !isRefused()) throw loaded.error
    },
  }
}
