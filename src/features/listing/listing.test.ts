/*
 * Walks through the sale and rental details, the media upload and the agent's own lists on a test
 * phone, with a server that works on the records imported here. A test signs in with startPhone,
 * picks a listing by its facts, opens a screen and taps; then it looks at the screen, the sent
 * requests or the record itself. The phone can spoil an operation until mend: refuse answers with
 * a message, lose lets the server act but drops its answer, and fail makes the request fail.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { grabStates } from '@/api/codes/listings'
import { mainCity } from '@/api/codes/places'
import { viewingStates } from '@/api/codes/viewings'
import { maskedPhone } from '@/controls/records/people'
import { restoreStack, saveStack, topScreen } from '@/runtime/navigation/stack'
import * as calls from '@/runtime/phone/calls'
import { store } from '@/store/fields'
import { landlordsOf, listings, type HouseListing } from '../../../server/common/records/listings'
import { takeLooks } from '../../../server/common/records/viewings'
import { followsOf, mediaOf, openDaysOf } from '../../../server/features/listing/listing-records'
import { startPhone, type Phone } from '../../../test/phone'

const callPhone = vi.spyOn(calls, 'callPhone').mockReturnValue()
// Clears the noted calls and keeps the replacement, so that 'exactly once' counts within one test.
beforeEach(() => void vi.clearAllMocks())

type Test = (listing: HouseListing) => unknown
/**
 * Compares with whoever is signed in at the moment of the call, so startPhone has to run before a
 * listing is picked by this.
 */
const mine: Test = ({ employeeUuid }) => employeeUuid === Number(store.employeeId)
/**
 * Takes the first listing on the market that isn't hidden and passes the tests. If none does, the
 * result is undefined in spite of the type, and the test fails at its first use.
 */
const listed = (tradeType: string, ...tests: Test[]) =>
  listings.find((one) => one.tradeType === tradeType && one.tradeStatus === '有效' && !one.hidden && tests.every((holds) => holds(one)))!

/**
 * Returns once 录入人 is shown, which comes with the loaded detail; the owner is the first landlord
 * of the flat.
 */
async function openSale(as: string, ...tests: Test[]) {
  const phone = await startPhone({ as })
  const listing = listed('出售', ...tests)
  phone.open('secondDetailNew', { id: listing.id })
  await phone.sees('录入人')
  return { phone, listing, owner: landlordsOf(listing.houseId)[0]! }
}

const sent = (phone: Phone, operation: Parameters<Phone['requests']>[0]) => phone.requests(operation).map(({ data }) => data)

