/*
 * Fills the listings with sample data that covers a set of prepared cases. Shuffled rooms are
 * paired with the entries of `block`, which repeat round after round; the round number decides
 * which special states apply, so that they appear in some repetitions and not in others. From
 * case, round and index follow the people, dates, status and service step of a listing, while
 * `describe` adds place, layout, prices and texts from the room itself. At the end `withOneDue`
 * ages one listing for each of the other accounts, which is why it has to run on the finished
 * list.
 */
import { agencies, choiceStates, grabStates, serviceSteps, verifications, yearsHeld } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { colleagues, isFieldStaff } from '../../common/people/people'
import {
  listings,
  propertyNoOf,
  type HouseListing,
  type ListingFacts,
  type TradeStatus,
  type TradeType,
} from '../../common/records/listings'
import { mainAgent, otherAgents } from '../../common/seeding/accounts'
import { isOfThisMonth, momentOn, spread } from '../../common/seeding/moments'
import { valuesOf } from '../../common/values/values'
import { addDays, picture, timeText, toDate, type Random, type Seeding } from '../../core'
import { here } from '../../core/pictures'
import { limits } from '../../limits'
import { estates, houseModels, rooms, type DictionaryHouse, type Estate } from '../estates/estates'
import { squareMetrePrice } from '../estates/estates.seed'
import { block, blocks } from './listing-cases.seed'

/**
 * Used in turn, so a repeated status comes up more often: of four closed sales two are 我售, one 暂缓
 * and one 他售.
 */
const closed: Record<TradeType, TradeStatus[]> = {
  出售: ['我售', '暂缓', '我售', '他售'],
  出租: ['我租', '他租', '我租', '暂缓'],
  租售: ['我租', '他售', '暂缓'],
}

