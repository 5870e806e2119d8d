/*
 * Opens the detail of a tapped row, passing `DHouseId` for rentals and `propertyUuid` for sales.
 */
import type { HouseListRow } from '@/features/house-lists'
import { open } from '@/runtime/navigation/stack'

export function openListing({ id, propertyUuid, DHouseId }: HouseListRow, rental: boolean): void {
  if (rental) open('rentHouse', { id, DHouseId })
  else open('secondDetailNew', { id, propertyUuid })
}
