import { check } from '@/controls/forms/check'
import { shareRules, totalPercent, type Share } from '@/controls/money/shares'
import { toast } from '@/runtime/questions/notices'
import { product } from '@/runtime/text/money'

/** Row by row: the sum so far, the colleague, his percent. The percent that takes the sum over 100 is emptied; less passes. */
export function checkPartners(partners: Share[]): boolean {
  const rules = shareRules(partners)
  return partners.every((partner, index) => {
    if (totalPercent(partners.slice(0, index + 1)) <= 100) return check(...rules.slice(index * 2, index * 2 + 2))
    toast(`请填写正确分成比例${index + 1}`)
    partner.percent = ''
    return false
  })
}

export const ratiosOf = (partners: Share[]) =>
  partners.map(({ person, percent }) => ({ employeeId: person?.id, ratio: product(percent, 0.01) }))
