import { mainCity } from '../../../src/api/codes/places'
import { colleagues, isFieldStaff } from '../../common/people/people'
import { later } from '../../common/seeding/moments'
import { picture } from '../../core'
import { houseFollows } from '../listing/listing-records'
import { allCommercial, placeIdOf, placePhotos } from './commercial'

const followWords = ['沟通实勤', '价格可谈', '联系不上业主', '带客户看过，客户想再比较一下', '业主可以给一个月免租期', '现场看过，通风很好']

placePhotos.seed(() =>
  allCommercial()
    .filter(({ coverUrl }) => coverUrl)
    .flatMap((listing) =>
      [listing.coverUrl, ...[1, 2].map((at) => picture('room', `c${listing.id}-${at}`, '客厅'))].map((url) => ({
        placeId: placeIdOf(listing),
        url,
      })),
    ),
)

houseFollows.seedMore('commercial', ({ random, now }) => {
  const agents = colleagues(mainCity).filter(isFieldStaff)
  return allCommercial().flatMap(({ id, maintainUuid, enterDate }, index) =>
    Array.from({ length: index % 7 === 6 ? 0 : random.between(1, 3) }, (_, at) => ({
      houseId: id,
      employeeId: (at === 0 && maintainUuid) || random.pick(agents).id,
      followTime: later(enterDate, now, random, 60),
      content: random.pick(followWords),
      topTime: '',
    })),
  )
})
