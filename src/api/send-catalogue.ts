/*
 * Looks an operation up by name, adds login headers and city, and passes it to `send`, whose
 * refusals go on to the caller.
 */
import { mainCity } from '@/api/codes/places'
import { storage } from '../runtime/storage/storage'
import { assumedFields, nameFields } from './assumed-fields'
import { catalogue, type CatalogueName } from './catalogue'
import { identity, loginHeaders } from './identity'
import { send, type Data, type Reply } from './send'

/** Sends an operation of the catalogue, with the user's city and what else only these carry. */
export async function sendCatalogue(name: CatalogueName, data: Data): Promise<Reply> {
  const city = storage.get<string>('cityAES')
  // Without a stored city the `city` header stays out.
  const headers = { ...loginHeaders(), employeeId: String(identity.employeeId), ...(city && { city }) }
  // The caller's `cityId` is overwritten unless `needCityId` is truthy.
  const sent = data.needCityId ? data : { ...data, cityId: identity.cityId || mainCity }
  const reply = await send(catalogue[name], sent, headers, '404__not_found')
  const names = assumedFields[name]
  if (names) nameFields(reply.data, names)
  return reply
}
