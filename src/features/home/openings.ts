/*
 * Opens home twice: with default settings and as user 1000.
 */
import type { Openings } from '../../../test/openings'

export default {
  '/pages/index/home': [{}, { as: '1000' }],
} satisfies Openings
