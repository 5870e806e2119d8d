/*
 * Plays the life of a group through the screens of a simulated phone: renaming, adding, removing,
 * quitting, dissolving and silencing, after a plain table of who may do what. Most tests enter by
 * the same path from the chat list to the group's info, as the signed-in user 1005. They check
 * what is shown as well as which requests went out. The last one lets a second user act, so that
 * the open chat changes by news from the service alone.
 */
import { expect, test } from 'vitest'
import { colleague, me, other } from '../../../../test/chat'
import { startPhone, type Phone } from '../../../../test/phone'
import { may, type Group } from './group'

/** 1005 owns the first; the second is large and belongs to 1006. */
const [owned, large] = ['@TGS#G4', '@TGS#G6']
const chatScreen = '/pages/index/components/chatDetail/index'

async function openInfo(name: string): Promise<Phone> {
  const phone = await startPhone({ as: '1005' })
  phone.open('index')
  await phone.tap(name)
  // The member count in the title has to be there before the info is opened.
  await phone.sees(/^\(\d+\)$|\(\d+\)$/m)
  await phone.tap('聊天信息')
  await phone.sees('群头像')
  return phone
}

// The answers stand in the order picture, rename, add. Renaming has no objection for built-in
// groups, so their owner gets `true` there.
test.each([
  [false, true, [true, true, true]],
  [false, false, ['仅群主可操作哦', '仅群主可操作哦', '群成员不可操作']],
  [true, true, ['内置群不可更换头像', true, '内置群不可操作']],
  [true, false, ['内置群不可更换头像', '仅群主可操作哦', '内置群不可操作']],
])('built in: %s, owner: %s', (isBuiltIn, isOwner, answers) => {
  expect((['picture', 'rename', 'add'] as const).map((action) => may(action, { isBuiltIn, isOwner } as Group))).toEqual(answers)
})

test('the owner renames, adds and removes, and the chat underneath follows', async () => {
  const phone = await openInfo('带看互助小分队')
  await phone.tap('群名称')
  // A blank name keeps the user on the screen and sends nothing.
  await phone.type('请输入群名称', ' ')
  await phone.tap('完成')
  await phone.sees('请输入群名称')
  expect(phone.requests('updateGroup')).toEqual([])
  await phone.type('请输入群名称', '周末小分队')
  await phone.tap('完成')
  await phone.sees('群头像')
  await phone.misses('带看互助小分队')

  await phone.tap('添加群成员')
  await phone.tap('添加所选群成员')
  await phone.sees('请勾选添加成员')
  await phone.tap('周明远')
  await phone.type('搜索', '赵雅婷')
  await phone.misses('周明远')
  await phone.tap('赵雅婷的资料')
  await phone.sees('资料详情')
  phone.back()
  // The choice outlasts both the search that hid 周明远 and the visit to a profile, and looking at
  // 赵雅婷 didn't choose her.
  await phone.sees('已选1人')
  await phone.tap('赵雅婷')
  await phone.idle()
  // Counted once the phone is idle, so that requests of earlier steps don't mix with those that
  // adding sets off.
  const followed = phone.requests('/chat/groups').length
  await phone.tap('添加所选群成员')

  await phone.tap('查看11名群成员')
  await phone.idle()
  // Adding sets off one fetch, not two: the service's news of the user's own write waits, and
  // `run` clears it when the groups change.
  expect(phone.requests('/chat/groups')).toHaveLength(followed + 1)
  await phone.tap('管理')
  await phone.tap('删除所选成员')
  await phone.sees('请选择')
  await phone.tap('王浩然')
  // The selector passes over hosts marked `under`, so the row is looked for on the screen in
  // front.
  expect(document.querySelector('.host:not(.under) .person [disabled]')!.textContent).toContain('李思琪')
  await phone.tap('删除所选成员')
  await phone.tap('确定')
  await phone.sees('查看10名群成员')
  expect(phone.requests('deleteGroupMembers')[0]!.data).toMatchObject({ ownerId: me, groupId: owned, deleteIds: other })

  phone.back()
  await phone.sees('周末小分队(10)')
  await phone.type('输入消息', '@')
  // `[^]*` also matches line breaks, so the name may stand anywhere below the title. The picker
  // must know the member just added and no longer the one removed.
  await phone.sees(/选择要@的人[^]*赵雅婷/)
  expect(document.querySelector('.search-picker')!.textContent).not.toContain('王浩然')

  const handle = document.querySelector('.sheet-title.handle')!
  // Sets the height that a pull is measured against: of 600, a pull by 290 leaves the sheet open
  // and one by 310 closes it.
  Object.defineProperty(handle.parentElement, 'offsetHeight', { value: 600 })
  function pull(by: number) {
    // `Object.entries` keeps the order of these keys, so the pointer goes down, moves and is
    // lifted.
    for (const [type, clientY] of Object.entries({ pointerdown: 200, pointermove: 200 + by, pointerup: 200 + by }))
      handle.dispatchEvent(new PointerEvent(type, { clientY }))
    return phone.idle()
  }
  await pull(290)
  await phone.sees('选择要@的人')
  await pull(310)
  await phone.misses('选择要@的人')
})

