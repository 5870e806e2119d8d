/*
 * Holds the words that screens offer for choosing, one list to a code. All are fixed texts but
 * `process_type`, which takes the keys of `applicationKinds()` at the moment of the call. Order
 * matters: values.ts numbers the entries by the place of list and word, so the third word of the
 * first list gets 10003 and the first of the second list 10101. Something put in between shifts
 * the numbers after it, and a list of more than 100 words would run into those of the next.
 */
import { applicationKinds } from '../approvals/application-kinds'

/**
 * Splits at every single space: a doubled one would give an empty entry, and a word containing a
 * space cannot be written this way.
 */
const words = (text: string) => text.split(' ')

/** The value lists by code. Other screens offer some of the same words from lists of their own: change both or none. */
export const valueLists = (): Record<string, string[]> => ({
  addUnit_status: words('有效 暂缓 他租 他售 我租 我售'),
  add_unit_status: words('有效 无效'),
  biulding_status: words('有效 无效'),
  biulding_deal: words('商品房 经济实用房 小产权 集资房 安置房 自建房 房改房'),
  biulding_direction_house: words('东 东南 南 西南 西 西北 北 东北 南北 东西'),
  biulding_decoration_house: words('毛坯 简装 中装 精装 豪装'),
  biulding_entrust_source: words('上门 电话 网络'),
  biulding_key_type: words('机械锁 密码锁'),
  biulding_unit: words('栋 座 幢 号 号楼'),
  biulding_hotWater: words('太阳能热水器 燃气热水器 电热水器 集中供热'),
  add_biulding_purpose: words('住宅 公寓 别墅 商铺 写字楼'),
  form_certificate_status: words('在手 抵押 查封 保全'),
  form_mortgage: words('无抵押 一次抵押 二次抵押'),
  form_household: words('有户口 无户口'),
  form_school_area: words('未使用 已使用 无学位'),
  house_level: words('A级 B级 C级'),
  house_tag: words('近地铁 满五唯一 满两年 学区房 南北通透 拎包入住 随时看房 采光好 视野开阔 带车位'),
  transaction_mony_type: words('业主佣金 客户佣金 开发商佣金 代收定金 交房保证金 贷款服务费 过户服务费 装修款'),
  process_type: [...applicationKinds().keys()],
  biulding_architecture: words('钢混结构 砖混结构 框架结构 剪力墙结构 钢结构'),
  biulding_architecture_type: words('板楼 塔楼 板塔结合 联排 独栋'),
  biulding_tower_type: words('低层 多层 小高层 高层 超高层'),
  biulding_house_state: words('空置 业主自住 出租中 装修中'),
  biulding_rentVisitTime: words('随时看房 提前预约 下班后 仅周末'),
  biulding_sellVisitTime: words('随时看房 提前预约 下班后 仅周末'),
  building_features: words('现房 地铁盘 品牌房企 低密度 绿化率高 人车分流'),
  residential: words('学区配套 改善大平层 刚需小户型 精装交付'),
  villa: words('独栋 联排 叠拼 带花园'),
  business: words('可注册公司 通燃气 民水民电'),
  apartment: words('酒店式公寓 LOFT 不限购 可落户'),
  store: words('临街 带租约 可餐饮 社区底商'),
  'ffice-buildings': words('甲级写字楼 可分割 中央空调 拎包办公'),
})
