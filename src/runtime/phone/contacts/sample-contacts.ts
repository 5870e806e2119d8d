const names = [
  '艾文静 白雪松 曹丽华 陈嘉禾 陈思远 邓一鸣 杜晓彤 方启明 冯雅琴 高子涵 郭建平 韩雨桐 何志强 胡梦洁 黄立新 江晚晴 孔繁星 李慕白 林书瑶',
  '刘长安 罗静怡 马致远 倪秋萍 欧阳雪 彭向东 秦可欣 任天翔 单文博 孙悦宁 唐诗涵 王景行 吴思齐 谢安然 杨帆 曾小满 张若楠 赵明轩 Amy 4S店小周',
].flatMap((line) => line.split(' '))

const numberOf = (place: number) => `1369000${String(1001 + place * 37)}`

/** The address book of a browser that has none, beside the practice server. Some contacts have two numbers, one has no name. */
export const sampleContacts = [...names, ''].map((name, index) => ({
  name: [name],
  tel: index % 12 === 3 ? [numberOf(index), numberOf(index + 100)] : [numberOf(index)],
}))
