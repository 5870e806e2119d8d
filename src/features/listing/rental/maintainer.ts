import type { Value } from '@/runtime/text/values'
import { store } from '@/store/fields'
import type { HouseListing } from '../listing'

/** Rentals name people by the `id` of their record, sales by their `employeeId`. An empty id is nobody's. */
export const isMe = (id: Value): boolean => Boolean(id) && String(id) === String(store.id)

export const isMaintainer = ({ employeeUuid }: HouseListing): boolean => isMe(employeeUuid)
