import type { Code } from '@/api/codes/code'

/** A seller or buyer. The server knows him by his phone number alone. */
export interface Party {
  name: string
  tel: string
  idCard: string
  /** Pictures of the ID card; "" for a side that is missing. */
  urls: [portrait: string, emblem: string]
  addr: string
}

export const emptyParty = (tel = ''): Party => ({ name: '', tel, idCard: '', urls: ['', ''], addr: '' })

export const hasWholePhone = ({ tel }: Party): boolean => tel.length === 11

export const isCompleteParty = ({ name, tel, idCard, urls }: Party): boolean => [name, tel, idCard, ...urls].every((text) => text.trim())

export const standsTwice = (party: Party, side: Party[]): boolean =>
  party.tel !== '' && side.filter(({ tel }) => tel === party.tel).length > 1

export const cardPictures = (urls: unknown): Party['urls'] => (Array.isArray(urls) ? [urls[0] ?? '', urls[1] ?? ''] : ['', ''])

/** The fields of a contract that belong to each side. */
export const sides = {
  seller: { title: '卖方', list: 'sellerList', hasAgent: 'isFirstAgent', agent: 'firstAgent' },
  buyer: { title: '买方', list: 'buyerList', hasAgent: 'isSecondAgent', agent: 'secondAgent' },
} as const

export type Side = Code<typeof sides>

export const samePhoneTwice = ({ title }: Side): string => `存在重复的${title}电话，请重新填写`

/** The card of one of a side, as the checks call it. */
export const partyField = (list: Side['list'], index: number): string => `${list}${index}`
