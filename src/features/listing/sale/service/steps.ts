/*
 * Lists the service steps of a listing for sale and decides what a tap on one does. The tap
 * receives a `StepContext` from the strip and, going by the listing and `isCurrent`, opens a
 * screen, offers a menu or calls back into the strip. As a rule a current step starts its work,
 * while a past one leads to the result or lets the work be repeated. The choice of a contract and
 * the report page work from a listing alone, without a context.
 */
import { serviceSteps } from '@/api/codes/listings'
import { navigateToWeb } from '@/features/shell'
import { open } from '@/runtime/navigation/stack'
import { isGiven } from '@/runtime/text/values'
import { store } from '@/store/fields'
import type { HouseListing } from '../../listing'
import { offer } from '../../offer'

/** What a step needs of the strip that it stands in. */
interface StepContext {
  listing: HouseListing
  /** Otherwise it is past. */
  isCurrent: boolean
  introduce: () => void
  skipBeautification: () => unknown
}

export interface ServiceStep {
  /** The listing's `processStatus` at this step. */
  id: number
  text: string
  tap?: (context: StepContext) => unknown
}

/** "春熙阁3栋-1单元-1202" */
export const fullName = ({ estateName, ridgepole, unitName, roomNo }: HouseListing): string =>
  `${estateName ?? ''}${[ridgepole, unitName, roomNo].join('-')}`

/**
 * `more` reaches the web page alone, and comes last there so that it can replace `title` or
 * `houseId`. The `webView2` screen gets just the id, the title and the full name.
 */
export function showReport(listing: HouseListing, path: string, title: string, more = {}): void {
  navigateToWeb(path, { title, houseId: listing.id, ...more }, 'webView2', { houseId: listing.id, title, name: fullName(listing) })
}

export function chooseSoleAgency(listing: HouseListing): Promise<void> {
  const { id, areaName, sellPrice, estateName, ridgepole, unitName, roomNo, countRoom, countHall, countToilet, countBalcony } = listing
  const house = { estateName, ridgepole, unitName, roomNumber: roomNo, countRoom, countHall, countToilet, countBalcony }
  // Null and undefined become "" here: without the replacer JSON.stringify would write null for
  // the one and drop the key of the other. A missing `unitName` thus arrives as `"unitName":""`.
  const curHouseObjByRouter = JSON.stringify(house, (_, value: unknown) => value ?? '')
  // Gives back a function, so that building the menu opens nothing until an entry is picked.
  const contract = (type: string) => () =>
    open('unilateralContract', { type, areaName, houseIdByRouter: id, sellPrice, curHouseObjByRouter })
  return offer({ 普通代理: contract('普通代理'), 风险代理: contract('风险代理') }, '选择代理模式')
}

function inspection({ listing, isCurrent }: StepContext) {
  const inspect = () => open('houseInspection', { houseId: listing.id, name: fullName(listing) })
  if (isCurrent && !listing.houseInspectionReportUrl) return inspect()
  return offer({
    重新验房: inspect,
    查看验房报告: () => showReport(listing, '/houseInspection', '验房报告', { employeeId: store.employeeId }),
  })
}

function pricing({ listing, isCurrent }: StepContext) {
  const create = () => open('createPricingReport', { houseId: listing.id, name: fullName(listing) })
  // A ratio of 0 counts as a report. `isGiven` has to be asked as well, because Number(null) is 0
  // and would pass for one.
  const hasReport = isGiven(listing.houseChangeRatio) && Number(listing.houseChangeRatio) >= 0
  if (isCurrent && !hasReport) return create()
  return offer({ 重新生成: create, 查看合理定价报告书: () => showReport(listing, '/pricingReport', '合理定价报告书') })
}

const grading = ({ listing: { id, estateName, propertyNo } }: StepContext) =>
  open('houseGrade', { houseId: id, houseName: estateName, houseNo: propertyNo })

const soleAgency = ({ listing, isCurrent }: StepContext) => (isCurrent ? chooseSoleAgency(listing) : open('unilateralAgentList'))

/**
 * Once the step is past, a tap does nothing: the result is false and no menu appears.
 */
function beautification({ listing, isCurrent, skipBeautification }: StepContext) {
  const plan = () => open('houseBeautification', { houseId: listing.id, employeeId: listing.employeeId, name: fullName(listing) })
  return isCurrent && offer({ 制作美化方案: plan, 无需美化: skipBeautification }, '美化方案')
}

export const steps: ServiceStep[] = [
  { id: serviceSteps.inspection, text: '验房', tap: inspection },
  { id: serviceSteps.pricing, text: '合理定价', tap: pricing },
  { id: serviceSteps.marketing, text: '营销方案', tap: ({ introduce }) => introduce() },
  { id: serviceSteps.grading, text: '房源评级', tap: grading },
  { id: serviceSteps.soleAgency, text: '签订单边', tap: soleAgency },
  { id: serviceSteps.beautification, text: '房屋美化', tap: beautification },
  { id: serviceSteps.openHouse, text: 'open house' },
  { id: serviceSteps.deal, text: '成交' },
  { id: serviceSteps.afterSale, text: '售后' },
]