describe('the sale detail', () => {
  test('shows what the tapped row knew while it loads, and then what the server says', async () => {
    const phone = await startPhone({ as: '1005' })
    phone.open('houseNew')
    await expect.poll(() => phone.shows('.listing-card')).toBe(true)
    const number = document.querySelector('.listing-card small')!.textContent
    const listing = listings.find(({ propertyNo }) => propertyNo === number)!
    const price = () => document.querySelector('.key-facts .price')?.textContent
    // Kept before the record changes: the row in the list still has this price, while the server
    // will answer 777.
    const listedPrice = listing.sellPrice
    listing.sellPrice = 777
    // Held back, so that the price of the tapped row can be seen before the server's.
    const release = phone.hold('getHouseDetailInfoById')

    await phone.tapOn('.listing-card')
    await vi.dynamicImportSettled()
    await expect.poll(price).toBe(`${listedPrice}万`)
    // What the row doesn't know must not be told as missing while the answer is on its way.
    expect(phone.text).not.toContain('暂无')
    release()
    await expect.poll(price).toBe('777万')
  })

  test('can be tried again when it did not load, loads once, and again on every return', async () => {
    const phone = await startPhone({ as: '1005' })
    phone.refuse('getHouseDetailInfoById', '该房源不存在或已被删除')
    const listing = listed('出售', mine)
    phone.open('secondDetailNew', { houseId: listing.id, chat: true })
    await phone.sees('该房源不存在或已被删除')
    phone.mend('getHouseDetailInfoById')
    // An empty message makes the screen use its own text. The viewings fail alone: pictures and
    // follow-ups still appear.
    phone.refuse('getHouseTakeLookList', '')
    await phone.tap('重新加载')
    for (const shown of ['带看信息获取失败！', '室内图', '房源跟进']) await phone.sees(shown)
    // One refused and one repeated request; the rest of the page causes no third.
    expect(sent(phone, 'getHouseDetailInfoById')).toHaveLength(2)

    await phone.tap('价格信息')
    phone.open('calculator')
    await phone.sees('开始计算')
    // Changed behind the open calculator, so the new price can appear only if the return loads
    // again.
    listing.sellPrice = 777
    phone.back()
    await phone.sees('777万')
    expect(document.querySelector('.card-pages [aria-selected=true]')!.textContent).toContain('价格信息')
  })

  test('is verified with the code of the owner who was chosen', async () => {
    const { phone, owner } = await openSale('1005', mine, (one) => !one.checkReal)
    await phone.tap('去验真')
    await phone.tap('发送')
    await phone.sees('请选择业主！')
    await phone.tap('业主电话')
    await phone.tap(`${owner.landlordName}-${maskedPhone(owner.phone)}`)
    // The full number is in the record but must not be on the screen, not even in the list to
    // choose from.
    expect(phone.text).not.toContain(owner.phone)
    await phone.tap('发送')
    await phone.sees('90s')
    // Five digits are one too few; further down, 246 810 passes, as the space isn't counted.
    await phone.type('请输入验真码', '24681')
    await phone.tap('提交')
    await phone.sees('请输入正确的6位验真码！')
    await phone.type('请输入验真码', '246 810')
    // The server verifies the listing but its answer gets lost, and the reload that could show
    // this fails too. So the agent has to submit again, and that second submit has to end well.
    phone.lose('checkRealByCode')
    phone.fail('getHouseDetailInfoById')
    await phone.tap('提交')
    await phone.sees('没有收到回复')
    phone.mend('checkRealByCode')
    phone.mend('getHouseDetailInfoById')
    await phone.tap('提交')
    await phone.misses('该房源尚未验真')
    await phone.tap('立即申请')
    await phone.sees('房源置顶审核中')
  })

  test('asks for no verification, sole agency or viewing once it is sold', async () => {
    const { phone, listing } = await openSale('1005', mine, (one) => !one.checkReal)
    await phone.sees('该房源尚未验真')
    await phone.sees('签单边')
    phone.back()
    listing.tradeStatus = '我售'
    phone.open('secondDetailNew', { id: listing.id })
    await phone.sees('录入人')
    await phone.misses('该房源尚未验真')
    await phone.tap('带看')
    await phone.tap('打带看')
    await phone.sees('该房源的状态为“我售”，不能带看')
    // That a text is absent proves something only after loading has ended.
    await phone.idle()
    expect(phone.text).not.toContain('签单边')
  })

  test('dials an owner only when the call was noted', async () => {
    const { phone, owner } = await openSale('1005', mine)
    phone.refuse('getLandlordPhone', '')
    await phone.tap('联系业主')
    await phone.sees('打不了电话诶~')
    expect(callPhone).not.toHaveBeenCalled()
    phone.mend('getLandlordPhone')
    await phone.tap('联系业主')
    await phone.sees(`查看了业主${owner.landlordName}的电话`)
    // Dialled with the country code here, unlike on the rental detail, which passes the number as
    // stored.
    expect(callPhone).toHaveBeenCalledExactlyOnceWith(`+86${owner.phone}`)
  })

  test('shows a new follow-up and its pin at once, and sends the whole record with a status', async () => {
    // A listing with a pinned follow-up on top wouldn't do: the new one couldn't stand first.
    const { phone, listing, owner } = await openSale('1005', mine, ({ id }) => !followsOf(id)[0]?.topTime)
    await phone.tap('写跟进')
    await phone.tap('价格可谈')
    await phone.tap('保存')
    await phone.until(() => document.querySelector('.follow-row')!.textContent.includes('价格可谈'), 'it stands first')
    await phone.tap('写跟进')
    await phone.type('请输入跟进内容', '业主下周有空')
    // Of the two words the later one replaces the earlier: the content starts with 价格可谈 alone,
    // followed by a comma and the typed text.
    for (const word of ['在售', '价格可谈', '保存']) await phone.tap(word)
    await phone.sees('价格可谈，业主下周有空')
    await phone.idle()
    expect(sent(phone, 'addHouseFollow')).toMatchObject([
      { type: '1', content: '价格可谈', contentType: '价格可谈' },
      { content: '价格可谈，业主下周有空', contentType: '价格可谈' },
    ])
    // The index counts from 0. The follow-up pinned here is not one of the two new ones, so the
    // first row no longer says 价格可谈.
    await phone.tap('编辑', 2)
    await phone.tap('置顶')
    await phone.until(() => phone.shows('.follow-row .tag'), 'one is pinned')
    expect(document.querySelector('.follow-row')!.textContent).not.toContain('价格可谈')

    await phone.tap('带看')
    await phone.tap('修改房源状态')
    await phone.tap('暂缓')
    await phone.tap('确定')
    await phone.sees('将房源状态由“有效”改为“暂缓”')
    // The record goes out with its ids as text, the landlords as JSON text, the building name as
    // an empty text, and without tags.
    const [record] = sent(phone, 'modifyHouseResource')
    expect(record).toMatchObject({
      houseId: `${listing.houseId}`,
      empId: `${listing.employeeUuid}`,
      tenancyTermUnit: '月',
      buildingName: '',
    })
    expect(JSON.parse(record!.landlordArray as string)[0]).toMatchObject({ phone: owner.phone })
    expect(record).not.toHaveProperty('tags')
    // Sharing needs 有效, which the listing has just lost.
    await phone.tap('分享')
    await phone.sees('该房源失效，无法分享')
  })

  test('is grabbed by a bargain, whose dialog stays until code and price are right, and handed back', async () => {
    // The test for a maintainer is needed beside the negated `mine`: a listing without one isn't
    // the agent's either, but would be taken over in another way.
    const { phone, listing } = await openSale(
      '1006',
      (one) => one.employeeUuid && !mine(one) && one.isGrab === grabStates.open && one.cityId === mainCity,
    )
    for (const maintainers of ['写房评', '立即申请', '编辑']) expect(phone.text).not.toContain(maintainers)
    // A change of status by someone other than the maintainer waits for the maintainer's consent.
    for (const text of ['更多', '修改房源状态', '暂缓', '确定']) await phone.tap(text)
    await phone.sees('待维护人同意后生效')
    await phone.tap('更多操作')
    await phone.tap('抢盘')
    await phone.tap('议价抢盘')
    await phone.tap('发送验证码')
    await phone.sees('请输入正确的价格')
    await phone.type('价格', '66.6')
    await phone.tap('发送验证码')
    await phone.sees('秒后再试')
    // A wrong code keeps the dialog open with its price, so just the code is typed anew.
    await phone.type('验证码', '111111')
    await phone.tap('确定')
    await phone.sees('验证码错误')
    await phone.type('验证码', '246810')
    // The bargain is made on the server, but the dialog can't know. A different price is then
    // turned down, because the agent is the maintainer by now; the same price as before counts as
    // a repeat of what was done, and ends well.
    phone.lose('checkHouseResourceBargain')
    await phone.tap('确定')
    await phone.sees('没有收到回复，可能已经成功')
    phone.mend('checkHouseResourceBargain')
    await phone.type('价格', '65')
    await phone.tap('确定')
    await phone.sees('您已经是该房源的维护人')
    await phone.type('价格', '66.6')
    await phone.tap('确定')
    await phone.sees('操作成功')
    await phone.sees('66.6万')
    await phone.idle()

    await phone.tapOn('.work-bar button')
    await phone.tap('维护人变更')
    await phone.tapOn('.search-picker .found')
    await phone.sees('确认将房源维护人更换为【')
    await phone.tap('确定')
    await phone.sees('成为维护人')
    await phone.idle()
    expect(mine(listing)).toBe(false)
  })

  test('tells why a take-over failed, and congratulates when it worked', async () => {
    const { phone } = await openSale('1006', (one) => !one.employeeUuid && one.isGrab === grabStates.open)
    // A reason from the server is told as it is; an empty one is replaced by the screen's own.
    for (const [message, told] of [
      ['该房源已有维护人', '该房源已有维护人'],
      ['', '今天的抢公次数已经耗尽了'],
    ] as const) {
      phone.refuse('request.toBeEmployee', message)
      await phone.tap('成为维护人')
      await phone.sees(told)
    }
    // The take-over happens, yet neither its answer nor the reload arrives. The next tap must end
    // in the congratulation, not in the news that the listing has a maintainer, since that is the
    // agent himself.
    phone.lose('request.toBeEmployee')
    phone.fail('getHouseDetailInfoById')
    await phone.tap('成为维护人')
    await phone.sees('没有收到回复')
    phone.mend('request.toBeEmployee')
    phone.mend('getHouseDetailInfoById')
    await phone.tap('成为维护人')
    await phone.tap('知道了')
    await phone.sees('写房评')
    // Four taps, but three requests: what the server has done already isn't sent once more.
    expect(sent(phone, 'request.toBeEmployee')).toHaveLength(3)
  })

  test('goes from beautification to open days on a Wednesday', async () => {
    const { phone, listing } = await openSale('1005', mine, (one) => one.processStatus === 50)
    await phone.tap('房屋美化')
    await phone.tap('无需美化')
    await phone.tap('设置开始日期')
    await phone.tap('确认')
    await phone.sees('请选择日期')
    await phone.tapOn('.listing-dialog .pick-field')
    // The next month lies wholly ahead, whatever the day of the test.
    await phone.tapOn('.van-calendar__header-subtitle .van-icon-arrow')
    await phone.tapOn('.other-day')
    await phone.sees('OPEN HOUSE只在周三开放')
    await phone.tapOn('.wednesday', 1)
    phone.lose('houseOpenHouse')
    await phone.tap('确认')
    await phone.sees('没有收到回复')
    phone.mend('houseOpenHouse')
    await phone.tap('确认')
    await phone.tap('取消本次', 0)
    await phone.tap('确定')
    await phone.tap('开启本次')
    await phone.tap('确定')
    await phone.misses('已取消')
    // Confirmed twice with a date, sent once: after the lost answer the day isn't entered again.
    expect(sent(phone, 'houseOpenHouse')).toHaveLength(1)

    await phone.tap('推广素材')
    expect(topScreen.value!.options).toMatchObject({
      houseId: `${listing.id}`,
      time: `${openDaysOf(listing.id)[0]!.lookTime} 10:00 至 12:00`,
    })
  })
})

