import { ref, watch } from 'vue'
import { callApi, type CatalogueName, type Data, encrypt, isUnanswered } from '@/api'
import { anyCard, type IdCardReader } from '@/controls/papers/id-cards'
import { draftKey, useDraft, type Draft } from '@/controls/saving/draft'
import type { SavedForm } from '@/controls/saving/edits'
import { submit } from '@/controls/saving/submit'
import { relaunch } from '@/runtime/navigation/stack'
import { storage } from '@/runtime/storage/storage'
import { asOptions } from '@/runtime/text/lists'
import { appliedPhone } from '../applied-phone'

/** The two pictures of an ID card, and what was read from them. */
export interface IdCard {
  frontUrl: string
  backUrl: string
  /** Ids of the stored pictures. */
  idCardFront: number | ''
  idCardBack: number | ''
  name: string
  idCard: string
  gender: string
  nationality: string
}

export const emptyCard = (gender = '男'): IdCard => ({
  frontUrl: '',
  backUrl: '',
  idCardFront: '',
  idCardBack: '',
  name: '',
  idCard: '',
  gender,
  nationality: '',
})

/** Reads anybody's card, and says which side it is at. */
export const cardBySide: IdCardReader = (side) => ({ ...anyCard(side), busy: side === 'front' ? '身份证正面识别中' : '身份证背面识别中' })

export const genders = asOptions(['男', '女'])

export const emptyContact = () => ({ linkManName: '', contactsRelation: '', linkManTel: '' })
export type Contact = ReturnType<typeof emptyContact>

/** The fields of `blank` as a stored record has them; what it lacks stays blank. */
export const filledFrom = <T extends object>(blank: T, record: Data): T =>
  Object.fromEntries(Object.entries(blank).map(([name, value]) => [name, record[name] ?? value])) as T

/** The card under the names that agents' and franchisees' applications give its pictures. */
export const cardFields = ({ frontUrl, backUrl, ...card }: IdCard) => ({ ...card, idCardFrontImg: frontUrl, idCardBackImg: backUrl })
export const cardIn = (record: Data): IdCard =>
  filledFrom(emptyCard(''), { ...record, frontUrl: record.idCardFrontImg, backUrl: record.idCardBackImg })

const sent = ref(0)
const drafts = 'joining:'

/** The role choice shows the state of this application from now on. */
export function track(phoneNumber: string): void {
  appliedPhone.set(phoneNumber)
  sent.value++
  // Those of other kinds go, too, and those of screens that aren't seen yet after a restart.
  for (const key of storage.keys()) if (key.startsWith(draftKey(drafts))) storage.remove(key)
}

/** The draft of an application: an app that is ended behind the camera loses nothing. It goes when one is sent. */
export function useApplicationDraft<T extends object>(name: string, form: T): Draft<T> {
  const draft = useDraft(drafts + name, form)
  watch(sent, () => draft.saved(), { flush: 'sync' })
  return draft
}

/** Sends an application whose state the role choice shows from then on. The handler takes the SMS code. */
export function submitTracked(operation: CatalogueName, application: () => Data & { phoneNumber?: string }, saves?: SavedForm) {
  return submit(
    async (code: string) => {
      const fields = application()
      const phoneNumber = encrypt(fields.phoneNumber ?? '')
      try {
        await callApi(operation, { ...fields, phoneNumber, verificationCode: encrypt(code) })
      } catch (error) {
        // Without an answer the role choice tells whether it arrived.
        if (isUnanswered(error)) appliedPhone.set(phoneNumber)
        throw error
      }
      track(phoneNumber)
    },
    { saves, done: '提交成功', otherwise: '提交失败', next: () => relaunch('cooperationMode') },
  )
}
