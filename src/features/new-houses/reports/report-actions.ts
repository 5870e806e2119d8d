import { api } from '@/api'
import { because, submit, writeFailure } from '@/controls/saving/submit'
import { changed } from '@/runtime/changes'
import { open } from '@/runtime/navigation/stack'
import { rollbackTargets } from './progress'
import type { NewHouseReport } from './report'

/** What takes a report back, or away. Both leave its screen. */
export function reportActions(current: () => NewHouseReport) {
  const target = () => rollbackTargets[Number(current().status)]
  return {
    rollback: submit(() => api.changeReportStatus({ type: 'rollback', nextStatus: target(), id: current().id }), {
      confirm: '确定要回退到上一步吗？',
      done: '操作成功',
      failed: because('操作失败'),
      changes: 'new-houses',
      back: 1,
    }),
    delReport: submit(() => api.delReport({ reportId: current().id }), {
      confirm: '删除后无法恢复，确定要删除这条报备吗？',
      busy: '删除中...',
      // Only then, or the screen would ask for the report that is gone.
      next: () => changed('new-houses'),
      failed(error) {
        // It may be gone all the same: the list looks when it comes up.
        changed('new-houses')
        return writeFailure(error)
      },
      back: 1,
    }),
  }
}

export function reSubmit(report: NewHouseReport): void {
  const { newHouseId, newHouseName, propertyConsultant, customerSex, customerName, agentRemark, newCustomerPhone, newCustomerName } = report
  open('addRport', {
    type: 'reSubmit',
    newHouseId,
    newHouseName,
    propertyConsultant,
    customerSex,
    customerName,
    agentRemark,
    newCustomerPhone,
    newCustomerName,
    spoterInitialId: report.spoterInitialId,
  })
}