/** A picture is picked for a listing, and waits for its category. */
async function pickPicture() {
  const phone = await startPhone({ as: '1005' })
  const { id } = listed('出售', mine)
  const before = mediaOf(id).length
  phone.open('surveyUpload', { id, listType: 2 })
  await phone.tap('添加')
  await phone.tap('上传图片')
  await phone.pick('相册', [new File(['a'], 'a.png', { type: 'image/png' })])
  return { phone, id, before }
}

test('a video counts as uploaded only when the server took it; refused pictures stay for another try', async () => {
  const { phone, id, before } = await pickPicture()
  await phone.tap('确定添加')
  await phone.sees('请先选择图片类型')
  await phone.tap('书房')
  // The refused picture stays with its category: the next tap on 确定添加 needs no new choice.
  phone.refuse('/second/houseResource/uploadHouseImage', '空间不足')
  await phone.tap('确定添加')
  await phone.sees('空间不足')
  phone.mend('/second/houseResource/uploadHouseImage')
  await phone.tap('确定添加')
  await phone.sees('操作成功！')
  expect(mediaOf(id).slice(before)).toMatchObject([{ subCategoryCnName: '书房' }])

  await phone.tap('视频')
  const send = async () => {
    // Pictures and videos have an add button each; the tab that isn't shown is inert, and its
    // button has to be passed over.
    await phone.tapOn('.tab-page:not([inert]) .add-media')
    await phone.pick('相册', [new File(['a'], 'a.mp4', { type: 'video/mp4' })])
  }
  phone.refuse('/second/houseResource/uploadHouseVideo', '')
  await send()
  await phone.sees('上传失败')
  phone.mend('/second/houseResource/uploadHouseVideo')
  await send()
  await phone.sees('视频正在处理')
  await phone.until(() => phone.shows('[aria-label=播放视频]'), 'the video is there')
})

