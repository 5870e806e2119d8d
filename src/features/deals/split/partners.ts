import { check } from '@/controls/forms/check'
import { shareRules, totalPercent, type Share } from '@/controls/money/shares'
import { toast } from '@/runtime/questions/notices'
import { product } from '@/runtime/text/money'

/** Row by row: the sum so far, the colleague, his percent. The percent that takes the sum over 100 is emptied; less passes. */
export function checkPartners(partners: Share[]): boolean {
  const rules = shareRules(partners)
  return partners.every((partner, at) => {
    if (totalPercent(partners.slice(0, at + 1)) <= 100) return check(...rules.slice(at * 2, at * 2 + 2))
    toast(`请填写正确分成比例${at + 1}`)
    partner.percent = ''
    return false
  })
}

export const ratiosOf = (partners: Share[]) =>
  partners.map(({ person, percent }) => ({ employeeId: person?.id, ratio: product(percent, 0.01) }))
