/*
 * Fills the new-house tables with sample data: projects, weekly campaigns, platforms, daily
 * figures, stock and comments. Most traits of a project follow from its place in the list of names
 * by remainders, so the same place gives the same mix, grade or status, while prices, positions
 * and sizes are drawn at random. The other seeds, apart from the platforms, walk over the projects
 * already stored, so projects have to exist before them.
 */
import { advanceRules, buildingTypes, intakes, newsTypes, projectGrades, projectRoles } from '../../../src/api/codes/new-houses'
import { departmentTypes, employeeTypes } from '../../../src/api/codes/people'
import { mainCity } from '../../../src/api/codes/places'
import { areaName, areas, departments, subAreas } from '../../common/departments/organisation'
import { colleagues, isFieldStaff } from '../../common/people/people'
import { centre, streets } from '../../common/places/city-plan'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { inOfficeTime, momentOn, spread } from '../../common/seeding/moments'
import { valuesOf } from '../../common/values/values'
import { addDays, dayText, monday, picture, timeText, type Seeding } from '../../core'
import { districtPrices } from '../estates/estate-list'
import {
  newHouseComments,
  miningDiscs,
  platformDays,
  platforms,
  reportOfficerOf,
  volumes,
  buildTypes,
  newHouses,
  type MiningDisc,
  type NewHouse,
  type NewHouseComment,
  type PlatformDay,
  type Volume,
} from './new-houses'

/**
 * The order matters: the constants and remainders below refer to places in this list, so a name
 * put in the middle shifts the special cases after it.
 */
const names =
  '锦宸府 云栖天境 江语城 麓山原舍 天府云庭 青羊映月 沙河宸院 望江御景 青翠滨江 光华壹号 兴隆湖畔 南城都汇 东安阅府 凤凰里 西岭雅筑 梧桐公馆 临江上品 星野湾畔 云锦东方 府南花园 锦江听潮 蓉城印月 大源中心 芙蓉锦城 桃李巷 金沙遗韵 玉林时光 北湖新著 观澜悦府 融和天地 城南故里 瑞光里 三圣云舍 视高湖山 仁寿学府 环球公寓 高新悦座 中和里商街 华府商务中心 邛海云庭'.split(
    ' ',
  )
const { home, villa, shopVilla, apartment, shop, office } = buildingTypes
const featureLists: Record<number, string> = {
  [home]: 'residential',
  [villa]: 'villa',
  [shopVilla]: 'business',
  [apartment]: 'apartment',
  [shop]: 'store',
  [office]: 'ffice-buildings',
}
/**
 * Dealt out in turn: project 12 gets entry 12 % 10 = 2, homes with shops.
 */
const mixes: number[][] = [
  [home],
  [home],
  [home, shop],
  [apartment],
  [home, villa],
  [office, apartment],
  [home],
  [shop],
  [shopVilla, office],
  [villa],
]
const grades = [projectGrades.a, projectGrades.b, projectGrades.b, projectGrades.c, projectGrades.d, projectGrades.none]
const models = [['套二', '套三'], ['套三', '套四'], ['套一', '套二'], ['套三'], ['套四', '套五', '跃层'], ['套二', '套三', '套四']]
const pictures = ['效果图', '实景图', '样板间', '户型图', '区位图', '鸟瞰图']

/** Places in the list of names. The office's account answers the reports of 锦宸府 and of the project that asks for a region. */
const answeredByOffice = [0, 11]
/**
 * 天府云庭 has no managers at all, and therefore gets no daily figures later on.
 */
const withoutStaff = 4
/**
 * 沙河宸院 has null for both coordinates.
 */
const withoutPosition = 6
/**
 * The last name, 邛海云庭. Its remainder would give it 前五后二; it gets 前三后五 instead.
 */
const zeroFilled = 39

/**
 * Gives each of the four roles to an office employee, counting on from the project's place and the
 * role's code and wrapping round at the end of the staff.
 */
function staffOf(index: number, staff: number[]): NewHouse['mangerList'] {
  if (index === withoutStaff) return []
  const usual = [projectRoles.officer, projectRoles.manager, projectRoles.director, projectRoles.supervisor].map((type) => ({
    employeeId: staff[(index + type) % staff.length]!,
    type,
  }))
  if (!answeredByOffice.includes(index)) return usual
  // Drops only an entry that already makes the office's account the officer, so that adding it
  // below doesn't list it twice.
  const others = usual.filter(({ employeeId, type }) => employeeId !== accounts.office || type !== projectRoles.officer)
  return [...others, { employeeId: accounts.office, type: projectRoles.officer }]
}