test('after a restart of the app, a picture without an answer isn’t stored twice without a question', async () => {
  const { phone, id, before } = await pickPicture()
  await phone.tap('书房')
  phone.lose('/second/houseResource/uploadHouseImage')
  await phone.tap('确定添加')
  await phone.sees('没有收到回复')
  phone.mend('/second/houseResource/uploadHouseImage')
  // The doubt about the lost answer has to outlive the restart: the upload then asks first, and
  // 已经有了 ends it without another copy.
  restoreStack(saveStack())
  await phone.idle()
  await phone.tap('添加')
  await phone.tap('确定添加')
  await phone.tap('已经有了')
  await phone.sees('操作成功！')
  expect(mediaOf(id)).toHaveLength(before + 1)
})

test('why a follow-up was refused stays in sight when the listing can’t be loaded anew either', async () => {
  const { phone } = await openSale('1005', mine)
  await phone.tap('写跟进')
  await phone.tap('价格可谈')
  phone.refuse('addHouseFollow', '今天的跟进已达上限')
  phone.fail('getHouseDetailInfoById')
  // Waiting for one more request than now makes sure that the reload was tried before the text is
  // checked.
  const asked = phone.requests('getHouseDetailInfoById').length
  await phone.tap('保存')
  await phone.until(() => phone.requests('getHouseDetailInfoById').length > asked, 'the listing is asked for')
  await phone.idle()
  expect(phone.text).toContain('今天的跟进已达上限')
})

