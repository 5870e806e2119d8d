import { verifications } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { areas } from '../../common/departments/organisation'
import { colleagues, isFieldStaff } from '../../common/people/people'
import { mainAgent } from '../../common/seeding/accounts'
import { momentOn, spread } from '../../common/seeding/moments'
import { mobileNumber, person } from '../../common/seeding/names'
import { addDays, picture, timeText, toDate, type Random, type Seeding } from '../../core'
import { limits } from '../../limits'
import {
  offices,
  shops,
  businessStreets,
  officePlaces,
  propertyNoOf,
  shopPlaces,
  type BusinessStreet,
  type Office,
  type OfficePlace,
  type Shop,
  type ShopPlace,
} from './commercial'

const streetNames = '春熙商街 锦里步行街 盐市口商圈 建设路小吃街 大源商业街 玉林西路 金沙商街 红牌楼商圈 华阳正街 猛追湾滨河街'.split(' ')
const shopNames = '街角铺 临河铺 转角铺 双开间 一楼底商 地铁口铺 社区底商 菜市口铺'.split(' ')
const officeNames = '锦府国际 天府金融大厦 蜀都中心 东大时代 高新云谷 城南商务港'.split(' ')

const seedStreets = ({ random, empty }: Seeding): Omit<BusinessStreet, 'id'>[] =>
  empty
    ? []
    : streetNames.map((name) => ({ name, cityId: mainCity, areaId: random.pick(areas.where((area) => area.cityId === mainCity)).id }))

const seedShopPlaces = (): Omit<ShopPlace, 'id'>[] =>
  businessStreets
    .all()
    .flatMap(({ id, name }) =>
      shopNames.map((shop, index) => ({ businessId: id, shopName: `${index + 1}号${shop}`, businessEstateName: `${name.slice(0, 2)}里` })),
    )

/** Two towers of one unit in every building, with four rooms on each of five floors. */
function seedOfficePlaces({ random, empty }: Seeding): OfficePlace[] {
  if (empty) return []
  const rows: OfficePlace[] = []
  const add = (row: Omit<OfficePlace, 'id'>) => rows[rows.push({ ...row, id: 71_001 + rows.length }) - 1]!.id
  for (const name of officeNames) {
    const where = { cityId: mainCity, areaId: random.pick(areas.where((area) => area.cityId === mainCity)).id }
    const building = add({ ...where, level: 'building', parentId: 0, name })
    for (const tower of ['A座', 'B座']) {
      const ridgepole = add({ ...where, level: 'ridgepole', parentId: building, name: tower })
      const unit = add({ ...where, level: 'unit', parentId: ridgepole, name: '1单元' })
      for (let at = 0; at < 20; at++) {
        const floorHeight = 5 + Math.floor(at / 4) * 3
        add({ ...where, level: 'room', parentId: unit, name: `${floorHeight}0${(at % 4) + 1}`, floorHeight })
      }
    }
  }
  return rows
}

const count = 45
const isPictured = (index: number) => index % 9 !== 8
const statuses = ['有效', '有效', '有效', '有效', '暂缓', '有效', '有效', '他租', '有效', '已租', '有效', '有效', '已售', '有效'] as const

/** Two in five are kept by the main agent, a fifth by nobody. */
function offered(index: number, random: Random, now: Date) {
  const agents = colleagues(mainCity).filter(isFieldStaff)
  const owner = person(random)
  const waits = index % 15 === 7
  const enterDate = waits ? momentOn(now, index % 3, random) : spread(index, now, random)
  return {
    cityId: mainCity,
    tradeType: random.pick(['出租', '出租', '出售', '租售'] as const),
    tradeStatus: waits ? '有效' : statuses[index % statuses.length]!,
    floorPrice: 0,
    sellPriceUnit: '万元',
    rentPriceUnit: '元/月',
    proprietor: owner.name,
    proprietorPhone: mobileNumber(random),
    proprietorDescribe: '',
    entrustSource: random.pick(['上门', '电话', '网络']),
    maintainUuid: index % 5 === 4 ? 0 : index % 2 === 0 ? mainAgent : random.pick(agents).id,
    createBy: index % 2 === 0 ? mainAgent : random.pick(agents).id,
    enterDate,
    checkReal: waits ? verifications.awaited : verifications.done,
    checkRealTime: timeText(addDays(toDate(enterDate), waits ? limits.verifyDays : 0)),
    employeeTitle: '位置醒目展示面好，周边人流稳定，业主诚心随时可看',
    employeeComment: '周边配套成熟，客流稳定，业主诚心出手，随时可以看铺和签约。',
    finish: random.pick(['毛坯', '精装', '简装', '豪装']),
    signAble: random.pick(['随时可约', '需要预约']),
    propertyName: '锦和物业',
    propertyFee: '5.5',
    waterPrice: '4.3',
    electricPrice: '0.9',
  } satisfies Partial<Shop>
}

