import { api, Refusal } from '@/api'
import { contractStates } from '@/api/codes/contracts'
import { submit } from '@/controls/saving/submit'
import { onLoad, useScreen } from '@/runtime/navigation/screen'
import { isGiven } from '@/runtime/text/values'
import type { StoredLease } from './lease'

const failed = '数据获取失败！'

export async function readLease(contractId?: string): Promise<StoredLease> {
  const { data } = await api.getSigningRentHouseNew({ contractId })
  if (!data) throw new Refusal(failed, 404)
  return data
}

/** The same for whoever edits it: once it is signed or void, what is sent would be another contract. */
export async function readOpenLease(contractId?: string): Promise<StoredLease> {
  const lease = await readLease(contractId)
  if (isGiven(lease.contractType) && Number(lease.contractType) !== contractStates.beingSigned)
    throw new Refusal('该合同已归档或已作废，请返回后重新打开', 409)
  return lease
}

/** Loads the lease that the screen was opened for. Without it the screen is of no use: it says why, and closes. */
export function onLeaseLoaded<Lease>(read: (contractId?: string) => Promise<Lease>, take: (lease: Lease) => void): void {
  const screen = useScreen()
  const load = submit(read, { busy: '请稍等...', otherwise: failed, then: take })
  onLoad(async ({ contractId }) => {
    if (!(await load(contractId))) screen.closeAfter(2000)
  })
}
