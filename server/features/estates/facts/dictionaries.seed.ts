import { subAreas } from '../../../common/departments/organisation'
import { streets } from '../../../common/places/city-plan'
import type { Random, Seeding } from '../../../core'
import { communities } from './communities'
import { developers, propertyCompanies } from './companies'

const office = (random: Random) => ({
  location: `${random.pick(streets)}${random.between(1, 200)}号`,
  phoneNumber: `0288${random.between(1_000_000, 9_999_999)}`,
})

const named =
  (names: string) =>
  ({ random, empty }: Seeding) =>
    empty ? [] : names.split(' ').map((name) => ({ name, ...office(random), status: 1 }))

propertyCompanies.seed(
  named('锦和物业 安居物业服务 府城物业 青竹物业 乐邻物业 芙蓉管家 浣溪物业 蓉安物业 望江服务 西岭物业 锦官家物业 沙河物业'),
)
developers.seed(named('蜀锦置业 天府安居集团 锦江城建 沙河地产 西岭置地 云顶开发 青羊城投 浣花置业 锦官建设 望江实业 芙蓉地产 府河开发'))

communities.seed(({ random, empty }) =>
  empty ? [] : subAreas.all().map(({ areaId, secondAreaName }) => ({ areaId, name: `${secondAreaName}社区`, ...office(random) })),
)