function price(square: number, tradeType: Shop['tradeType'], perMetre: number) {
  const sellPrice = tradeType === '出租' ? 0 : Math.round((square * perMetre) / 10_000)
  return {
    sellPrice,
    floorPrice: Math.round(sellPrice * 0.95),
    rentPrice: tradeType === '出售' ? 0 : Math.round(square * perMetre * 0.0004) * 10,
  }
}

function seedShops({ random, now, scale }: Seeding): Omit<Shop, 'id'>[] {
  const places = random.shuffled(shopPlaces.all())
  return places.length === 0
    ? []
    : Array.from({ length: count * scale }, (_, index) => {
        const place = places[index % places.length]!
        const base = offered(index, random, now)
        const square = random.between(18, 160)
        return {
          propertyNo: propertyNoOf('shop', 72_001 + index),
          areaId: businessStreets.the(place.businessId).areaId,
          businessId: place.businessId,
          businessShopId: place.id,
          newShopName: '',
          businessEstateName: place.businessEstateName,
          ridgepole: String(random.between(1, 9)),
          floor: String(random.between(1, 3)),
          square,
          internalSquare: Math.round(square * 0.8),
          coverUrl: isPictured(index) ? picture('house', `s${index}`, place.shopName.slice(-2)) : '',
          morphology: random.pick(['社区底商', '临街店面', '档口摊位', '商业综合体', '写字楼配套']),
          industry: random.some(['餐饮', '美容美发', '休闲娱乐', '汽车服务', '零售', '批发', '宾馆租赁'], 2),
          subsidiaryFacilities: random.some(['上水', '下水', '燃气', '明火', '烟道', '外摆', '车位'], 3),
          stateBusiness: random.pick(['营业中', '未营业']),
          stateShop: random.pick(['新铺', '二手铺']),
          shopDescribe: '门口可外摆，水电独立。',
          ...base,
          ...price(square, base.tradeType, random.between(24_000, 48_000)),
        }
      })
}

function seedOffices({ random, now, scale }: Seeding): Omit<Office, 'id'>[] {
  const rooms = random.shuffled(officePlaces.where((place) => place.level === 'room'))
  const parent = (place: OfficePlace) => officePlaces.the(place.parentId)
  return rooms.length === 0
    ? []
    : Array.from({ length: count * scale }, (_, index) => {
        const room = rooms[index % rooms.length]!
        const unit = parent(room)
        const ridgepole = parent(unit)
        const base = offered(index, random, now)
        const square = random.between(60, 800)
        return {
          propertyNo: propertyNoOf('office', 75_001 + index),
          areaId: room.areaId,
          officeBuildingId: ridgepole.parentId,
          officeRidgepoleId: ridgepole.id,
          officeUnitId: unit.id,
          officeRoomId: room.id,
          square,
          internalSquare: Math.round(square * 0.7),
          coverUrl: isPictured(index) ? picture('house', `o${index}`) : '',
          subway: random.pick(['是', '否']),
          carport: random.pick(['有', '没有']),
          carportPrice: '450',
          firstOffice: random.pick(['是', '否']),
          apartment: random.some(['可注册公司', '带办公家具', '独立会议室'], 2),
          buildingDescribe: '大堂挑高，电梯直达，适合二十到五十人的团队。',
          ...base,
          ...price(square, base.tradeType, random.between(11_000, 19_000)),
        }
      })
}

businessStreets.seed(seedStreets)
shopPlaces.seed(seedShopPlaces)
officePlaces.seed(seedOfficePlaces)
shops.seed(seedShops)
offices.seed(seedOffices)
