/*
 * Follows one house through a sale, its voiding, its revival and a new offer by the buyers, and
 * checks who counts as owner at each point. The steps build on one another and share the same sale
 * and listing, so their order can't be changed. Some go through requests, others call the server's
 * functions directly on the stored records.
 */
import { expect, test } from 'vitest'
import { contractStates } from '../../../src/api/codes/contracts'
import { verifications } from '../../../src/api/codes/listings'
import { freshServer } from '../../../test/ask'
import { certificates } from '../../common/files/recognition'
import { landlordsOf, listings } from '../../common/records/listings'
import { accounts } from '../../common/seeding/accounts'
import { sign } from '../../common/signing/contract-work'
import { contractNumbers, contracts } from '../../common/signing/contracts'
import { valuesOf } from '../../common/values/values'
import { findingsOf, inspectionOf } from '../inspection/inspections'
import { setStatus } from '../listing/listing-work'
import { isSale } from './sale-terms'

test('a house that is sold is its buyers’, on its report the seller’s, and his again when the sale is voided', async () => {
  const office = await freshServer().login('1001')
  const sale = contracts
    .all()
    .filter(isSale)
    .find((one) => one.contractType === contractStates.beingSigned && one.employeeId === accounts.office)!
  // The listing and the house have ids of their own, and landlords are looked up by the house's.
  const { houseId: room } = listings.the(sale.houseId)
  const owners = () => landlordsOf(room).map(({ landlordName, phone }) => ({ landlordName, phone }))
  // owners builds new objects on each call, so this snapshot stays as it is when the landlords
  // change.
  const before = owners()
  // Names and phones pair up by their place between the commas: the first name with the first
  // phone, the second with the second.
  Object.assign(sale.form, { secondName: '甲乙,丙丁', partyBPhone: '13900000001,13900000002' })
  // All signers sign before the owners are looked at, since the sale takes effect with the
  // completed contract.
  for (const signer of sale.fddSignatures) sign(sale, signer, new Date())

  expect(owners()).toEqual([
    { landlordName: '甲乙', phone: '13900000001' },
    { landlordName: '丙丁', phone: '13900000002' },
  ])
  const report = await office.ask('getTransactionReportByFddContractId', { fddContractId: contractNumbers.fddContractId.of(sale.id) })
  // By now the landlords are the buyers, so the seller's phone has to come from the contract's
  // form.
  expect(report.data).toMatchObject({ propertyOwnerPhone: sale.form.partyAPhone.split(',')[0] })

  await office.ask('cancelContract', { contractId: sale.id })
  // Voiding gives the house back with the same owners in the same order, and the listing is on
  // offer and verified again.
  expect(owners()).toEqual(before)
  expect(listings.the(sale.houseId)).toMatchObject({ tradeStatus: '有效', checkReal: verifications.done })
  await office.ask('reviveContract', { contractId: sale.id })
  expect(owners()).toHaveLength(2)
  // Offered by them, it begins without the seller's papers and facts, and they confirm it themselves.
  const [held, light] = ['满五唯一', '采光好'].map((label) => valuesOf('house_tag').find((one) => one.label === label)!.parameterValueId)
  const facts = { mortgage: '一次抵押', initialPrice: 60, decorationYear: '2019', tags: [held!, light!], processStatus: 80 }
  const listing = Object.assign(listings.the(sale.houseId), { landlordIdCardUrl: ['card.png'], ...facts })
  // Gives the inspection a title that names the seller, so that its later absence proves
  // something.
  inspectionOf(listing).titles = [{ facts: { certificateNumber: '1', obligee: '卖家', location: '', usage: '', buildingArea: '' } }]
  const offer = () => setStatus(listing, '有效', { by: accounts.office, now: new Date() })
  const papers = () => certificates.where(({ houseId }) => houseId === listing.id)
  // The starting point: sold, verified and with papers. Without it, the empty values after the
  // offer could pass for no reason.
  expect([listing.tradeStatus, listing.checkReal, papers().length > 0]).toEqual(['我售', verifications.done, true])
  offer()
  expect([listing.checkReal, listing.landlordIdCardUrl, papers()]).toEqual([verifications.awaited, [], []])
  const { mortgage, initialPrice, decorationYear, tags, processStatus } = listing
  // What belonged to the seller's terms goes: the mortgage, the first price and the tag 满五唯一. What
  // describes the house stays: the year 2019 and the tag 采光好. The progress falls from 80 to 0.
  expect([mortgage, initialPrice, decorationYear, tags, processStatus]).toEqual([undefined, undefined, '2019', [light], 0])
  expect(findingsOf(listing).titles).toBeUndefined()
  // Once is enough.
  listing.landlordIdCardUrl = ['new.png']
  // The listing leaves the market and is offered again by the same owners. The new card has to
  // survive, which shows that the clearing isn't repeated with every offer.
  setStatus(listing, '他售', { by: accounts.office, now: new Date() })
  offer()
  expect(listing.landlordIdCardUrl).toEqual(['new.png'])
})
