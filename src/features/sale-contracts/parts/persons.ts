import { api } from '@/api'
import { submit } from '@/controls/forms/submit'
import { report } from '@/runtime/report'
import { valueIn } from '@/runtime/text/json'
import { cardPictures, emptyParty, hasWholePhone, type Party } from '../contract/party'

export type Person = Partial<Record<'name' | 'identityNumber' | 'urlJson' | 'address', string | null>>

/** Fills in what the server knows under his phone, around what was entered meanwhile. A failure leaves him to be typed in. */
export async function getPersonInfo(party: Party): Promise<void> {
  const phone = party.tel
  try {
    const { name, identityNumber, urlJson, address } = (await api.getUserInfoByPhone({ phone })).data ?? {}
    if (party.tel !== phone) return
    const [portrait, emblem] = cardPictures(valueIn(urlJson))
    party.name ||= name ?? ''
    party.idCard ||= identityNumber ?? ''
    party.urls = [party.urls[0] || portrait, party.urls[1] || emblem]
    party.addr ||= address ?? ''
  } catch (error) {
    report(error)
  }
}

/** A side of these phones, looked up; one empty party where there is none. */
export async function partiesOf(phones: string[] | string | null | undefined): Promise<Party[]> {
  const listed = typeof phones === 'string' ? phones.split(',') : (phones ?? [])
  const side = (listed.length ? listed : ['']).map((phone) => emptyParty(String(phone ?? '')))
  await Promise.all(side.filter(hasWholePhone).map(getPersonInfo))
  return side
}

/** Stores names and ID numbers under the phones. What names the parties is sent only when this worked. */
export const partySaver = () =>
  submit(
    (parties: Party[]) =>
      api.modifyIdCardByPhone({ modifyIdcardDtos: parties.map(({ name, idCard, tel }) => ({ name, identityNumber: idCard, tel })) }),
    { busy: '请稍等...', otherwise: '身份证信息保存失败！' },
  )
