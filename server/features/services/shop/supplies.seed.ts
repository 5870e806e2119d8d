/*
 * Stocks the shop from two constants: the categories with their shelves, and the catalogue of
 * items with their options. Items find their shelf by its name, and options find their item by its
 * position in the catalogue. The seeds therefore build on each other, types before items and items
 * before options.
 */
import { supplyWays } from '../../../../src/api/codes/services'
import { picture } from '../../../core'
import { supplies, supplyOptions, supplyTypes, type Supply } from './supplies'

/** The last category has nothing in it yet. */
const categories = {
  服装: ['衬衫', '西装', '配饰'],
  工牌: ['工牌', '名片'],
  办公用品: ['文具', '展业', '耗材'],
  设备: ['会议', '实勘'],
  节日福利: [],
}

type Option = [value: string, price: number, stock: number]
interface Entry {
  /**
   * The type and the image are left out because they are only worked out when the item is seeded.
   */
  supply: Omit<Supply, 'id' | 'typeId' | 'image'>
  /**
   * Has to be one of the names listed under a category, or seeding the item fails.
   */
  shelf: string
  drawing: string
  options: Option[]
}

/**
 * Stocks go by position from S to XL, all at one price: sizes(89, 0, 24, 30, 12) has no S, 24 M,
 * 30 L and 12 XL. More than four would lack a name.
 */
const sizes = (price: number, ...stocks: number[]) => stocks.map((stock, index): Option => [['S', 'M', 'L', 'XL'][index]!, price, stock])

/** "衬衫/男士长袖衬衫/件/尺码" is its shelf, name, unit and what its options differ in. */
const entry =
  (outboundType: Supply['outboundType'], preSale: 0 | 1 = 0) =>
  (names: string, drawing: string, notes: string, ...options: Option[]): Entry => {
    // Without a fourth part the options differ in 规格, as with 名片/个人名片/盒.
    const [shelf = '', name = '', suppliesUnit = '', propertyName = '规格'] = names.split('/')
    return { shelf, drawing, options, supply: { name, suppliesUnit, propertyName, notes, outboundType, preSale } }
  }
/**
 * Matched by position, so the names must stay in the order of the calls below. For a linked item
 * the notes hold the address where it is sold.
 */
const [bought, preSold, received, borrowed, linked] = [
  entry(supplyWays.buy),
  entry(supplyWays.buy, 1),
  entry(supplyWays.receive),
  entry(supplyWays.borrow),
  entry(supplyWays.link),
]

/**
 * An item's first option matters beyond this list: the example orders use it, and the tests expect
 * its figures, such as 4 jackets or 120 badges.
 */
