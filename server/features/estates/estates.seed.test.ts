/*
 * Checks that the seeded estates and listings fit the place where a browser is taken to be.
 */
import { expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { centre } from '../../common/places/city-plan'
import { metres } from '../../common/places/surroundings'
import { listings } from '../../common/records/listings'
import { estates } from './estates'

test('a browser without location stands at an estate that has listings', () => {
  freshServer()
  // Several estates may lie this near; one valid listing in any of them is enough.
  const near = estates.where((estate) => metres(estate, centre) < 100).map(({ id }) => id)
  expect(listings.where(({ estateId, tradeStatus }) => near.includes(estateId) && tradeStatus === '有效')).not.toEqual([])
})