test('a member finds the owner first, cannot manage, and lands on the list when he quits', async () => {
  const phone = await openInfo('房源互通群')
  const grid = [...document.querySelectorAll('.member-grid .cut')].map((one) => one.textContent)
  // `loadGroup` cuts the preview to nine of the 24 members, after putting the owner in front.
  expect([grid.length, grid[0]]).toEqual([9, '王浩然'])
  await phone.tap('查看24名群成员')
  await phone.sees('周明远')
  expect(phone.text).not.toContain('管理')
  phone.back()

  await phone.tap('退出该群')
  await phone.sees('确定退出该群?')
  await phone.tap('确定')
  await phone.sees('带看互助小分队')
  await phone.misses('房源互通群')
  expect(phone.screen).toBe('/pages/index/chat')
})

test('a dissolved group leaves an empty chat that takes no message', async () => {
  const phone = await openInfo('带看互助小分队')
  await phone.tap('解散该群')
  await phone.tap('确定')
  await phone.sees('群聊已解散')
  expect([phone.screen, phone.shows('textarea, .message')]).toEqual([chatScreen, false])
})

test('a refused silence goes back, an accepted one stays', async () => {
  const phone = await openInfo('房源互通群')
  const isOn = () => phone.shows('[role=switch][aria-checked=true]')
  // The switch has to return to off when the server refuses.
  phone.refuse('updateNoDisturbing', '稍后再试')
  await phone.tap('消息免打扰')
  await phone.sees('稍后再试')
  expect(isOn()).toBe(false)
  phone.mend('updateNoDisturbing')
  for (const wanted of [true, false]) {
    await phone.tap('消息免打扰')
    await phone.idle()
    expect(isOn()).toBe(wanted)
  }
  // While the first answer is held back, a second tap is made; the switch must end where the last
  // tap put it.
  const answer = phone.hold('updateNoDisturbing')
  await phone.tap('消息免打扰')
  await phone.tap('消息免打扰')
  answer()
  await phone.idle()
  expect(isOn()).toBe(false)
  // `1` goes out for silence and `2` for its end: the refused try, on, off, then the two quick
  // taps, both of which reach the server.
  expect(phone.requests('updateNoDisturbing').map(({ data }) => data.isNotifaction)).toEqual(['1', '1', '2', '1', '2'])
})

test('an open chat follows what the owner does on his phone', async () => {
  const phone = await startPhone({ as: '1005' })
  const owner = await colleague(phone)
  phone.open('chatDetails', { conversationID: `GROUP${large}` })
  await phone.sees('房源互通群(24)')
  // This phone sends nothing itself, so the new name can arrive just through the service's news,
  // which `run` holds for 500 ms before it fetches the groups.
  await owner.does('updateGroup', { groupId: large, name: '高新区' })
  await phone.sees('高新区(24)')
  await owner.does('deleteGroupMembers', { ownerId: other, groupId: large, deleteIds: me })
  await phone.sees('您已不在该群聊中')
  // Being out of the group isn't final: once added again, the open chat shows its messages without
  // being reopened.
  await owner.does('addGroupMembers', { groupId: large, imIds: me })
  await phone.sees('有新上的房源记得发到群里')
})
