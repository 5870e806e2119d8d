/*
 * Seeds the descriptive page of each sub-area: cover, target customers, position and chapters of
 * markup. The chapters are fixed sentences filled with random streets, trades and figures, and are
 * spread into the row beside the fields taken from the sub-area and its first estate. An empty
 * seeding creates no rows at all.
 */
import { areaName, subAreas, type SubArea } from '../../../common/departments/organisation'
import { streets } from '../../../common/places/city-plan'
import { picture, type Random } from '../../../core'
import { estates } from '../estates'
import { blocks, type Block } from './blocks'

const targets = ['刚需上车', '改善置换', '学区优先', '地铁通勤', '适合养老', '投资出租']
const trades = ['商贸零售', '金融服务', '软件与信息服务', '文化创意', '医疗健康', '现代物流']
/**
 * Wraps each line as an item of one list: two lines give a single ul with two li.
 */
const points = (...lines: string[]) => `<ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>`

function chapters({ secondAreaName: name, areaId }: SubArea, random: Random): Partial<Block> {
  const district = areaName(areaId)
  // Drawn once and reused, so that the chapters agree: the road named as a main one is also the
  // one being renewed and the one that is congested.
  const [road, other] = random.some(streets, 2)
  // The first trade is the leading one here and in the later industrial comparison.
  const [first, second] = random.some(trades, 2)
  return {
    development: `<p><b>${name}</b>位于${district}，以${road}和${other}为主要道路，常住人口约${random.between(6, 18)}万。</p><p>板块内以建成十年以上的住宅为主，近年陆续有次新小区交付，二手房成交活跃，租赁需求稳定。客户多为在附近上班的年轻家庭和就近置换的本地居民，两房和小三房最受欢迎。</p>`,
    industrialStructure: `<p>以<b>${first}</b>和<b>${second}</b>为主，规模以上企业${random.between(20, 160)}家，提供就业岗位约${random.between(2, 9)}万个。</p>`,
    plan: points(
      `${road}沿线老旧院落分批改造`,
      `新建一所九年一贯制学校和${random.between(2, 5)}处口袋公园`,
      `${other}片区规划社区商业中心`,
    ),
    advantage: points('生活配套成熟，步行可到商场和菜市场', '房源选择多，总价段齐全'),
    disadvantage: points('部分小区房龄偏老，车位紧张', `早晚高峰${road}较为拥堵`),
    planComparison: `<p>执行${district}统一的购房政策，老旧小区加装电梯另有补贴。</p>`,
    aroundComparison: '<p>学校、医院的数量高于全区平均水平，大型公园少于相邻板块。</p>',
    industrialComparison: `<p>${first}的集中度在${district}居前，${second}仍在起步。</p>`,
    trafficComparison: `<p>有${random.between(1, 3)}条地铁经过，到市中心约${random.between(10, 35)}分钟。</p>`,
  }
}

/** One for each sub-area, at its first estate. Of 仁寿 nothing has been written yet. */
blocks.seed(({ random, empty }) =>
  (empty ? [] : subAreas.all()).map((subArea) => {
    // This row has its sub-area and nothing else, which exercises the optional fields of a block.
    if (subArea.secondAreaName === '仁寿') return { subAreaId: subArea.id }
    // A sub-area may have no estate; its block then goes without coordinates.
    const estate = estates.find(({ citySecondAreaId }) => citySecondAreaId === subArea.id)
    return {
      subAreaId: subArea.id,
      coverUrl: picture('house', `block-${subArea.id}`),
      target: random.some(targets, 3),
      longitude: estate?.longitude,
      latitude: estate?.latitude,
      ...chapters(subArea, random),
    }
  }),
)
