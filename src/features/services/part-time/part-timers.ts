interface PartTimer {
  userPhoto: string | null
  phoneNumber: string | null
  registeredTime: string | null
}

/** A user of the customers' app whom the employee has brought in. */
export interface WholePeopleAgent extends PartTimer {
  id: number
  userNick: string | null
  /** The employee's own remark. */
  nickname: string | null
}

export interface FreeAgent extends PartTimer {
  employeeId: number
  name: string | null
  star: number | null
}

export const isStar = (typed: string): boolean => Number(typed) > 0 && Number(typed) < 6