const catalogue: Entry[] = [
  bought('衬衫/男士长袖衬衫/件/尺码', 'shirt-white', '免烫面料，标准版型。可到库管处试穿。', ...sizes(89, 0, 24, 30, 12)),
  bought('衬衫/女士长袖衬衫/件/尺码', 'shirt-blue', '免烫面料，修身版型，建议选大一码。', ...sizes(85, 18, 26, 9, 0)),
  bought('衬衫/夏季短袖/件/尺码', 'tee-yellow', '速干透气，适合夏天外出带看。', ...sizes(49.9, 20, 35, 28, 16)),
  preSold('衬衫/周年纪念衫/件/尺码', 'tee-dark', '预售商品，下单后约两周到货。', ...sizes(59, 0, 0, 0, 0)),
  bought('西装/男士西装外套/件/尺码', 'suit-dark', '羊毛混纺，建议干洗。', ...sizes(368, 4, 10, 12, 6)),
  preSold('西装/女士西装外套/件/尺码', 'suit-blue', '缺码可预订，到货后库管会通知你。', ...sizes(348, 0, 5, 3, 0)),
  bought('配饰/品牌领带/条/款式', 'tie-yellow', '签约和会议时佩戴。', ['手打款', 19.9, 40], ['拉链款', 24.9, 22]),
  linked('配饰/商务公文包/个', 'bag-dark', 'https://shop.example/item/briefcase', ['标准', 129, 0]),
  bought('工牌/工牌/个/款式', 'badge-yellow', '按个人中心的工牌头像制作。', ['挂绳款', 15, 120], ['磁吸款', 18, 60]),
  bought('工牌/工牌卡套/个/颜色', 'badge-blue', '卡套损坏时可单独更换。', ['透明', 2.5, 200], ['蓝色', 3, 80]),
  bought('名片/个人名片/盒', 'cards-yellow', '每盒100张，印有姓名、电话和推广码。', ['铜版纸', 12, 300], ['特种纸', 26, 90]),
  received('文具/签字笔/支/颜色', 'pen-blue', '按需领用，每次不超过5支。', ['黑色', 1.5, 400], ['红色', 1.5, 60]),
  received('文具/工作笔记本/本', 'book-yellow', '内页含带看记录表。', ['A5', 8, 150], ['B5', 11, 0]),
  received('文具/合同文件夹/个', 'book-blue', '交给客户保存合同和票据。', ['A4', 4.5, 260]),
  received('展业/宣传单页/张', 'paper-yellow', '社区活动用，请勿随意张贴。', ['A5双面', 0.24, 8000]),
  bought('展业/带看鞋套/双', 'shoes-blue', '加厚防滑，一次性使用。', ['均码', 0.1, 5000]),
  bought('展业/品牌雨伞/把', 'umbrella-yellow', '可作为赠送客户的小礼物。', ['长柄', 22, 45], ['折叠', 26, 30]),
  received('展业/资料手提袋/个', 'bag-yellow', '装楼书和户型图。', ['大号', 1.8, 600]),
  received('耗材/打印纸/包', 'paper-white', '每包500张，以门店为单位领用。', ['A4', 21, 80], ['A3', 42, 12]),
  linked('耗材/打印机硒鼓/个', 'projector-dark', 'https://shop.example/item/toner', ['通用', 168, 0]),
  borrowed('会议/投影仪/台', 'projector-white', '含遥控器和连接线，归还时请一并清点。', ['便携款', 2399, 4], ['高亮款', 4599, 0]),
  borrowed('会议/户外音箱/台', 'speaker-dark', '含无线话筒两支，请充好电再归还。', ['拉杆款', 699, 3]),
  borrowed('实勘/全景相机/台', 'camera-dark', '含三脚架，最长借用7天。', ['标准套装', 2980, 5]),
  borrowed('实勘/激光测距仪/台', 'meter-yellow', '用于绘制户型图，请勿照射眼睛。', ['40米', 139, 8], ['80米', 219, 2]),
  borrowed('实勘/补光灯/台', 'speaker-white', '拍摄采光较差的房间时使用。', ['便携款', 189, 6]),
]

supplyTypes.seed(({ empty }) =>
  Object.entries(empty ? {} : categories).flatMap(([name, shelves], index) => {
    // Fixed ids ten apart, so the second category gets 29_300_011. The shelves can name their
    // parent by it before anything is stored, and get their own ids from the table.
    const id = 29_300_001 + index * 10
    return [{ id, parentId: 0, name }, ...(shelves as string[]).map((shelf) => ({ parentId: id, name: shelf }))]
  }),
)

// 工牌 is both a category and a shelf. Asking for a parent above 0 picks the shelf, as categories
// have 0 there.
supplies.seed(({ empty }) =>
  (empty ? [] : catalogue).map(({ shelf, drawing, supply }) => ({
    ...supply,
    typeId: supplyTypes.find(({ name, parentId }) => name === shelf && parentId > 0)!.id,
    image: [picture('goods', drawing)],
  })),
)

// The item at an index belongs to the catalogue entry at the same index, so the items must be
// stored in catalogue order. An empty run needs no check, as there are no items to go through.
supplyOptions.seed(() =>
  supplies
    .all()
    .flatMap(({ id }, index) =>
      catalogue[index]!.options.map(([propertyValue, price, stock]) => ({ suppliesId: id, propertyValue, price, stock })),
    ),
)
