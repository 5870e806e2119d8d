import type { Content } from '../../../src/runtime/chat/types'
import type { Row } from '../../core'

export type ChatMessage = Row &
  Content & {
    /** The number by which the phones know it. */
    ID: string
    /** The same for everybody who reads along: the group's id, or the ids of both people. */
    chat: string
    from: string
    to: string
    time: string
    atUserList?: string[]
    revoked?: true
    /** Who has taken it out of his view. */
    deletedBy?: string[]
  }
