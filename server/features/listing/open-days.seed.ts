/*
 * Fills the open-day tables with sample data that is laid out around the current date. The visits
 * are derived from the rows of openDays and from the field staff of the main city, so the days
 * have to be there before the visits are seeded.
 */
import { fileTypes } from '../../../src/api/codes/files'
import { openDayStates, serviceSteps } from '../../../src/api/codes/listings'
import { mainCity } from '../../../src/api/codes/places'
import { colleagues, isFieldStaff } from '../../common/people/people'
import { listings } from '../../common/records/listings'
import { addDays, dayText, monday, picture, type Seeding } from '../../core'
import { film, openDays, openDaysOf, openHouseVisits, type OpenDay, type OpenHouseVisit } from './listing-records'
import { seriesFrom } from './open-days'

/** Six series: begun weeks ago, this week, or still to begin. The other listings at this step have none yet. */
function seedOpenDays({ now }: Seeding): Omit<OpenDay, 'id'>[] {
  const open = listings.where((listing) => listing.processStatus >= serviceSteps.openHouse && listing.tradeStatus === '有效').slice(0, 6)
  // Monday plus 2 is this week's Wednesday, and the array shifts it by whole weeks: index 0 starts
  // 2 + 7 * -2 = -12 days from Monday, index 2 starts 9 days after it. The six offsets match the
  // slice above.
  return open.flatMap(({ id }, index) =>
    seriesFrom(addDays(monday(now), 2 + 7 * [-2, -2, 1, 0, -1, 1][index]!)).map((lookTime, at) => ({
      houseId: id,
      lookTime,
      isCancel: index === 4 && at === 3 ? openDayStates.off : openDayStates.on,
      isClose: index === 5 ? openDayStates.off : openDayStates.on,
    })),
  )
}

const feedback = ['客户喜欢客厅的采光，回去和家人商量。', '户型满意，希望价格再让五万。', '', '担心临街有噪音，约了晚上再来看一次。']

function seedVisits({ now, random }: Seeding): Omit<OpenHouseVisit, 'id'>[] {
  const agents = colleagues(mainCity).filter(isFieldStaff)
  // Cancelled days and today get no visits. With four agents at most, index stays within feedback
  // and the minutes run 10, 22, 34, 46; the hour is 10 on a series' first day, otherwise 14.
  return openDays
    .where(({ lookTime, isCancel }) => isCancel === openDayStates.on && lookTime < dayText(now))
    .flatMap((day) =>
      random.some(agents, random.between(2, 4)).map((agent, index) => ({
        openDayId: day.id,
        employeeId: agent.id,
        lookTime: `${day.lookTime} ${openDaysOf(day.houseId)[0] === day ? 10 : 14}:${10 + index * 12}:00`,
        evaluate: feedback[index]!,
        url:
          index > 1
            ? []
            : [
                { url: picture('room', `${day.id}-${index}`), type: fileTypes.picture },
                ...(index ? [] : [{ url: film, type: fileTypes.video }]),
              ],
      })),
    )
}

openDays.seed(seedOpenDays)
openHouseVisits.seed(seedVisits)
