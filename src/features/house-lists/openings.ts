/*
 * Parameters for opening these screens: the list once per page, the search with a word.
 */
import type { Openings } from '../../../test/openings'

export default {
  '/pages/houseNew/houseNew': ['second', 'new', 'rent'].map((page) => ({ params: () => ({ page }) })),
  '/pages/index/house': {},
  '/pages/index/pages/newSecondHouseResourceSearch': { params: () => ({ str: '锦' }) },
} satisfies Openings
