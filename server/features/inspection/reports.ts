/*
 * Renders three HTML reports on one listing: the inspection, the suggested prices and the plan of
 * improvements. Each exported function returns a list of sections, put together by the small
 * helpers from what the inspection, the rooms, the repair tables and the listing itself hold when
 * it is called. The functions only read, so a report follows later changes to those records.
 * Prices, plans, furniture and rooms without entries get a soft sentence in place of their
 * content.
 */
import { html } from 'hono/html'
import { inspectedYears, inspectionAnswers, lossLevels, pieceFates, pieceKinds, roomMarks } from '../../../src/api/codes/inspection'
import { product, rounded, sum } from '../../../src/runtime/text/money'
import { amountText, withUnit } from '../../../src/runtime/text/values'
import type { Photo } from '../../common/files/files'
import { factTable, type Html } from '../../common/pages/layout'
import type { HouseListing } from '../../common/records/listings'
import { findingsOf, furnitureOf, lossesOf, type Furniture, type HouseLoss } from './inspections'
import { physicsOf } from './physical'
import { repairCompanies, repairItems } from './repairs'
import { roomsOfListing } from './rooms'
import { factsOfTitle } from './title'

/** The reports open without a login: nothing here tells who the owner is, or shows one of his papers. */

const section = (title: string, content: unknown) =>
  html`<section>
    <h2>${title}</h2>
    ${content}
  </section>`

const nothing = (text: string) => html`<p class="soft">${text}</p>`
/**
 * An unanswered question gives an empty text instead of a no; a code other than yes reads as 否.
 */
const yesOrNo = (code: number | null | undefined) =>
  code === null || code === undefined ? '' : code === inspectionAnswers.yes ? '是' : '否'

const photoStrip = (photos: Photo[]) =>
  html`<div class="strip">${photos.map(({ url }) => html`<figure><img src="${url}" alt="" /></figure>`)}</div>`

function titleSection(listing: HouseListing): Html {
  // The count covers all the titles, but usage and area come from the first one alone. Before
  // anything is saved, first is undefined and both of its rows get no value.
  const { titles = [], loan } = findingsOf(listing)
  const first = titles[0] && factsOfTitle(titles[0])
  return section(
    '产权',
    factTable([
      ['产权证', titles.length && `已核验${titles.length}本`],
      ['用途', first?.usage],
      ['证载面积', withUnit(first?.buildingArea, '㎡')],
      ['证件状态', listing.certificateStatus],
      ['抵押情况', listing.mortgage],
      ['户口情况', listing.household],
      ['是否有贷款', yesOrNo(loan)],
      ['产权是否共有', yesOrNo(listing.propertyRight)],
    ]),
  )
}

/**
 * Keyed by the inspection's codes, so the lookup for 满几年 needs no chain of conditions.
 */
const yearsText = { [inspectedYears.less]: '不满', [inspectedYears.two]: '满二', [inspectedYears.five]: '满五' }

function physicalSections(listing: HouseListing): Html[] {
  const facts = physicsOf(listing)
  const estate = factTable([
    ['物业费', withUnit(facts.propertyPrice, '元/㎡')],
    ['物业公司', facts.propertyName],
    ['开发商', facts.developers.map(({ name }) => name).join('、')],
    ['建成年限', facts.buildDate],
    ['噪音', facts.trafficVolume],
    ['化工', facts.chemicalIndustry],
    ['辐射', facts.radiation],
    ['心理', facts.psychology],
  ])
  // Most facts come from the physical survey, but the decoration time is read from the
  // inspection's findings. A null fullYearDesc is caught before the lookup in yearsText.
  const house = factTable([
    ['位置', facts.site],
    ['房屋结构', facts.houseType],
    ['买房时间', facts.buyTime],
    ['面积', withUnit(facts.houseArea, '㎡')],
    ['公摊面积', withUnit(facts.sharedArea, '㎡')],
    ['楼层', withUnit(facts.floorHeight, '楼')],
    ['电梯数量', withUnit(facts.elevator, '部')],
    ['学区名额', facts.schoolArea],
    ['是否唯一', yesOrNo(facts.onlyHouse)],
    ['满几年', facts.fullYearDesc !== null && yearsText[facts.fullYearDesc]],
    ['装修时间', findingsOf(listing).decorationTime],
    ['室内非自然死亡', yesOrNo(facts.death)],
    ['火灾', yesOrNo(facts.fire)],
    ['爆炸', yesOrNo(facts.explosion)],
  ])
  const judgement = factTable([
    ['区域/板块优势', facts.advantage],
    ['房源点评', facts.content],
    ['房源劣势分析', facts.inferiority],
  ])
  return [section('小区信息', estate), section('房屋信息', house), section('房源评析', judgement)]
}

