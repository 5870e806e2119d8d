/*
 * Gives the gallery's address one entry without options, checked against `Openings`.
 */
import type { Openings } from '../../../test/openings'

export default {
  '/pages/gallery': {},
} satisfies Openings