function seedListings({ random, now, scale }: Seeding): HouseListing[] {
  // Each room is used at most once. With fewer rooms than `blocks * block.length * scale` there
  // are simply fewer listings, and the later rounds are missing.
  const free = random.shuffled(rooms.all()).slice(0, blocks * block.length * scale)
  // Field staff by city. Only these two cities have a list, so the estates of all rooms used must
  // lie in one of them.
  const agents = new Map([mainCity, 1].map((cityId) => [cityId, random.shuffled(colleagues(cityId).filter(isFieldStaff))]))
  // Counted for each trade type separately, so that every type starts its own row of closed
  // statuses from the beginning.
  const ended = { 出售: 0, 出租: 0, 租售: 0 }
  let handedOut = 0

  return free.map((room, index) => {
    // The position within the block picks the case, and the number of full blocks before it is the
    // round: the first index after a whole block is case 0 of round 1.
    const one = block[index % block.length]!
    const { tradeType } = one
    const round = Math.floor(index / block.length)
    const estate = estates.the(room.estateId)
    // Draws anew on every call, so the one who enters a listing and the one who maintains it can
    // differ.
    const someone = () => random.lean(agents.get(estate.cityId)!).id
    const mine = estate.cityId === mainCity

    // Only rounds 0 to 4 hold listings that await verification; the same case is verified in later
    // rounds.
    const waits = round < 5 && one.unverified === true
    /** One in five was sold, let or withdrawn, unless its case needs it on offer. */
    const mayBeClosed = index % 5 === 4
    // Cases with `soleAgency` have it in rounds 0 to 5. Those with `laterSoleAgency` get it from
    // round 3 on, only in the main city, and not where the listing may be closed, since a sole
    // agency would keep it on offer.
    const sole = (round < 6 && one.soleAgency) || (round > 2 && mine && one.laterSoleAgency && !mayBeClosed)
    // A choice case is still in review in rounds 0, 5, 10 and so on, and is approved in the
    // others.
    const isHot = one.choice ? (round % 5 === 0 ? choiceStates.inReview : choiceStates.choice) : choiceStates.ordinary
    const isOnOffer = waits || sole || one.choice || !mayBeClosed
    const enteredBy = mine && one.enteredByMain ? mainAgent : someone()
    // The last ones that are ready for a sole agency go round the other accounts.
    const colleague = (drawn: number) =>
      mine && round >= blocks - 2 && tradeType === '出售' && index % 5 === 3 ? otherAgents[handedOut++ % otherAgents.length]! : drawn
    // `someone()` is evaluated before `colleague` decides, so a draw is made even when one of the
    // other accounts is taken instead. A case meant for the main agent falls to a colleague
    // outside the main city.
    const employeeUuid =
      one.maintained === 'by nobody' ? 0 : mine && one.maintained === 'by the main agent' ? mainAgent : colleague(someone())
    // Rentals are counted from the first rental of the block, so that their dates start afresh. If
    // that one stood at position 6, index 6 would give 0 and index 7 would give 1.
    const nth = index - (tradeType === '出租' ? block.findIndex((other) => other.tradeType === '出租') : 0)
    const createTime = waits
      ? momentOn(now, round % 3, random)
      : isOnOffer
        ? spread(nth, now, random)
        : momentOn(now, random.between(60, 420), random)
    // Of this month's listings the main agent has entered only the first few: one colleague leads in sales, another in rentals.
    const leader = agents.get(mainCity)![tradeType === '出租' ? 2 : 1]!
    // Needs the creation time, which is therefore settled first. In round 0 the main agent keeps
    // this month's entries unless the case says `byTheLeader`; in later rounds they go to the
    // leader. Older entries stay with the main agent.
    const entrant = enteredBy === mainAgent && (round > 0 || one.byTheLeader) && isOfThisMonth(createTime, now) ? leader.id : enteredBy
    // Whoever entered a listing has the to-do to verify it: the main agent has one for a sale and one for a rental.
    const createBy = waits && round === 0 && employeeUuid === mainAgent ? mainAgent : entrant
    // Fixed by the position alone. The property number and the picture names below are built from
    // it.
    const id = 50_001 + index
    // The counter moves on only for a closed listing, so those on offer use up no status. The
    // fifth closed sale starts again with 我售.
    const tradeStatus = isOnOffer ? '有效' : closed[tradeType][ended[tradeType]++ % closed[tradeType].length]!
    const steps = tradeStatus === '我售' ? [70, 80] : [50, 60, 60, 60]
    // A 我售 listing alternates between 70 and 80 by round, and a sole agency takes 50 once and then
    // 60 three times. The rest go by index: 0, 10, 20, 30, 40. Other closed listings all have a
    // remainder of 4 and so get 40.
    const processStatus = tradeStatus === '我售' || sole ? steps[round % steps.length]! : [0, 10, 20, 30, 40][index % 5]!
    // `checkRealTime` is a deadline, `verifyDays` after creation, while the listing waits, and
    // otherwise equals the creation time. Choice listings expire later with each round: 6 days
    // from now in round 1, 8 in round 2. Protection ends after 1 to `protectionDays` days, so it
    // is still running when seeded.
    return {
      id,
      propertyNo: propertyNoOf(estate.cityId, id),
      propertyUuid: `h${id.toString(36)}${Math.floor(random.next() * 1e9).toString(36)}`,
      tradeType,
      tradeStatus,
      dealType: random.pick(['商品房', '商品房', '商品房', '安置房', '房改房', '集资房', '经济实用房', '小产权', '自建房']),
      entrustSource: random.pick(['上门', '电话', '网络']),
      inputType: index % 9 ? '手动录入' : '扫码录入',
      employeeUuid,
      createBy,
      createTime,
      tags: tradeType === '出租' ? [] : random.some(valuesOf('house_tag'), random.between(0, 4)).map((tag) => tag.parameterValueId),
      level:
        tradeType === '出租' ? '' : random.pick(['A级', 'B级', 'B级', 'C级', processStatus > serviceSteps.grading ? 'B级' : ''] as const),
      coverUrl: one.withoutPictures ? '' : picture('room', `${id}-0`),
      vrDataUrl: index % 6 === 0 ? `${here}/vr?propertyNo=${propertyNoOf(estate.cityId, id)}` : '',
      panorama: index % 6 === 3 ? [{ front: picture('room', `${id}-p`) }] : [],
      propertyCertificateUrl: index % 4 === 0 ? [picture('paper', id, '产调证明')] : [],
      landlordIdCardUrl: index % 8 === 0 ? [picture('paper', `${id}-1`, '身份证')] : [],
      checkReal: waits ? verifications.awaited : verifications.done,
      checkRealTime: timeText(addDays(toDate(createTime), waits ? limits.verifyDays : 0)),
      isHot,
      expirationTime: isHot === choiceStates.choice ? timeText(addDays(now, 4 + round * 2)) : '',
      isGrab: one.isProtected ? grabStates.protected : grabStates.open,
      protectedUntil: one.isProtected ? timeText(addDays(now, 1 + (round % limits.protectionDays))) : '',
      unilateralStatus: sole ? agencies.sole : agencies.open,
      processStatus,
      houseInspectionReportUrl: processStatus > serviceSteps.inspection ? `${here}/papers/验房报告.pdf` : undefined,
      houseChangeRatio: processStatus > serviceSteps.pricing ? index % 4 : undefined,
      ...describe(room, tradeType, random),
    }
  })
}

