/*
 * Fills the store of persons with the ID cards of sellers and buyers, and gives the other seeds a
 * party to put into a contract. Both go through seededParty, which starts its random generator
 * from the phone number alone, so a party in a seeded contract and a person stored here get the
 * same card without sharing any state.
 */
import { customerTrades } from '../../../src/api/codes/customers'
import type { Party } from '../../../src/features/sale-contracts/contract/party'
import { persons, readCard } from '../../common/people/persons'
import { customers } from '../../common/records/customers'
import { forSale, landlordsOf, listings } from '../../common/records/listings'
import { picture, Random } from '../../core'

/** Somebody as he stands in a contract; the same for the same phone number. */
export function seededParty(name: string, tel: string): Party {
  const { identityNumber, address } = readCard(new Random(tel))
  return {
    name,
    tel,
    idCard: identityNumber,
    addr: address,
    urls: [picture('paper', `${tel}-a`, '身份证人像页'), picture('paper', `${tel}-b`, '身份证国徽面')],
  }
}

/**
 * A number ending in 7 has no card on record: 13900000007 is filtered out of the seed below,
 * 13900000008 stays.
 */
export const hasShownCard = (phone: string) => !phone.endsWith('7')

/** Most owners who sell and most customers who buy have shown their ID cards. */
persons.seedMore('sale', () => {
  const owners = listings.where(forSale).flatMap(({ houseId }) => landlordsOf(houseId))
  // Keyed by phone, so a number that stands on both sides is kept once, with the customer's name,
  // since a later entry of a Map replaces an earlier one.
  const names = new Map([
    ...owners.map(({ phone, landlordName }) => [phone, landlordName] as const),
    ...customers.where(({ trade }) => trade === customerTrades.buy).map(({ phoneNumber, name }) => [phoneNumber, name] as const),
  ])
  // Whoever is stored already keeps his own record.
  for (const { phone } of persons.all()) names.delete(phone)
  return [...names]
    .filter(([phone]) => hasShownCard(phone))
    .map(([phone, name]) => {
      const { idCard, addr, urls } = seededParty(name, phone)
      return { phone, name, identityNumber: idCard, address: addr, urls }
    })
})
