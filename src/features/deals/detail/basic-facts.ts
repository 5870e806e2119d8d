/*
 * Builds the label and value rows for the place, people and dates of a deal report, in one of two
 * shapes chosen by its kind. New-house and reward reports show floor and subscription time, the
 * others the owner.
 */
import type { Fact } from '@/controls/records/facts'
import { joined, withUnit, type Value } from '@/runtime/text/values'
import { isOfKind, type TransactionReport } from '../report'

/**
 * A missing part keeps its place: "A", null, "301" gives "A -  - 301".
 */
const dashed = (...parts: Value[]) => parts.map((part) => part ?? '').join(' - ')

function ofNewHouse(report: TransactionReport): Fact[] {
  const { estateName, buildingName, unitName, floor, roomNo } = report
  return [
    ['成交房源:', joined([estateName, buildingName, joined([unitName, withUnit(floor, '楼')], ' '), roomNo], ' - ')],
    ['成交人:', report.employeeName],
    ['客户信息:', joined([report.customerName, report.customerPhone], ' - ')],
    ['成交时间:', joined([withUnit(report.subscribeTime, '成交'), withUnit(report.signingTime, '签约')])],
  ]
}

/**
 * The last entry is false unless the deal is second-hand, so callers must skip it.
 */
export function basicFacts(report: TransactionReport): (Fact | false)[] {
  if (isOfKind(report, 'newHouse', 'reward')) return ofNewHouse(report)
  return [
    ['成交房源:', dashed(report.estateName, report.buildingName, report.unitName, report.roomNo)],
    ['成交人:', report.employeeName],
    ['客户信息:', joined([report.customerName, report.customerPhone], ' - ')],
    ['业主信息:', joined([report.propertyOwnerName, report.propertyOwnerPhone], ' - ')],
    ['成交时间:', report.signingTime, { unit: ' 签约' }],
    isOfKind(report, 'secondHand') && ['过户时间:', report.transferTime, { fallback: '暂未过户' }],
  ]
}