function seedNewHouses({ random, now, empty }: Seeding): Omit<NewHouse, 'id'>[] {
  // With no projects, the seeds that walk over them have nothing to make either.
  if (empty) return []
  // Filters and maps in one go: an employee of another type yields an empty list, which `flatMap`
  // drops.
  const staff = colleagues(mainCity).flatMap((one) => (one.type === employeeTypes.office ? one.id : []))
  return names.map((name, index) => {
    // Only the last project lies in city 1; the others are in the main city.
    const cityId = index === names.length - 1 ? 1 : mainCity
    const area = random.pick(areas.where((one) => one.cityId === cityId))
    const types = mixes[index % mixes.length]!
    const minSquare = types.includes(apartment) ? random.between(32, 45) : random.between(68, 110)
    // Places 7, 16, 25 and 34 are not yet open, and 9, 22 and 35 are sold out. The status steers
    // other fields: an unopened project gets a sale date 10 to 90 days ahead, the others one in
    // the past, and a sold-out project is closed for reports.
    const status = index % 9 === 7 ? '未开盘' : index % 13 === 9 ? '售罄' : '在售'
    // General features plus those of each building type in the mix; two to five of them become the
    // project's tags.
    const features = [...valuesOf('building_features'), ...types.flatMap((type) => valuesOf(featureLists[type]!))]
    return {
      name,
      cityId,
      areaId: area.id,
      citySecondAreaId: random.pick(subAreas.where((one) => one.areaId === area.id)).id,
      address: `${area.areaName}${random.pick(streets)}${random.between(1, 200)}号`,
      longitude: Number((centre.longitude + (random.next() - 0.5) * 0.06).toFixed(6)),
      latitude: Number((centre.latitude + (random.next() - 0.5) * 0.05).toFixed(6)),
      price: Math.round(((districtPrices[area.areaName] ?? 10_000) * (1 + random.next() * 0.4)) / 100) * 100,
      minSquare,
      maxSquare: minSquare + random.between(20, 90),
      grade: grades[index % grades.length]!,
      status,
      enable: status === '售罄' || index % 10 === 8 ? intakes.closed : intakes.open,
      sellDate: dayText(addDays(now, status === '未开盘' ? random.between(10, 90) : -random.between(20, 900))),
      decoration: index % 3 ? '精装房' : '清水房',
      houseModel: models[index % models.length]!,
      buildTypes: types,
      characteristicTag: random.some(features, random.between(2, 5)).map((one) => one.value),
      platformType: index % 4 === 0 ? '独家' : '',
      commissionPoint: `${(random.between(15, 40) / 10).toFixed(1)}%`,
      reportPhoneRule: index === zeroFilled ? '前三后五' : ['前三后四', '前三后五', '', '前三后六', '前五后二'][index % 5]!,
      advanceReportChecked: random.pick([30, 60, 120]),
      turnReportChecked: index % 4 === 2 ? advanceRules.off : advanceRules.on,
      reportRule: '提前报备，报备成功后带客户到访，保护期三十天。',
      visitRule: '到访前联系驻场，签到后由置业顾问接待。',
      notice: '请提醒客户携带身份证。',
      coverImageUrl: picture('house', `n${index}`, name),
      imageList: pictures.map((categoryCnName, at) => ({
        categoryCnName,
        url: categoryCnName === '户型图' ? picture('plan', '3-2-2') : picture(at === 2 ? 'room' : 'house', `n${index}-${at}`),
      })),
      mangerList: staffOf(index, staff),
      ...(index === withoutPosition && { longitude: null, latitude: null }),
    }
  })
}

/** One campaign this week, and one in every week before. */
function seedMiningDiscs({ random, now }: Seeding): Omit<MiningDisc, 'id'>[] {
  const stores = departments.where((one) => one.deptType === departmentTypes.store && one.cityId === mainCity)
  const agents = colleagues(mainCity).filter(isFieldStaff)
  const projects = newHouses.where((one) => one.cityId === mainCity)
  // The place in the list doubles as the number of weeks to go back, so each campaign has its own
  // project and its own week.
  return projects.slice(0, 25).map(({ id, name }, weeks) => {
    // Place 0 starts this Monday, place 3 starts 21 days before it.
    const start = addDays(monday(now), -7 * weeks)
    const end = addDays(start, 6)
    // Without this the window would not cover the whole of the seventh day.
    end.setHours(23, 59, 59)
    // The current campaign starts with no check-ins. Past ones have the main agent first, and he
    // is filtered out of the random eight so that he doesn't check in twice.
    const visitors = weeks
      ? [
          mainAgent,
          ...random
            .some(
              agents.map((one) => one.id),
              8,
            )
            .filter((one) => one !== mainAgent),
        ]
      : []
    return {
      newHouseId: id,
      startTime: timeText(start),
      endTime: timeText(end),
      range: 5000,
      deptIds: stores.map((one) => one.id),
      articleTime: timeText(start),
      shortEssayFirst: `今天带大家看看${name}：出门就是商圈，样板间已经开放，想看户型的朋友私信我。`,
      checkIns: visitors.map((employeeId) => ({
        employeeId,
        time: timeText(inOfficeTime(start, random.between(0, 6 * 12 * 60))),
      })),
    }
  })
}

