import dayjs from 'dayjs'
import { inspectionAnswers, ownerGenders, ownerTypes } from '@/api/codes/inspection'
import { agencyNow } from '@/runtime/text/agency-time'
import type { Value } from '@/runtime/text/values'

export const blankOwner = {
  frontUrl: '',
  backUrl: '',
  name: '',
  idCard: '',
  phone: '',
  describe: null as string | null,
  career: '',
  gender: ownerGenders.unknown as number,
  marry: inspectionAnswers.no as number,
  birthday: '',
  type: ownerTypes.landlord as number,
  signAble: '',
  sellReason: '',
  age: '' as Value,
}
export type Owner = typeof blankOwner
export type OwnerRecord = Partial<Record<keyof Owner, Value>> & { id?: number; landlordName: string | null }

export const genders = [
  { label: '男', value: ownerGenders.man as number },
  { label: '女', value: ownerGenders.woman as number },
]

/** The day of birth that an ID number holds; "" when it is no ID number. The old ones of 15 digits leave the century out. */
export function birthdayIn(idCard: string): string {
  const number = idCard.trim().replace(/^(\d{6})(\d{9})$/, (_, place, rest) => `${place}19${rest}X`)
  const day = /^\d{6}(\d{4})(\d\d)(\d\d)\d{3}[\dx]$/i.exec(number)?.slice(1).join('-') ?? ''
  return dayjs(day).format('YYYY-MM-DD') === day && dayjs(day).isBefore(dayjs(agencyNow())) ? day : ''
}

/** With the card's picture on file, the number tells it, also where the card could not be read. */
export const birthdayOf = ({ frontUrl, idCard, birthday }: Owner): string => (frontUrl && birthdayIn(idCard)) || birthday
