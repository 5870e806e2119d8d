import { commercialTypes } from '../../../src/api/codes/commercial'
import { refuse, type Call } from '../../core'
import { offices, shops, type CommercialListing, type Office, type Shop } from './commercial'

const present = <T extends CommercialListing>(listing: T | undefined): T =>
  listing && !listing.hidden ? listing : refuse('该房源不存在或已被删除')

export const askedShop = (call: Call) => present(shops.get(call.number('id')))
export const askedOffice = (call: Call, name = 'id') => present(offices.get(call.number(name)))

/** The listing of an operation that serves both kinds. */
export const askedByType = (call: Call): Shop | Office =>
  call.number('type') === commercialTypes.shop ? askedShop(call) : askedOffice(call)

/** The listing, if the caller maintains it. */
export const maintained = <T extends CommercialListing>(listing: T, call: Call): T =>
  listing.maintainUuid === call.me.id ? listing : refuse('您无权进行此操作')

/** The listing, if the caller maintains it or nobody does: a public one is completed before it is taken over. */
export const editable = <T extends CommercialListing>(listing: T, call: Call): T =>
  !listing.maintainUuid || listing.maintainUuid === call.me.id ? listing : refuse('该房源由其他同事维护，您无权修改')
