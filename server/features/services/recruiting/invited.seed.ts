/*
 * Fills the invited table with example rows: 26 for the main agent, 120 drawn at random from his
 * colleagues among the field staff, and one for each entry of otherAgents. State and remark go by
 * a row's position, while name, phone number and amounts are drawn. An empty run gets no rows.
 */
import { invitationStates } from '../../../../src/api/codes/services'
import { colleagues, isFieldStaff } from '../../../common/people/people'
import { mainAgent, otherAgents } from '../../../common/seeding/accounts'
import { momentOn } from '../../../common/seeding/moments'
import { mobileNumber, person } from '../../../common/seeding/names'
import { picture } from '../../../core'
import { invited, type Invited } from './invited'

const { unfinished, rewarded, hadAccount, otherCity } = invitationStates
const states: Invited['state'][] = [
  ...[rewarded, rewarded, hadAccount, rewarded, otherCity],
  ...[rewarded, rewarded, unfinished, rewarded, rewarded],
]
/**
 * Seven remarks run against ten states, so the same pair comes back only after 70 rows.
 */
const remarks = ['小区保安', '', '老客户', '', '', '便利店老板', '']

/** Two pages for the main agent, and of the others some on each of the last days. */
invited.seed(({ random, now, empty }) => {
  if (empty) return []
  const others = colleagues().filter((one) => isFieldStaff(one) && one.id !== mainAgent)
  // The main agent has to stand first: his rows get the indices 0 to 25, which are doubled into
  // evenly spaced registration days from 0 to 50.
  const recruiters = [...Array<number>(26).fill(mainAgent), ...Array.from({ length: 120 }, () => random.pick(others).id)]
  return [...recruiters, ...otherAgents].map((recruiterId, index) => {
    const { name, gender } = person(random)
    const state = states[index % states.length]!
    // Drawn in hundredths, so 18 gives 100 to 1800 and then 1.00 to 18.00 yuan. A state other than
    // rewarded earns 0.
    const redPacket = (most: number) => (state === rewarded ? random.between(100, most * 100) / 100 : 0)
    return {
      recruiterId,
      userNick: name,
      userPhoto: index % 6 === 5 ? '' : picture('portrait', `${index}${gender === '女' ? 'f' : 'm'}`, name[0]),
      phoneNumber: mobileNumber(random),
      nickname: remarks[index % remarks.length]!,
      registeredTime: momentOn(now, recruiterId === mainAgent ? index * 2 : Math.floor(45 * random.next() ** 1.6), random),
      state,
      reward: redPacket(18),
      registerReward: redPacket(8),
      withdrawn: state === rewarded && random.chance(0.6),
    }
  })
})
