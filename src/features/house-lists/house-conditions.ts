/*
 * Builds the conditions that the filter panels of the house lists offer. Each condition tells
 * which keys of the search query a choice sets and, in most cases, which values stand for no
 * choice. Small builders make the common shapes, houseConditions puts them together for sales or
 * rentals, and popupConditions rearranges that result for lists without a bar. Nothing here
 * changes a query; the choices are data for the functions in '@/controls/filters/conditions'.
 */
import { ascriptions, choiceStates } from '@/api/codes/listings'
import type { Choice, Condition, Range } from '@/controls/filters/conditions'
import type { ParameterValue } from '@/store/profile'
import type { HouseSearchQuery } from '@/store/search'

type Query = HouseSearchQuery
/**
 * Gives the entries of one of the server's lists. It may answer an empty list: the condition then
 * has no choices but keeps its keys.
 */
type Values = (code: string) => ParameterValue[]

/**
 * A condition with two typed bounds and nothing to tap. The hints go with the bounds in order,
 * lowest first.
 */
const range = (title: string, min: keyof Query, max: keyof Query, unit: string, hints: Range<Query>['hints']): Condition<Query> => ({
  title,
  choices: [],
  range: { min, max, unit, hints },
})

/** Entries that are sent as they are called, or with a code of their own. */
const one = (title: string, key: keyof Query, entries: (string | [string, number | string])[]): Condition<Query> => ({
  title,
  none: { [key]: '' },
  choices: entries.map((entry) => {
    // A plain 毛坯 is both shown and sent, while ['两年内', 2] shows the words and sends 2.
    const [label, value] = typeof entry === 'string' ? [entry, entry] : entry
    return { label, set: { [key]: value } }
  }),
})

/**
 * Sets both keys each time, so going from 满五唯一 to 满五 also puts onlyHouse back to 0. The years are
 * stored as text: 5 becomes "5".
 */
const years = (label: string, fullYearDesc: number, onlyHouse: number): Choice<Query> => ({
  label,
  set: { fullYearDesc: String(fullYearDesc), onlyHouse },
})

/**
 * The last entry has no upper end; it takes 31 because 30 already means up to thirty years.
 */
const ages: [string, number][] = [
  ['两年内', 2],
  ['五年内', 5],
  ['十年内', 10],
  ['十五年内', 15],
  ['二十年内', 20],
  ['三十年内', 30],
  ['三十年以上', 31],
]

/** What the panel "更多" of the second-hand and rental lists offers. `values` gives the server's lists. */
export function houseConditions(tradeType: Query['tradeType'], values: Values): Condition<Query>[] {
  // A condition from a server list that sends the label itself, not the entry's id.
  const listed = (title: string, key: keyof Query, code: string) =>
    one(
      title,
      key,
      values(code).map(({ label }) => label),
    )
  // Left out for rentals. Tags differ from the listed conditions: they send the entry's id,
  // wrapped in an array, so a new choice replaces the old one and none is an empty array.
  const forSale: Condition<Query>[] = [
    listed('房源级别', 'level', 'house_level'),
    {
      title: '房源标签',
      none: { tags: [] },
      choices: values('house_tag').map(({ label, parameterValueId }) => ({ label, set: { tags: [parameterValueId] } })),
    },
  ]
  // The group 其他筛选 has to stay last, since popupConditions takes the last entry apart from the
  // rest. It also has no none, because its choices don't exclude one another. The status has a
  // usual value besides its empty one, so that a list of valid listings doesn't count as filtered.
  return [
    range('价格', 'minSellPrice', 'maxSellPrice', tradeType === '出租' ? '元' : '万元', ['最小价格', '最大价格']),
    range('面积', 'minSquare', 'maxSquare', '㎡', ['最小面积', '最大面积']),
    range('楼层', 'minFloor', 'maxFloor', '层', ['最低楼层', '最高楼层']),
    range('房源分', 'minHouseScore', 'maxHouseScore', '分', ['最低分', '最高分']),
    one('精选好房', 'isHot', [
      ['精选好房', choiceStates.choice],
      ['非精选好房', '0'],
    ]),
    { ...one('状态', 'tradeStatus', ['有效', '暂缓', '我租', '我售', '他租', '他售']), usual: { tradeStatus: '有效' } },
    one('装修', 'decoration', ['毛坯', '简装', '中装', '精装', '豪装']),
    one('朝向', 'direction', ['东', '东南', '南', '西南', '西', '西北', '北', '东北', '南北', '东西']),
    {
      title: '满几年',
      none: { fullYearDesc: '', onlyHouse: 0 },
      choices: [years('满二', 2, 0), years('满五', 5, 0), years('满五唯一', 5, 1)],
    },
    one('房龄', 'houseAge', ages),
    listed('交易权属', 'deal', 'biulding_deal'),
    listed('建筑类型', 'architecture', 'biulding_architecture_type'),
    listed('房屋现状', 'houseState', 'biulding_house_state'),
    listed('证件状态', 'certificateStatus', 'form_certificate_status'),
    listed('房屋用途', 'usageType', 'add_biulding_purpose'),
    ...(tradeType === '出租' ? [] : forSale),
    {
      title: '其他筛选',
      choices: [
        { label: 'VR看房', set: { withVR: 1 } },
        { label: '电梯房', set: { elevator: 1 } },
        { label: '有钥匙', set: { withKey: 1 } },
        { label: '双卫', set: { countToilet: 2 } },
        { label: '有照片', set: { withPhoto: 1 } },
      ],
    },
  ]
}

/** For a list without a bar of filters: the same without level and tags, and with whose listings they are. */
export function popupConditions(tradeType: Query['tradeType'], values: Values): Condition<Query>[] {
  // The two are recognised by their titles, so renaming one in houseConditions would let it
  // through here.
  const all = houseConditions(tradeType, values).filter(({ title }) => title !== '房源级别' && title !== '房源标签')
  const whose: [string, number][] = [
    ['我的房源', ascriptions.entered],
    ['我的维护盘', ascriptions.maintained],
  ]
  // Rentals keep only the first entry of whose, so the order of that list matters.
  const belonging = one('归属', 'ascription', tradeType === '出租' ? whose.slice(0, 1) : whose)
  // Writes dealType, a different key from the deal that the condition of the same title in
  // houseConditions uses.
  const dealType = one('交易权属', 'dealType', ['商品房', '经济实用房', '小产权', '集资房', '安置房', '自建房', '房改房'])
  // Puts the two new conditions before the last one, which gets a slightly different title. The
  // last entry is there in any case, because the filter above removes only grade and tags.
  return [...all.slice(0, -1), belonging, dealType, { ...all.at(-1)!, title: '其它筛选' }]
}
