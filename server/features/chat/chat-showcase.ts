/*
 * Builds sample chat contents in the shape that the chat store takes, without sending them. `text`
 * and `card` make the two commonest shapes; the exported functions put them together into lists by
 * audience: colleagues, groups, the official account, report and work notices, customers. Names,
 * prices and ids come from the records where a card points to one, and are written out where it
 * does not. The records are read when a function is called, so they must be filled by then.
 * Several functions take the first match with `!` and throw if there is none.
 */
import { noticeGrades } from '../../../src/api/codes/chat'
import { dealStates, dealTypes, usualCost } from '../../../src/api/codes/deals'
import { agencies } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import type { Content } from '../../../src/runtime/chat/types'
import { written, type Notice } from '../../common/chat/chat'
import { colleagues } from '../../common/people/people'
import { agentOf } from '../../common/people/people.view'
import { centre } from '../../common/places/city-plan'
import { distributionsOf, transactionReports } from '../../common/records/deals'
import { listings, type HouseListing } from '../../common/records/listings'
import { addDays, dayText, newest, picture } from '../../core'
import { here } from '../../core/pictures'
import { placeOf } from '../listing/listing.view'
import { buildTypes, newHouses, reports } from '../new-houses/new-houses'
import { posterText } from '../sole-agency/poster'
import { officeNotices } from './chat-talk'

/** Every kind of message and card that the chat screen knows, made from the records that are there. */

export const text = (words: string): Content => ({ type: 'TIMTextElem', payload: { text: words } })
/**
 * `extension` has to be text: a string goes in as it is, anything else as JSON.
 */
const card = (data: string, description: string, fields: unknown): Content => ({
  type: 'TIMCustomElem',
  payload: { data, description, extension: typeof fields === 'string' ? fields : JSON.stringify(fields) },
})
/**
 * Keeps only type and payload of what `written` returns, so the result can stand beside the other
 * contents.
 */
const notice = (what: Notice): Content => {
  const { type, payload } = written(what)
  return { type, payload } as Content
}

/**
 * Turns a listing into a card that can be shared; the listing's own fields are joined by the names
 * that `placeOf` finds.
 */
export function houseCard(listing: HouseListing): Content {
  const { id, propertyNo, houseId, estateId, square, dealType, tradeType, sellPrice, rentPrice, rentPriceUnit, coverUrl } = listing
  const { estateName, areaName, roomNumber } = placeOf(listing)
  const rental = tradeType === '出租'
  // Only a rental carries `path`; a sale has its price and a fixed unit instead. The fields of the
  // other kind are left out altogether.
  const price = rental ? { rentPrice, rentPriceUnit, path: 'rentHouse' } : { sellPrice, sellPriceUnit: '万元' }
  const houseInfo = {
    id,
    propertyNo,
    houseId,
    estateId,
    estateName,
    areaName,
    houseNumber: roomNumber,
    square,
    dealType,
    tradeType,
    coverUrl,
    ...price,
  }
  // The key word `houseShareCard` stands in the description and the title in `data`, the other way
  // round from `projectCard`. Whoever tells cards apart has to look at both.
  return card('【房源分享卡片】', 'houseShareCard', { coverUrl, desc: '', houseInfo })
}

function projectCard(): Content {
  // Needs at least one project. The project's own `buildTypes` is renamed to `types` because the
  // imported table of labels has the same name and is needed in the next step.
  const { id, name, price, minSquare, maxSquare, commissionPoint, coverImageUrl, buildTypes: types } = newHouses.all()[0]!
  const buildTypeList = types.map((type) => ({ buildType: buildTypes[type] }))
  return card('newhouse', '【房源分享】', {
    houseId: id,
    title: name,
    price,
    minSquare,
    maxSquare,
    commissionPoint,
    coverImageUrl,
    buildTypeList,
  })
}

/**
 * The location message packs these two into one JSON list, address first and name second.
 */
const place = { name: '春熙路地铁站', address: '成都市锦江区春熙路南段' }

/** Between two colleagues. */
export const plainKinds = (): Content[] => [
  text('这套你看看，业主诚心卖'),
  houseCard(listings.find((one) => one.tradeType === '出售')!),
  {
    type: 'TIMImageElem',
    payload: { uuid: 'seed-room', imageInfoArray: [{ url: picture('room', 'chat', '客厅'), width: 600, height: 450 }] },
  },
  { type: 'TIMSoundElem', payload: { url: `${here}/sounds/4.wav`, second: 4 } },
  houseCard(listings.find((one) => one.tradeType === '出租')!),
  projectCard(),
  { type: 'TIMVideoFileElem', payload: { remoteVideoUrl: `${here}/films/room.mp4`, videoSecond: 4 } },
  { type: 'TIMFileElem', payload: { fileUrl: `${here}/papers/带看须知.pdf`, fileName: '带看须知.pdf', fileSize: 182_400 } },
  { type: 'TIMLocationElem', payload: { ...centre, description: JSON.stringify([place.address, place.name]) } },
  { type: 'TIMFaceElem', payload: { index: 1, data: picture('sticker', 1, '收到') } },
]