/** Place, layout, prices, texts and facts of a listing on a room, all fitting each other. */
export function describe(room: DictionaryHouse, tradeType: TradeType, random: Random) {
  // Three in four listings also get facts; for the others `random.chance` gives false, and
  // spreading false adds nothing.
  const estate = estates.the(room.estateId)
  return {
    ...whereItIs(room, estate),
    ...layout(room, random),
    ...prices(room, estate, tradeType, random),
    ...words(random, estate.name),
    ...(random.chance(0.75) && facts(random, tradeType)),
  }
}

/**
 * `houseId` is the id of the room here, whereas the listing has an id of its own.
 */
const whereItIs = (room: DictionaryHouse, { cityId }: Estate) => ({
  cityId,
  estateId: room.estateId,
  ridgeId: room.ridgeId,
  unitId: room.unitId,
  floor: room.floorHeight,
  houseId: room.id,
})

/** A room is laid out as its house type says. */
function layout(room: DictionaryHouse, random: Random) {
  // Without a house type each value has its own fallback. The inner area is then 82% of the
  // square: 80 gives 65.6, rounded to 66.
  const model = houseModels.get(room.houseModelId)
  const square = model?.buildSqure ?? random.between(60, 95)
  return {
    countRoom: model?.countF ?? 2,
    countHall: model?.countT ?? 1,
    countToilet: model?.countW ?? 1,
    countBalcony: model?.countY ?? 1,
    square,
    internalSquare: model?.houseArea ?? Math.round(square * 0.82),
    direction: model?.direction ?? random.pick(['南北', '东西']),
    decoration: random.pick(['精装', '精装', '简装', '中装', '豪装', '毛坯']),
  }
}

function prices(room: DictionaryHouse, estate: Estate, tradeType: TradeType, random: Random) {
  const square = houseModels.get(room.houseModelId)?.buildSqure ?? 75
  // Varies the estate's price by up to 7% either way, so that neighbouring rooms differ.
  const perMetre = squareMetrePrice(estate) * (0.93 + random.next() * 0.14)
  // In units of 10,000 yuan, at least 9: 80 square metres at 20,000 make 160, and the floor price
  // below is 95% of that, 152.
  const sellPrice = tradeType === '出租' ? 0 : Math.max(9, Math.round((square * perMetre) / 10_000))
  // Monthly rent is 0.18% of the value, rounded to hundreds and at least 600. The same flat, worth
  // 1,600,000, gives 2,880 and so 2,900. The factor for the unit turns that into 8,700 a quarter
  // or 34,800 a year.
  const rent = Math.max(6, Math.round((square * perMetre * 0.0018) / 100)) * 100
  const rentPriceUnit = random.pick(['元/月', '元/月', '元/月', '元/月', '元/季', '元/年'] as const)
  // Only a shared flat gets a room name below, picked by the remainder of the room's id.
  const rentType: HouseListing['rentType'] = tradeType === '出售' ? '' : random.pick(['整租', '整租', '整租', '合租'] as const)
  return {
    sellPrice,
    floorPrice: Math.round(sellPrice * 0.95),
    rentPrice: tradeType === '出售' ? 0 : rent * { '元/月': 1, '元/季': 3, '元/年': 12 }[rentPriceUnit],
    rentPriceUnit: tradeType === '出售' ? ('' as const) : rentPriceUnit,
    rentType,
    newRoomName: rentType === '合租' ? ['主卧', '次卧', '书房'][room.id % 3]! : '',
    tenancyTerm: tradeType === '出售' ? '' : String(random.pick([6, 12, 12, 24])),
  }
}

