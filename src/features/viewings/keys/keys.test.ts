/*
 * Plays the key screens on a simulated phone against the server's own records, and checks the
 * texts on screen, the requests that went out and what was stored. A request is made to go wrong
 * by name with `refuse`, `fail` or `lose` and put right with `mend`, so that a test can submit,
 * miss the answer and submit again. The table at the top needs no phone and runs `handoverRules`
 * directly.
 */
import { expect, test } from 'vitest'
import { decrypt } from '@/api'
import { keyChecks, keyForms, keyStates } from '@/api/codes/keys'
import { complaintOf } from '@/controls/forms/check'
import { openScreens, restoreStack, saveStack } from '@/runtime/navigation/stack'
import { store } from '@/store/fields'
import { houseKeys, type HouseKey } from '../../../../server/common/records/keys'
import { accounts, mainAgent } from '../../../../server/common/seeding/accounts'
import { doorOf } from '../../../../server/features/viewings/key.view'
import { startPhone } from '../../../../test/phone'
import { handoverRules, nobody } from './handover'

/**
 * Gives the stored record itself: tests change it to set their scene, and read a save back from
 * it.
 */
const ownKey = (test: (key: HouseKey) => boolean) =>
  houseKeys.find((key) => key.employeeUuid === mainAgent && key.status === keyStates.inStore && test(key))!

// The rows fix the order of the rules, since only the first complaint is told. With phone "1" and
// no store, the store is asked for, because the check of the number's form comes last.
// "1390000111" then fails with ten digits, and "23900001111" for not beginning with 1. A
// colleague's "028" passes, as his phone isn't checked.
test.each([
  ['借出', false, {}, '请填写借出人姓名'],
  ['借出', false, { lenderUuid: 7, lenderPhone: '028' }, undefined],
  ['归还', false, {}, undefined],
  ['归还', true, {}, '请填写归还人姓名'],
  ['借出', true, { lenderName: '张三' }, '借出人电话不能为空'],
  ['借出', true, { lenderName: '张三', lenderPhone: '1' }, '请填写借出人部门'],
  ['借出', true, { lenderName: '张三', lenderPhone: '1390000111', lenderStore: '装修队' }, '请填写借出人正确的电话'],
  ['归还', true, { lenderName: '张三', lenderPhone: '23900001111', lenderStore: '装修队' }, '请填写归还人正确的电话'],
] as const)('%s, outsider %s, %j: %s', (handover, outsider, person, refusal) => {
  expect(complaintOf(handoverRules(handover, outsider, { ...nobody(), ...person }))?.text).toBe(refusal)
})

// The listing comes as 别墅, which is none of `molds`, so the form starts out as 住宅 and keeps its
// link.
test("a new key's detail replaces its form; another kind has no link, and the password is in no parameter", async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('keyEdit', { keyName: 1, item: { id: 50_001, estateName: '春熙阁', mold: '别墅' } })
  await phone.tap('保存')
  await phone.sees('请上传凭证')
  await phone.tap('密码锁')
  await phone.tap('保存')
  // Without a photo the first save stops at the voucher. 密码锁 lifts that rule but demands a
  // password, so the second save stops too, and neither has sent anything.
  expect(phone.requests('saveKey')).toEqual([])
  await phone.type('请输入开门密码', '778899')
  // Under 商铺 the door is gone and the save is refused; back under 住宅 the listing must be linked
  // again without being picked anew.
  for (const [mold, answer] of [
    ['商铺', '请关联房源'],
    ['住宅', '该钥匙还未验真，请勿借出！'],
  ] as const) {
    await phone.tap('选择类型')
    await phone.tap(mold)
    await phone.tap('保存')
    await phone.sees(answer)
  }
  const key = houseKeys.all().at(-1)!
  expect(key).toMatchObject({ mold: '住宅', houseId: 50_001, codedLock: '778899' })

  await phone.tap('修改')
  await phone.type('请输入钥匙编号', 'K9')
  // The saved stack outlives the app, so a password that is on the form must not get into it.
  expect(saveStack()).not.toContain('778899')
  await phone.tap('保存')
  await phone.sees('修改了钥匙信息')
  expect(openScreens.value.filter(({ address }) => address.includes('keyManage'))).toHaveLength(1)
  expect(houseKeys.all().at(-1)).toMatchObject({ id: key.id, keyNo: 'K9', codedLock: '778899' })
})

test('a key that arrived without an answer is taken in once, and shown', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('keyEdit', { keyName: 1, item: { id: 50_001, estateName: '春熙阁', mold: '住宅' } })
  await phone.tap('密码锁')
  await phone.type('请输入开门密码', '778899')
  const before = houseKeys.all().length
  // The save reaches the server and only its answer is lost. The second tap must therefore end at
  // the key that is already there, which the count of `before + 1` proves.
  phone.lose('saveKey')
  await phone.tap('保存')
  await phone.idle()
  phone.mend('saveKey')
  await phone.tap('保存')
  await phone.sees('该钥匙还未验真，请勿借出！')
  expect(houseKeys.all()).toHaveLength(before + 1)
  expect(openScreens.value.at(-1)!.options.id).toBe(String(houseKeys.all().at(-1)!.id))
})

