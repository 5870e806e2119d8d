/*
 * Drives the navigation stack by its public functions and reads the outcome from `topScreen` and
 * `depth`: how screens open, cover one another, close and come back after a reload. The stack is
 * one state for the whole module, so each test starts by emptying it, and the order of calls
 * within a test is the case itself. The last tests restore through session storage and the address
 * bar instead of passing the saved text by hand.
 */
import { beforeEach, expect, test } from 'vitest'
import { notices } from '@/runtime/questions/notices'
import '@/start'
import { coverWith, pressBack } from './back'
import { loadDirectory } from './directory'
import { restoreScreens } from './history'
import { addressOf } from './names'
import {
  closeScreens,
  closeAll,
  depth,
  onResultHanded,
  open,
  openLink,
  publicAddress,
  relaunch,
  replace,
  restoreStack,
  saveStack,
  topScreen,
} from './stack'

// Awaited before any test: until the directory is there, an unknown name waits for it instead of
// opening nothing with a notice, and the tests read the stack right after each call.
await loadDirectory()
beforeEach(closeAll)

const top = () => topScreen.value?.address

test('options arrive as texts, a record as its JSON text', () => {
  // `undefined` and `null` turn into the texts "undefined" and "null" on the way, and those are
  // dropped.
  open('newDetail', { id: 12, yes: true, one: [7], item: { a: '中' }, none: undefined, nothing: null, text: 'a=b&c' })
  expect(topScreen.value!.options).toEqual({ id: '12', yes: 'true', one: '[7]', item: '{"a":"中"}', text: 'a=b&c' })
})

test('a fixed query adds options, and names that lead nowhere open what is meant', () => {
  open('submitAccount1', { id: 1 })
  expect(topScreen.value!.options).toEqual({ processReviewerId: '1246', isEcho: 'true', id: '1' })
  open('tuiChat', { conversationID: 'C2C7' })
  expect(top()).toBe('/pages/index/components/chatDetail/index')
})

test('a tab is switched to, whoever opens it, and keeps its place', () => {
  open('toDoList')
  const first = topScreen.value!.key
  open('newDetail')
  open('index')
  expect([top(), depth.value]).toEqual(['/pages/index/chat', 0])
  // The screen newly made for this call is thrown away, because the tab already has one; hence the
  // old key.
  replace('toDoList')
  expect(topScreen.value!.key).toBe(first)
})

test('going back never passes the first screen, and hands the result to the one that comes up', () => {
  const handed: unknown[] = []
  onResultHanded((opener, result, from) => handed.push(opener.address, result, from.address))
  relaunch('login')
  // With no tab, the one pushed screen is the first: depth is 1 - 1 = 0, so nothing closes and
  // nobody is told.
  closeScreens()
  expect(top()).toBe('/pages/login/login')
  open('toDoList')
  open('newDetail')
  open('mine')
  // Nine is cut down to the depth of 2. The listener hears once, with the topmost screen as the
  // sender; the one between is skipped.
  closeScreens(9, { saved: 1 })
  expect(top()).toBe('/pages/toDo/index')
  expect(handed).toEqual(['/pages/toDo/index', { saved: 1 }, '/pages/mine/mine'])
})

test('the back key closes what lies over the screen first, and leaves the app on a tab', () => {
  open('toDoList')
  open('newDetail')
  const closed: string[] = []
  // This cover belongs to the screen with that key, the next one to no screen. Both callbacks only
  // take notes, so a cover stays until its own uncover function is called.
  const uncoverSheet = coverWith(() => closed.push('sheet'), topScreen.value!.key)
  const uncoverQuestion = coverWith(() => closed.push('question'))
  pressBack()
  uncoverQuestion()
  pressBack()
  open('mine')
  // The sheet is still registered, but under another screen, so this press closes that screen and
  // leaves the sheet alone.
  expect(pressBack()).toBe(true)
  expect([closed, top()]).toEqual([['question', 'sheet'], '/pages/house/newDetail'])
  uncoverSheet()
  expect([pressBack(), pressBack()]).toEqual([true, false])
})

test('a reload brings the same screens back', () => {
  open('index')
  open('newDetail', { id: 5, phone: '13800001005' })
  const saved = saveStack()
  closeAll()
  restoreStack(saved)
  expect([topScreen.value!.options, depth.value]).toEqual([{ id: '5', phone: '13800001005' }, 1])
  closeScreens()
  expect(top()).toBe('/pages/index/chat')
})

test('a reload brings back what is filled in on a tab, also under another screen', () => {
  open('toDoList')
  // Stands in for a mounted form: `saveStack` calls the function to learn what is filled in.
  topScreen.value!.forms.read.set('LeaveSheet', () => ({ reason: '约了客户看房' }))
  open('newDetail', { id: 5 })
  restoreStack(saveStack())
  closeScreens()
  expect(topScreen.value!.forms.left).toEqual({ LeaveSheet: { reason: '约了客户看房' } })
})

test('a reload between the login and the first tab doesn’t ask to log in again', () => {
  open('cooperationMode')
  open('login')
  const saved = saveStack()
  closeAll()
  open('toDoList')
  // Both saved screens belong before the login and a tab is open by now, so the restore leaves
  // everything as it is.
  restoreStack(saved)
  expect(top()).toBe('/pages/toDo/index')
})

test('the address bar shows the route and plain ids alone', () => {
  // `employeeId` has a fitting name, but its 11 characters exceed the 10 allowed; the other
  // missing ones fail by name.
  open('newDetail', { id: 5, type: 2, phone: '13800001005', employeeId: '13800001005', item: '{"id":1}', token: 'abc' })
  expect(publicAddress(topScreen.value!)).toBe('#/newDetail?id=5&type=2')
})

test.each(['noSuchScreen', '/pages/no/such?id=1', 'constructor', '', null])('the link %j says that it leads nowhere', (link) => {
  open('toDoList')
  // The notice of the preceding case may still stand, and would let this one pass without a new
  // one.
  notices.text = ''
  openLink(link)
  expect([top(), notices.text]).toEqual(['/pages/toDo/index', '该页面不存在，请更新应用后再试'])
})

test('the texts "undefined" and "null" are no values, in a link or beside it', () => {
  openLink('newDetail?id=undefined&type=2&area=null', { type: 'null', name: 'undefined', text: 'null值' })
  expect(topScreen.value!.options).toEqual({ type: '2', text: 'null值' })
})

test.each(['newDetail', '/pages/notify/detail'])('what the address bar shows for %s opens it again', async (name) => {
  sessionStorage.clear()
  openLink(name, { id: 7 })
  // Has to be read before `closeAll`, which leaves no top screen.
  location.hash = publicAddress(topScreen.value!)
  closeAll()
  await restoreScreens()
  expect([addressOf(name).address, '7']).toEqual([top(), topScreen.value!.options.id])
})

test('a link that somebody wrote fills in nothing', async () => {
  sessionStorage.clear()
  location.hash = '#/mylegal?type=4&bankCard=6222020200000000'
  await restoreScreens()
  expect([top(), topScreen.value!.options]).toEqual(['/pages/data/mylegal', { type: '4' }])
})

// Some of these fail while being read, others hold no address that is known. Either way no saved
// screen remains, and the open tab is kept.
test.each(['{', '{}', 'null', '{"pushed":[]}', '{"pushed":[null]}', '{"tab":7,"pushed":[{"address":"/gone"}]}'])(
  'with the saved screens damaged to %s the first screen stays',
  async (saved) => {
    open('toDoList')
    sessionStorage.setItem('screens', saved)
    await restoreScreens()
    expect(top()).toBe('/pages/toDo/index')
  },
)
