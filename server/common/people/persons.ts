import { encrypt } from '../../../src/api/password'
import { answer, Random, refuse, table, type Call, type Row } from '../../core'
import { keepFile, type KeptFile } from '../files/files'
import { streets } from '../places/city-plan'
import { customers } from '../records/customers'
import { landlords } from '../records/listings'
import { genderOf, person, type Gender } from '../seeding/names'

/** Somebody outside the agency, known by phone number alone: an owner, a buyer, a tenant. */
export interface Person extends Row {
  phone: string
  name: string
  identityNumber: string
  address: string
  /** Pictures of the ID card: the side with the portrait, then the one with the emblem. */
  urls: [front: string, back: string]
}

export const persons = table<Person>('persons', { from: 700_001 })

export function personOf(phone: string): Person {
  if (!/^\d{11}$/.test(phone)) refuse('请输入正确的手机号码')
  return persons.find((one) => one.phone === phone) ?? persons.add({ phone, name: '', identityNumber: '', address: '', urls: ['', ''] })
}

/** Keeps the picture, unless nobody could read it: a file with "blurred" in its name shows what happens then. */
export function readable(call: Call): { file: KeptFile; random: Random } {
  const [picture] = call.files
  if (picture && /blurred/i.test(picture.name)) refuse('图片模糊，无法识别')
  const file = keepFile(call)
  return { file, random: new Random(`${picture!.name}${picture!.bytes.length}`) }
}

/** The customer or owner who was entered with this number. */
function holderOf(phone: string): { name: string; gender: Gender } | undefined {
  const owner = landlords.find((one) => one.phone === phone)?.landlordName
  return customers.find((one) => one.phoneNumber === phone) ?? (owner ? { name: owner, gender: genderOf(owner) } : undefined)
}

/** What the side with the portrait says. No picture is really read: without a `holder`, the same one always shows the same stranger. */
export function readCard(random: Random, holder?: { name: string; gender: Gender }) {
  const stranger = person(random)
  const { name, gender } = holder ?? stranger
  const birthday = `${random.between(1960, 2003)}-0${random.between(1, 9)}-${random.between(10, 28)}`
  const last = random.between(10, 49) * 2 + (gender === '男' ? 1 : 0)
  const identityNumber = `510104${birthday.replaceAll('-', '')}${last}${gender === '男' ? 1 : 2}${random.between(0, 9)}`
  return { name, gender, birthday, identityNumber, address: `成都市${random.pick(streets)}${random.between(1, 300)}号` }
}

answer({
  saveIdCardByPhone(call) {
    const known = personOf(call.text('phone'))
    const front = call.files[0]?.field === 'frontFile'
    const { file, random } = readable(call)
    known.urls[front ? 0 : 1] = file.url
    if (!front) return { serverUrl: file.url }
    const { name, identityNumber, address } = readCard(random, holderOf(known.phone))
    Object.assign(known, { name, identityNumber, address })
    return { serverUrl: file.url, name: encrypt(name), idCard: encrypt(identityNumber) }
  },

  modifyIdCardByPhone(call) {
    for (const { tel, name, identityNumber } of call.listIn<{ tel?: string; name?: string; identityNumber?: string }>('modifyIdcardDtos'))
      if (tel) Object.assign(personOf(String(tel)), name && { name }, identityNumber && { identityNumber })
  },

  getUserInfoByPhone(call) {
    const phone = call.need('phone')
    const known = persons.find((one) => one.phone === phone)
    if (!known) return {}
    const { name, identityNumber, address, urls } = known
    return { name, identityNumber, address, urlJson: urls.some(Boolean) ? JSON.stringify(urls) : '' }
  },
})