const merits = ['采光好视野开阔', '动静分区布局合理', '近地铁口出行方便', '户型方正南北通透', '小区环境安静', '楼层好不临街']

function words(random: Random, estateName: string) {
  // Two merits for both the title and the comment, so the texts agree with each other.
  const [first = '', second = ''] = random.some(merits, 2)
  return {
    title: `${estateName} ${first}，${second}`,
    comment: `${estateName}的这套房${first}，${second}，业主诚心出手，看房方便，周边商超和公交都在步行范围内。`,
    ownerComments: random.chance(0.3) ? '自己住了好几年，邻居都很好相处，因为换了大房子才考虑转手。' : '',
  }
}

function facts(random: Random, tradeType: TradeType): ListingFacts {
  // Gives 1 with the stated probability and -1 otherwise, never 0.
  const fact = (share: number) => (random.chance(share) ? 1 : -1)
  // Each code asked for must have at least one configured value, as `.value` is read straight from
  // the pick.
  const pickOf = (code: string) => random.pick(valuesOf(code)).value
  const rental = {
    rentVisitTime: pickOf('biulding_rentVisitTime'),
    bed: fact(0.9),
    wardrobe: fact(0.8),
    balcony: fact(0.7),
    airConditioning: fact(0.9),
    refrigerator: fact(0.8),
    heater: fact(0.9),
    washer: fact(0.8),
    broadband: fact(0.5),
    gas: fact(0.7),
    TV: fact(0.5),
    paymentDemand: random.pick(['押一付一', '押一付三', '半年付']),
  } as const
  const sale = {
    sellVisitTime: pickOf('biulding_sellVisitTime'),
    onlyHouse: fact(0.5),
    fullYearDesc: random.pick([yearsHeld.two, yearsHeld.five, yearsHeld.five, yearsHeld.less]),
    household: pickOf('form_household'),
    mortgage: pickOf('form_mortgage'),
    propertyRight: fact(0.3),
    schoolArea: pickOf('form_school_area'),
    paymentDemand: random.pick(['可按揭', '全款优先', '首付三成']),
    sellReason: random.pick(['置换', '工作调动', '资金周转', '闲置']),
    purchaseLimit: fact(0.4),
    initialPrice: random.between(30, 160),
  } as const
  // A listing for both sale and rent gets both sets. They share `paymentDemand`, and the sale's
  // answer stands because it is spread last.
  return {
    ...(tradeType !== '出售' && rental),
    ...(tradeType !== '出租' && sale),
    houseState: pickOf('biulding_house_state'),
    isOwner: fact(0.8),
    certificateStatus: pickOf('form_certificate_status'),
    parkingPlace: fact(0.4),
  }
}

/** One listing of each of the other accounts is of the first class, and so old that it is due for a follow-up. */
function withOneDue(all: HouseListing[], { random, now }: Seeding): HouseListing[] {
  for (const id of otherAgents) {
    // Takes the last match in the list. An account without a sale listing at the grading step is
    // passed over.
    const listing = all.findLast((one) => one.employeeUuid === id && one.processStatus === serviceSteps.grading && one.tradeType === '出售')
    const createTime = momentOn(now, random.between(70, 100), random)
    // Changes the listing in place. The time of verification moves along with the creation time,
    // or it would keep the date seeded before.
    if (listing) Object.assign(listing, { level: 'A级', createTime, checkRealTime: createTime })
  }
  return all
}

// Both steps share one `seeding`, so the ageing draws its dates after all listings have been made.
listings.seed((seeding) => withOneDue(seedListings(seeding), seeding))