test('a follow-up is written on a viewing, and deleted', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('takeLookDetail', { houseId: takeLooks.find(({ STATUS }) => STATUS === viewingStates.done)!.houseIds[0] })
  await phone.tap('写跟进', 0)
  await phone.type('请输入', '客户想再看一次')
  await phone.tap('确认')
  await phone.sees(/跟进时间：\d\d-\d\d/)
  await phone.tap('删除跟进')
  await phone.tap('确认')
  await phone.misses('跟进时间')
})

describe('the rental detail', () => {
  test('is verified only by the phone of an owner, and dials it at once', async () => {
    const phone = await startPhone({ as: '1005' })
    const listing = listed('出租', mine, (one) => !one.checkReal)
    const { phone: number } = landlordsOf(listing.houseId)[0]!
    phone.open('rentHouse', { id: listing.id })
    await phone.tap('联系业主')
    expect(callPhone).toHaveBeenCalledExactlyOnceWith(number)

    await phone.tap('立即验真')
    await phone.type('电话', '13900000000')
    await phone.tap('发送验证码')
    await phone.sees('请输入正确的业主电话')
    await phone.type('电话', number)
    await phone.tap('发送验证码')
    await phone.sees('验证码发送成功')
    await phone.type('验证码', '246810')
    await phone.tap('确定')
    await phone.misses('当前房源未验真！')
  })

  test('tells that the flat is let', async () => {
    const phone = await startPhone({ as: '1005' })
    // `listed` finds nothing but 有效, so the status is changed after the search; Object.assign
    // returns the same record.
    phone.open('rentHouse', { id: Object.assign(listed('出租', mine), { tradeStatus: '我租' }).id })
    await phone.sees('我租')
  })

  test('offers nothing to do when it is only to be read', async () => {
    const phone = await startPhone({ as: '1005' })
    // isOperation makes the detail read-only, although the listing is the agent's own and not
    // verified, which would otherwise bring up some of these actions.
    phone.open('rentHouse', { id: listed('出租', mine, (one) => !one.checkReal).id, isOperation: '出租' })
    await phone.sees('业主信息')
    expect(phone.text).not.toMatch(/未验真|去维护|写房评|上传|写跟进|维护人信息|房源编号|联系业主/)
    expect(phone.shows('.title-bar .right button')).toBe(false)
  })

  test('knows its maintainer by the id of his record, and offers him to hand it over by his employee id', async () => {
    const phone = await startPhone({ as: '1005' })
    const listing = listed('出租', mine, (one) => !one.checkReal)
    const { id, employeeId } = store.profile
    // Replaces ids in the profile, then reads which actions are offered. 钥匙借还 is waited for as the
    // sign that the menu is open.
    const offered = async (profile: typeof store.profile) => {
      Object.assign(store.profile, profile)
      phone.open('rentHouse', { id: listing.id })
      await phone.sees('当前房源未验真！')
      await phone.tap('更多')
      await phone.sees('钥匙借还')
      return ['立即验真', '去维护', '维护人变更'].filter((text) => phone.text.includes(text))
    }
    // 9 takes the place of one id at a time: with the record id intact the maintainer's work is
    // offered, with the employee id intact the hand-over.
    expect(await offered({ id, employeeId: 9 })).toEqual(['立即验真', '去维护'])
    expect(await offered({ id: 9, employeeId })).toEqual(['维护人变更'])
  })

  test('lets nobody but the maintainer delete a follow-up, or edit what is on the market', async () => {
    const phone = await startPhone({ as: '1006' })
    phone.open('rentHouse', { id: listed('出租', (one) => one.employeeUuid && !mine(one)).id })
    await phone.tap('删除')
    await phone.sees('您无权进行此操作')
    await phone.tap('编辑')
    await phone.sees('你无权进行此操作')
    expect(sent(phone, 'deleteHouseFollow')).toEqual([])
  })
})

