/*
 * Fills the tables of property companies, developers and neighbourhood offices with invented rows,
 * or with none when an empty start is asked for. There is one office for each sub-area, named
 * after it.
 */
import { subAreas } from '../../../common/departments/organisation'
import { streets } from '../../../common/places/city-plan'
import type { Random, Seeding } from '../../../core'
import { communities } from './communities'
import { developers, propertyCompanies } from './companies'

/**
 * The number drawn has seven digits at either end of its range, so every phone number comes out
 * eleven digits long.
 */
const office = (random: Random) => ({
  location: `${random.pick(streets)}${random.between(1, 200)}号`,
  phoneNumber: `0288${random.between(1_000_000, 9_999_999)}`,
})

/**
 * Takes the names first and returns the function that the tables call with their random source.
 */
const named =
  (names: string) =>
  ({ random, empty }: Seeding) =>
    empty ? [] : names.split(' ').map((name) => ({ name, ...office(random), status: 1 }))

propertyCompanies.seed(
  named('锦和物业 安居物业服务 府城物业 青竹物业 乐邻物业 芙蓉管家 浣溪物业 蓉安物业 望江服务 西岭物业 锦官家物业 沙河物业'),
)
developers.seed(named('蜀锦置业 天府安居集团 锦江城建 沙河地产 西岭置地 云顶开发 青羊城投 浣花置业 锦官建设 望江实业 芙蓉地产 府河开发'))

/** So that neither list fits on a page. */
propertyCompanies.seedMore(
  'more',
  named('龙泉物业 天和物业 嘉邻服务 东湖物业 交子物业 麓山管家 金沙物业 桂湖物业 兴隆物业 白鹭湾服务 草堂物业'),
)
developers.seedMore('more', named('龙泉置业 交子城投 东湖地产 麓山开发 金沙置地 桂湖建设 兴隆实业 白鹭湾置业 草堂地产 岷江开发 青城置地'))

communities.seed(({ random, empty }) =>
  empty ? [] : subAreas.all().map(({ areaId, secondAreaName }) => ({ areaId, name: `${secondAreaName}社区`, ...office(random) })),
)
