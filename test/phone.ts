import type { Hono } from 'hono'
import { onTestFinished, vi } from 'vitest'
import type { App } from 'vue'
import { pressBack } from '@/runtime/navigation/back'
import { loadDirectory } from '@/runtime/navigation/directory'
import type { RouteName } from '@/runtime/navigation/names'
import { closeAll, open, topScreen, type Params } from '@/runtime/navigation/stack'
import { inFront } from '@/runtime/phone/front'
import { clearNotices, toast } from '@/runtime/questions/notices'
import { storage } from '@/runtime/storage/storage'
import { startApp } from '@/start'
import { resetStore, store } from '@/store/fields'
import { session, sessionState } from '@/store/session'
import { noAnswer, practiceServer, save } from '../server/practice'
import { logIn, operationOf, type Answered, type OperationName } from './ask'
import { beginning } from './clock'
import { withGaps } from './gaps'
import { patience } from './patience'

/** An operation by its name, or a path: "/system/file/uploadFile". */
type Operation = OperationName | `/${string}`

interface Sent {
  path: string
  method: string
  headers: Headers
  /** Query, form or JSON fields. */
  data: Record<string, unknown>
}

interface Options {
  /** Employee number of who is logged in; nobody when missing. */
  as?: string
  now?: Date
  /** Only people, departments, menus and value lists: nobody has entered anything yet. */
  empty?: boolean
  /** A third of the fields of every reply are null, ids aside. */
  gaps?: boolean
}

/** The data to begin with, by the time that they are of: made once for all files of a worker, and copied for each test. */
const made = new Map<string, string>()
let running: Phone | undefined

/**
 * The whole app on the practice server, used as a person would. Every test gets fresh data:
 * `const phone = await startPhone({ as: '1005' }); await phone.tap('客户')`.
 */
export async function startPhone(options: Options = {}): Promise<Phone> {
  await running?.stop()
  const phone = new Phone(options)
  running = phone
  // Files share this module: a hook beside it would only end the tests of the first one.
  onTestFinished(async () => {
    if (running !== phone) return
    running = undefined
    await phone.stop()
  })
  await phone.start(options.as)
  return phone
}

export class Phone {
  readonly sent: Sent[] = []
  /** Paths that were asked for and that the practice server has no answer to. */
  readonly unanswered: string[] = []
  /** What the practice server refused: the path, and its reason. */
  readonly refused: string[] = []
  readonly server: Hono
  private readonly answers = new Map<string, (request: Request) => Promise<Response>>()
  private answerToAll?: (request: Request) => Promise<Response>
  /** Requests that wait for their answer. */
  private asking = 0
  /** Let go the answers that a test has held. */
  private readonly releases: (() => void)[] = []
  private readonly root = document.createElement('div')
  private app?: App

  constructor({ now, empty = false, gaps = false }: Options) {
    const madeAt = now ?? new Date(beginning)
    const kind = `${empty} ${madeAt.getTime()}`
    if (!made.has(kind)) {
      practiceServer({ now: () => madeAt, size: { empty } })
      made.set(kind, save(madeAt))
    }
    this.server = practiceServer({ now: () => now ?? new Date(), saved: made.get(kind) })
    globalThis.fetch = async (input, init) => {
      this.asking++
      const request = new Request(input, init)
      const { pathname } = new URL(request.url)
      const path = pathname.replace(/\/+/g, '/').replace(/^\/api/, '')
      this.sent.push({ path, method: request.method, headers: request.headers, data: await fields(request.clone()) })
      const answer = this.answers.get(path) ?? this.answerToAll ?? ((asked) => this.serve(asked, path, gaps))
      return answer(request).finally(() => this.asking--)
    }
  }

  private async serve(request: Request, path: string, gaps: boolean): Promise<Response> {
    const reply = await this.server.fetch(request)
    if (!reply.headers.get('content-type')?.includes('json')) return reply
    const envelope = (await reply.clone().json()) as Answered<unknown> | null
    if (envelope?.responseMessage === noAnswer) this.unanswered.push(path)
    else if (envelope?.responseCode && envelope.responseCode !== 200) this.refused.push(`${path}: ${envelope.responseMessage}`)
    // The chat service is not the agency's server, and leaves no gaps.
    if (!gaps || !envelope?.data || path.startsWith('/chat/')) return reply
    return Response.json({ ...envelope, data: withGaps(envelope.data, path) })
  }

  async start(account?: string): Promise<void> {
    localStorage.clear()
    sessionStorage.clear()
    inFront.value = true
    if (account) localStorage.setItem('userInfo', JSON.stringify(await this.login(account)))
    await loadDirectory()
    this.root.id = 'app'
    document.body.append(this.root)
    this.app = await startApp(this.root)
    if (account) await this.until(() => sessionState.value === 'ready', 'the profile is there')
  }

  /** A login of somebody, without the screen. */
  login(account: string): ReturnType<typeof logIn> {
    return logIn(this.server, account)
  }

