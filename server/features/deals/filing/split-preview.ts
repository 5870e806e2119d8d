/*
 * Shows how a new-house commission would be divided among the sharers sent along, without filing a
 * deal.
 */
import { dealTypes } from '../../../../src/api/codes/deals'
import { sentAmount } from '../../../common/figures/fen'
import { answer, refuse } from '../../../core'
import { splitOf } from '../commission'
import { sentPartners } from '../sharers'

answer({
  /** The costs, and under "list0", "list1" … what each sharer's part becomes. */
  previewDivideInto(call) {
    const commissionMessage = sentPartners(call, 'commissionMessage')
    const totalCommission = sentAmount(call.text('totalCommission'), '请输入总佣金') || refuse('请输入总佣金')
    const rows = splitOf({ dealType: dealTypes.newHouse, totalCommission, commissionMessage })
    // Called with undefined, it picks the rows that belong to no employee, which are the costs.
    const partOf = (employeeId?: number) => rows.filter((one) => one.belongingEmployeeId === employeeId)
    // The number in each key is the sharer's place in the list as sent, counted from 0.
    return {
      publicCommission: partOf(undefined),
      ...Object.fromEntries(commissionMessage.map(({ employeeId }, index) => [`list${index}`, partOf(employeeId)])),
    }
  },
})
