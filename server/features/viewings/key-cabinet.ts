/*
 * Answers the app's requests about keys: taking in, listing, lending, returning and having the
 * owner confirm them. The functions at the top find the key and settle who may act on it, and the
 * changes themselves are left to `key-work`, which also writes the records. Confirmation takes two
 * calls in order: `getCheckTrueCode` sends a code and notes the phone, then `checkTrueByCode`
 * accepts the code for that same phone. What a person may do depends on whether he took the key
 * in, maintains the listing or is any other colleague.
 */
import { keyChecks, keyLists, keyStates } from '../../../src/api/codes/keys'
import type { FieldOf } from '../../../src/api/requests'
import { checkCode, sendCode } from '../../common/outside/messages'
import { employees, nameOf } from '../../common/people/people'
import { houseKeys, keyRecords, type HouseKey, type KeyRecord } from '../../common/records/keys'
import { listings } from '../../common/records/listings'
import { answer, doing, newest, pageOf, refuse, type Call } from '../../core'
import { offices, shops } from '../commercial/commercial'
import { changeKey, checkHeld, handBack, lendKey, returnKey, takeKey, verifyKey, type Bearer } from './key-work'
import { doorOf, keyRecordRow, keyRow, linksOf } from './key.view'

const askedKey = (call: Call, name = 'keyId') => houseKeys.get(call.number(name)) ?? refuse('该钥匙不存在')

/**
 * `saveKey` sends the key's number as `id`, the other requests as `keyId`, hence the name.
 */
function ownKey(call: Call, name?: string): HouseKey {
  const key = askedKey(call, name)
  return key.employeeUuid === call.me.id ? key : refuse('您无权进行此操作')
}

/** Until the owner has confirmed it, a key is for whoever took it in and for the maintainer. */
function usableKey(call: Call): HouseKey {
  const key = askedKey(call)
  // A key whose door is not found has no maintainer, which leaves only the person who took it in.
  const trusted = [key.employeeUuid, doorOf(key.houseId)?.maintainer].includes(call.me.id)
  return key.checkTrue === keyChecks.done || trusted ? key : refuse('该钥匙还未验真，不可操作')
}

function saveKey(call: Call<FieldOf<'saveKey'>>): number {
  const mold = call.oneOf('mold', ['住宅', '商铺', '写字楼'], '请先选择钥匙类型')
  const type = call.oneOf('type', ['机械锁', '密码锁'], '请选择钥匙类型')
  // A listing is of any kind that its building is used for.
  const door = listings.get(call.number('houseId')) ?? { 住宅: listings, 商铺: shops, 写字楼: offices }[mold].get(call.number('houseId'))
  // Photos are demanded for a mechanical lock only, and so is the storefront below.
  const photoUrl = call.listIn('photoUrl')
  if (!door || door.hidden) refuse('请关联房源')
  if (type === '机械锁' && !photoUrl.length) refuse('请上传凭证')
  const filledIn = {
    mold,
    type,
    houseId: door.id,
    photoUrl,
    status: call.oneOf('status', Object.values(keyStates), '请选择钥匙状态'),
    storefront: type === '机械锁' ? call.need('storefront', '请输入存放店面') : call.text('storefront'),
    codedLock: call.text('codedLock'),
    keyPosition: call.text('keyPosition'),
    keyNo: call.text('keyNo'),
    remark: call.text('remark'),
  }
  // Without an `id` this is a new key. With one, only the person who took the key in may change
  // it.
  if (!call.text('id')) return takeKey(filledIn, doing(call)).id
  changeKey(ownKey(call, 'id'), filledIn, doing(call))
  // The number is taken from the call because `changeKey` may have replaced the row that was
  // found.
  return call.number('id')
}

/** A colleague by his number, or an outsider as he was typed in; nobody when neither is given. */
function bearerOf(call: Call): Bearer | undefined {
  // The employee's number wins when a name was typed in as well.
  if (call.text('lenderUuid')) {
    const { id, name } = employees.get(call.number('lenderUuid')) ?? refuse('该员工不存在')
    return { id, described: name }
  }
  const name = call.text('lenderName')
  // An outsider's department and phone become part of the text, as the records keep no id for him.
  return name ? { described: `${name}（${call.need('lenderStore', '请填写部门')} ${call.need('lenderPhone', '请填写电话')}）` } : undefined
}

