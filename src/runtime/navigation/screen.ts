import { computed, getCurrentInstance, inject, onBeforeMount, onBeforeUnmount, onMounted, reactive, watch, type InjectionKey } from 'vue'
import { onChange, type Topic } from '@/runtime/changes'
import { inFront } from '@/runtime/phone/front'
import { report } from '@/runtime/report'
import { closeScreens, onResultHanded, topScreen, type KeptForms, type OpenScreen, type Options } from './stack'

type Hook = 'show' | 'hide' | 'result' | 'reachBottom' | 'pullDown' | 'scroll'
type Listener = (...args: never[]) => unknown

/** What an open screen and everything inside it share. */
class ScreenContext {
  readonly hooks: Record<Hook, Set<Listener>> = reactive({
    show: new Set(),
    hide: new Set(),
    result: new Set(),
    reachBottom: new Set(),
    pullDown: new Set(),
    scroll: new Set(),
  }) as Record<Hook, Set<Listener>>

  /** Neither closed nor covered by another screen. */
  readonly onTop = computed(() => topScreen.value?.key === this.key)
  /** Seen by the user right now: on top, and the app in front. */
  readonly visible = computed(() => this.onTop.value && inFront.value)
  readonly state = reactive({ title: '', note: '', loading: 0, failed: undefined as unknown })
  private readonly loads: (() => unknown)[] = []

  readonly key: number
  readonly address: string
  /** What it was opened with. */
  readonly options: Options
  readonly forms: KeptForms

  constructor({ key, address, options, forms }: OpenScreen) {
    this.key = key
    this.address = address
    this.options = options
    this.forms = forms
  }

  async load(run: () => unknown): Promise<void> {
    this.state.loading++
    try {
      await run()
      // A load that worked at last needs no second try.
      const known = this.loads.indexOf(run)
      if (known >= 0) this.loads.splice(known, 1)
    } catch (error) {
      report(error)
      if (!this.loads.includes(run)) this.loads.push(run)
      this.state.failed = error
    } finally {
      this.state.loading--
    }
  }

  /** Runs again what failed while the screen was loading. */
  retry(): void {
    this.state.failed = undefined
    for (const run of [...this.loads]) void this.load(run)
  }

  /** Goes back, unless the user has moved on meanwhile. */
  close(): void {
    if (this.onTop.value) closeScreens()
  }

  /** Closes once a message has had time to be read. */
  closeAfter(milliseconds: number): void {
    setTimeout(() => this.close(), milliseconds)
  }

  async call(hook: Hook, ...args: unknown[]): Promise<void> {
    await Promise.all([...this.hooks[hook]].map((listener) => (listener as (...args: unknown[]) => unknown)(...args)))
  }
}

export const screenKey: InjectionKey<ScreenContext> = Symbol('screen')
const contexts = new Map<number, ScreenContext>()

export function openContext(open: OpenScreen): ScreenContext {
  const context = new ScreenContext(open)
  contexts.set(open.key, context)
  const retry = () => context.visible.value && context.state.failed && context.retry()
  const stop = onChange(['failed'], retry)
  watch(
    context.visible,
    (visible) => {
      retry()
      void context.call(visible ? 'show' : 'hide')
    },
    { flush: 'post' },
  )
  onBeforeUnmount(() => {
    stop()
    contexts.delete(open.key)
  })
  return context
}

onResultHanded((opener, result, from) => void contexts.get(opener.key)?.call('result', result, from.address))

/** The screen that the calling component stands in. */
export function useScreen(): ScreenContext {
  const context = inject(screenKey)
  if (!context) throw new Error('This belongs into a screen')
  return context
}

function listen(hook: Hook, listener: Listener) {
  const { hooks } = useScreen()
  hooks[hook].add(listener)
  onBeforeUnmount(() => hooks[hook].delete(listener))
}

/**
 * Runs once, before the first picture, with the texts that the screen was opened with. When it fails, `Screen` says so
 * and offers to try again.
 */
export function onLoad(load: (options: Options) => unknown): void {
  const screen = useScreen()
  onBeforeMount(() => void screen.load(() => load(screen.options)))
}

/** Runs when the screen comes up: the first time, on the way back to it, and when the app returns to the front. */
export function onShow(listener: () => unknown): void {
  const screen = useScreen()
  listen('show', listener)
  onMounted(() => screen.visible.value && void listener())
}

export const onHide = (listener: () => unknown): void => listen('hide', listener)
/** What the screen opened from here handed over when it closed, and that screen's address. */
export const onResult = <T>(listener: (result: T, from: string) => unknown): void => listen('result', listener as Listener)
export const onReachBottom = (listener: () => unknown): void => listen('reachBottom', listener)
/** The mark of pulling down stays until the listener is done. */
export const onPullDownRefresh = (listener: () => unknown): void => listen('pullDown', listener)
export const onPageScroll = (listener: (top: number) => unknown): void => listen('scroll', listener)
export const onUnload = (listener: () => unknown): void => {
  onBeforeUnmount(listener)
}

/** For setup, and for a load that needs no second try, since that one runs outside. A title that comes later is given to `Screen`. */
export function setTitle(title: string): void {
  useScreen().state.title = title
}

/**
 * Calls `reload` when something of a topic was written, at once or when the screen is next seen; with `fresh`, whenever
 * the screen comes up.
 */
export function onChanged(topics: Topic | Topic[], reload: () => unknown, fresh = false): void {
  const screen = getCurrentInstance() && inject(screenKey, undefined)
  let due = false
  const stop = onChange([topics].flat(), () => {
    if (!screen || screen.visible.value) return reload()
    due = true
    return undefined
  })
  onBeforeUnmount(stop)
  if (screen)
    listen('show', () => {
      if (due || fresh) void reload()
      due = false
    })
}
