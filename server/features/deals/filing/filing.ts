import { answer, refuse } from '../../../core'
import { fileNewHouseDeal } from './new-house-deal'

answer({
  saveTransactionReport: (call) => (call.number('dealType') === 1 ? fileNewHouseDeal(call).id : refuse('该合同不存在')),
})
