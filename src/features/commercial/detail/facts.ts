/*
 * Turns a commercial listing into rows of label, value and display options: `priceFacts` for the
 * prices and sizes, `sectionsOf` for the cards below. A row that doesn't apply is `false` in its
 * place, so the order of the others stays fixed and whoever shows them must skip it. Shops and
 * offices share the same cards and differ in single rows.
 */
import { commercialTypes } from '@/api/codes/commercial'
import { isForRent, isForSale } from '@/api/codes/listings'
import type { Fact } from '@/controls/records/facts'
import { isGiven } from '@/runtime/text/values'
import type { Kind } from '../kinds'
import { pricesOf, type CommercialListingDetail } from '../listing'

/**
 * Sale and rent are asked separately, so a listing for which both hold gets both unit prices,
 * after the area.
 */
export const priceFacts = (listing: CommercialListingDetail): (Fact | false)[] => [
  ...pricesOf(listing).map(({ label, text, unit }): Fact => [label, text, { unit, look: 'price' }]),
  ['面积', listing.square, { unit: '㎡' }],
  isForSale(listing.tradeType) && ['出售单价', listing.unitPrice, { unit: '元/㎡' }],
  isForRent(listing.tradeType) && ['出租单价', listing.rentUnitPrice, { unit: '元/天/㎡' }],
]

interface Section {
  /**
   * A card without it, such as 小区信息, is still among the sections but has no tab name.
   */
  title: string
  /** Its name among the tabs. */
  tab?: string
  facts: (Fact | false)[]
}

/**
 * For rows with no other option; 维护人 and 物业费 need more and spell theirs out.
 */
const wide = { wide: true }

/** The cards of the detail that only tell. */
export function sectionsOf(listing: CommercialListingDetail, { type, name }: Kind): Section[] {
  // Comes from the kind and not from the listing; whatever isn't a shop gets the office rows.
  const isShop = type === commercialTypes.shop
  // A missing value doesn't remove a row by itself: an empty 水费 still shows, as —. 停车费 is the
  // exception, being left out altogether when `isGiven` denies it.
  return [
    {
      title: `基本${name}信息`,
      tab: '基本',
      facts: [
        ['所属区域：', listing.areaName],
        ['交易类型：', listing.tradeType],
        ['建筑面积：', listing.square, { unit: '㎡' }],
        ['交易状态：', listing.tradeStatus],
        ['楼层：', listing.floor, wide],
        ['录入时间：', listing.enterDate, wide],
        isShop && ['形态：', listing.morphology],
        ['装修：', listing.finish],
        isShop && ['经营状态：', listing.stateBusiness],
        isShop && ['商铺状态：', listing.stateShop],
        ['委托来源：', listing.entrustSource],
        ['维护人：', listing.maintainName, { wide: true, slot: 'maintainer' }],
        ['录入人：', listing.enterName],
      ],
    },
    {
      title: '业主信息',
      tab: '业主',
      facts: [
        ['业主：', listing.proprietor, wide],
        ['业主电话：', listing.proprietorPhone, wide],
        ['业主本人：', '是'],
        ['随时可签：', listing.signAble],
      ],
    },
    {
      title: '特色信息',
      tab: '特色',
      facts: [
        isShop && ['可用行业 ：', listing.industry, wide],
        isShop && ['附属设施：', listing.subsidiaryFacilities, wide],
        isGiven(listing.carportPrice) && ['停车费：', listing.carportPrice, wide],
        ['电费：', listing.electricPrice, { unit: '元/度' }],
        ['水费：', listing.waterPrice, { unit: '元/吨' }],
        !isShop && ['近地铁：', listing.subway],
        !isShop && ['甲级写字楼：', listing.firstOffice],
        !isShop && ['房间：', listing.apartment, wide],
      ],
    },
    {
      title: '小区信息',
      facts: [
        ['物业公司：', listing.propertyName, wide],
        ['物业费：', listing.propertyFee, { unit: '元/㎡/月', wide: true }],
        ['描述：', listing.buildingDescribe, wide],
      ],
    },
    {
      title: '经纪人点评',
      tab: '点评',
      facts: [
        ['房源标题：', listing.employeeTitle, wide],
        ['房源评论：', listing.employeeComment, wide],
      ],
    },
  ]
}
