import { computed, shallowReactive } from 'vue'
import { toast } from '@/runtime/questions/notices'
import { declaration } from './declared'
import { hasDirectory, loadDirectory } from './directory'
import { addressOf, isKnown, nameOf, type RouteName } from './names'

/** What a screen is opened with. It arrives as texts. */
export type Params = Record<string, unknown>
export type Options = Record<string, string>

export interface OpenScreen {
  key: number
  address: string
  options: Options
  forms: KeptForms
}

/** What is filled in on a screen, by the names of its forms. */
export interface KeptForms {
  /** What a reload or a restart has brought back. */
  left: Record<string, unknown>
  /** How each form that is there tells what it holds. */
  read: Map<string, () => unknown>
}

interface Stack {
  /** The tab screens that have been seen, by their place in the tab bar. */
  tabs: Record<number, OpenScreen>
  /** The tab that lies under everything; -1 while there is none, as before login. */
  tab: number
  /** What was opened over it, the topmost last. */
  pushed: OpenScreen[]
}

const tabs: Record<number, OpenScreen> = {}
const stack: Stack = shallowReactive({ tabs: shallowReactive(tabs), tab: -1, pushed: [] })
let lastKey = 0

export const openScreens = computed(() => [...Object.values(stack.tabs), ...stack.pushed])
export const topScreen = computed(() => stack.pushed.at(-1) ?? stack.tabs[stack.tab])
export const currentTab = computed(() => stack.tab)
/** How many screens the user can go back. */
export const depth = computed(() => Math.max(0, stack.pushed.length - (stack.tab < 0 ? 1 : 0)))

/** Told of every result that a closed screen hands to the one below it. */
type ResultListener = (opener: OpenScreen, result: unknown, from: OpenScreen) => void
const resultListeners = new Set<ResultListener>()
export const onResultHanded = (listener: ResultListener): unknown => resultListeners.add(listener)

/** Opens a screen by route name or address; one that is a tab is switched to. */
export function open(name: RouteName, params: Params = {}): void {
  openLink(name, params)
}

/** Opens what the server names in a menu, a to-do or a message: a route name or an address, with or without a query. */
export function openLink(link: string | null | undefined, params: Params = {}): void {
  whenKnown(link ?? '', params, push)
}

/** Opens a screen in place of the current one. */
export function replace(name: RouteName, params: Params = {}): void {
  whenKnown(name, params, (made) => push(made, stack.pushed.slice(0, -1)))
}

/** Closes every screen and tab, and opens one. */
export function relaunch(name: RouteName, params: Params = {}): void {
  whenKnown(name, params, (made) => {
    closeAll()
    push(made)
  })
}

/** Shows the screen at once, or as soon as the directory has come. A link that leads nowhere opens nothing. */
function whenKnown(link: string, params: Params, show: (made: OpenScreen) => void): void {
  if (isKnown(link)) return show(make(link, params))
  if (hasDirectory()) return toast('该页面不存在，请更新应用后再试')
  const from = topScreen.value
  loadDirectory().then(
    // A second tap while it was on its way opens nothing more.
    () => topScreen.value === from && whenKnown(link, params, show),
    () => toast('页面加载失败，请检查网络'),
  )
}

function push(made: OpenScreen, over = stack.pushed): void {
  if (!switchedTo(made)) stack.pushed = [...over, made]
}

export function closeAll(): void {
  for (const tab of Object.keys(stack.tabs)) delete stack.tabs[Number(tab)]
  Object.assign(stack, { tab: -1, pushed: [] })
}

/**
 * Closes `count` screens, never past the first, and hands `result` to the one that comes up. Nobody is asked about what was
 * filled in there: features go `back`.
 */
export function closeScreens(count = 1, result?: unknown): void {
  const closing = stack.pushed.at(-1)
  const left = stack.pushed.slice(0, stack.pushed.length - Math.min(count, depth.value))
  if (!closing || left.length === stack.pushed.length) return
  stack.pushed = left
  if (result === undefined || !topScreen.value) return
  for (const hand of resultListeners) hand(topScreen.value, result, closing)
}

function make(name: string, params: Params): OpenScreen {
  const { address, fixed } = addressOf(name)
  return { key: ++lastKey, address, options: { ...texts(fixed), ...texts(params) }, forms: { left: {}, read: new Map() } }
}

function switchedTo(made: OpenScreen): boolean {
  const tab = declaration(made.address)?.tab
  if (tab === undefined) return false
  stack.tabs[tab] ??= made
  Object.assign(stack, { tab, pushed: [] })
  return true
}

function texts(params: Params): Options {
  const options: Options = {}
  for (const [key, value] of Object.entries(params)) {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
    // Links that the server has put together spell a missing value out.
    if (text !== 'undefined' && text !== 'null') options[key] = text
  }
  return options
}

interface SavedScreen {
  address: string
  options: Options
  filledIn?: Record<string, unknown>
}

/** What a reload needs to bring the same screens back, with what is filled in there. */
export function saveStack(): string {
  const filledIn = ({ left, read }: KeptForms) => ({ ...left, ...Object.fromEntries([...read].map(([name, tell]) => [name, tell()])) })
  const pushed = stack.pushed.map(({ address, options, forms }): SavedScreen => ({ address, options, filledIn: filledIn(forms) }))
  const tab = stack.tabs[stack.tab]
  return JSON.stringify({ tab: tab?.address, filledIn: tab && filledIn(tab.forms), pushed })
}

/** The saved screens from the bottom up; none when the text is damaged. */
function readStack(text: string): SavedScreen[] {
  try {
    const { tab, filledIn, pushed } = JSON.parse(text) as { tab?: string; filledIn?: SavedScreen['filledIn']; pushed: SavedScreen[] }
    const saved = tab ? [{ address: tab, options: {}, filledIn }, ...pushed] : pushed
    return saved.map(({ address, options, ...typed }: SavedScreen) => ({ ...typed, address: String(address), options: { ...options } }))
  } catch {
    return []
  }
}

export const savedAddresses = (text: string): string[] => readStack(text).map(({ address }) => address)

/** Where none of the saved screens can be opened, what is open stays. So does a tab, if they are all from before the login. */
export function restoreStack(text: string): void {
  const saved = readStack(text).filter(({ address }) => isKnown(address))
  if (stack.tab >= 0 && saved.every(({ address }) => declaration(address)?.signedOut)) return
  if (saved.length) closeAll()
  for (const { address, options, filledIn } of saved) {
    openLink(address, options)
    topScreen.value!.forms.left = { ...filledIn }
  }
}

export const plainIds = (options: Options): Options =>
  Object.fromEntries(Object.entries(options).filter(([key, value]) => /^(id|type|.*I[dD])$/.test(key) && /^[\w-]{1,10}$/.test(value)))

/** The address bar shows the route and plain ids; records, phone numbers and tokens stay out of it. */
export function publicAddress({ address, options }: OpenScreen): string {
  const query = new URLSearchParams(plainIds(options)).toString()
  return `#/${nameOf(address)}${query && `?${query}`}`
}
