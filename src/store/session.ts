import { ref, shallowRef, watch, watchEffect } from 'vue'
import { api, Refusal, request, type Reply } from '@/api'
import { identity } from '@/api/identity'
import { onLapse } from '@/api/send'
import { changed, onChange } from '@/runtime/changes'
import { files } from '@/runtime/media/files'
import { loadDirectory } from '@/runtime/navigation/directory'
import { relaunch } from '@/runtime/navigation/stack'
import { deviceUuid } from '@/runtime/phone/device'
import { inFront } from '@/runtime/phone/front'
import { tell } from '@/runtime/questions'
import { clearNotices, toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { storage, watchOtherTabs } from '@/runtime/storage/storage'
import { resetStore, store } from './fields'
import { cityOf, type City, type EmployeeProfile } from './profile'

export interface Login {
  token: string
  phoneNumber: string
}

/** What the session keeps over a restart. */
const kept = { login: 'userInfo', profile: 'profile', parameters: 'parameters' }
/** The city that a manager chose. */
const cityKey = () => `city:${store.employeeId}`
/** What outlives a login: what the phone itself has to remember, and what stays with its employee: cities and drafts. */
const stays = /^((uuid|keepAlive|triedScreens|followedNotices)$|city:|draft:)/

/** `ready`: the profile is there, and screens that need a login can be made. */
export const sessionState = ref<'out' | 'loading' | 'ready' | 'failed'>('out')
/** Why the profile could not be loaded. */
export const sessionFailure = shallowRef<unknown>()

type Start = () => void | (() => void)
const starts: Start[] = []
let ends: (() => void)[] = []

/** Runs `start` when somebody has logged in and the profile is there; what it returns runs at the end of the session. */
export function duringSession(start: Start): void {
  starts.push(start)
}

watchEffect(
  () => {
    const { token, employeeId, userCityId } = store
    Object.assign(identity, { token, employeeId, cityId: userCityId })
  },
  { flush: 'sync' },
)

/** The session: the only place that begins and ends one. */
export const session = {
  /** Settles when the profile is there. */
  ready: Promise.resolve(),

  begin(login: Login): Promise<void> {
    if (store.token || session.isKept()) clear()
    storage.set(kept.login, login)
    return start(login)
  },

  /** Whether the last run has left a login. */
  isKept: (): boolean => Boolean(storage.get<Login>(kept.login)?.token),

  /** Goes on with the login of the last run. False: there is none. */
  restore(): boolean {
    const login = storage.get<Login>(kept.login)
    if (!login?.token) return false
    void start(login)
    return true
  },

  /** Closes every screen and forgets everything personal. */
  end(): void {
    clear()
    relaunch('login')
  },

  /** Loads profile and value lists again: after a change of the profile, or when the first try failed. */
  reload: () => (session.ready = load()),

  /** A manager works in another city from now on. */
  chooseCity(city: City): void {
    storage.set(cityKey(), city)
    applyCity()
  },
}

function start(login: Login): Promise<void> {
  identity.phoneNumber = login.phoneNumber
  store.token = login.token
  store.profile = { phoneNumber: login.phoneNumber }
  store.allParameter = storage.get(kept.parameters) ?? {}
  const profile = storage.get<EmployeeProfile>(kept.profile)
  if (profile) apply(profile)
  sessionState.value = profile ? 'ready' : 'loading'
  const loaded = load()
  session.ready = profile ? Promise.resolve() : loaded
  if (profile) run()
  return session.ready
}

/** How long a first login waits for the value lists, without which there is little to choose. They may still come later. */
const patience = 3000

let newest = 0

/** When profile, value lists and group role were last there: 0 after a load that lacked one, Infinity while it is under way. */
let loadedAt = Infinity
/** Colleagues change roles and teams meanwhile. */
const lasting = 30 * 60_000

/** Profile and value lists of the current token; a reply that comes after its session, or after a newer one, writes nothing. */
async function load(): Promise<void> {
  const mine = ++newest
  const { token } = store
  const isOver = () => token !== store.token || mine !== newest
  if (sessionState.value === 'failed') sessionState.value = 'loading'
  loadedAt = Infinity
  // It writes down what recruiting has earned; nothing here waits for it.
  void request.recruitmentIncentiveRecord().catch(report)
  const parameters = loadParameters()
  try {
    const asked = request.getEmployeeByLoginAfter({ deviceUuid: deviceUuid() })
    // What runs during a session may open any screen.
    const [{ data }] = await Promise.all([asked, loadDirectory()])
    if (isOver()) return
    if (!data) throw new Refusal('', 200)
    storage.set(kept.profile, data)
    apply(data)
    void Promise.all([parameters, loadGroupRole()]).then((there) => {
      if (!isOver()) loadedAt = there.every(Boolean) ? Date.now() : 0
    })
    await Promise.race([parameters, new Promise((goOn) => setTimeout(goOn, patience))])
    if (isOver() || sessionState.value === 'ready') return
    sessionState.value = 'ready'
    run()
  } catch (error) {
    report(error)
    if (isOver()) return
    loadedAt = 0
    if (sessionState.value !== 'loading') return
    sessionFailure.value = error
    sessionState.value = 'failed'
  }
}

onChange(['failed'], () => loadedAt === 0 && void session.reload())
watch(inFront, (front) => front && Date.now() - loadedAt > lasting && void session.reload())

/** Hands over what the server answers within this session; when it fails, everything stays as it was. Tells whether it came. */
async function take<T>(asked: Promise<Reply<T>>, put: (data: T) => void): Promise<boolean> {
  const { token } = store
  try {
    const { data } = await asked
    if (token === store.token) put(data)
    return true
  } catch (error) {
    report(error)
    return false
  }
}

/** The server's value lists. */
export const loadParameters = (): Promise<boolean> =>
  take(request.getAllParameter(), (data) => {
    // Without them nobody could choose anything: better those of the last time.
    if (!data) return
    store.allParameter = data
    storage.set(kept.parameters, data)
  })

/** Whether the employee looks after groups of buildings, and the points earned by that. */
const loadGroupRole = () => take(api.getGroupPlateEmployeeRole(), (data) => data && (store.isCounterdishManager = data))

function run() {
  ends = starts.flatMap((one) => one() ?? [])
}

function apply(profile: EmployeeProfile) {
  const { photoUrl, internship } = store.profile
  store.profile = { ...profile, photoUrl: profile.photoUrl || photoUrl, internship: profile.internship || internship }
  applyCity()
}

function applyCity() {
  const { id, name } = cityOf(store.profile, storage.get<City>(cityKey()))
  const moved = id !== store.userCityId
  Object.assign(store, { userCityId: id, cityName: name })
  if (moved) changed('city')
}

/** Ends the session as far as it runs here; what it has stored stays. */
function stop() {
  for (const end of ends) end()
  ends = []
  clearNotices()
  resetStore()
  loadedAt = Infinity
  identity.phoneNumber = ''
  sessionState.value = 'out'
}

function clear() {
  stop()
  for (const key of storage.keys()) if (!stays.test(key)) storage.remove(key)
  // Only drafts are left to name a file.
  const drafts = JSON.stringify(storage.keys().map((key) => storage.get(key)))
  files.remove((text) => !drafts.includes(text)).catch(report)
}

// The tab that logged out has cleared the storage, which may hold the next login by now.
watchOtherTabs(() => {
  if (!store.token || store.token === storage.get<Login>(kept.login)?.token) return
  stop()
  relaunch('login')
  toast(session.isKept() ? '已在另一个窗口登录，这里已退出' : '已在另一个窗口退出登录')
})

/** Replies of all requests under way tell the same: it is said once, a little after the first of them. */
const quiet = 2000
let lapse: 'expired' | 'elsewhere' | undefined

onLapse((kind, token) => {
  if (!token || token !== store.token) return
  if (lapse === undefined) setTimeout(() => void say(token), quiet)
  lapse = kind
})

async function say(token: string) {
  const kind = lapse
  const stillIn = () => token === store.token
  if (stillIn() && kind === 'elsewhere') {
    await tell({ title: '异地登录', text: '检测到异地登录，如非本人操作，请及时变更密码' })
  } else if (stillIn()) {
    toast('登陆失效，请重新登陆')
    await new Promise((resolve) => setTimeout(resolve, quiet))
  }
  lapse = undefined
  if (stillIn()) session.end()
}