/** The key that the caller is verifying, and the phone of one of its owners. */
function verifying(call: Call) {
  const key = ownKey(call)
  const phone = call.secret('phoneNumber')
  if (key.checkTrue === keyChecks.done) refuse('该钥匙已验真')
  // A key whose door is not found has no owners, so no number is accepted for it.
  if (!doorOf(key.houseId)?.owners.some((one) => one.phone === phone)) refuse('该号码不是业主的手机号')
  return { key, phone }
}

/**
 * Sorting is stable, so reversing first puts the later of two records with the same time on top.
 */
const recordPage = (call: Call, test: (record: KeyRecord) => boolean) =>
  pageOf(keyRecords.where(test).reverse().sort(newest('recordTime')), call.data, keyRecordRow)

answer({
  getKeyList(call) {
    const [mold, words] = [call.text('mold'), call.text('searchText')]
    const found = houseKeys.where((key) => {
      // The kind must match in any case; whose key it is matters only in the list of one's own.
      if (key.mold !== mold || (call.number('flag') === keyLists.own && key.employeeUuid !== call.me.id)) return false
      const door = doorOf(key.houseId)
      // A key whose door is not found drops out here. The words may match the estate, the person
      // who took the key in or the storefront, and an empty search matches them all.
      return (
        door?.cityId === call.cityId &&
        [door.place.estateName, nameOf(key.employeeUuid), key.storefront].some((text) => text.includes(words))
      )
    })
    return pageOf(found.reverse().sort(newest('uploadTime')), call.data, keyRow)
  },
  getKeyDetail(call) {
    const key = askedKey(call)
    // The lock's code is added for the person who took the key in; colleagues ask for it through
    // `getCodedLock`.
    return { ...keyRow(key), ...(key.employeeUuid === call.me.id && { codedLock: key.codedLock }) }
  },
  getCodedLock(call) {
    const key = usableKey(call)
    // A key that went back to the owner no longer gives out its code.
    checkHeld(key)
    return key.type === '密码锁' ? key.codedLock : refuse('该钥匙不是密码锁')
  },

  getKeyRecord(call) {
    const { id } = askedKey(call)
    return recordPage(call, (one) => one.keyId === id)
  },
  // Only movements count, not taking in, changing or verifying. The caller finds those he entered
  // as well as those where he was the one to carry the key.
  getMineKeyRecord: (call) =>
    recordPage(
      call,
      ({ type, keyId, employeeId, lenderUuid }) =>
        ['借出', '归还', '归还业主'].includes(type) &&
        [employeeId, lenderUuid].includes(call.me.id) &&
        houseKeys.get(keyId)?.mold === call.text('mold'),
    ),

  saveKey,
  // Lending needs a named bearer, whereas a return without one is taken as made by the caller
  // himself.
  lendKey: (call) => lendKey(usableKey(call), bearerOf(call) ?? refuse('请填写借出人姓名'), doing(call)),
  // Uses `askedKey`, so any colleague can bring back a key that was lent before the owner
  // confirmed it.
  returnKey: (call) => returnKey(askedKey(call), bearerOf(call) ?? { id: call.me.id, described: call.me.name }, doing(call)),
  returnKeyToOwner: (call) => handBack(usableKey(call), call.need('returnReason', '退还原因不能为空'), doing(call)),

  getHouseByKeyId(call) {
    const key = ownKey(call)
    return { list: doorOf(key.houseId)?.owners ?? [], ...linksOf(key) }
  },
  getCheckTrueCode(call) {
    const { key, phone } = verifying(call)
    sendCode(phone, '确认钥匙委托', call.moment)
    // Remembered for `checkTrueByCode`. Linking the key to another house or verifying it clears
    // this again.
    key.codeSentTo = phone
  },
  checkTrueByCode(call) {
    const { key, phone } = verifying(call)
    // Typing in another owner's number after the code was sent is refused until a code is
    // requested for that number.
    if (key.codeSentTo !== phone) refuse('请先获取验证码')
    checkCode(call.secret('verificationCode'))
    verifyKey(key, doing(call))
  },
})