function piece({ name, count, brand, getTime, isRetention, photos }: Furniture): Html {
  // Of a date such as 2021-06-15 the first seven characters are kept and shown as 2021/06购入. An
  // empty brand or date is filtered out below, so no stray separator appears. A piece counts as
  // staying unless its code says that it was taken away.
  const facts = [
    brand,
    getTime && `${getTime.slice(0, 7).replace('-', '/')}购入`,
    isRetention === pieceFates.takenAway ? '业主带走' : '随房留下',
  ]
  return html`<p><b>${name} × ${count}</b> <small>${facts.filter(Boolean).join(' · ')}</small></p>
    ${photoStrip(photos)}`
}

/**
 * Furniture and appliances lie in one list and are told apart by type. The title also goes into
 * the sentence for an empty section, as in 没有登记家电.
 */
function furnitureSection(listing: HouseListing, title: string, kind: Furniture['type']): Html {
  const pieces = furnitureOf(listing.id).filter(({ type }) => type === kind)
  return section(title, pieces.length ? pieces.map(piece) : nothing(`没有登记${title}`))
}

/**
 * The longer description is printed only where it differs from the short one, which would
 * otherwise appear twice.
 */
const problem = ({ loss, des, problemDescription, position, suggestion, photos }: HouseLoss) =>
  html`<p>
      <span class="chip">${{ [lossLevels.slight]: '轻微', [lossLevels.medium]: '中等', [lossLevels.severe]: '严重' }[loss]}</span
      ><b>${des}</b>
    </p>
    ${problemDescription !== des ? html`<p>${problemDescription}</p>` : ''}
    <p class="soft">方位：${position}<br />建议：${suggestion}</p>
    ${photoStrip(photos)}`

/**
 * Called without an employee, roomsOfListing offers the shared rooms, those put in order for the
 * listing and those with a recorded loss. Only rooms marked as there get a section, in the order
 * that was saved.
 */
const roomSections = (listing: HouseListing): Html[] =>
  roomsOfListing(listing)
    .filter(({ target }) => target === roomMarks.there)
    .map(({ id, name }) => {
      const problems = lossesOf(listing.id).filter(({ functionRoomId }) => functionRoomId === id)
      return section(`装修检查 · ${name}`, problems.length ? problems.map(problem) : nothing('未发现问题'))
    })

/**
 * The order of this list is the order on the page; the physical part and the rooms are spread
 * because each gives several sections.
 */
export const inspectionReport = (listing: HouseListing): Html[] => [
  titleSection(listing),
  ...physicalSections(listing),
  furnitureSection(listing, '家具', pieceKinds.furniture),
  furnitureSection(listing, '家电', pieceKinds.appliance),
  ...roomSections(listing),
]

export function pricingReport(listing: HouseListing): Html[] {
  const { pricing } = findingsOf(listing)
  if (!pricing) return [section('合理定价', nothing('经纪人还没有为这套房定价'))]
  // The total is in units of 万 and the unit price in 元/㎡. A unit price of 0 leaves its line out,
  // so the total stands alone.
  const price = (total: number, perMetre: number) =>
    html`<p class="price">${total}万</p>
      ${perMetre ? nothing(`单价 ${amountText(perMetre, '元/㎡')}`) : ''}`
  return [
    section('建议挂牌价', price(pricing.showTotal, pricing.showPrice)),
    section('预计成交价', [price(pricing.tranTotal, pricing.tranPrice), nothing(`议价空间 ${pricing.negotiatedRatio}%`)]),
  ]
}

export function beautificationReport(listing: HouseListing): Html[] {
  // The plan stores only item ids and quantities, so name, price and description are looked up at
  // each call, and a changed item price changes the report. Each cost is rounded here, and the
  // total below adds these rounded costs, so it agrees with the column above it.
  const lines = (findingsOf(listing).plan ?? []).map(({ itemId, times }) => {
    const item = repairItems.the(itemId)
    return { ...item, times, cost: rounded(product(item.price, times)) }
  })
  // Testing the first line covers both a plan that was never made and an empty one, and it
  // guarantees the line whose company is read below.
  if (!lines[0]) return [section('美化方案', nothing('这套房还没有美化方案'))]
  const rows = lines.map(
    ({ name, description, price, times, cost }) =>
      html`<tr>
        <td>${name}<br /><small>${description}</small></td>
        <td>${price}</td>
        <td>${times}</td>
        <td>${amountText(cost)}</td>
      </tr>`,
  )
  // The first line can speak for the whole plan because insertOrUpdateList refuses items of
  // different companies.
  const plan = html`<p>检修公司：${repairCompanies.the(lines[0].companyId).name}</p>
    <table class="bill">
      <tr>
        ${['项目', '单价/元', '数量', '小计/元'].map((head) => html`<th>${head}</th>`)}
      </tr>
      ${rows}
    </table>`
  // Added up with the money helper, as plain addition of fractions such as 25.5 and 8.8 can leave
  // tiny errors.
  const total = html`<p class="price">${amountText(sum(...lines.map(({ cost }) => cost)), '元')}</p>`
  // The problems found in the rooms follow the bill, so the reader sees them beside the work that
  // is planned.
  return [section('美化方案', plan), section('合计', total), ...roomSections(listing)]
}
