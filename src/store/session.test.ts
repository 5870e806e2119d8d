/*
 * Runs the session through login, reload, expiry and logout on a simulated phone, and checks what
 * is left in the store, in storage and on the screen. Most tests hold, fail or replace a reply and
 * then change the session while it is under way, since a reply counts only for the token it was
 * asked with. Store, session and storage are shared, so what a test needs after `session.end()`
 * has to be read before it.
 */
import { expect, test, vi } from 'vitest'
import { api } from '@/api'
import { mainCity } from '@/api/codes/places'
import { files } from '@/runtime/media/files'
import { storage } from '@/runtime/storage/storage'
import { noteTried } from '@/runtime/update/install'
import { turnClock } from '../../test/clock'
import { startPhone } from '../../test/phone'
import { store } from './fields'
import { cityOf } from './profile'
import { session, sessionState } from './session'

/**
 * The rejection is swallowed because the tests look at what the session makes of the failure, not
 * at the call itself.
 */
const ask = () => api.getEmployeeTodoList().catch(() => {})

test('a burst of 401 replies says once that the login has expired, and ends it', async () => {
  const phone = await startPhone({ as: '1005' })
  const device = storage.get('uuid')
  storage.set('draft:1:form', { name: '半句话' })
  noteTried('9.1.0')
  phone.open('mine')
  phone.fail('getEmployeeTodoList', 401)
  // The first 401 starts a timer of 2 seconds and the other two find it running, so one message
  // appears. The session ends another 2 seconds after it.
  await Promise.all([ask(), ask(), ask()])
  await phone.sees('登陆失效，请重新登陆')
  await phone.until(() => phone.screen === '/pages/login/login', 'the login screen is open')
  expect(phone.back()).toBe(false)
  expect(store.profile).toEqual({})
  // Login, profile and value lists are gone; these three keys match the pattern of what outlives a
  // login.
  expect(storage.keys().sort()).toEqual(['draft:1:form', 'triedScreens', 'uuid'])
  expect(storage.get('uuid')).toBe(device)
})

test('late 401 replies of an old login leave the new one alone', async () => {
  const phone = await startPhone({ as: '1005' })
  const pass = turnClock()
  phone.fail('getEmployeeTodoList', 401)
  const late = ask()
  // The 401 belongs to the token of 1005. It is dropped if it comes after this login, and if its
  // timer already runs, that one finds another token and does nothing.
  void session.begin(await phone.login('1006'))
  await late
  await phone.until(() => sessionState.value === 'ready', 'the new profile is there')
  // An expiry is told first, and ends the session a little later.
  await pass(2300)
  expect(phone.text).not.toContain('登陆失效')
  // Covers the second wait of 2 seconds, the one between the message and the end of the session.
  await pass(2300)
  expect(store.profile.employeeNo).toBe('1006')
})

test('a login elsewhere can only be confirmed', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.fail('getEmployeeTodoList', 402)
  await ask()
  await phone.sees('检测到异地登录，如非本人操作，请及时变更密码')
  // Going back must leave the question open: the session ends once it is answered.
  phone.back()
  await phone.sees('异地登录')
  await phone.tap('确定')
  await phone.until(() => phone.screen === '/pages/login/login', 'the login screen is open')
})

test('a first login goes on without the value lists, which come when they are there', async () => {
  const phone = await startPhone({ as: '1005' })
  const release = phone.hold('request.getAllParameter')
  void session.begin(await phone.login('1006'))
  // With the lists held back, `load` waits out its 3 seconds before the state turns `ready`.
  await phone.until(() => sessionState.value === 'ready', 'the login goes on')
  // Beginning a new login has removed the stored lists of the last one, so there is nothing to
  // fall back on.
  expect(store.allParameter).toEqual({})
  release()
  await phone.until(() => Object.keys(store.allParameter).length > 0, 'the lists are there')
})

test('a profile that arrives after logout writes nothing', async () => {
  const phone = await startPhone({ as: '1005' })
  const release = phone.hold('request.getEmployeeByLoginAfter')
  const loaded = session.reload()
  session.end()
  // The reply now finds another token than the one it was asked with, and `load` returns before it
  // stores or applies the profile.
  release()
  await loaded
  expect(store.profile).toEqual({})
  expect(storage.get('profile')).toBeUndefined()
})

test('the newest profile counts, whichever comes last, and an answer without data changes nothing', async () => {
  const phone = await startPhone({ as: '1005' })
  // Lets the load of the start finish, so that the role read next is the loaded one and the
  // request counted below is the second.
  await phone.idle()
  const { profile, isCounterdishManager } = store
  const release = phone.hold('request.getEmployeeByLoginAfter')
  const older = session.reload()
  await phone.until(() => phone.requests('request.getEmployeeByLoginAfter').length === 2, 'it is asked for')
  phone.answerWith('request.getEmployeeByLoginAfter', { ...profile, name: '新名字' })
  phone.answerWith('getGroupPlateEmployeeRole', null)
  await session.reload()
  // The older reply has the right token but no longer the newest number, so it must not overwrite
  // the new name.
  release()
  await older
  phone.answerWith('request.getEmployeeByLoginAfter', null)
  await session.reload()
  await phone.idle()
  expect([store.name, storage.get('profile'), store.isCounterdishManager]).toEqual(['新名字', store.profile, isCounterdishManager])
})

