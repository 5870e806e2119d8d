/*
 * Builds the HTML pages about a listing that a record of params asks for. The function report
 * finds the page by its path and the listing by its id, then hands both, with params and the time,
 * to the page's body function as one Subject. The bodies are put together from shared sections
 * such as head, competitors and contact, which read the current records. An unknown page or
 * listing yields undefined, which the caller turns into its own answer. Opening the marketing page
 * can also finish a service step of the listing.
 */
import { html } from 'hono/html'
import { openDayStates } from '../../../src/api/codes/listings'
import { areaName } from '../../common/departments/organisation'
import { factTable, panorama, type Html } from '../../common/pages/layout'
import { employeeOf, employees, type Employee } from '../../common/people/people'
import { factsOf } from '../../common/people/profile'
import { forSale, listings, listingsOfEstate, unitPrice, type HouseListing } from '../../common/records/listings'
import { valuesOf } from '../../common/values/values'
import { dayText, own } from '../../core'
import { buildingName, estates, ridgepoles, roadOf } from '../estates/estates'
import { finishStep } from '../inspection/inspections'
import { beautificationReport, inspectionReport, pricingReport } from '../inspection/reports'
import { sharedAt } from '../listing-entry/share-codes/outside-listings'
import { mediaOf, openDaysOf } from '../listing/listing-records'

/** What the app hands over with the address of a page. */
export type Params = Record<string, unknown>
/**
 * What a body function gets. The time is passed in, so the report date and the choice of open days
 * rest on the same moment.
 */
interface Subject {
  listing: HouseListing
  params: Params
  now: Date
}

const estateOf = (listing: HouseListing) => estates.the(listing.estateId)
/**
 * A sale price wins when a listing has both. With a sellPrice of 0 the rent is shown with its own
 * unit.
 */
const price = ({ sellPrice, rentPrice, rentPriceUnit }: HouseListing) => (sellPrice ? `${sellPrice}万` : `${rentPrice}${rentPriceUnit}`)
const layout = ({ countRoom, countHall, countToilet }: HouseListing) => `${countRoom}室${countHall}厅${countToilet}卫`

/**
 * Plain strings put into an html template are escaped, while nested html results go in as markup.
 * That is how sections can be combined, and why they must be built with html rather than as
 * strings.
 */
function head({ listing, now }: Subject): Html {
  const estate = estateOf(listing)
  return html`<section>
    <img class="wide" src="${listing.coverUrl}" alt="" />
    <h2>${estate.name} ${buildingName(ridgepoles.get(listing.ridgeId))}</h2>
    <p class="soft">${listing.propertyNo} · ${areaName(estate.areaId)} · ${roadOf(estate)}${estate.administrativeAddress}号</p>
    <p class="price">${price(listing)}</p>
    <div class="facts">
      <div><b>${layout(listing)}</b><span>户型</span></div>
      <div><b>${listing.square}㎡</b><span>建面</span></div>
      <div><b>${listing.direction}</b><span>朝向</span></div>
      <div><b>${listing.decoration}</b><span>装修</span></div>
    </div>
    <p><small>报告日期 ${dayText(now)}</small></p>
  </section>`
}

/**
 * Gives an empty text when there is no agent, so callers can insert the result without a check.
 */
function contact(agent: Employee | undefined): Html | '' {
  if (!agent) return ''
  const { storeName, phoneNumber } = factsOf(agent)
  return html`<section class="person">
    <img src="${agent.photoUrl}" alt="" />
    <div>
      <b>${agent.name}</b> <small>${storeName}</small>
      <p class="soft">${agent.intro}</p>
      <a href="tel:${phoneNumber}">${phoneNumber}</a>
    </div>
  </section>`
}

/**
 * Media without a photoUrl are left out, as they would give an empty image.
 */
const pictures = (listing: HouseListing) =>
  html`<section>
    <h2>实拍</h2>
    <div class="strip">
      ${mediaOf(listing.id)
        .filter((one) => one.photoUrl)
        .map(
          (one) =>
            html`<figure>
              <img src="${one.photoUrl}" alt="" />
              <figcaption>${one.subCategoryCnName}</figcaption>
            </figure>`,
        )}
    </div>
  </section>`