  async stop(): Promise<void> {
    // Ends what the session runs, then whatever is still open.
    if (store.loginStatus) session.end()
    clearNotices()
    closeAll()
    this.app?.unmount()
    this.root.remove()
    // What is still asked for would else go on in a later test, and be refused there, or end there after half a minute.
    for (const release of this.releases) release()
    if (this.asking) await this.idle(300)
    toast('')
    resetStore()
    for (const key of storage.keys()) storage.remove(key)
    // A screen that was opened last may still be on its way.
    await vi.dynamicImportSettled()
  }

  open(name: RouteName, params?: Params): void {
    open(name, params)
  }

  /** The back key of the phone. */
  back(): boolean {
    return pressBack()
  }

  get screen(): string | undefined {
    return topScreen.value?.address
  }

  /** What can be read: the top screen and what lies over it. */
  get text(): string {
    return this.visible('*')
      .flatMap((element) => [ownText(element) || (element as HTMLInputElement).value || '', complaintOf(element)])
      .filter(Boolean)
      .join('\n')
  }

  /** What the loads that failed say, as far as they are in sight. */
  get failedLoads(): string[] {
    return this.visible('.failed-load, button.list-end').map(({ textContent }) => textContent)
  }

  /** What the lists say that have nothing to show, other tabs aside. */
  get emptyLists(): string[] {
    return this.visible('.empty-state')
      .filter((list) => !list.closest('[inert]'))
      .map(({ textContent }) => textContent)
  }

  shows(selector: string): boolean {
    return this.visible(selector).length > 0
  }

  async sees(text: string | RegExp): Promise<void> {
    await this.until(() => (typeof text === 'string' ? this.text.includes(text) : text.test(this.text)), `"${text}" can be read`)
  }

  async misses(text: string): Promise<void> {
    await this.until(() => !this.text.includes(text), `"${text}" is gone`)
  }

  /** Taps what bears a text or label: the last on the screen when there are several, or the last in an open filter panel. */
  async tap(text: string, number = -1): Promise<void> {
    let target: HTMLElement | undefined
    await this.until(() => {
      const found = this.visible('*').filter((element) => labelOf(element) === text)
      // An open panel covers the list below it.
      const inPanel = found.filter((element) => element.closest('.filter-drop:not(.drop-leave-active)'))
      target = (inPanel.length ? inPanel : found).at(number) as HTMLElement | undefined
      return Boolean(target && !target.closest('[disabled]'))
    }, `"${text}" can be tapped`)
    // A tap on a button's text is one on the button.
    ;(target!.closest<HTMLElement>('button, a, label') ?? target!).click()
    await this.settle()
  }

  /** Taps the `text` that is nearest to another: the answer of one field among many. */
  async tapBeside(other: string, text: string): Promise<void> {
    let found: HTMLElement | undefined
    await this.until(() => {
      const bearing = (label: string) => this.visible('*').filter((element) => labelOf(element) === label) as HTMLElement[]
      const texts = bearing(text)
      for (let around = bearing(other).at(-1); around && !found; around = around.parentElement ?? undefined) {
        found = texts.find((one) => around!.contains(one))
      }
      return Boolean(found)
    }, `"${text}" can be tapped beside "${other}"`)
    found!.click()
    await this.settle()
  }

  /** Taps what a selector finds; for icons and pictures. */
  async tapOn(selector: string, number = 0): Promise<void> {
    await this.until(() => this.visible(selector).length > number, `${selector} can be tapped`)
    ;(this.visible(selector)[number] as HTMLElement).click()
    await this.settle()
  }

  /** Types into the field with a placeholder or label, the topmost when there are several. */
  async type(field: string, text: string): Promise<void> {
    const input = await this.field(field)
    input.value = text
    input.dispatchEvent(new Event('input', { bubbles: true }))
    input.dispatchEvent(new Event('change', { bubbles: true }))
    await this.settle()
  }

  /** The keyboard's search key. */
  async search(field: string): Promise<void> {
    ;(await this.field(field)).dispatchEvent(new KeyboardEvent('keypress', { key: 'Enter', keyCode: 13, bubbles: true }))
    await this.settle()
  }

  private async field(name: string): Promise<HTMLInputElement> {
    const find = () =>
      this.visible('input, textarea').findLast((one) => {
        const label = one.closest('.van-field')?.querySelector('label')?.textContent
        return [one.getAttribute('placeholder'), one.getAttribute('aria-label'), label].includes(name)
      })
    await this.until(() => find() !== undefined, `there is a field "${name}"`)
    return find() as HTMLInputElement
  }

  /** Taps what asks for photos or files, and picks these. */
  async pick(text: string, files: File[], number = -1): Promise<void> {
    const input = HTMLInputElement.prototype
    input.click = function () {
      Object.defineProperty(this, 'files', { value: files })
      this.dispatchEvent(new Event('change'))
    }
    await this.tap(text, number)
    Reflect.deleteProperty(input, 'click')
  }

