import type { Code } from '../../../../src/api/codes/code'
import { invitationStates } from '../../../../src/api/codes/services'
import { table, type Row } from '../../../core'

/** Somebody who came to the customers' app by an employee's invitation: a whole-people agent, and no employee. */
export interface Invited extends Row {
  recruiterId: number
  userNick: string
  userPhoto: string
  phoneNumber: string
  /** The recruiter's own remark. */
  nickname: string
  registeredTime: string
  state: Code<typeof invitationStates>
  /** In yuan: what his recruiter got for him, and what he got for registering. */
  reward: number
  registerReward: number
  /** Both were paid out. */
  withdrawn: boolean
}

export const invited = table<Invited>('invited', { from: 29_200_001 })

export const invitedBy = invited.by((one) => one.recruiterId)
