/*
 * Draws made-up names and phone numbers from a given `Random`, and tells a gender back from a
 * name.
 */
import type { Random } from '../../core'

/**
 * One character each: `person` picks a single character, and `genderOf` cuts off exactly one to
 * get the given name.
 */
const surnames = '王李张刘陈杨黄赵周吴徐孙马胡朱郭何林罗高梁郑谢宋唐许邓冯韩曹曾彭萧蔡潘田董袁于余叶蒋杜苏魏程吕丁沈任姚卢傅钟'
const givenNames = {
  男: '建国 志强 浩然 子轩 俊杰 文博 海涛 明辉 立伟 天宇 永康 国栋 思远 鹏飞 家豪 旭东 伟 磊 勇 涛 凯 斌 毅 峰 晨 宇'.split(' '),
  女: '雨桐 思琪 晓燕 佳怡 欣怡 美玲 雅婷 春梅 海燕 静雯 梦洁 丽娟 诗涵 秀兰 若溪 嘉欣 敏 静 娜 婷 雪 倩 颖 琳 洁 蕾'.split(' '),
} as const

export type Gender = keyof typeof givenNames

/**
 * A given name that is in neither list counts as 男.
 */
export const genderOf = (name: string): Gender => (givenNames.女.includes(name.slice(1)) ? '女' : '男')

/** A person who lives in the practice data only. */
export function person(random: Random): { name: string; gender: Gender } {
  const gender = random.chance(0.5) ? '男' : '女'
  return { name: random.pick([...surnames]) + random.pick(givenNames[gender]), gender }
}

/** A mobile number that no account uses. */
export const mobileNumber = (random: Random) =>
  `13${random.pick(['5', '6', '7', '9'])}${String(random.between(0, 99_999_999)).padStart(8, '0')}`

export const flowerNames =
  '青竹 墨白 云舒 晴川 南星 知秋 沐风 清野 景行 若水 白鹿 听雨 长安 星河 半夏 松月 怀瑾 山岚 海棠 九歌 千寻 拾光 远山 初夏'.split(' ')
