/*
 * Invents a past for the seeded listings: history records, follow-ups, pictures with videos, and
 * looks at empty houses. The seeders walk the listings and derive rows from their fields and from
 * remainders of their ids, so that what is told agrees with the state a listing is in; random
 * fills in people, words and times. The listings must be filled before the seeders run, and the
 * calls at the bottom hand each one to its table.
 */
import { agencies, historyKinds, serviceSteps } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { colleagues, isFieldStaff } from '../../common/people/people'
import { forSale, listings, type HouseListing } from '../../common/records/listings'
import { mainAgent } from '../../common/seeding/accounts'
import { later, spread } from '../../common/seeding/moments'
import { newest, picture, timeText, toDate, type Random, type Seeding } from '../../core'
import {
  emptyLooks,
  film,
  houseFollows,
  houseMedia,
  houseRecords,
  type EmptyLook,
  type HouseFollow,
  type HouseMedia,
  type HouseRecord,
} from './listing-records'

/** What was done to a listing on the day it came in is done within two hours. */
function soonAfter(time: string, now: Date, random: Random): string {
  // A listing that came in ten minutes ago and draws 60 minutes gets now instead of a time in the
  // future.
  const moment = new Date(toDate(time).getTime() + random.between(5, 120) * 60_000)
  return timeText(moment < now ? moment : now)
}

/**
 * One entry for each kind of event that depends on the listing; it gives the text, or false when
 * the event did not happen. A listing for sale with id 66 has a price change (66 % 3 = 0), a new
 * owner phone (66 % 11 = 0) and a viewed phone (66 % 2 = 0).
 */
const history: Partial<Record<keyof typeof historyKinds, (listing: HouseListing) => string | false>> = {
  status: (one) => one.tradeStatus !== '有效' && `将房源状态由“有效”改为“${one.tradeStatus}”`,
  // The old price is made up from the present one, so the story ends at what the listing shows:
  // 300 is told as lowered from 305.
  price: (one) => one.id % 3 === 0 && (forSale(one) ? `将售价由${one.sellPrice + 5}万元调整为${one.sellPrice}万元` : '调整了租金'),
  ownerPhone: (one) => one.id % 11 === 0 && '修改了业主电话',
  soleAgency: (one) => one.unilateralStatus === agencies.sole && '与业主签订了单边代理合同',
  phoneViewed: (one) => one.id % 2 === 0 && '查看了业主电话',
  // Told only when the maintainer is somebody other than the one who entered the listing; 0 means
  // there is none.
  maintainer: (one) => one.employeeUuid > 0 && one.employeeUuid !== one.createBy && '由店长分配为维护人',
  // Only a status that begins with “我” counts as a deal, so “他售” gives no such record.
  deal: (one) => one.tradeStatus.startsWith('我') && '房源已成交',
  openHouse: (one) => one.processStatus >= serviceSteps.openHouse && one.id % 4 === 0 && '客户觉得客厅采光好，希望价格再谈',
}

function seedHouseRecords({ random, now }: Seeding): Omit<HouseRecord, 'id'>[] {
  return listings.all().flatMap((listing) => {
    const { id, propertyNo, createTime, createBy, employeeUuid } = listing
    // While nobody maintains the listing, whoever entered it stands in, so that each record names
    // an employee.
    const keeper = employeeUuid || createBy
    const record = (kind: keyof typeof historyKinds, employeeId: number, time: string, houseRecord: string) => ({
      houseId: id,
      type: historyKinds[kind],
      employeeId,
      createTime: time,
      houseRecord,
    })
    // Drawn once, so the survey and the verification of a listing carry the same time.
    const entered = soonAfter(createTime, now, random)
    return [
      record('entry', createBy, createTime, `录入房源${propertyNo}`),
      record('survey', keeper, entered, '上传了实勘图片'),
      ...(listing.checkReal ? [record('verification', keeper, entered, '通过业主验证码完成验真')] : []),
      ...Object.entries(history).flatMap(([kind, told]) => {
        // A false text adds no row, because flatMap drops the empty array.
        const text = told(listing)
        return text ? [record(kind as keyof typeof history, keeper, later(createTime, now, random), text)] : []
      }),
    ]
  })
}

