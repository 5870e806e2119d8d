import type { Dayjs } from 'dayjs'
import type { Locator, Page, Request } from 'playwright-core'
import { expect } from 'vitest'

type Text = string | RegExp

const within = 90_000

const photo = {
  name: 'photo.png',
  mimeType: 'image/png',
  buffer: Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAIAAAB7QOjdAAAAD0lEQVR4nGP4z8DAwPAfAAcAAf9V1x3JAAAAAElFTkSuQmCC', 'base64'),
}

/** Not below the top screen, nor in something that is just sliding away. */
const inFront = ':not(.under *, .host:not(.under, .tab) ~ .tab-bar *, [class*="-leave-active"], [class*="-leave-active"] *)'

/** Somebody at a phone. He taps with a real finger, so what is covered or out of reach stops him. */
export class Person {
  /** What the app has thrown. */
  readonly errors: string[] = []
  private readonly asking = new Set<Request>()
  private asked = 0

  constructor(readonly page: Page) {
    page.setDefaultTimeout(within)
    page.on('pageerror', ({ message }) => this.errors.push(message))
    page.on('request', (request) => {
      // The live connection of the chat never ends.
      if (!['fetch', 'xhr', 'script', 'stylesheet'].includes(request.resourceType()) || request.url().includes('/chat/live')) return
      this.asking.add(request)
      this.asked++
    })
    page.on('requestfinished', (request) => this.asking.delete(request))
    page.on('requestfailed', (request) => this.asking.delete(request))
  }

  /** The browser tells of a request a moment late, so the page itself counts those that it has begun. */
  async openApp(address: string): Promise<void> {
    await this.page.addInitScript(() => {
      const { fetch } = window
      const counts = Object.assign(window, { unanswered: 0 })
      window.fetch = (...request) => {
        counts.unanswered++
        return fetch(...request).finally(() => counts.unanswered--)
      }
    })
    await this.page.goto(address)
  }

  /** From the first screen of an app that nobody is logged in to. */
  async logIn(account: string, password = 'practice'): Promise<void> {
    await this.tap('已有账号，去登录')
    await this.tap('账号密码登录')
    await this.type('输入工号或手机号', account)
    await this.type('输入密码', password)
    await this.tap('点击登录')
    await this.doing('log in', () => this.page.locator('.tab-bar').waitFor({ state: 'attached' }))
  }

  /** What a selector finds on the top screen and over it. */
  find(selector: string): Locator {
    return this.page.locator(selector).and(this.page.locator(inFront)).filter({ visible: true })
  }

  /** What can be read, line by line, with amounts in one piece; a field gives what stands in it. */
  async text(): Promise<string> {
    const text = await this.page.evaluate((inFront) => {
      const lines: string[] = []
      for (const element of document.querySelectorAll(`body ${inFront}`)) {
        if (!element.checkVisibility()) continue
        const own = [...element.childNodes].map((node) => (node.nodeType === Node.TEXT_NODE ? node.textContent!.trim() : '')).join('')
        lines.push(element.matches('input, textarea') ? (element as HTMLInputElement).value : own)
        // What a field lacks stands there by style.
        lines.push(element.getAttribute('data-complaint') ?? '')
      }
      return lines.filter(Boolean).join('\n')
    }, inFront)
    return ungrouped(text)
  }

  /** Waits until all of these can be read. White space doesn't count in a text, so '应收 12.50' finds a label with its value. */
  async sees(...texts: Text[]): Promise<void> {
    for (const text of texts) await this.until(async () => holds(await this.text(), text), `read "${text}"`)
  }

  /** The same within the last thing that a selector finds with `text` in it: `seesIn('.card', '张三', '已支付')`. */
  async seesIn(selector: string, text: Text, ...others: Text[]): Promise<void> {
    const found = text instanceof RegExp ? this.find(selector).filter({ hasText: text }) : this.find(selector)
    const read = async () => (await found.allInnerTexts()).findLast((one) => text instanceof RegExp || holds(one, text)) ?? ''
    for (const other of [text, ...others]) await this.until(async () => holds(await read(), other), `read "${other}" beside "${text}"`)
  }

  async misses(text: Text): Promise<void> {
    await this.idle()
    await this.until(async () => !holds(await this.text(), text), `see "${text}" go`)
  }

  /** Waits for a text and gives the first group of the pattern: a number that the server gave. */
  async reads(pattern: RegExp): Promise<string> {
    await this.idle()
    await this.sees(pattern)
    const [whole, group] = pattern.exec(await this.text())!
    return group ?? whole
  }

  /** Taps what bears a text or label: the last one when there are several. */
  tap(text: Text, number = -1): Promise<void> {
    return this.touch(this.bearing(text).and(this.find('*')).nth(number), `tap "${text}"`)
  }

