/*
 * Fills the tables of this feature with sample data for listings whose status is beyond the
 * inspection step. Function rooms come first, because the inspections and the losses look them up
 * by name. An inspection gets its walk-through facts at once, and its pricing, answers and repair
 * plan only if the listing is past the step that yields each. Furniture and losses then hang on
 * the same listings by houseId, while the notes at the end belong to open days, whatever their
 * listing's status.
 */
import {
  inspectionAnswers,
  lossLevels,
  ownerGenders,
  pieceFates,
  pieceKinds,
  roomMarks,
  titleAnswers,
} from '../../../src/api/codes/inspection'
import { historyKinds, serviceSteps } from '../../../src/api/codes/listings'
import { landlordsOf, listings, type HouseListing } from '../../common/records/listings'
import { accountIds } from '../../common/seeding/accounts'
import { later } from '../../common/seeding/moments'
import { genderOf } from '../../common/seeding/names'
import { dayText, picture, type Random, type Seeding } from '../../core'
import { estates } from '../estates/estates'
import { houseRecords, openDays } from '../listing/listing-records'
import { placeOf } from '../listing/listing.view'
import { functionRooms, furniture, houseLosses, inspections, type Inspection } from './inspections'
import { pricingFrom } from './pricing'
import { questions } from './questions'
import { itemsOf, repairCompanies } from './repairs'

// These names are keys for the code below: one missing here drops silently out of an inspection's
// rooms, but makes the lookup for a loss fail.
functionRooms.seed(() => '客厅 餐厅 主卧 次卧 书房 厨房 卫生间 阳台 玄关 储物间'.split(' ').map((name) => ({ name, employeeId: 0 })))

/**
 * Strictly greater: a listing still standing at a step has not finished it, since finishStep
 * raises the status only when the step's work is saved.
 */
const isPast = (listing: HouseListing, step: keyof typeof serviceSteps) => listing.processStatus > serviceSteps[step]
const inspected = () => listings.where((listing) => isPast(listing, 'inspection'))

/** The listings that somebody can log in to look after have long lists; of the others one entry tells enough. */
const isInSight = ({ employeeUuid, tradeType }: HouseListing) => tradeType !== '出租' && accountIds.some((id) => id === employeeUuid)

/**
 * The month's 0 is literal, so the draw must stay a single digit. With now in 2025 and draws of 6
 * and 4 this gives 2019-04, to which callers append a day.
 */
const yearsAgo = (now: Date, random: Random) => `${now.getFullYear() - random.between(2, 9)}-0${random.between(1, 9)}`
const usualRooms = ['客厅', '主卧', '厨房', '卫生间', '阳台']

function walkedThrough(listing: HouseListing, { random, now }: Seeding): Partial<Inspection> {
  // The last landlord is the current one, as enterOwner in owner.ts puts whoever was saved last at
  // the end. A listing without any landlord would make the seed fail here.
  const landlord = landlordsOf(listing.houseId).at(-1)!
  const { estateName, ridgepole, unitName, roomNumber } = placeOf(listing)
  // Days start at 10 to need no padding and stop at 28 to exist in every month.
  const birthday = `${random.between(1958, 1994)}-0${random.between(1, 9)}-${random.between(10, 28)}`
  const facts = {
    certificateNumber: `川（${random.between(2016, 2024)}）不动产权第${random.between(1_000_000, 9_999_999)}号`,
    obligee: landlord.landlordName,
    location: estateName + ridgepole + unitName + roomNumber,
    usage: '住宅',
    buildingArea: String(listing.square),
  }
  // The title has no certificateId, so its facts are carried inline. A listing without a mortgage
  // text counts as having no loan. The shared area is what the gross area has beyond the internal
  // one: 98.5 and 80.2 give "18.3".
  return {
    titles: [{ facts, investigation: { id: 1, url: picture('paper', listing.id, '产调') } }],
    loan: listing.mortgage?.endsWith('次抵押') ? titleAnswers.yes : titleAnswers.no,
    owner: {
      landlordId: landlord.id,
      career: random.pick(['教师', '工程师', '个体经营', '会计']),
      gender: genderOf(landlord.landlordName) === '男' ? ownerGenders.man : ownerGenders.woman,
      birthday,
    },
    physical: {
      trafficVolume: random.pick(['无', '无', '无', '高速']),
      chemicalIndustry: random.pick(['无', '无', '无', '加油站']),
      radiation: '无',
      psychology: '无',
      site: estates.the(listing.estateId).site,
      houseType: '钢混结构',
      buyTime: `${yearsAgo(now, random)}-18`.replaceAll('-', '/'),
      sharedArea: (listing.square - listing.internalSquare).toFixed(1),
      floorHeight: listing.floor,
      elevator: 2,
      advantage: random.pick(['配套成熟，步行可到地铁', '紧邻公园，学校多']),
      inferiority: random.pick(['车位紧张', '次卧偏小', '楼龄较长']),
      death: inspectionAnswers.no,
      fire: inspectionAnswers.no,
      explosion: inspectionAnswers.no,
    },
    decorationTime: `${yearsAgo(now, random)}-01`,
    rooms: functionRooms.where(({ name }) => usualRooms.includes(name)).map(({ id }) => ({ id, target: roomMarks.there })),
  }
}

