import { api, messageOf } from '@/api'
import { agencyAllowed } from '@/api/codes/contracts'
import type { HouseChoice } from '@/controls/pickers/houses/houses'
import type { Draft } from '@/controls/saving/draft'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { noPapers, type ContractForm } from './form'
import { papersOnRecord } from './on-record'

/** Why the user can't put a listing under contract, if he can't. */
async function objectionTo(houseId: number): Promise<string | undefined> {
  const unavailable = '当前房源暂不可选！'
  try {
    const { data } = await api.unilateralContractAuthority({ houseId })
    if (data?.status !== agencyAllowed) return data?.msg || unavailable
    await api.houseUnilateral({ houseId })
    return undefined
  } catch (error) {
    report(error)
    return messageOf(error, unavailable)
  }
}

/** The form that the house is picked for. */
interface OpenForm {
  form: ContractForm
  draft: Draft<ContractForm>
  tell: (text: string) => void
}

/** Another house's papers, price and condition go. What was entered for this one, or before there was any, stays. */
async function takeHouse({ form, draft, tell }: OpenForm, house: HouseChoice): Promise<void> {
  const onRecord = await papersOnRecord(house.id, tell, house.square)
  const sellPrice = house.sellPrice || ''
  if (form.papersOf && form.papersOf !== house.id) {
    draft.replace({ ...noPapers(), ...onRecord })
    Object.assign(form, { sellPrice, houseCondition: '' })
  } else {
    draft.fill(onRecord)
    form.sellPrice ||= sellPrice
  }
  Object.assign(form, { houseId: house.id, papersOf: house.id, curHouseObj: house })
}

/** Puts a picked listing into the form, if it can be put under contract. */
export async function pickHouse(open: OpenForm, house: HouseChoice): Promise<void> {
  if (house.tradeType === '出租') return toast('租房类型暂不可选，请重新选择房源！')
  const uncover = mask('获取产权信息中...')
  try {
    const objection = await objectionTo(house.id)
    if (objection) {
      toast(objection)
      Object.assign(open.form, { houseId: '', curHouseObj: {} })
    } else {
      await takeHouse(open, house)
    }
  } finally {
    uncover()
  }
}
