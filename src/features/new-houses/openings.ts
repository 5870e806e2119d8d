/*
 * Lists, by page path, the parameters and accounts with which the pages of new houses can be
 * opened, taken from the server's seeded data. Each params is a function, so reports, projects and
 * campaigns are looked up when a case is used and not when the module loads. The small helpers at
 * the top find a fitting record by its status or place, and the table combines them with fixed
 * values.
 */
import { reportStates, reportViews } from '@/api/codes/new-houses'
import { accounts, mainAgent } from '../../../server/common/seeding/accounts'
import { campaignRow } from '../../../server/features/new-houses/campaigns/campaigns'
import { isStaffOf, miningDiscs, newHouses, reports, subscriptionsOf } from '../../../server/features/new-houses/new-houses'
import { unitTypes } from '../../../server/features/new-houses/projects/projects'
import { dealsOf } from '../../../server/features/new-houses/reports/reports.view'
import type { Openings } from '../../../test/openings'
import { openCampaign } from './campaigns/campaign'

const { filed, received, valid, visited, subscribed, signed, partlyPaid } = reportStates

/**
 * The first report of the main agent with this status. The seed must hold one for each status
 * asked for here, else reading the id throws.
 */
const at = (status: number) => reports.find((one) => one.employeeId === mainAgent && one.status === status)!.id
/**
 * Like at, but it goes by the project: isStaffOf must accept the office account for it, whoever
 * filed the report. The cases that use it open the page as 1001.
 */
const answeredAt = (status: number) => reports.find((one) => isStaffOf(one.newHouseId, accounts.office) && one.status === status)!.id
/**
 * Gives undefined when every signed report of these projects already has a deal; the transaction
 * report's case then falls back to any signed one.
 */
const withoutDeal = () =>
  reports.find((one) => isStaffOf(one.newHouseId, accounts.office) && one.status === signed && !dealsOf(one).length)?.id
/**
 * A function, so that it can serve as params itself and each case gets an object of its own. The
 * unit types' case calls it for the id alone.
 */
const ofProject = () => ({ newHouseId: 104, newHouseName: '锦宸府' })
/**
 * The place counts in the list of all campaigns, which needs at least two entries for the cases
 * below.
 */
const campaign = (place: number) => campaignRow(miningDiscs.all()[place]!)

/**
 * A page has one case or a list of them, and an empty object opens it without parameters. The
 * check with satisfies tests the table against Openings but keeps its exact type.
 */
export default {
  '/pages/house/newDetail': [
    { params: ofProject },
    { params: () => ({ newHouseId: newHouses.find((one) => !one.longitude)!.id }) },
    { params: () => ({ newHouseId: newHouses.find((one) => !one.mangerList.length)!.id }) },
  ],
  '/pages/house/doorModel': { params: () => ({ modelList: unitTypes(newHouses.the(ofProject().newHouseId)) }) },
  '/pages/house/comment/comment': { params: ofProject },
  '/pages/house/previewPdf/index': { params: () => ({ url: '/api/papers/带看确认单.docx', name: '带看确认单.docx' }) },

  '/pages/report/addReport': [
    { params: () => ({ id: 115, name: '南城都汇' }) },
    { params: () => ({ customerInfo: { name: '顾明远', gender: null, phoneNumber: '13912345678' } }) },
  ],
  '/pages/report/reportList': [{}, { params: () => ({ current: 3 }) }],
  '/pages/report/reportDetail': [
    ...[filed, subscribed, partlyPaid].map((status) => ({ params: () => ({ reportId: at(status) }) })),
    { params: () => ({ reportId: at(visited), type: reportViews.facts, currentTab: 2 }) },
    { as: '1001', params: () => ({ reportId: answeredAt(signed), type: reportViews.rules }) },
  ],
  '/pages/report/feedback/feedback': [
    { params: () => ({ id: at(valid), nextStatus: visited, title: '确认到访', newHouseId: 104 }) },
    { params: () => ({ id: at(visited), nextStatus: subscribed, title: '修改认购信息' }) },
    {
      // The report keeps its status here and the parameters name its first subscription, unlike
      // the case before, which moves a visited report on and has no subscription to name. The
      // seeded report must therefore have at least one.
      params: () => ({
        id: at(subscribed),
        nextStatus: subscribed,
        title: '修改认购信息',
        subscribeId: subscriptionsOf(at(subscribed))[0]!.id,
      }),
    },
    { as: '1001', params: () => ({ id: answeredAt(received), nextStatus: valid, title: '确认报备有效' }) },
    { as: '1001', params: () => ({ id: answeredAt(signed), nextStatus: partlyPaid, title: '确认回款', commissionTotal: 30_000 }) },
  ],
  '/pages/report/signing/signing': { params: () => ({ id: at(subscribed) }) },
  '/pages/report/mattersNeedingAttention/mattersNeedingAttention': { params: ofProject },
  '/pages/report/dividedPerformance/dividedPerformance': {
    // The report found is already subscribed, so nextStatus repeats its status instead of moving
    // it on.
    params: () => ({ id: at(subscribed), isEdit: true, nextStatus: subscribed, delta: 1 }),
  },
  '/pages/report/generateTransactionReport': { as: '1001', params: () => ({ reportId: withoutDeal() ?? answeredAt(signed) }) },

  '/pages/onDisk/index': {},
  '/pages/onDisk/diskDetail': [
    { params: () => ({ item: campaign(0), type: openCampaign }) },
    { as: '1001', params: () => ({ item: campaign(1), createBy: mainAgent }) },
  ],

  '/pages/spoter/newHouseListForData': { as: '1001' },
  '/pages/spoter/newHouseDataList': { as: '1001', params: ofProject },
  '/pages/spoter/fillingData': { as: '1001', params: ofProject },
  '/pages/spoter/charts': { as: '1001' },
  '/pages/spoter/chartsOptions': { as: '1001' },
} satisfies Openings
