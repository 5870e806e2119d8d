/*
 * Drives the pages for verifying, reviewing and tagging a listing through a simulated phone, and
 * checks what is shown, sent and stored. The server's records are the very objects the tests read
 * and change, so a test can play a colleague who edits meanwhile. `refuse`, `fail` and `lose`
 * disturb a request by its name until `mend` is called for it.
 */
import { expect, test } from 'vitest'
import { inFront } from '@/runtime/phone/front'
import { mainAgent } from '../../../../server/common/seeding/accounts'
import { offices, shops } from '../../../../server/features/commercial/commercial'
import { startPhone, type Phone } from '../../../../test/phone'
import { readTags, tagRows } from './tags'

/**
 * Looks the shop up anew at each call, so the assertion after a submit reads what is stored by
 * then.
 */
const ownShop = () => shops.find((one) => one.maintainUuid === mainAgent)!

/**
 * Sends the app to the back and to the front again, and lets each change settle before the next.
 */
async function visitAnotherApp(phone: Phone) {
  for (const shown of [false, true]) {
    inFront.value = shown
    await phone.idle()
  }
}

test('the wait for another code begins only with an accepted request, and the right code verifies', async () => {
  const phone = await startPhone({ as: '1005' })
  const office = offices.find((one) => one.maintainUuid === mainAgent && !one.checkReal)!
  const tapAndSee = async (button: string, text: string) => {
    await phone.tap(button)
    await phone.sees(text)
  }
  phone.open('bussnessDetial', { id: office.id, type: 2 })
  await phone.tap('立即验真')
  // Without a customer chosen nothing is sent; the count of requests below relies on that.
  await tapAndSee('获取验证码', '请先选择客户')
  await phone.tap('请选择业主', 0)
  await phone.tap(office.proprietor)
  await tapAndSee('发起验真', '请填写验真活动码')

  // A refused request must not start the wait, or the next tap could not send a code.
  phone.refuse('sendCheckShop', '短信通道繁忙')
  await tapAndSee('获取验证码', '短信通道繁忙')
  phone.mend('sendCheckShop')
  await tapAndSee('获取验证码', '验证码已发送')
  await phone.tapOn('.code-hint')
  await phone.sees('请等待即时结束')
  // The refused and the accepted request; the tap without a customer and the one during the wait
  // add none.
  expect(phone.requests('sendCheckShop')).toHaveLength(2)

  await phone.type('请输入验证码', '111111')
  await tapAndSee('发起验真', '验真失败')
  // The owner's number may appear neither on the screen nor in anything that was sent.
  expect(phone.text + JSON.stringify(phone.sent)).not.toContain(office.proprietorPhone)
  await phone.type('请输入验证码', '246810')
  // The answer to the right code gets lost; sending the same code again still has to lead back to
  // the detail.
  phone.lose('checkShopByCode')
  await tapAndSee('发起验真', '没有收到回复')
  phone.mend('checkShopByCode')
  await tapAndSee('发起验真', '基本写字楼信息')
  await phone.misses('该房源尚未验真')
})

test.each([
  ['houseEvaluate', 'writingRoomReviewEcho', '请输入房源评价', 'employeeComment'],
  ['weihu', 'stickUpForShopEcho', '请输入描述', 'shopDescribe'],
] as const)('%s submits nothing before its record is there, and keeps what was typed', async (screen, echo, field, stored) => {
  const phone = await startPhone({ as: '1005' })
  const text = '门面方正，紧邻地铁口，早晚人流都很大，适合做餐饮'
  // The record can't be loaded at first, so there must be a way to reload and no button to submit.
  phone.fail(echo)
  phone.open(screen, { id: ownShop().id, type: 1 })
  await phone.sees('重新加载')
  expect(phone.text).not.toContain('提交')
  phone.mend(echo)
  await phone.tap('重新加载')
  await phone.type(field, text)
  // What was typed has to outlast the app going to the back and returning.
  await visitAnotherApp(phone)
  await phone.tap('提交')
  await phone.idle()
  expect(ownShop()[stored]).toBe(text)
})

test('ticks go in the order of their list, with those that were set meanwhile, and without a property company neither its name nor its fee', async () => {
  const phone = await startPhone({ as: '1005' })
  const office = Object.assign(
    offices.find((one) => one.maintainUuid === mainAgent)!,
    { apartment: ['带办公家具'] },
  )
  phone.open('weihu', { id: office.id, type: 2, officeBuildingId: office.officeBuildingId })
  await phone.sees('物业费')
  // Ticks the meeting room, unticks the furniture that was saved, and chooses that there is no
  // property company.
  for (const text of ['独立会议室', '带办公家具', '没物业']) await phone.tap(text)
  await phone.misses('物业费')
  // A colleague ticks the first option after the page was loaded.
  office.apartment = ['可注册公司', '带办公家具']
  await phone.tap('提交')
  await phone.idle()
  const { data } = phone.requests('stickUpForShop')[0]!
  // The colleague's tick stays, the unticked furniture goes although the record still has it, and
  // the new tick follows in the order of the options.
  expect(data).toMatchObject({ apartment: '可注册公司,独立会议室', propertyName: '', propertyFee: '', carportPrice: '450', type: '2' })
  // The choice about the property company has no field of its own, so its words must not be sent.
  expect(Object.values(data)).not.toContain('没物业')
})

test.each([
  [
    ['燃气', '上水'],
    ['上水', '燃气'],
  ],
  ['燃气,泳池,上水', ['上水', '燃气']],
  [null, []],
])('saved ticks %j are read as %j', (subsidiaryFacilities, read) => {
  // Ticks come back in the order of the options: from the joined text the unknown middle one is
  // dropped, and null gives no ticks.
  expect(readTags(tagRows[1], { subsidiaryFacilities }).subsidiaryFacilities).toEqual(read)
})