/**
 * Shared by the price estimate and the comparison table, so both speak of the same houses. The
 * listing itself is left out, or its own price would pull the median towards itself.
 */
const othersOnSale = ({ id, estateId }: HouseListing) =>
  listingsOfEstate(estateId).filter((one) => one.id !== id && forSale(one) && !one.hidden)

function marketValue(listing: HouseListing): Html {
  // The sort needs its comparator: by default numbers are compared as text, and 10000 would come
  // before 9000.
  const prices = othersOnSale(listing)
    .map(unitPrice)
    .sort((a, b) => a - b)
  // With an even count this takes the upper of the two middle prices: of 9000, 10000, 12000 and
  // 15000 it picks 12000. With no other house on sale the index finds nothing, and the listing's
  // own unit price stands in.
  const middle = prices[Math.floor(prices.length / 2)] ?? unitPrice(listing)
  // Yuan per square metre times the area, turned into units of 10,000 yuan. At 12000 and 90㎡ this
  // is 108, and 3% either way is shown rounded as 105 – 111.
  const worth = (middle * listing.square) / 10_000
  return html`<section>
    <h2>合理定价</h2>
    <p class="price">${Math.round(worth * 0.97)} – ${Math.round(worth * 1.03)} 万</p>
    <p class="soft">
      同小区挂牌中位单价 ${middle.toLocaleString('zh-CN')} 元/㎡，本房源 ${unitPrice(listing).toLocaleString('zh-CN')} 元/㎡。
    </p>
  </section>`
}

/**
 * Shows the first eight in the order that listingsOfEstate gives, not the eight nearest in price.
 * With no other house on sale just the heading row remains.
 */
function competitors(listing: HouseListing): Html {
  return html`<section>
    <h2>同小区在售</h2>
    <table>
      <tr>
        <th>户型</th>
        <th>面积</th>
        <th>总价</th>
        <th>单价</th>
      </tr>
      ${othersOnSale(listing)
        .slice(0, 8)
        .map(
          (one) =>
            html`<tr>
              <td>${layout(one)}</td>
              <td>${one.square}㎡</td>
              <td>${one.sellPrice}万</td>
              <td>${unitPrice(one).toLocaleString('zh-CN')}</td>
            </tr>`,
        )}
    </table>
  </section>`
}

/** What the house is worth, and why. */
function valueAnalysis(subject: Subject): Html {
  const { listing } = subject
  const estate = estateOf(listing)
  // The contact here is the listing's own agent, even if params name another employee.
  return html`${head(subject)} ${marketValue(listing)} ${competitors(listing)}
    <section>
      <h2>价值要素</h2>
      ${factTable([
        ['楼层', `${listing.floor}层`],
        ['建成年代', estate.buildDate],
        ['学位', listing.schoolArea],
        ['物业费', estate.propertyPrice],
        ['房源等级', listing.level],
      ])}
    </section>
    ${pictures(listing)} ${contact(employees.get(listing.employeeUuid))}`
}

/** Whoever made the report, or shared it. */
const author = ({ listing, params }: Subject) => contact(employees.get(params.employeeId) ?? employees.get(listing.employeeUuid))

/**
 * This page and the next two close with author, so an employeeId in params decides who is shown as
 * contact, and the listing's agent steps in when that id finds nobody.
 */
const inspection = (subject: Subject): Html => html`${head(subject)} ${inspectionReport(subject.listing)} ${author(subject)}`

const pricing = (subject: Subject): Html =>
  html`${head(subject)} ${pricingReport(subject.listing)} ${competitors(subject.listing)} ${author(subject)}`

const beautification = (subject: Subject): Html => html`${head(subject)} ${beautificationReport(subject.listing)} ${author(subject)}`

function marketing(subject: Subject): Html {
  const { listing } = subject
  // Filtering the value list, not the listing's tags, puts the chips in the order of that list and
  // drops tags that have no entry in it.
  const tags = valuesOf('house_tag').filter((one) => listing.tags.includes(one.parameterValueId))
  return html`${head(subject)}
    <section>
      <h2>卖点</h2>
      ${tags.map((one) => html`<span class="chip">${one.label}</span>`)}
      <p>${listing.title}</p>
      <p class="soft">${listing.comment}</p>
    </section>
    <section>
      <h2>推广安排</h2>
      <ol>
        <li>第1天：实勘拍摄，制作VR与户型图</li>
        <li>第2天：全城经纪人群推送，匹配意向客户</li>
        <li>第3天：短视频与海报发布</li>
        <li>每周末：OPEN HOUSE 集中带看</li>
        <li>每周一：向业主反馈带看与报价</li>
      </ol>
    </section>
    ${contact(employees.get(listing.employeeUuid))}`
}

