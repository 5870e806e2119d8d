import type { Openings } from '../../../test/openings'

export default {
  '/pages/entryApply/cooperationMode': { as: '' },
} satisfies Openings
