import { settings } from '../../../../src/settings'
import { table, type Row } from '../../../core'

/** A house as the outside listings platform shows it behind a share code. */
export interface OutsideListing extends Row {
  /** What `/practice` says of it. */
  caption: string
  /** What the page tells, under the names of a listing's fields. */
  facts: Record<string, string | number>
  panorama: { front: string }[]
  /** At which poll its pictures are ready: 0 with the page itself, -1 never. */
  readyAt: number
  /** Polls since the page was last read. */
  polls: number
}

export const outsideListings = table<OutsideListing>('outsideListings', { from: 3_140_001 })

export const shareLinkOf = ({ id }: OutsideListing) => `${settings.shareLinkPrefix}house/${id}`

export const sharedAt = (link: unknown) => outsideListings.find((one) => shareLinkOf(one) === link)
