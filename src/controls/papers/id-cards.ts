import { decrypt, messageOf, type Data } from '@/api'
import { cardSides } from '@/api/codes/careers'
import { recognise } from '@/api/uploads'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'

/** With the portrait, and with the emblem. */
export type Side = 'front' | 'back'

/** What the server made of one side. The facts are those of the front, decrypted; "" for what it didn't read. */
export interface IdCardSide {
  side: Side
  url: string
  /** Of the stored picture, where the server names it. */
  id?: number
  /** Kept as a plain picture. */
  unread?: boolean
  facts?: { name: string; idCard: string; gender: string; nationality: string; birthday: string }
}

/** Where a side goes, and what is said meanwhile and when the server can't read it. With `explains` the server's own words go first. */
export type IdCardReader = (side: Side) => {
  path: string
  field?: string
  form?: Data
  busy: string
  unreadable: string
  explains?: boolean
}

/** Reads anybody's card, also without a login. */
export const anyCard: IdCardReader = (side) => ({
  path: side === 'front' ? 'system/idCard/uploadFrontIdCard' : 'system/idCard/upLoadIdCardBack',
  busy: '身份证识别中',
  unreadable: side === 'front' ? '身份正面识别失败' : '身份国徽面识别失败',
})

const sendAgain = (side: Side) => `身份证${side === 'front' ? '正面' : '国徽面'}识别失败，请重新上传！`

/** Reads the card of a contract's party, and files it under his phone number. */
export const cardOfPhone =
  (phone: string | null | undefined, { explains = false } = {}): IdCardReader =>
  (side) => ({
    path: 'system/idCard/saveIdCardByPhone',
    field: `${side}File`,
    form: { phone: phone ?? '' },
    busy: '识别中，请稍等...',
    explains,
    unreadable: sendAgain(side),
  })

/** Puts the user's own card into his profile. */
export const ownCard: IdCardReader = (side) => ({
  path: 'user/employee/improveInformation',
  form: { idCardType: cardSides[side] },
  busy: side === 'front' ? '身份证正面识别中' : '身份证背面识别中',
  unreadable: sendAgain(side),
})

type Texts<Name extends string> = Partial<Record<Name, string | null>>

interface Answer extends Texts<'serverUrl' | 'name' | 'idCard' | 'gender' | 'nationality'> {
  idCardFront?: number
  idCardBack?: number
  /** The same in the clear, and more. */
  frontIdCard?: Texts<'name' | 'identityNumber' | 'gender' | 'birthday'> | null
}

function factsOf({ name, idCard, gender, nationality, frontIdCard: clear }: Answer): IdCardSide['facts'] {
  if (!idCard && !clear) return undefined
  return {
    name: clear?.name ?? decrypt(name),
    idCard: clear?.identityNumber ?? decrypt(idCard),
    gender: clear?.gender ?? gender ?? '',
    nationality: nationality ?? '',
    birthday: clear?.birthday?.slice(0, 10) ?? '',
  }
}

/** Sends one side. Undefined when nothing came of it, which the user is told. */
export async function readIdCard(reader: IdCardReader, side: Side, picture: File, keepUnread: boolean): Promise<IdCardSide | undefined> {
  const { path, busy, unreadable, explains, ...options } = reader(side)
  const uncover = mask(busy, { holds: true })
  let refused = ''
  try {
    const { fields, file } = await recognise<Answer | null>(path, picture, {
      ...options,
      keepUnread(refusal) {
        refused = explains ? messageOf(refusal, unreadable) : unreadable
        return keepUnread
      },
    })
    if (!refused) {
      const answer = fields ?? {}
      // The profile takes the picture without naming its address.
      const url = answer.serverUrl ?? (reader === ownCard ? URL.createObjectURL(picture) : '')
      if (url) return { side, url, id: answer.idCardFront ?? answer.idCardBack, facts: factsOf(answer) }
    }
    toast(file ? '操作成功！' : refused || unreadable)
    return file && { side, url: file.url, id: file.id, unread: true }
  } catch (error) {
    report(error)
    toast(refused || messageOf(error))
    return undefined
  } finally {
    uncover()
  }
}