test('a door password that was changed is asked for again after a restart of the app', async () => {
  const phone = await startPhone({ as: '1005' })
  const key = Object.assign(
    ownKey(({ checkTrue }) => checkTrue === keyChecks.done),
    { type: '密码锁', codedLock: '112233' },
  )
  phone.open('keyEdit', { keyName: keyForms.change, id: key.id, mold: key.mold })
  await phone.type('请输入开门密码', '778899')
  // Stands for the restart. The stack carries no password, so the form has to ask for it instead
  // of saving the key without the new one.
  restoreStack(saveStack())
  await phone.sees('开门密码')
  await phone.tap('保存')
  await phone.sees('请输入开门密码')
  expect(phone.requests('saveKey')).toEqual([])
  await phone.type('请输入开门密码', '778899')
  await phone.tap('保存')
  await phone.sees('操作成功')
  expect(key.codedLock).toBe('778899')
})

test("a shop's key is verified with its owner; a refused code request starts no wait, and another owner ends it", async () => {
  const phone = await startPhone({ as: '1005' })
  const key = ownKey((one) => one.mold === '商铺')
  key.checkTrue = keyChecks.awaited
  const owner = doorOf(key.houseId)!.owners[0]!
  phone.open('keyDtail', { id: key.id, mold: key.mold })
  await phone.type('请填写验证码', '246810')
  await phone.tap('提交验真')
  await phone.sees('请输入（选择业主）手机号和验证码')
  await phone.tap('手机号')
  await phone.tap(owner.name)

  // Had the refused request started the countdown, the button couldn't be tapped again right away.
  phone.refuse('getCheckTrueCode', '短信发不出')
  await phone.tap('发送验证码')
  await phone.sees('短信发不出')
  phone.mend('getCheckTrueCode')
  await phone.tap('发送验证码')
  await phone.sees(/(60|5\d)秒后重试/)
  // The wait belongs to the chosen owner: with another one picked, the button must offer a code
  // again at once.
  phone.answerWith('getHouseByKeyId', { list: [{ name: '另一位业主', phone: '13900000002' }] })
  await phone.tap('手机号')
  await phone.tap('另一位业主')
  await phone.sees('发送验证码')
  phone.mend('getHouseByKeyId')
  await phone.tap('手机号')
  await phone.tap(owner.name)
  phone.lose('checkTrueByCode')
  // With the detail failing as well, the screen can't find out whether the lost verification went
  // through, and has to say so.
  phone.fail('getKeyDetail')
  await phone.tap('提交验真')
  await phone.sees('没有收到回复')
  phone.mend('checkTrueByCode')
  phone.mend('getKeyDetail')
  await phone.tap('提交验真')
  await phone.sees('已验真')
  // The second submit finds the key verified already and doesn't send the code again.
  expect(phone.requests('checkTrueByCode')).toHaveLength(1)

  // The request at index 0 was the refused one. The phone number travels encrypted, so it is
  // decrypted before it is compared.
  const { data } = phone.requests('getCheckTrueCode')[1]!
  expect([data.houseId, decrypt(String(data.phoneNumber))]).toEqual([String(key.houseId), owner.phone])
})

test("an outsider never goes out with a colleague's number", async () => {
  const phone = await startPhone({ as: '1004' })
  const key = ownKey((one) => one.type === '机械锁' && one.checkTrue === keyChecks.done)
  phone.open('keyDtail', { id: key.id, mold: key.mold })
  await phone.tap('借出')
  await phone.tap('借出人:')
  // A colleague is chosen first on purpose: after the switch to 外部 his id must be gone from the
  // request.
  await phone.tapOn('.found')
  await phone.tap('外部')
  await phone.type('请输入借出人姓名', '张三')
  await phone.type('请填写借出人电话', '13900001111')
  await phone.type('请填写借出人部门', '装修队')
  await phone.tap('保存')
  await phone.tap('我的借还')
  await phone.sees('张三（装修队 13900001111）借出了钥匙')
  expect(phone.requests('lendKey')).toMatchObject([{ data: { lenderUuid: '', lenderName: '张三' } }])
})

test('an unverified key opens for whoever took it in, and not for his colleagues', async () => {
  const phone = await startPhone({ as: '1004' })
  store.profile.employeeId = 9 // Keys name people by the other id.
  const key = ownKey((one) => one.mold === '住宅' && one.checkTrue === keyChecks.awaited)
  // A text that no other key has, so that the search leaves this card to be tapped.
  key.storefront = '唯一的门店'
  const tapCard = async () => {
    await phone.type('输入小区名/上传人/门店进行搜索', key.storefront)
    await phone.tap('搜索')
    await phone.idle()
    await phone.tapOn('.key-card')
  }
  phone.open('keyList')
  await tapCard()
  await phone.sees('该钥匙还未验真，不可操作')
  // Makes the signed-in user the one who took the key in, which is enough for `mayOpen` while the
  // check is still awaited.
  key.employeeUuid = accounts.storeOwner
  await tapCard()
  await phone.sees('请进行钥匙验真')
})