const platformNames = ['经纪人渠道', '自然到访', '线上平台', '老带新']

/**
 * Platforms belong to one city, so the two names that city 1 shares with the main city are
 * separate rows.
 */
const seedPlatforms = () => [
  ...platformNames.map((name) => ({ cityId: mainCity, name })),
  ...platformNames.slice(0, 2).map((name) => ({ cityId: 1, name })),
]

/** The first ten projects and the one in 西昌 enter their figures; but for the last in 成都, today's are still open. */
function seedPlatformDays({ random, now }: Seeding): Omit<PlatformDay, 'id'>[] {
  // Projects without managers are left out, because each row is signed by the project's report
  // officer.
  const projects = newHouses.all().filter((one, index) => (index < 10 || one.cityId === 1) && one.mangerList.length > 0)
  // This project's 45 days run from today back to 44 days ago; those of the others run from
  // yesterday to 45 days ago.
  const early = projects.findLast(({ cityId }) => cityId === mainCity)
  return projects.flatMap((project) =>
    Array.from({ length: 45 }, (_, ago) => (project === early ? ago : ago + 1)).flatMap((ago) =>
      platforms
        .where((one) => one.cityId === project.cityId)
        .map((platform) => {
          // Deals are at most a fifth of the visits, rounded down: 14 visits allow up to 2 deals,
          // 4 visits none.
          const visitCount = random.between(0, 14)
          return {
            newHouseId: project.id,
            newHousePlatformId: platform.id,
            employeeId: reportOfficerOf(project)!,
            date: dayText(addDays(now, -ago)),
            visitCount,
            dealCount: random.between(0, Math.floor(visitCount / 5)),
            submitTime: momentOn(now, ago, random),
          }
        }),
    ),
  )
}

/**
 * Makes one row for each building type in a project's mix.
 */
function seedVolumes({ random }: Seeding): Omit<Volume, 'id'>[] {
  return newHouses.all().flatMap(({ id, buildTypes: types, price, minSquare }) =>
    types.map((type) => {
      const total = random.between(80, 1200)
      // At most half of the total is left, and of that no more than 120 are on sale. The value
      // follows from what is left: 100 units of 80 square metres at 15,000 come to 1.2.
      const left = random.between(0, Math.round(total / 2))
      return {
        newHouseId: id,
        type: buildTypes[type]!,
        total,
        onSale: Math.min(left, 120),
        left,
        averge: price,
        value: Number(((left * price * minSquare) / 1e8).toFixed(2)),
      }
    }),
  )
}

const everyNews = Object.values(newsTypes)

/**
 * The first project gets 25 comments and the others 4. The types take turns, and the first of
 * every three comments has a picture.
 */
function seedComments({ random, now }: Seeding): Omit<NewHouseComment, 'id'>[] {
  const authors = colleagues(mainCity).filter((one) => one.type !== employeeTypes.generalManager)
  return newHouses.all().flatMap(({ id, name, areaId }, project) =>
    Array.from({ length: project === 0 ? 25 : 4 }, (_, index) => ({
      newHouseId: id,
      employeeId: random.pick(authors).id,
      type: everyNews[index % everyNews.length]!,
      comment: random.pick([
        `${name}本周加推一栋，${areaName(areaId)}客户可以优先约看。`,
        '样板间已开放，周末到访有礼。',
        '佣金政策不变，成交奖延长到月底。',
      ]),
      fileList: index % 3 ? [] : [picture('house', `c${id}-${index}`)],
      createTime: spread(index, now, random),
    })),
  )
}

// Projects and platforms are registered ahead of the seeds that read them.
newHouses.seed(seedNewHouses)
miningDiscs.seed(seedMiningDiscs)
platforms.seed(seedPlatforms)
platformDays.seed(seedPlatformDays)
volumes.seed(seedVolumes)
newHouseComments.seed(seedComments)
