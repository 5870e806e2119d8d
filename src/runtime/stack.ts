import { computed, shallowReactive } from 'vue'
import { declaration } from './declared'
import { addressOf, nameOf } from './names'

/** What a screen is opened with. It arrives as texts. */
export type Params = Record<string, unknown>
export type Options = Record<string, string>

export interface OpenScreen {
  key: number
  address: string
  options: Options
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
let handResult: ResultListener = () => {}
export function onResultHanded(listener: ResultListener): void {
  handResult = listener
}

/** Opens a screen by route name or address; one that is a tab is switched to. */
export function open(name: string, params: Params = {}): void {
  const made = make(name, params)
  if (switchedTo(made)) return
  stack.pushed = [...stack.pushed, made]
}

/** Opens a screen in place of the current one. */
export function replace(name: string, params: Params = {}): void {
  const made = make(name, params)
  if (switchedTo(made)) return
  stack.pushed = [...stack.pushed.slice(0, -1), made]
}

/** Closes every screen and tab, and opens one. */
export function relaunch(name: string, params: Params = {}): void {
  closeAll()
  open(name, params)
}

export function closeAll(): void {
  for (const tab of Object.keys(stack.tabs)) delete stack.tabs[Number(tab)]
  Object.assign(stack, { tab: -1, pushed: [] })
}

/** Goes back `count` screens, never past the first, and hands `result` to the screen that comes up. */
export function back(count = 1, result?: unknown): void {
  const closing = stack.pushed.at(-1)
  const left = stack.pushed.slice(0, stack.pushed.length - Math.min(count, depth.value))
  if (!closing || left.length === stack.pushed.length) return
  stack.pushed = left
  if (result !== undefined && topScreen.value) handResult(topScreen.value, result, closing)
}

function make(name: string, params: Params): OpenScreen {
  const { address, fixed } = addressOf(name)
  return { key: ++lastKey, address, options: { ...fixed, ...texts(params) } }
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
    if (value === undefined || value === null) continue
    options[key] = typeof value === 'object' ? JSON.stringify(value) : String(value)
  }
  return options
}

/** What a reload needs to bring the same screens back. */
export const saveStack = (): string =>
  JSON.stringify({ tab: stack.tabs[stack.tab]?.address, pushed: stack.pushed.map(({ address, options }) => ({ address, options })) })

export function restoreStack(text: string): void {
  const saved = JSON.parse(text) as { tab?: string; pushed: Omit<OpenScreen, 'key'>[] }
  closeAll()
  if (saved.tab) open(saved.tab)
  for (const { address, options } of saved.pushed) open(address, options)
}

/** The address bar shows the route and plain ids; records, phone numbers and tokens stay out of it. */
export function publicAddress({ address, options }: OpenScreen): string {
  const shown = Object.entries(options).filter(([key, value]) => /^(id|type|.*I[dD])$/.test(key) && /^[\w-]{1,10}$/.test(value))
  const query = new URLSearchParams(shown).toString()
  return `#/${nameOf(address)}${query && `?${query}`}`
}