describe("the agent's own lists", () => {
  test('a collected listing tells that it was sold meanwhile', async () => {
    const phone = await startPhone({ as: '1005' })
    phone.open('myCollectionHouse')
    await phone.sees('录入：')
    await phone.misses('他售')
    const number = document.querySelector('.listing-card .cover small')!.textContent
    listings.find((one) => one.propertyNo === number)!.tradeStatus = '他售'
    phone.open('myCollectionHouse')
    await phone.sees('他售')
  })

  test('a listing that is no longer collected is gone on the way back; all types have no price order', async () => {
    const phone = await startPhone({ as: '1005' })
    const asked = () => sent(phone, 'request.searchHouseNew').at(-1)
    phone.open('myCollectionHouse')
    for (const text of ['全部类型', '租房', '排序方式', '价格由高到低']) await phone.tap(text)
    await phone.idle()
    // Price from high to low is order 3 and holds for one type; going back to all types below
    // resets it to 1.
    expect(asked()).toMatchObject({ isCollection: '1', collectionTradeType: '出租', order: '3' })
    const number = document.querySelector('.listing-card .cover small')!.textContent
    await phone.tapOn('.listing-card')
    await phone.tap('收藏')
    await phone.sees('取消收藏成功')
    expect(sent(phone, 'saveHouseStore')).toMatchObject([{ tradeType: '出租', type: 'false' }])
    phone.back()
    await phone.sees('收藏时间')
    await phone.misses(number)

    for (const text of ['租房', '全部类型']) await phone.tap(text)
    await phone.idle()
    expect(asked()).toMatchObject({ collectionTradeType: '', order: '1' })
  })

  test('a second tap on the star takes the first one back, also before the listing has been loaded again', async () => {
    const phone = await startPhone({ as: '1005' })
    phone.open('secondDetailNew', { id: listed('出售').id })
    await phone.idle()
    // The detail isn't loaded again from here on, so the star can follow only the answer to the
    // save.
    phone.hold('getHouseDetailInfoById')
    const answer = phone.hold('saveHouseStore')
    await phone.tap('收藏')
    // This tap falls into the wait for the first and adds no request; the one after the answer
    // sends the opposite.
    await phone.tap('收藏')
    await phone.sees('请稍等...')
    answer()
    await phone.sees('取消收藏成功')
    await phone.tap('收藏')
    await phone.until(() => sent(phone, 'saveHouseStore').length === 2, 'it is sent again')
    expect(sent(phone, 'saveHouseStore').map(({ type }) => type)).toEqual(['false', 'true'])
  })

  test('another kind goes back to 有效; offices keep the tab that is no longer shown, and have no status', async () => {
    const phone = await startPhone({ as: '1005' })
    phone.open('myHouseForSecond')
    for (const text of ['我录入的', '有效', '暂缓', '商铺', '写字楼']) await phone.tap(text)
    await phone.idle()
    // The chosen tab travels along as ascription 4 to shops and offices, while 暂缓 stays behind:
    // shops ask for 有效, and offices send no status at all.
    expect(sent(phone, 'request.searchHouseNew').at(-1)).toMatchObject({ ascription: '4', tradeStatus: '暂缓', tradeType: '出售' })
    expect(sent(phone, 'getAllShopResourceNew')).toMatchObject([{ ascription: '4', tradeStatus: '有效' }])
    const [offices] = sent(phone, 'getAllBuildingResourceNew')
    expect([offices!.ascription, offices!.tradeStatus]).toEqual(['4', undefined])
    expect(phone.text).not.toContain('我录入的')
    await phone.tapOn('.listing-card')
    expect(topScreen.value!.options.type).toBe('2')
  })
})
