import { about, type Rule } from '@/controls/forms/check'

/** Who takes a key away or brings it back. */
export interface KeyLend {
  /** Only a colleague has one. */
  lenderUuid: number | ''
  lenderName: string
  lenderPhone: string
  lenderStore: string
}

export const nobody = (): KeyLend => ({ lenderUuid: '', lenderName: '', lenderPhone: '', lenderStore: '' })

export type Handover = '借出' | '归还'

/** A colleague's phone is taken as it is, and a key can come back without anybody being named. */
export function handoverRules(
  handover: Handover,
  outsider: boolean,
  { lenderUuid, lenderName, lenderPhone, lenderStore }: KeyLend,
): Rule[] {
  const named = `请填写${handover}人姓名`
  if (!outsider) return [about('colleague', handover === '归还' || lenderUuid !== '' || named)]
  return [
    about('name', lenderName.trim() !== '' || named),
    about('phone', lenderPhone !== '' || `${handover}人电话不能为空`),
    about('store', lenderStore.trim() !== '' || `请填写${handover}人部门`),
    about('phone', /^1\d{10}$/.test(lenderPhone) || `请填写${handover}人正确的电话`),
  ]
}