/** The place of the options that come to a level. */
const optionFor = { A级: 0, B级: 1, '': 1, C级: 2 }

inspections.seed((seeding) =>
  inspected().map((listing) => {
    const { id, sellPrice, square, level, houseChangeRatio = 0 } = listing
    const { random } = seeding
    // The ratio is a percentage of the deal total, so the asking price is divided, not reduced:
    // 210 with a ratio of 5 gives 200. Rounding to whole 万元 can shift the ratio that pricingFrom
    // works out again: 200 with 3 gives 194, hence 3.09.
    const dealTotal = Math.round(sellPrice / (1 + houseChangeRatio / 100))
    // The company is picked once per call, before its items, which keeps a plan within one
    // company.
    const repairs = () => random.some(itemsOf(random.pick(repairCompanies.all()).id), 2)
    // Spreading false adds nothing, so a part whose step is not yet past stays absent instead of
    // being empty. Every question needs at least three options, because a listing of C级 takes the
    // one at index 2.
    return {
      houseId: id,
      ...walkedThrough(listing, seeding),
      ...(isPast(listing, 'pricing') && sellPrice > 0 && { pricing: pricingFrom(sellPrice, dealTotal, square) }),
      ...(isPast(listing, 'grading') && { answers: questions.map(({ options }) => options[optionFor[level]]!.id) }),
      ...(isPast(listing, 'beautification') && { plan: repairs().map((item) => ({ itemId: item.id, times: random.between(1, 6) })) }),
    }
  }),
)

/**
 * Both this and the brands are indexed by each value of pieceKinds, so a new kind needs an entry
 * in both.
 */
const pieces = {
  [pieceKinds.furniture]: ['沙发', '餐桌', '双人床', '衣柜', '书桌'],
  [pieceKinds.appliance]: ['空调', '冰箱', '洗衣机', '电视', '热水器'],
}
const brands = { [pieceKinds.furniture]: ['木与家', '栖居', '原森'], [pieceKinds.appliance]: ['清风', '蓝鲸', '星辰'] }

furniture.seed(({ random, now }) =>
  inspected().flatMap((listing) =>
    Object.values(pieceKinds).flatMap((type) => {
      // Drawn once per listing and kind, so that pieces of one kind share their time of entry.
      const creatTime = later(listing.createTime, now, random, 5)
      // Only the second piece is marked as taken away, so a listing with a single piece of a kind
      // keeps it.
      return random.some(pieces[type], isInSight(listing) ? 3 : 1).map((name, index) => ({
        houseId: listing.id,
        type,
        name,
        brand: random.pick(brands[type]),
        count: random.between(1, 2),
        isRetention: index === 1 ? pieceFates.takenAway : pieceFates.stays,
        getTime: `${yearsAgo(now, random)}-01 23:59:59`,
        photos: isInSight(listing) ? [{ id: 1, url: picture('room', `${listing.id}-${type}${index}`, name) }] : [],
        creatTime,
      }))
    }),
  ),
)

/**
 * The room must be one of the seeded function room names, as the id is found through it.
 */
const faults: [room: string, des: string, position: string, suggestion: string][] = [
  ['客厅', '墙顶地/墙面开裂', '东/上', '铲除后重新批灰刷漆'],
  ['客厅', '水电/插座开关松动', '左下', '更换面板并紧固'],
  ['主卧', '墙顶地/地板起翘、异响', '南', '局部更换地板'],
  ['厨房', '厨卫/橱柜受潮', '右下', '检修水管，更换柜体底板'],
  ['卫生间', '厨卫/马桶漏水', '西北', '更换水件，重新打胶'],
  ['卫生间', '墙顶地/瓷砖空鼓', '北', '更换空鼓瓷砖'],
]

houseLosses.seed(({ random }) =>
  inspected().flatMap((listing) =>
    random.some(faults, isInSight(listing) ? 5 : 1).map(([room, des, position, suggestion], index) => ({
      houseId: listing.id,
      functionRoomId: functionRooms.find(({ name }) => name === room)!.id,
      des,
      problemDescription: des,
      position,
      suggestion,
      loss: random.pick(Object.values(lossLevels)),
      photos: [{ id: 1, url: picture('room', `${listing.id}-l${index}`, room) }],
    })),
  ),
)

/** The maintainer has noted how he prepared each open day. */
houseRecords.seedMore('inspection', ({ now, random }) =>
  openDays.all().map(({ id, houseId, lookTime }) => {
    const { employeeUuid, createBy, createTime } = listings.the(houseId)
    // Dates are compared as text. An open day of 2024-05-03 sorts before a createTime of
    // 2024-05-03 08:00:00, being its prefix, so a listing created that same day takes the other
    // branch, as does an open day of today or later.
    return {
      houseId,
      openHouseId: id,
      type: historyKinds.openHouse,
      employeeId: employeeUuid || createBy,
      createTime: lookTime < dayText(now) && lookTime > createTime ? `${lookTime} 09:30:00` : later(createTime, now, random),
      houseRecord: random.pick(['已和业主确认开放时间，提前半小时开门通风。', '展架和户型图已备好，邀约了三组客户。']),
      url: JSON.stringify([picture('room', `${id}-f`, '客厅')]),
    }
  }),
)