function openHouse(subject: Subject): Html {
  // The phone number and photo at the foot of this page come straight from params, not from an
  // employee record.
  const { listing, params, now } = subject
  const estate = estateOf(listing)
  // Times are compared as text, which works because they begin with the date. A lookTime of
  // "2026-05-20 09:00:00" is longer than the bare day "2026-05-20" and so counts as later, which
  // keeps a viewing on the list for the whole of its day. Cutting to 16 characters drops the
  // seconds, and sorting the text then gives the order in time.
  const days = openDaysOf(listing.id)
    .filter((one) => one.isCancel === openDayStates.on && one.lookTime >= dayText(now))
    .map((one) => one.lookTime.slice(0, 16))
    .sort()
  return html`${head(subject)}
    <section>
      <h2>开放时间</h2>
      ${
        days.length
          ? html`<ul>
              ${days.map((one) => html`<li>${one}</li>`)}
            </ul>`
          : '请与经纪人预约'
      }
      <img src="/api/map/v3/staticmap?markers=mid,0xFF0000,A:${estate.longitude},${estate.latitude}" alt="" />
    </section>
    <section class="person">
      ${params.userPhotoUrl ? html`<img src="${params.userPhotoUrl}" alt="" />` : ''}
      <div>
        <b>联系经纪人</b>
        <p>${params.phoneNumber}</p>
      </div>
    </section>`
}

function scene({ listing, params }: Subject): Html {
  const views = listing.panorama.map((one) => one.front)
  // The index counts from 1. A missing or unreadable one gives NaN, which becomes 0, and an index
  // of 0 is lifted from -1 to 0.
  const first = Math.max(0, Number(params.index) - 1 || 0)
  // Turns the list so that the chosen view comes first and the others stay reachable: index 3 of
  // a, b, c, d gives c, d, a, b. An index past the end leaves the order as it was. Without views
  // the cover picture is the whole panorama.
  return panorama(views.length ? [...views.slice(first), ...views.slice(0, first)] : [listing.coverUrl])
}

interface Report {
  title: string
  body: (subject: Subject) => Html
  /** The step of the service that is done once a colleague has it. */
  step?: 'marketing'
}

/**
 * The keys are the values that params.path may have. A title here is the default, used when params
 * bring none.
 */
const reports: Record<string, Report> = {
  '/pricingReport': { title: '合理定价报告书', body: pricing },
  '/houseCasePlan': { title: '房屋价值分析报告', body: valueAnalysis },
  '/houseInspection': { title: '验房报告', body: inspection },
  '/houseBeautification': { title: '房屋美化报告', body: beautification },
  '/marketingPrograms': { title: '营销策划案', body: marketing, step: 'marketing' },
  '/openHouse': { title: 'OPEN HOUSE', body: openHouse },
  '/globalSceneWebView': { title: '全景图', body: scene },
}

/** The page that `params` names, or nothing when there is no such page or listing. */
export function report(params: Params, now: Date): { title: string; body: Html } | undefined {
  // Tried before the listings, because a shared panorama brings its own views and needs no
  // listing. When nothing is shared under this id, the path goes on to the ordinary scene page.
  const shared = params.path === '/globalSceneWebView' && sharedAt(params.id)
  if (shared) return { title: '全景图', body: panorama(shared.panorama.map((one) => one.front)) }
  // The path may be missing or of another type, as params are unchecked. String turns it into a
  // text that simply matches no page.
  const found = own(reports, String(params.path))
  const listing = listings.get(params.houseId ?? params.id)
  if (!found || !listing) return undefined
  // Customers get the address without a login.
  if (found.step && employeeOf(String(Object(params.header).token ?? '')).employee) finishStep(listing, found.step)
  // An empty title also falls back to the default, which ?? would not do.
  return { title: String(params.title || found.title), body: found.body({ listing, params, now }) }
}
