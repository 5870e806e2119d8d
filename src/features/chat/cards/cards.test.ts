/*
 * Checks in three tables how chat content is read: custom messages by `parseCustom`, texts by
 * `kindOf`, and button styles by `buttonStyle`. These are plain functions, so no phone or server
 * is started. A new case is a new line in a table.
 */
import { expect, test } from 'vitest'
import { buttonStyle } from './button-style'
import { parseCustom, type Card } from './cards'
import { kindOf } from './kinds'

/**
 * A sale price of 0 makes the rent the price, and `path` names the screen to open.
 */
const house = {
  id: 5,
  estateName: '云栖苑',
  tradeType: '出租',
  sellPrice: 0,
  rentPrice: 2200,
  rentPriceUnit: '元/月',
  cityName: '成都',
  path: 'rentHouse',
}

// Columns are the name of the case, `data`, `description`, the fields and the expected card, where
// undefined stands for fields that can't be read. Rows are compared in full length, so the report
// with just a project also proves that empty rows are dropped.
test.each<[string, string, string, unknown, Partial<Card> | undefined]>([
  [
    'a project',
    'newhouse',
    'houseShareCard',
    { title: '锦宸府', houseId: 115 },
    { title: '锦宸府', opens: { name: 'newDetail', params: { newHouseId: 115 } } },
  ],
  [
    'a rental',
    '【房源分享卡片】',
    'houseShareCard',
    { houseInfo: house },
    { title: '云栖苑', price: '2,200元/月', place: '成都', opens: { name: 'rentHouse', params: { id: 5, houseId: 5 } } },
  ],
  [
    'a listing that names another screen',
    'order',
    '',
    { houseInfo: { ...house, path: 'mine' } },
    { opens: { name: 'secondDetailNew', params: { houseId: 5 } } },
  ],
  ['a listing without its facts', 'order', '', {}, undefined],
  [
    'a step of a report',
    'submitReport',
    '',
    { title: '报备进度', newHouseName: '锦宸府' },
    { title: '报备进度', rows: [['项目', '锦宸府']] },
  ],
  [
    'a payout',
    'commissionRemind',
    '',
    { transactionPrice: 1_680_000, thisActualIssue: '8400.5', distributionDescribe: '2500' },
    {
      rows: [
        ['成交价', '1,680,000元'],
        ['分配说明', '2500'],
        ['本次实发', '8,400.50元'],
      ],
    },
  ],
  ['a review', 'evaluation', '客户评价', { score: 5, comment: '很耐心' }, { title: '客户评价', text: '很耐心', rows: [['评分', '5分']] }],
  ['a new group', 'group_create', '', '欢迎加入', { text: '欢迎加入' }],
  ['something newer than this app', 'hologram', '', {}, { text: '[自定义消息]' }],
  ['a kind named like what every object has', 'constructor', '', {}, { text: '[自定义消息]' }],
  ['broken fields', 'report', '', '{oops', undefined],
])('reads %s', (_, data, description, fields, card) => {
  // Text goes in as it stands; stringified, "{oops" would turn into valid JSON and no longer be
  // broken.
  const read = parseCustom({ data, description, extension: typeof fields === 'string' ? fields : JSON.stringify(fields) })
  // The match is partial, so a case names just what matters to it. Undefined needs its own check,
  // as it is no object to match.
  if (card) expect(read).toMatchObject(card)
  else expect(read).toBeUndefined()
})

// The place of a mark counts: "^?&" at the start congratulates, further on it welcomes. The word
// "title" alone makes no card.
test.each([
  ['在吗', 'plain'],
  ['这套房的 title 是什么', 'plain'],
  ['^?&恭喜开单', 'congratulation'],
  ['7,小李^?&欢迎', 'welcome'],
  ['{"id":7}&?^开会', 'notice'],
  ['{"title":"项目下架通知"}&?^锦宸府', 'cooperation'],
  ['{"title":"单边签约图片","content":{}}', 'poster'],
])('%s is drawn as %s', (text, kind) => expect(kindOf(text)).toBe(kind))

// 28rpx halves to 14px and 900px is cut to 18px. Refused rules come back as undefined, which
// `toEqual` treats like a missing key, hence the empty objects.
test.each([
  ['position:fixed;inset:0;z-index:99999;background:red', {}],
  ['color: #fa3534; font-weight: bold; font-size: 28rpx', { color: '#fa3534', fontWeight: 'bold', fontSize: '14px' }],
  [
    { color: 'rgb(1, 2, 3)', fontSize: '900px', width: '100vw' },
    { color: 'rgb(1, 2, 3)', fontSize: '18px' },
  ],
  ['color:url(https://elsewhere.test/a);font-size:100vh;font-weight:var(--x)', {}],
  [null, {}],
])('of the style %j a button takes %j', (style, taken) => expect(buttonStyle(style)).toEqual(taken))
