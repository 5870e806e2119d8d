import { api } from '@/api'
import { contractStates } from '@/api/codes/contracts'
import { unlessRefused } from '@/controls/saving/endings'
import { confirm } from '@/runtime/questions'
import type { RentalContract } from './lease'

/** The name of somebody else for whom the agent has a lease of this flat under way. */
async function otherTenant({ houseNum, leasee }: RentalContract): Promise<string | null | undefined> {
  const reply = await api.getEmployeeInitRentContract({ index: 1, pageSize: 100 }).catch(unlessRefused)
  return reply?.data?.list?.find(
    (row) => row.contractType === contractStates.beingSigned && row.houseInfo?.split(' ').includes(houseNum) && row.secondName !== leasee,
  )?.secondName
}

/** Asks before a flat goes to one tenant that another has, or is about to sign for. */
export async function meansThisTenant(form: RentalContract, leasedUntil: string): Promise<boolean> {
  const other = await otherTenant(form)
  const reason =
    form.startTime <= leasedUntil
      ? `该房源已出租至${leasedUntil}，租期重叠`
      : other && `${other}的租赁合同还在签署中，房源归先签署完毕的客户`
  return !reason || Boolean(await confirm({ text: `${reason}。确定再为${form.leasee}签约吗？` }))
}
