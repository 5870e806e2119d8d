import { api } from '@/api'
import { submit } from '@/controls/saving/submit'
import { report } from '@/runtime/report'
import { valueIn } from '@/runtime/text/json'
import { cardPictures, emptyParty, hasWholePhone, type Party } from '../contract/party'

export type Person = Partial<Record<'name' | 'identityNumber' | 'urlJson' | 'address', string | null>>

/**
 * Fills in what the server knows under his phone. Whoever was changed meanwhile may be somebody else, and stays as he is. A failure
 * leaves him to be typed in.
 */
export async function getPersonInfo(party: Party): Promise<void> {
  const asked = JSON.stringify(party)
  try {
    const { name, identityNumber, urlJson, address } = (await api.getUserInfoByPhone({ phone: party.tel })).data ?? {}
    if (JSON.stringify(party) !== asked) return
    const known = { name: name ?? '', idCard: identityNumber ?? '', urls: cardPictures(valueIn(urlJson)), addr: address ?? '' }
    // Of a nameless record, what was typed before the phone is the better part.
    Object.assign(party, known, !known.name && { name: party.name, idCard: party.idCard })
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
