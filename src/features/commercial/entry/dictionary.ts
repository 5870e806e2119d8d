import { callApi } from '@/api'
import type { Page } from '@/api/replies'
import type { DataFor } from '@/api/requests'
import type { PageReply } from '@/controls/lists/load'
import { isGiven, type Value } from '@/runtime/text/values'

/** A street, shop, building, tower, unit, floor or room. A floor has no id but its height. */
export interface Entry {
  id: string
  name: string
  /** Of a shop. */
  estateName?: string
}

type Row = Partial<Record<'id' | 'name' | 'shopName' | 'roomName' | 'floorHeight' | 'businessEstateName', Value>>

export type DictionaryPage = Page<Row> | null

type Dictionary =
  | 'getBusinessByAreaId'
  | 'getBusinessShopByBusinessId'
  | 'getOfficeBuildingByAreaId'
  | 'getOfficeRidgepoleByOfficeBuildingId'
  | 'getOfficeUnitByOfficeBuildingId'
  | 'getBuildingMessage'

const text = (value: Value) => String(value ?? '')

export const entryOf = (id: Value, name: Value): Entry | undefined => (isGiven(id) ? { id: text(id), name: text(name) } : undefined)

/** A page of a dictionary, whose rows are named by the field `name` and told apart by the field `id`. */
export async function findEntries<Operation extends Dictionary>(
  operation: Operation,
  query: DataFor<Operation>,
  name: keyof Row = 'name',
  id: keyof Row = 'id',
): Promise<PageReply<Entry>> {
  const { data } = await callApi<DictionaryPage>(operation, query)
  return {
    ...data,
    list: data?.list?.map((row) => ({ id: text(row[id]), name: text(row[name]), estateName: text(row.businessEstateName) })),
  }
}