test('the last profile counts at once, and screens wait when there is none', async () => {
  const phone = await startPhone({ as: '1005' })
  // Both are read now because ending the session removes them from storage.
  const login = storage.get<{ token: string; phoneNumber: string }>('userInfo')!
  const profile = storage.get('profile')
  session.end()
  phone.fail('request.getEmployeeByLoginAfter')
  storage.set('userInfo', login)
  session.restore()
  phone.open('toDoList')
  await phone.sees('登录信息加载失败')
  storage.set('profile', profile)
  session.restore()
  // Checked without waiting: a stored profile is applied within `restore` itself, while the
  // request for a newer one still fails.
  expect(sessionState.value).toBe('ready')
  expect(store.profile.employeeNo).toBe('1005')
})

test('what could not be loaded at the start is asked for again once the network is back', async () => {
  const phone = await startPhone()
  phone.fail('request.getEmployeeByLoginAfter')
  void session.begin(await phone.login('1005'))
  phone.open('toDoList')
  await phone.sees('登录信息加载失败')
  phone.mend('request.getEmployeeByLoginAfter')
  // The failed load has set `loadedAt` to 0, and only then does the news of a returning network
  // lead to a reload.
  window.dispatchEvent(new Event('online'))
  await phone.sees('李思琪【1005】')
})

test('a start without a network counts on the last profile, and asks again once there is one', async () => {
  const phone = await startPhone({ as: '1009' })
  await phone.idle()
  const role = store.isCounterdishManager
  const [login, profile] = ['userInfo', 'profile'].map((key) => storage.get(key))
  session.end()
  phone.fail('request.getEmployeeByLoginAfter')
  storage.set('userInfo', login)
  storage.set('profile', { ...(profile as object), name: '旧名字' })
  session.restore()
  await phone.idle()
  // The group role is asked for only after a profile has arrived, so offline it still has its
  // starting value.
  expect([store.name, store.isCounterdishManager]).not.toContainEqual(role)
  phone.mend('request.getEmployeeByLoginAfter')
  window.dispatchEvent(new Event('online'))
  await phone.until(() => store.name !== '旧名字', 'the profile is the newest')
  // The role comes in after the name, by a request of its own, and has to be waited for
  // separately.
  await expect.poll(() => store.isCounterdishManager).toEqual(role)
})

test('kept files go with the session; those of a draft stay until a start finds their week over', async () => {
  await startPhone({ as: '1005' })
  const keep = () => files.keep(new File(['x'], 'photo.jpg'))
  const [face, drafted] = [await keep(), await keep()]
  // Sets the clock back 8 days, so that the next file is already more than a week old when it is
  // kept.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 8 * 86_400_000)
  const old = await keep()
  clock.mockRestore()
  storage.set('camera_face', face)
  storage.set('draft:1:form', { photos: [drafted, old] })
  session.end()
  // `end` doesn't wait for the files to be removed, hence the polling. No draft names this one.
  await expect.poll(() => files.kept(face)).toBeUndefined()
  // Age doesn't matter at a logout: a draft still names the file, so it stays until the next
  // start.
  expect(await files.kept(old)).toBeDefined()

  await startPhone()
  await expect.poll(() => files.kept(old)).toBeUndefined()
  expect(await files.kept(drafted)).toBeDefined()
})

test.each([
  ['logs out', null, '已在另一个窗口退出登录'],
  ['has logged somebody else in', '{"token":"next"}', '已在另一个窗口登录，这里已退出'],
])('the session ends when another tab %s, and says so; what that one stored stays', async (_, login, told) => {
  const phone = await startPhone({ as: '1005' })
  const elsewhere = (key: string, text: string | null) => {
    if (text) localStorage.setItem(key, text)
    else localStorage.removeItem(key)
    // A browser sends this event to the other tabs, not to the one that wrote, so it is sent by
    // hand here.
    window.dispatchEvent(new StorageEvent('storage', { key }))
  }
  // A change that leaves the stored token as it is must not end the session.
  elsewhere('draft:1:form', '{}')
  expect(sessionState.value).toBe('ready')
  elsewhere('userInfo', login)
  // The stored login must be untouched: this tab only stops its own session, since clearing the
  // storage would log out whoever came next.
  expect([phone.screen, store.token, localStorage.getItem('userInfo')]).toEqual(['/pages/login/login', '', login])
  await phone.sees(told)
})

test('a manager finds his city again after a logout, and nobody else does', async () => {
  const phone = await startPhone({ as: '1000' })
  // The choice is stored under a key with the employee's id, which a logout leaves in place; 1005
  // therefore doesn't find it.
  session.chooseCity({ id: 1, name: '西昌' })
  session.end()
  await session.begin(await phone.login('1005'))
  expect(store.cityName).toBe('成都')
  session.end()
  await session.begin(await phone.login('1000'))
  expect([store.userCityId, store.cityName]).toEqual([1, '西昌'])
})

// A choice counts for managers only. In the last case 54 is no city to work in, so the id falls
// back to 35 while the profile's own name stays.
test.each([
  [
    'an agent works in the city of the profile',
    { isManager: 0, cityId: 1, cityName: '西昌' },
    { id: mainCity, name: '成都' },
    { id: 1, name: '西昌' },
  ],
  ['an agent without a city in 成都', { isManager: 0 }, undefined, { id: 35, name: '成都' }],
  ['a manager in the one chosen', { isManager: 1, cityId: mainCity, cityName: '成都' }, { id: 1, name: '西昌' }, { id: 1, name: '西昌' }],
  ['head office is none', { isManager: 1, cityId: 54, cityName: '总部' }, undefined, { id: 35, name: '总部' }],
])('%s', (_, profile, chosen, city) => {
  expect(cityOf(profile, chosen)).toEqual(city)
})

test('whoever is not logged in is told why a screen does not open', async () => {
  const phone = await startPhone()
  phone.open('mine')
  await phone.sees('您需要先登录')
  expect(phone.screen).toBe('/pages/login/login')
})
