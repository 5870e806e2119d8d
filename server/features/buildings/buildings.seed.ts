/*
 * Fills the tables of buildings, units, house types, rooms, evidence photos and VR tasks with
 * example data that fits together. The estates are the root: buildings are made from them, units
 * from the buildings, rooms from the units. The shape of a building is not stored but worked out
 * again by `shapeOf` wherever it is needed, so that floors, units and rooms agree. A seeder reads
 * the tables above its own, which must therefore be filled by then.
 */
import { vrCompany, vrTaskStates } from '../../../src/api/codes/viewings'
import { vrTasks } from '../../common/records/keys'
import { listingsOfRoom } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { momentOn } from '../../common/seeding/moments'
import { picture, type Seeding } from '../../core'
import {
  rooms,
  estates,
  houseModels,
  houseModelsOf,
  ridgepoles,
  units,
  type BuildingUnit,
  type DictionaryHouse,
  type HouseModel,
  type Ridgepole,
} from '../estates/estates'
import { squareMetrePrice } from '../estates/estates.seed'
import { evidencePhotos } from './evidence'

/** What a building can look like. The walk-ups have no lift. */
const shapes = [
  { floors: 7, perFloor: 2, units: 2, towerType: '多层' },
  { floors: 11, perFloor: 3, units: 1, towerType: '小高层' },
  { floors: 18, perFloor: 2, units: 1, towerType: '高层' },
  { floors: 6, perFloor: 3, units: 2, towerType: '多层' },
  { floors: 16, perFloor: 2, units: 1, towerType: '高层' },
] as const
/**
 * The same building gets the same shape in every seeder. Building '2' of estate 15001 gives 15003
 * % 5 = 3: six floors, three rooms on each, two units. The name must be a number, or the index is
 * NaN.
 */
const shapeOf = ({ estateId, ridgepole }: Pick<Ridgepole, 'estateId' | 'ridgepole'>) =>
  shapes[(estateId + Number(ridgepole)) % shapes.length]!

/** Rooms, halls, baths, balconies and the smallest and largest area that go together. */
const layouts = [
  [3, 2, 2, 1, 98, 128],
  [2, 1, 1, 1, 62, 84],
  [1, 1, 1, 1, 38, 55],
  [3, 2, 1, 1, 86, 105],
  [4, 2, 2, 2, 130, 168],
  [2, 2, 1, 1, 76, 92],
  [3, 2, 2, 2, 105, 135],
  [5, 2, 3, 2, 185, 240],
  [1, 1, 1, 0, 32, 46],
  [4, 2, 3, 1, 142, 175],
  [2, 1, 1, 0, 58, 75],
  [6, 3, 4, 3, 255, 330],
] as const

/** The last building of every sixth estate is still to be completed. */
const lacksFacts = (estate: number, building: number) => estate % 6 === 3 && building === 2

/**
 * The first 40 estates get three buildings, the others two. `lacksFacts` takes the index of the
 * estate and not its id, and leaves the hot water price of such a building empty.
 */
function seedRidgepoles({ random }: Seeding): Omit<Ridgepole, 'id'>[] {
  return estates.all().flatMap((estate, index) =>
    Array.from({ length: index < 40 ? 3 : 2 }, (_, number) => {
      const ridgepole = String(number + 1)
      const { floors, towerType } = shapeOf({ estateId: estate.id, ridgepole })
      // Without a build date each building draws its own year. The deal date adds one to it, 2010
      // giving `2011-06`, so the text must be a bare year.
      const year = estate.buildDate ?? String(random.between(1988, 2024))
      // The limits of 7 and 11 floors return in `seedUnits`; change them together, or a building
      // and its units will disagree.
      return {
        estateId: estate.id,
        ridgepole,
        unitName: '栋',
        status: '有效' as const,
        towerType,
        architecture: floors > 7 ? '剪力墙结构' : '砖混结构',
        architectureType: random.pick(['板楼', '板楼', '塔楼', '板塔结合']),
        architectureDate: year,
        dealHouseDate: `${Number(year) + 1}-06`,
        ridgeAlias: floors > 7 ? '是' : '否',
        cargoElevator: floors > 11 ? '是' : '否',
        heating: '否',
        heatingPrice: '',
        fuelGas: '有',
        fuelGasPrice: '2.07',
        reclaimedWater: '否',
        reclaimedWaterPrice: '',
        hotWater: '燃气热水器',
        hotWaterPrice: lacksFacts(index, number) ? '' : '28',
        purpose: estate.type.includes('公寓') ? '公寓' : '住宅',
        duration: 70,
        principal: mainAgent,
      } satisfies Omit<Ridgepole, 'id'>
    }),
  )
}

