import { settings } from '@/settings'
import { here } from '../../../server/core/pictures'
import { contracts, viewAddress } from '../../../server/features/rental-contracts/signing/contracts'
import type { Openings } from '../../../test/openings'

export default {
  '/pages/myContract/components/toContractDetail/toContractDetail': {
    store: () => ({ webUrl: contracts.all().map(viewAddress)[0]?.replace(`${here}/`, settings.baseUrl) ?? '' }),
  },
} satisfies Openings