  /** Taps the `text` that is nearest to another: the button of one card among many. */
  tapBeside(other: Text, text: Text): Promise<void> {
    const around = this.find('*').filter({ hasText: other, has: this.bearing(text) })
    return this.touch(around.last().locator(this.bearing(text)).last(), `tap "${text}" beside "${other}"`)
  }

  /** Taps the first row or card that has `text` in it. */
  tapFirst(selector: string, text: Text): Promise<void> {
    return this.touch(this.find(selector).filter({ hasText: text }).first(), `tap the row with "${text}"`)
  }

  /** Taps what a selector finds; for icons and pictures. */
  tapOn(selector: string, number = 0): Promise<void> {
    return this.touch(this.find(selector).nth(number), `tap ${selector}`)
  }

  /** Types into the field with a placeholder or label: the last one when there are several. */
  async type(field: string, text: string, number = -1): Promise<void> {
    await this.doing(`type into "${field}"`, () => this.field(field).nth(number).fill(text))
  }

  async fillIn(fields: Record<string, string>): Promise<void> {
    for (const [field, text] of Object.entries(fields)) await this.type(field, text)
  }

  /** Types, and presses the keyboard's search key. */
  async search(field: string, text: string): Promise<void> {
    await this.type(field, text)
    await this.page.keyboard.press('Enter')
  }

  /** Taps a field that is filled in by choosing. */
  tapField(field: string, number = -1): Promise<void> {
    return this.touch(this.field(field).nth(number), `tap the field "${field}"`)
  }

  /** Turns the wheels of the open picker to these entries, from the left, and confirms. Without any, takes what they show. */
  async turnTo(...entries: string[]): Promise<void> {
    for (const [place, entry] of entries.entries()) {
      const rows = this.find('.van-picker-column').nth(place).locator('li')
      await this.until(async () => (await rows.allTextContents()).includes(entry), `find "${entry}" on the wheel`)
      const wanted = (await rows.allTextContents()).indexOf(entry)
      const chosen = () => rows.evaluateAll((all) => all.findIndex(({ className }) => className.includes('--selected')))
      // Two rows on either side of the chosen one are in reach.
      for (let at = await chosen(); at !== wanted; at = await chosen())
        await this.touch(rows.nth(Math.max(at - 2, Math.min(at + 2, wanted))), `turn the wheel to "${entry}"`)
    }
    await this.tapOn('.van-picker__confirm')
  }

  /** Fills in a field by its wheels. */
  async turnField(field: string, ...entries: string[]): Promise<void> {
    await this.tapField(field)
    await this.turnTo(...entries)
  }

  /** Turns the wheels of a date to a day. */
  turnToDay(day: Dayjs): Promise<void> {
    return this.turnTo(...day.format('YYYY MM DD').split(' '))
  }

  /** Uploads a photo where it is asked for: `givePhoto(() => person.tap('上传'))`. Papers of the same `name` read the same. */
  async givePhoto(ask: () => Promise<void>, name = photo.name): Promise<void> {
    const [chooser] = await Promise.all([this.page.waitForEvent('filechooser'), ask()])
    const uploaded = this.page.waitForResponse((reply) => (reply.request().headers()['content-type'] ?? '').startsWith('multipart'))
    await this.told('upload a photo', () => Promise.all([uploaded, chooser.setFiles({ ...photo, name })]))
  }

  /** Puts an ID card or a certificate from the album into the first box that bears this text. */
  async givePaper(box: string, name?: string): Promise<void> {
    await this.tap(box, 0)
    await this.givePhoto(() => this.tap('相册'), name)
  }

  /** Waits until the web page that the top screen frames has all of these. */
  async seesOnPage(...texts: Text[]): Promise<void> {
    const page = this.find('iframe').contentFrame().locator('body')
    // While the frame goes on to another page, there is nothing to read.
    const read = () => page.innerText({ timeout: 1000 }).catch(() => '')
    for (const text of texts) await this.until(async () => holds(await read(), text), `read "${text}" on the web page`)
  }

  tapOnPage(text: string): Promise<void> {
    return this.touch(this.find('iframe').contentFrame().getByText(text, { exact: true }), `tap "${text}" on the web page`)
  }

  /** The back key of the phone. */
  async back(): Promise<void> {
    await this.idle()
    const covering = async () => (await this.page.locator('.host').count()) + (await this.find('.van-popup, .question-cover').count())
    const before = await covering()
    await this.page.goBack()
    await this.until(async () => (await covering()) < before, 'go back')
  }

  /** Goes back until the tabs show, and taps one. */
  async goToTab(tab: '待办' | '微聊' | '首页' | '客户'): Promise<void> {
    await this.idle()
    while (!(await this.page.locator('.host.tab:not(.under)').count())) await this.back()
    await this.touch(this.page.locator('.tab-bar').getByText(tab), `go to the tab ${tab}`)
    // At some hours the to-do tab asks for a punch.
    await this.idle()
    if (await this.find('[aria-label$="班打卡"]').count()) await this.tap('稍后')
  }