/** In a group: notices, greetings, reports about projects, mentions. `writer` is who sends them. */
export function groupCards(writer: string): Content[] {
  const [project] = newHouses.all()
  // The order of `officeNotices` matters: the grades are written out again below, important for
  // the first and plain for the second. If other notices move to the front, the grades here must
  // follow.
  const [first, second] = officeNotices
  // The part of a notice that stands before `&?^`, as JSON; the words to show follow after that
  // mark.
  const header = (id: number, grade: number) => JSON.stringify({ imId: writer, id, grade, endTime: '本周五 18:00' })
  // A listing with a sole agency is preferred; otherwise the first listing serves, so there must
  // be at least one.
  const listing = listings.find((one) => one.unilateralStatus === agencies.sole) ?? listings.all()[0]!
  const { employeeName } = agentOf(listing.employeeUuid)
  const { estateName } = placeOf(listing)
  // The last colleague in the list of the main city plays the newcomer.
  const newcomer = colleagues(mainCity).at(-1)!
  // Two marks split these texts. `&?^` separates an optional JSON header from the words of a
  // notice, so a text that begins with it has no header. `^?&` belongs to greetings: before it
  // stand the newcomer's chat id and name with a comma between them, or nothing when somebody is
  // congratulated.
  return [
    text(`${header(1_300_001, noticeGrades.important)}&?^${first!.text}`),
    text(`${header(1_300_002, noticeGrades.plain)}&?^${second!.text}`),
    text(`${JSON.stringify({ imId: writer, type: 'vote', btnGroup: [] })}&?^周五团建投票已开始，请大家留意群消息。`),
    text('&?^招募奖励：本周招募新人满三位的同事，每位额外奖励200元。'),
    text(
      `${JSON.stringify({
        type: 'project',
        title: '项目合作通知',
        btnGroup: [{ title: '查看详情', key: 'newHouse', router: `/pages/house/newDetail?newHouseId=${project!.id}` }],
      })}&?^项目名称：${project!.name}\n佣金点位：${project!.commissionPoint}\n合作时间：即日起`,
    ),
    text(posterText(listing, listing.employeeUuid)),
    text(`${newcomer.imId},${newcomer.name}^?&欢迎${newcomer.name}加入${agentOf(newcomer.id).employeeDept}`),
    text(`^?&热烈祝贺${employeeName}成功签约${estateName}一套！`),
    card('group_create', '群聊已创建', '欢迎加入群聊，请大家修改群名片'),
    text('明天的早会改到九点半，请大家互相转告'),
  ]
}

/** The last sale that somebody had a share in before the day `before`. */
function saleCards(employeeId: number, before: string): Content[] {
  // Takes part means having a share in the distributions, not being the agent named on the report.
  // Voided deals and other kinds of deal are left out.
  const shared = transactionReports.where(
    ({ id, dealType, status }) =>
      dealType === dealTypes.secondHand && status !== dealStates.voided && distributionsOf(id).some((one) => one.employeeId === employeeId),
  )
  // At most one card comes out, and an empty list if there is no such deal, so the caller can
  // spread the result without a check. `officialMessages` passes the day two days back: on 20 May
  // that is 18 May, so a deal signed on the 17th counts and one signed on the 18th does not.
  return shared
    .filter(({ signingTime }) => signingTime < before)
    .sort(newest('signingTime'))
    .slice(0, 1)
    .map(({ id, costStatus, transactionNo, estateName, employeeName }) =>
      card('transactionReportTwo', '成交报告已提交', {
        title: '成交报告已提交',
        message: { 报告编号: transactionNo, 成交楼盘: estateName, 成交经纪人: employeeName },
        router: `secondReportDetail?id=${id}&costStatus=${costStatus || ''}`,
      }),
    )
}

/** From the official account. */
export const officialMessages = (employeeId: number, now: Date): Content[] => [
  text('type=welcome,欢迎使用经纪人工作台，祝您每天都有好客户'),
  text('type=activity,router=onDisk,本周踩盘活动已开始，到场签到即可获得工分，名额有限'),
  ...saleCards(employeeId, dayText(addDays(now, -2))),
  notice({ title: '审批提醒', text: '您的休假申请已通过，祝您假期愉快。', open: 'submitAccountList?type=myLunch' }),
]

