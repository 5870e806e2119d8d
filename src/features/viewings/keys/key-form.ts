import { keyStates } from '@/api/codes/keys'
import { about, type Rule } from '@/controls/forms/check'
import { allUploaded, storedFiles, type Tile } from '@/controls/media/tiles'
import { linkOf, molds, photosIn, type HouseKey } from './key'

/** The listing, shop or office that a key opens. */
export interface Door {
  id: number
  estateName: string | null
}

export const emptyForm = () => ({
  id: '' as number | '',
  mold: '',
  door: undefined as Door | undefined,
  /** Only of a key that is changed. */
  houseUuid: undefined as string | undefined,
  type: '机械锁',
  codedLock: '',
  keyPosition: '',
  storefront: '',
  keyNo: '',
  status: keyStates.inStore as number | '',
  remark: '',
  photos: [] as Tile[],
})

type KeyForm = ReturnType<typeof emptyForm>

/** A listing's kind is what its building is used for; a flat in a villa or an apartment house has a key like any home. */
export function formForListing({ id, estateName = '', mold }: Partial<Door & { mold: string | null }>): KeyForm {
  return { ...emptyForm(), mold: molds.find((one) => one === mold) ?? '住宅', door: id ? { id, estateName } : undefined }
}

export function formOfKey(key: HouseKey): KeyForm {
  const link = linkOf(key, key.mold)
  return {
    id: key.id,
    mold: key.mold ?? '',
    door: link ? { id: link, estateName: key.estateName ?? null } : undefined,
    houseUuid: key.house_uuid ?? '',
    type: key.type ?? '',
    codedLock: key.codedLock ?? '',
    keyPosition: key.keyPosition ?? '',
    storefront: key.storefront ?? '',
    keyNo: key.keyNo ?? '',
    status: key.status ?? keyStates.inStore,
    remark: key.remark ?? '',
    photos: photosIn(key.photoUrl).map((url) => ({ url })),
  }
}

export const keyRules = (form: KeyForm): Rule[] => [
  allUploaded(form.photos),
  about('photos', form.type === '密码锁' || form.photos.length > 0 || '请上传凭证'),
  about('door', !!form.door || '请关联房源'),
  about('mold', form.mold !== '' || '请先选择钥匙类型'),
  about('type', form.type !== '' || '请选择钥匙类型'),
  about('codedLock', form.type !== '密码锁' || form.codedLock.trim() !== '' || '请输入开门密码'),
  about('storefront', form.type !== '机械锁' || form.storefront !== '' || '请输入存放店面'),
]

/** The link of every kind travels as `houseId`. */
export const bodyOf = ({ door, photos, ...filledIn }: KeyForm) => ({
  ...filledIn,
  houseId: door?.id,
  shopId: '',
  buildingId: '',
  photoUrl: JSON.stringify(storedFiles(photos).map(({ url }) => url)),
})
