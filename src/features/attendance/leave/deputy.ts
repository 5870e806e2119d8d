import { computed, type ComputedRef } from 'vue'
import { api } from '@/api'
import type { EmployeeType } from '@/api/codes/people'
import { aboveTeams } from '@/api/codes/type-groups'
import { tellFailure, useLoad } from '@/controls/lists/load'
import { store } from '@/store/fields'
import { longLeave } from './leaves'

export interface Deputy {
  /** What the user is. The long leaves of those below a deputy go to him. */
  type: EmployeeType | null
  deputyGeneralManager: number | null
  approveEmployeeName: string | null
  approveEmployeeUrl: string | null
}

/** The deputy general manager, while a leave of so many days is his to decide. `settled` makes sure that the server has said whether it is. */
export function useDeputy(days: () => number): { deputy: ComputedRef<Deputy | undefined>; settled: () => Promise<void> } {
  const isLong = () => days() >= longLeave
  const loaded = useLoad(async () => (isLong() ? (await api.findEmpType({ employeeId: store.employeeId })).data : undefined), {
    watch: days,
  })
  tellFailure(loaded)
  return {
    deputy: computed(() => {
      const found = isLong() ? loaded.data : undefined
      // Where nobody holds that post, the steps decide.
      return found?.deputyGeneralManager && found.type !== null && !aboveTeams.includes(found.type) ? found : undefined
    }),
    async settled() {
      if (loaded.loading || loaded.error) await loaded.reload()
      if (loaded.error) throw loaded.error
    },
  }
}
