/*
 * Adds the replies of the sale contract requests to the shared `Replies` interface by declaration
 * merging, so each key has to be the name of an API method.
 */
import type { ApplicationRow, ApplyContract } from './application/record'
import type { Signer } from './application/sign-form'
import type { HouseInfo } from './contract/house-info'
import type { Person } from './parts/persons'

declare module '@/api/replies' {
  interface Replies {
    /** JSON text with the address of its page. */
    viewAppSecondSigning: string | null
    /**
     * `secondInfo` is text, which `loadStored` parses before use.
     */
    getAppSecondContractInfo: { secondInfo: string | null } | null
    getApplyContractInfoById: ApplyContract | null
    getEmpByRoleAndCityId: Signer[] | null
    getHouseInfoById: HouseInfo | null
    getUserInfoByPhone: Person | null
    getApplyContractList: Page<ApplicationRow> | null
  }
}
