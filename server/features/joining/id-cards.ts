/*
 * Receives the two sides of an ID card. The front is answered with the person read from it, name
 * and number encrypted, and the back with its file alone.
 */
import { encrypt } from '../../../src/api/password'
import { headOf } from '../../common/people/people'
import { readable, readCard } from '../../common/people/persons'
import { genderOf } from '../../common/seeding/names'
import { answerPath, type Call } from '../../core'
import { stores } from './stores/stores'

/** An owner who has a licence shows the card of whom it names: with another one, his company could never be certified. */
function legalPersonOf({ who }: Call) {
  // Works just for somebody logged in who heads a store with a licence. Everybody else gets
  // undefined, and `readCard` then has no name to keep to.
  const name = who && stores.find(({ deptId }) => headOf(deptId) === who)?.licence?.legal
  return name ? { name, gender: genderOf(name) } : undefined
}

answerPath(
  'POST /system/idCard/uploadFrontIdCard',
  (call) => {
    const { file, random } = readable(call)
    const card = readCard(random, legalPersonOf(call))
    // The picture comes back both as a URL to show and as an id, which later forms send as
    // `idCardFront`.
    return {
      name: encrypt(card.name),
      idCard: encrypt(card.identityNumber),
      gender: card.gender,
      nationality: '汉族',
      serverUrl: file.url,
      idCardFront: file.id,
      frontIdCard: card,
    }
  },
  { anyone: true },
)

answerPath(
  'POST /system/idCard/upLoadIdCardBack',
  (call) => {
    const { file } = readable(call)
    return { serverUrl: file.url, idCardBack: file.id }
  },
  { anyone: true },
)