/** A deal, as the official account tells a group about it. */
export function dealPoster(): Content {
  // Takes the 13th to the 15th colleague. The first two go to the house side and the third to the
  // customer side, so with fewer than 15 people these lists get shorter or empty.
  const staff = colleagues(mainCity)
    .slice(12, 15)
    .map(({ id, name, photoUrl }) => ({ name, dept: agentOf(id).employeeDept, photo: photoUrl }))
  // The figures fit together: 33,600 is 2% of 1,680,000.
  const deal = { estate: '云栖苑', city: '成都', type: 'sale', transactionPrice: 1_680_000, totalCommission: 33_600 }
  return card('transactionReport', '成交喜报', { title: '成交喜报', houseEmp: staff.slice(0, 2), customerEmp: staff.slice(2), ...deal })
}

/**
 * Follows one and the same report through its stages, from the first notice to the subscription.
 * It takes the first report and that report's first customer, so both must exist.
 */
export function reportMessages(): Content[] {
  const [report] = reports.all()
  const { id, newHouseId, employeeId, visitTime, customers } = report!
  // Shared by all four cards. The middle four digits of the phone are masked: 13800001005 becomes
  // 138****1005. A number that does not start with seven digits stays as it is.
  const fields = {
    agentName: agentOf(employeeId).employeeName,
    visitTime,
    customerName: customers[0]!.name,
    customerPhone: customers[0]!.phone.replace(/^(\d{3})\d{4}/, '$1****'),
  }
  const project = newHouses.the(newHouseId).name
  // The status here is that of the progress card. `submitOk` spreads it first and then sets its
  // own status and next status; with the order turned round the old ones would win.
  const step = { ...fields, newHouseName: project, id, status: '已报备', nextStatus: '待确认' }
  return [
    card('report', '新的报备', { title: '新的报备', ...fields, easteName: project, reportId: id }),
    card('submitReport', '报备进度', { title: '报备进度', ...step, partnerName: '无' }),
    card('submitOk', '到访已确认', { title: '到访已确认', ...step, status: '已到访', nextStatus: '待认购' }),
    card('subscription', '客户已认购', {
      title: '客户已认购',
      ...fields,
      easteName: project,
      reportId: id,
      reportSubscriptionId: 1,
      totalPrice: 1_860_000,
    }),
  ]
}

export function workMessages(): Content[] {
  const company = { companyName: '成都安居房产经纪有限公司', socialCreditCode: '91510100MA6PRACT1X', address: '成都市锦江区东大街1号' }
  const bank = { depositBank: '成都银行锦江支行', account: '6222 0000 1234 5678' }
  // The company's fields are spread into three of these cards and the account's into two. In
  // `taxRebate` the field `bank` is plain text and has nothing to do with the constant of that
  // name, whose fields lie flat beside it.
  return [
    card('invoiceNotice', '开票通知', { ...company, ...bank, cellPhone: '028-85001000', invoiceType: '增值税专用发票', taxRate: '6%' }),
    card('taxRebate', '开返税票通知', {
      ...company,
      ...bank,
      taxRebateAmount: 1280,
      NAME: '周明远',
      legalPerson: '周明远',
      shortNumber: '1000',
      bank: '成都银行',
    }),
    card('confirmTaxRebate', '返税通知', { ...company, amount: 1280, startDate: '2026-05' }),
    card('recommend', '推客提醒', {
      employeeDeptName: '春熙加盟店',
      employeeName: '李思琪',
      employeePhone: '13800001005',
      customerName: '吴先生',
      customerPhone: '136****2210',
    }),
    card('commissionRemind', '佣金发放提醒', {
      title: '佣金发放提醒',
      transactionNo: 'CJ20418',
      id: 700_001,
      customerName: '陈女士',
      customerPhoneNumber: '139****0823',
      employeeName: '李思琪',
      transactionPrice: 1_680_000,
      estateName: '云栖苑',
      costStatus: usualCost,
      step: '佣金发放',
      distributionDescribe: '本次发放50%',
      thisActualIssue: 8400,
    }),
  ]
}

/** A customer who looks at houses in the agency's own app. */
export function customerMessages(): Content[] {
  const { id } = listings.find((one) => one.tradeType === '出售')!
  // `unknown` goes out with an empty object, so its extension is `{}`, which still parses as JSON.
  // The last entry is an ordinary text among the cards.
  return [
    card('consultion', '房源咨询', { title: '房源咨询', item: 1, description: '请问这套房子还在吗？周末方便看房吗？' }),
    card('vrTakeLookFromEmployee', '邀请您VR带看', { houseId: id }),
    card('evaluation', '客户评价', { score: 5, comment: '服务很耐心，讲解很专业' }),
    card('unknown', '新的消息', {}),
    text('好的，那我们周六见'),
  ]
}
