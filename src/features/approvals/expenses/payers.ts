import { api } from '@/api'
import { expenseProcesses } from '@/api/codes/approvals'
import { flags } from '@/api/codes/flags'
import { report } from '@/runtime/report'
import { store } from '@/store/fields'

export interface Company {
  companyId: number
  companyName: string | null
}

export interface PettyCash {
  id?: number | null
  describe: string | null
}

/** The company of the user's department, if it has one and its name holds the words. */
export async function loadCompanies(words = ''): Promise<Company[]> {
  const { data } = await api.getCompanyInfoByDeptId({ emId: store.employeeId })
  const { companyId, companyName = null } = data || {}
  return companyId && (companyName ?? '').includes(words) ? [{ companyId, companyName }] : []
}

export const loadPettyCash = async (): Promise<PettyCash[]> =>
  (await api.getPettyCashList({ cityId: store.isManager ? '' : store.userCityId, needCityId: true })).data ?? []

/** A city that keeps its own books has one process, whichever was chosen. "" leaves the choice to the server. */
export async function settleProcess(chosen = ''): Promise<string> {
  try {
    const { data } = await api.getCityFinanceAutonomy({ cityId: store.userCityId })
    return data?.flag === flags.yes ? String(expenseProcesses.ownFinance) : chosen
  } catch (error) {
    report(error)
    return ''
  }
}