const followWords = [
  '业主愿意小幅让价，周末可以看房',
  '电话沟通，业主在外地，钥匙放在店里',
  '带客户看过，客户对户型满意，嫌楼层偏高',
  '业主说已有两组客户在谈',
  '实地看过，装修保持得不错',
  '业主暂不考虑降价，下周再联系',
  '联系不上业主，晚上再打',
]

/** Oldest listings first, so that the follow-ups of the last days find one to belong to. */
function seedHouseFollows({ random, now }: Seeding): Omit<HouseFollow, 'id'>[] {
  const agents = colleagues().filter(isFieldStaff)
  // Runs on across all listings instead of starting again at each one, so that spread sees the
  // follow-ups as one series.
  let count = 0
  return listings
    .all()
    .sort(newest('createTime'))
    .reverse()
    .flatMap((listing) =>
      Array.from({ length: random.between(1, 5) }, (_, index) => {
        const followTime = spread(count++, now, random, listing.createTime)
        // Follow-ups 0, 2 and 4 come from the maintainer if there is one, the others from random
        // field staff. Only index 1 can be pinned, which keeps the rule of one pin per listing.
        return {
          houseId: listing.id,
          employeeId: (index % 2 === 0 && listing.employeeUuid) || random.pick(agents).id,
          followTime,
          content: random.pick(followWords),
          topTime: index === 1 && listing.id % 5 === 0 ? followTime : '',
        }
      }),
    )
}

function seedHouseMedia({ now, random }: Seeding): Omit<HouseMedia, 'id'>[] {
  // A listing without a cover gets no media at all, not even a floor plan.
  const pictured = listings.where(({ coverUrl }) => coverUrl !== '')
  return pictured.flatMap(({ id, countRoom, countHall, countToilet, employeeUuid, createBy, createTime, coverUrl }) => {
    const uploadTime = soonAfter(createTime, now, random)
    const media = (subCategoryCnName: string, photoUrl: string, videoUrl = '') => ({
      houseId: id,
      subCategoryCnName,
      photoUrl,
      noWatermark: photoUrl,
      videoUrl,
      employeeId: employeeUuid || createBy,
      uploadTime,
    })
    // Rooms that the listing lacks turn into 0 or false and are filtered out. With 2 rooms, no
    // hall and 1 toilet, “卧室”, “厨房” and “卫生间” remain, and their pictures are numbered 1 to 3
    // without a gap.
    const places = [countHall && '客厅', '卧室', countRoom > 2 && '次卧', '厨房', countToilet && '卫生间'].filter(Boolean) as string[]
    // Listings with ids such as 1, 7 and 13 also get a video row. Its videoUrl is what sets it
    // apart from the pictures.
    return [
      media('封面图', coverUrl),
      ...places.map((place, index) => media(place, picture('room', `${id}-${index + 1}`, place))),
      media('户型图', picture('plan', `${countRoom}-${countHall}-${countToilet}`)),
      ...(id % 6 === 1 ? [media('视频', picture('room', `${id}-v`), film)] : []),
    ]
  })
}

function seedEmptyLooks({ random, now }: Seeding): Omit<EmptyLook, 'id'>[] {
  const agents = colleagues(mainCity).filter(isFieldStaff)
  // Indexes 0, 3 and 6 go to the main agent, and 0, 5 and 10 get a companion; otherwise the
  // companion is 0, for nobody.
  return listings
    .where((listing) => listing.cityId === mainCity && listing.id % 4 === 0)
    .map((listing, index) => ({
      houseId: listing.id,
      emptyLookEmp: index % 3 ? random.pick(agents).id : mainAgent,
      accompanyWatchEmp: index % 5 ? 0 : random.pick(agents).id,
      createTime: later(listing.createTime, now, random, 60),
      evaluate: random.pick(['房子保养得很好，客厅朝南。', '楼道整洁，邻居友善，厨房需要重新装。', '采光不错，离地铁步行八分钟。']),
      file: [picture('room', `${listing.id}-e`)],
    }))
}

houseRecords.seed(seedHouseRecords)
houseFollows.seed(seedHouseFollows)
houseMedia.seed(seedHouseMedia)
emptyLooks.seed(seedEmptyLooks)
