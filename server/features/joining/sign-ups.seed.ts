/*
 * Fills the sign-ups with thirty examples, or none for an empty start, and then gives a
 * certificate to everyone whose sign-up counts as issued, so that both tables agree.
 */
import { signUpStates } from '../../../src/api/codes/joining'
import { mainCity } from '../../../src/api/codes/places'
import { readCard } from '../../common/people/persons'
import { mainAgent } from '../../common/seeding/accounts'
import { mobileNumber } from '../../common/seeding/names'
import { addDays, dayText, timeText } from '../../core'
import { certificates } from '../me/careers/certificates'
import { signUps } from './sign-ups'

/** Four of today, one of them issued, and one for each of the days before. */
signUps.seed(({ random, now, empty }) =>
  Array.from({ length: empty ? 0 : 30 }, (_, index) => {
    const { name, identityNumber: idCard } = readCard(random)
    // Indexes 0 to 3 fall on today, from 00:10 to 00:13. Index 4 is yesterday and index 29 is 26
    // days ago.
    const createTime = index < 4 ? `${dayText(now)} 00:${10 + index}:00` : timeText(addDays(now, 3 - index))
    // Issued are 3, 7, 11 and so on; refused are 8, 17 and 26; the rest stay open.
    const status = index % 4 === 3 ? signUpStates.issued : index % 9 === 8 ? signUpStates.refused : signUpStates.open
    return { name, idCard, telPhone: mobileNumber(random), cityId: mainCity, masterId: mainAgent, createTime, status }
  }),
)

certificates.seedMore('sign-ups', () =>
  signUps.where(({ status }) => status === signUpStates.issued).map(({ idCard, createTime: time }) => ({ idCard, time })),
)