function seedUnits({ random }: Seeding): Omit<BuildingUnit, 'id'>[] {
  return ridgepoles.all().flatMap((ridge) => {
    const { id, estateId } = ridge
    const { floors, units } = shapeOf(ridge)
    // Eighteen floors get two below ground, 20 in total and two lifts; eleven get 13 and one lift;
    // six stay six, with none. `totalTier` repeats the condition of `floorDown` and has to follow
    // it.
    return Array.from({ length: units }, (_, number) => ({
      estateId,
      ridgeId: id,
      unitNumber: String(number + 1),
      unitName: '单元',
      status: '有效',
      orientation: random.pick(['南', '东南', '南北', '东']),
      floorUp: floors,
      floorDown: floors > 7 ? 2 : 0,
      totalTier: floors + (floors > 7 ? 2 : 0),
      elevator: floors > 11 ? 2 : floors > 7 ? 1 : 0,
      entranceGuard: floors > 7 ? ('有' as const) : ('无' as const),
      guestCommodity: floors > 11 ? ('是' as const) : ('否' as const),
    }))
  })
}

/** Drawn plans were never uploaded, and so have numbers below those of the files. */
const firstDrawnPlan = 899_000

function seedHouseModels({ random }: Seeding): Omit<HouseModel, 'id'>[] {
  let next = 0
  return estates.all().flatMap((estate, index) =>
    Array.from({ length: index < 30 ? 3 : 2 }, (_, number) => {
      // `next` runs on across the estates, so neighbours get different layouts. It goes up right
      // here: the first plan uses layout 0 but file number 899001.
      const [countF, countT, countW, countY, smallest, largest] = layouts[next++ % layouts.length]!
      const buildSqure = random.between(smallest, largest)
      // Of 100 square metres 18 are shared. The inner area is what remains, so the two add up to
      // the whole despite the rounding.
      const sharedArea = Math.round(buildSqure * 0.18)
      // The price is rounded to hundreds and rises by 300 with each type: 21540 gives 21500, 21800
      // and 22100.
      return {
        estateId: estate.id,
        name: `${estate.name}${'ABC'[number]}户型`,
        countF,
        countT,
        countW,
        countY,
        direction: random.pick(['南', '东南', '西南', '东', '南', '北', '西', '东北', '西北']),
        buildSqure,
        houseArea: buildSqure - sharedArea,
        sharedArea,
        freeArea: countY * 2,
        fileUrl: picture('plan', `${countF}-${countT}-${countW}`),
        fileId: firstDrawnPlan + next,
        evaluate: countF > 2 ? '动静分区，客厅连着阳台，采光通风都好。' : '布局紧凑，没有浪费的面积，适合首次置业。',
        price: Math.round(squareMetrePrice(estate) / 100 + number * 3) * 100,
        vrUrl: number === 0 && index % 2 === 0 ? picture('room', `vr${next}`) : '',
      }
    }),
  )
}

function seedRooms(): Omit<DictionaryHouse, 'id'>[] {
  // The result goes unused, but the house types have to exist before a room picks one: with an
  // empty list the remainder below is NaN and reading `id` throws.
  houseModels.all()
  return units.all().flatMap(({ id, ridgeId, estateId, floorUp }) => {
    const { perFloor } = shapeOf(ridgepoles.the(ridgeId))
    const models = houseModelsOf(estateId)
    // Counts through the unit floor by floor. With three rooms to a floor, index 7 is floor 3,
    // number 2, and so room 302.
    return Array.from({ length: floorUp * perFloor }, (_, index) => {
      const floorHeight = Math.floor(index / perFloor) + 1
      const number = (index % perFloor) + 1
      // One room in 17 gets -1 instead of a house type. For the others the type depends on number
      // and building, so rooms above one another share it.
      return {
        estateId,
        ridgeId,
        unitId: id,
        floorHeight,
        houseNumber: floorHeight * 100 + number,
        status: '有效' as const,
        houseModelId: (index + id) % 17 === 0 ? -1 : models[(number + ridgeId) % models.length]!.id,
      }
    })
  })
}

ridgepoles.seed(seedRidgepoles)
units.seed(seedUnits)
houseModels.seed(seedHouseModels)
rooms.seed(seedRooms)

/** Every other estate has photos of its buildings and units. Rooms have one in the first three, and wherever they were listed. */
evidencePhotos.seed(() => {
  const complete = new Set(
    estates
      .all()
      .slice(0, 3)
      .map(({ id }) => id),
  )
  const outside = [...ridgepoles.all(), ...units.all()].filter(({ estateId }) => estateId % 2 === 1 || complete.has(estateId))
  const inside = rooms.where(({ id, estateId }) => complete.has(estateId) || listingsOfRoom(id).length > 0)
  // The rows name their record by id alone, so the ids of buildings, units and rooms must not
  // overlap.
  return [
    ...outside.map(({ id }) => ({ recordId: id, photoUrl: picture('house', `b${id}`) })),
    ...inside.map(({ id }) => ({ recordId: id, photoUrl: picture('room', id) })),
  ]
})

/** The second house type of the first three estates waits for its photographer. */
vrTasks.seedMore('buildings', ({ random, now }) =>
  estates
    .all()
    .slice(0, 3)
    .map(({ id: estateId }, index) => ({
      houseId: 0,
      houseModelId: houseModelsOf(estateId)[1]!.id,
      estateId,
      appointEmployeeId: mainAgent,
      employeeId: 0,
      status: vrTaskStates.public,
      createTime: momentOn(now, index + 7, random),
      appointStartTime: '',
      appointEndTime: '',
      finishTime: '',
      isAccompany: vrCompany.unknown,
    })),
)
