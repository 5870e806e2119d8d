import { answer, ownNumbers, page, refuse, table, type Row } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { finishStep, inspectionOf } from './inspections'

interface RepairCompany extends Row {
  name: string
}

/** Something that a company does, at its price in yuan. A plan names only items, so no two companies share one. */
interface RepairItem extends Row {
  companyId: number
  name: string
  price: number
  trade: string
  description: string
}

export const repairCompanies = table<RepairCompany>('repairCompanies', { from: 17_500_001 })
export const repairItems = table<RepairItem>('repairItems', { from: 17_510_001 })
export const itemsOf = repairItems.by((one) => one.companyId)
/** What a plan names an item by. */
export const itemTypes = ownNumbers('deccsTypeId', 130_000_000)

answer({
  selectDecorationCompanyByPage: (call) =>
    page(
      repairCompanies.all().map(({ id, name }) => ({ deccmpId: id, deccmpName: name })),
      call.data,
    ),

  selectByCompanyId: (call) =>
    itemsOf(call.number('companyId')).map(({ id, name, price, trade, description }) => ({
      deccsDeccId: id,
      deccsTypeId: itemTypes.of(id),
      dectyName: name,
      deccsPrice: price,
      dectyWorkerType: trade,
      dectyDesc: description,
    })),

  /** The lines are the whole plan, in place of an earlier one. */
  insertOrUpdateList(call) {
    const lines = call.records('params')
    const listing = askedListing(lines[0] ?? refuse('请选择检修项目'), 'decshpHouseId')
    const items = lines.map((line) => repairItems.get(itemTypes.idOf(line.number('deccsTypeId'))) ?? refuse('该检修项目不存在'))
    if (items.some(({ companyId }) => companyId !== items[0]!.companyId)) refuse('检修项目不属于同一家公司')
    if (lines.some((line) => line.number('decshpTimes') < 0)) refuse('数量不正确')
    inspectionOf(listing).plan = lines.map((line, index) => ({ itemId: items[index]!.id, times: line.number('decshpTimes') }))
    finishStep(listing, 'beautification')
  },
})