  /** Opens an entry of a menu, from wherever he is. 个人中心 lies behind the to-do tab, which holds whoever has urgent to-dos. */
  async openMenu(menu: '二手房' | '新房' | '租房' | '数据' | '个人中心', entry: string): Promise<void> {
    if (menu === '个人中心') {
      await this.goToTab('待办')
      await this.tap(menu)
      return this.tap(entry)
    }
    await this.goToTab('首页')
    await this.tap(menu === '数据' ? menu : '排行', 0)
    if (menu === '数据') return this.tapOn(`.data-menu button:text-is("${entry}")`)
    await this.tapOn(`.house-entries :text-is("${menu}")`)
    const button = this.find(`.router-panel :text-is("${entry}")`)
    await this.doing(`find "${entry}" in the menu`, () => button.waitFor())
    const page = await button.evaluate((one) => {
      const item = one.closest('.van-swipe-item')!
      return [...item.parentElement!.children].indexOf(item)
    })
    for (let turned = 0; turned < page; turned++) await this.swipeLeft(this.find('.router-panel').filter({ hasText: entry }))
    await this.touch(button, `open "${entry}"`)
  }

  /** An open app that nobody looks at still takes the processor. */
  putAway(): Promise<void> {
    return this.page.context().close()
  }

  /** Brings back a button that leaves on the way down. */
  async scrollUp(): Promise<void> {
    await this.page.mouse.move(180, 400)
    await this.page.mouse.wheel(0, -300)
    await this.until(async () => !(await this.find('.floating-button:is(.away, .waiting)').count()), 'see the button return')
    // A button that slides in would be brought into view by scrolling, and so slide out again.
    await this.page.waitForFunction(() => !document.getAnimations().some((one) => one instanceof CSSTransition))
  }

  /** Draws a finger across something, from right to left. */
  async swipeLeft(target: Locator): Promise<void> {
    await this.doing('swipe', () => target.tap({ trial: true }))
    const { x, y, width, height } = (await target.boundingBox())!
    const finger = await this.page.context().newCDPSession(this.page)
    const at = (part: number) => [{ x: x + width * part, y: y + height / 2 }]
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0.9) })
    for (const part of [0.7, 0.4, 0.1]) await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(part) })
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await finger.detach()
    await this.until(() => target.evaluate((one) => !one.getAnimations({ subtree: true }).length), 'see the swipe end')
  }

  async until(test: () => Promise<boolean> | boolean, what: string): Promise<void> {
    await this.told(what, () => expect.poll(test, { timeout: within, interval: 30 }).toBe(true))
  }

  /** Waits until the app neither loads code nor asks the server, nor shows its mask. */
  idle(): Promise<void> {
    // An answer may set off the next request, so nothing may have been asked all through a picture.
    return this.until(async () => {
      const [running, before] = [this.asking.size, this.asked]
      const busy = await this.page.evaluate(async () => {
        await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)))
        return Reflect.get(window, 'unanswered') > 0 || document.querySelector('.busy-mask') !== null
      })
      return !busy && !running && this.asked === before
    }, 'see the app come to rest')
  }

  private bearing(text: Text): Locator {
    if (typeof text !== 'string') return this.page.getByText(text)
    return this.page.locator(`:text-is(${JSON.stringify(text)}), [aria-label=${JSON.stringify(text)}]`)
  }

  private field(name: string): Locator {
    const quoted = JSON.stringify(name)
    const named = this.page.locator(`[placeholder=${quoted}], [aria-label=${quoted}], .van-field:has(label:text-is(${quoted})) *`)
    return this.find('input, textarea').and(named)
  }

  private touch(target: Locator, what: string): Promise<void> {
    return this.doing(what, () => target.tap())
  }

  private async doing(what: string, act: () => Promise<unknown>): Promise<void> {
    await this.idle()
    await this.told(what, act)
  }

  /** A failure tells what was on the screen. */
  private async told(what: string, act: () => Promise<unknown>): Promise<void> {
    try {
      await act()
    } catch (cause) {
      throw new Error(`Could not ${what}. On the screen:\n${(await this.text()).replaceAll('\n', ' | ')}`, { cause })
    }
  }
}

/** "1,860,025元" as "1860025元" */
const ungrouped = (text: string) => text.replace(/(?<=\d),(?=\d{3}(?!\d))/g, '')

const tight = (text: string) => ungrouped(text.replace(/\s/g, ''))
const holds = (shown: string, text: Text) => (typeof text === 'string' ? tight(shown).includes(tight(text)) : text.test(shown))
