import type { Value } from '@/runtime/text/values'

/** What to ask before a flat that we have let is offered once more; "" for any other change of its status. */
export const askToOfferAgain = (from: Value, to: Value): string =>
  from === '我租' && to === '有效' ? '房源恢复为“有效”后，尚未提交成交报告的租赁合同将作废，确定吗？' : ''
