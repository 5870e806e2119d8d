import { check } from '@/controls/forms/check'
import { store } from '@/store/fields'
import type { CommercialListingDetail } from '../listing'

export const maintains = ({ maintainUuid }: CommercialListingDetail): boolean =>
  Boolean(maintainUuid) && String(maintainUuid) === String(store.employeeId)

/** Whether the user is the maintainer; anybody else is told that he may not. */
export const mayChange = (listing: CommercialListingDetail, refusal = '您无权进行此操作'): boolean => check(maintains(listing) || refusal)