  /** Scrolls a list to its end. */
  async scrollToEnd(): Promise<void> {
    for (const scroller of this.visible('.scroller')) scroller.dispatchEvent(new Event('scroll'))
    await this.settle()
  }

  /** Pulls the topmost list down, and lets go. */
  async pullDown(): Promise<void> {
    const list = this.visible('.van-pull-refresh__track').at(-1)!
    const touch = (type: string, clientY: number) => {
      const touches = [{ clientX: 180, clientY }]
      list.dispatchEvent(Object.assign(new Event(type, { bubbles: true, cancelable: true }), { touches, changedTouches: touches }))
    }
    // Only what stands at its top can be pulled, and nothing has a place here.
    Object.assign(window, { scrollTop: 0 })
    touch('touchstart', 200)
    touch('touchmove', 400)
    touch('touchend', 400)
    await this.settle()
  }

  /** The server refuses an operation from now on. */
  refuse(operation: Operation, responseMessage: string, responseCode = 500): void {
    this.answer(operation, () => Promise.resolve(Response.json({ responseCode, responseMessage, data: null })))
  }

  /** An operation ends with this HTTP status; 0 is a broken network. */
  fail(operation: Operation, status = 0): void {
    this.answer(operation, () => (status ? Promise.resolve(new Response('', { status })) : Promise.reject(new TypeError('offline'))))
  }

  /** An operation arrives, but its answer gets lost. */
  lose(operation: Operation): void {
    this.answer(operation, async (request) => {
      await this.server.fetch(request)
      throw new TypeError('the connection breaks')
    })
  }

  /** Every operation is refused, without a network, or never answered, from now on. */
  breakAll(how: 'refused' | 'offline' | 'silent'): void {
    const refusal = { responseCode: 500, responseMessage: '系统维护中', data: null }
    this.answerToAll = ({ signal }) => {
      if (how === 'refused') return Promise.resolve(Response.json(refusal))
      if (how === 'offline') return Promise.reject(new TypeError('offline'))
      return new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
    }
  }

  /** The answer to an operation waits until the returned function is called. */
  hold(operation: Operation): () => void {
    let release = () => {}
    const released = new Promise<void>((resolve) => (release = resolve))
    this.releases.push(release)
    this.answer(operation, async (request) => {
      const reply = await this.server.fetch(request)
      await released
      return reply
    })
    return release
  }

  /** The practice server answers an operation again. */
  mend(operation: Operation): void {
    this.answers.delete(pathOf(operation))
  }

  answer(operation: Operation, reply: (request: Request) => Promise<Response>): void {
    this.answers.set(pathOf(operation), reply)
  }

  /** The operation succeeds with these data. */
  answerWith(operation: Operation, data: unknown): void {
    this.answer(operation, async () => Response.json({ responseCode: 200, data }))
  }

  requests(operation: Operation): Sent[] {
    return this.sent.filter(({ path }) => path === pathOf(operation))
  }

  async until(test: () => boolean, what: string): Promise<void> {
    for (const end = Date.now() + patience; Date.now() < end; await this.settle()) if (test()) return
    throw new Error(`Waited in vain until ${what}. On the screen ${this.screen}:\n${this.text}`)
  }

  /** Waits until the app neither loads code nor asks the server any more, or for `longest` ms. */
  async idle(longest = Infinity): Promise<void> {
    const end = Date.now() + longest
    for (let quiet = 0; quiet < 3 && Date.now() < end; quiet = this.asking ? 0 : quiet + 1) {
      await vi.dynamicImportSettled()
      await this.settle()
    }
  }

  settle(): Promise<void> {
    return new Promise((resolve) => setTimeout(resolve, 5))
  }

  /** Without what is just closing. */
  visible(selector: string): Element[] {
    const gone = '.under, [style*="display: none"], .van-popup[class*="leave-active"], .question-leave-active'
    return [...this.root.querySelectorAll(selector)].filter((element) => !element.closest(gone))
  }
}

const ownText = (element: Element): string =>
  [...element.childNodes]
    .filter(({ nodeType }) => nodeType === 3)
    .map(({ textContent }) => textContent!.trim())
    .join('')

/** What a field lacks stands there by style. */
const complaintOf = (element: Element): string => element.getAttribute('data-complaint') ?? ''

const labelOf = (element: Element): string => ownText(element) || element.getAttribute('aria-label') || ''

const isPath = (operation: Operation): operation is `/${string}` => operation.startsWith('/')
const pathOf = (operation: Operation): string => (isPath(operation) ? operation : operationOf(operation).path.replace(/\/+/g, '/'))

async function fields(request: Request): Promise<Record<string, unknown>> {
  const query = Object.fromEntries(new URL(request.url).searchParams)
  const type = request.headers.get('content-type') ?? ''
  if (request.method === 'GET') return query
  if (type.includes('json')) return { ...query, ...((await request.json()) as object) }
  return { ...query, ...Object.fromEntries(await request.formData()) }
}
