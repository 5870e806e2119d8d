import type { Data } from './send'

/**
 * The fields that an operation is sent. Each area names them, in its `requests.ts`, and both sides are held to it: the app can't send
 * another one, nor can its answer in the practice server read it. What several answers share there reads a plain `Call`, which takes any
 * name. `never` stands for those that are sent nothing of their own. Operations that take whatever a record came with are left out.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Requests {}

/** Which page of a list, and how long it is. */
export type Paging = 'index' | 'pageSize'

/** The city goes with every request of the catalogue; `needCityId` lets the caller's own stand. */
type Common = 'cityId' | 'needCityId'

/** What may be read of a request. */
export type FieldOf<Name> = Name extends keyof Requests ? Requests[Name] | Common : string

/** What an operation may be sent, where that is put together away from the call. */
export type DataFor<Name> = { [Field in FieldOf<Name>]?: unknown }

/** Of one that has several shapes, those of all. */
type KeysOf<Given> = Given extends unknown ? keyof Given : never

/**
 * Data that hold no field but those of the operation. Its complaint names none of them, so that it can also be read where one of several
 * is called.
 */
export type Sent<Name, Given> = Name extends keyof Requests
  ? Given & {
      [Field in Exclude<KeysOf<Given>, FieldOf<Name>>]?: [
        `${Field & string} is no field of this operation: its area's requests.ts names them`,
      ]
    }
  : Data
