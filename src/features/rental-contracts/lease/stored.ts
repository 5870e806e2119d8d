import { api, Refusal } from '@/api'
import { submit } from '@/controls/forms/submit'
import { onLoad, useScreen } from '@/runtime/navigation/screen'
import type { StoredLease } from './lease'

const failed = '数据获取失败！'

async function getReshowData(contractId?: string): Promise<StoredLease> {
  const { data } = await api.getSigningRentHouseNew({ contractId })
  if (!data) throw new Refusal(failed, 404)
  return data
}

/** Loads the lease that the screen was opened for. Without it the screen is of no use: it says why, and closes. */
export function onLeaseLoaded(take: (stored: StoredLease) => void): void {
  const screen = useScreen()
  const load = submit(getReshowData, { busy: '请稍等...', otherwise: failed, then: take })
  onLoad(async ({ contractId }) => {
    if (!(await load(contractId))) screen.closeAfter(2000)
  })
}
