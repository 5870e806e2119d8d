/*
 * Holds the texts and pictures of the recruiting campaign, and the order in which three of them
 * are shown. A poster pairs a picture with the spot for its QR code, so changing one means
 * checking the other. `turnedTo` wraps round with modulo 3: for a, b, c and place 0 it gives c, a,
 * b.
 */
import { settings } from '@/settings'

/**
 * Each entry is a title followed by its explanation, and `as const` keeps these as fixed pairs.
 */
export const offers = [
  [
    '招募奖励&新人注册奖励「单次最高168元，累计无上限」',
    '说明:成功招募全民经纪人一名，招募人获得招募红包，被招募人获得新人注册红包。招募红包最高可领168元。',
  ],
  ['客增带看立得5元&享15%分成', '说明：在「Domvio」app内进行新增客源，带看成功后立得5元，如该客户购买房屋，获得15%的佣金分成。'],
  ['房增验真立得5元&享15%分成', '说明： 「在Domvio」 app内进行房源上传，验证成功后立得5元，如该房源成交，获得15%的佣金分成。'],
  [
    '再招募全民永久享5%分成',
    '说明: 新老用户均可在Domvioapp内进行全民招募，满足成都定位，电话号为首次注册的用户即可获取招募奖励，且后续招募人永久获得被招募人房源成交的5%的佣金分成。',
  ],
] as const

export const terms = [
  '请仔细阅读活动内容中对应的说明',
  '活动全程公开透明，可在活动记录中查询明细',
  '自领取红包日起，七日内未提现，视为放弃奖励，奖励金额失效。',
  '活动中获取的有效奖励，均可在Domvioapp内进行提现',
  '活动为推广拉新类，在活动中出现刷量（大量同IP，大量规律性注册时间等），虚假信息，视为违反本活动规则，奖励无效，且平台将做永久拉黑处理',
  '活动时间、活动内容和活动规则的最终解释权归平台所有',
]

/** A background, and the place of the QR code on it, in the units of that picture. */
export interface PosterDesign {
  picture: string
  width: number
  height: number
  /**
   * Drawn at another size, all three numbers scale with the picture: at half size, 18, 2312 and
   * 205 become 9, 1156 and 102.5.
   */
  code: { x: number; y: number; size: number }
}

/**
 * No slash is put in between, so `fileServer` has to end with one. The constants below call this
 * while the module loads, so the setting must be there by then.
 */
const pictureAt = (name: string) => `${settings.fileServer}static/pellow/${name}.png`

export const posters: PosterDesign[] = [
  { picture: pictureAt('poster-1'), width: 750, height: 2536, code: { x: 18, y: 2312, size: 205 } },
  { picture: pictureAt('poster-2'), width: 750, height: 2415, code: { x: 272, y: 2088, size: 205 } },
  { picture: pictureAt('poster-3'), width: 750, height: 2415, code: { x: 529, y: 2200, size: 205 } },
]
export const shareCard: PosterDesign = { picture: pictureAt('share-card'), width: 450, height: 360, code: { x: 245, y: 155, size: 190 } }
export const shareCover = pictureAt('share-cover')

/** The three turned round, so that the one at `place` stands in the middle. */
export const turnedTo = <T>(three: T[], place: number): T[] => three.map((_, index) => three[(index + place + 2) % 3]!)
