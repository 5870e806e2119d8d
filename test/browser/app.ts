import type { Browser, BrowserContextOptions, Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest'
import { launch, phone } from '../../scripts/browser.mjs'
import { startServer } from '../../scripts/server.mjs'
import { dateAhead } from '../clock'
import { Outsider } from './outsider'
import { Person } from './person'

interface BrowserApp {
  address: string
  newPhone: () => Promise<Page>
  /** Somebody who has opened the app on a phone of his own, and is logged in if he has an account. What it throws fails the test. */
  person: (account?: string, settings?: BrowserContextOptions) => Promise<Person>
  outsider: () => Promise<Outsider>
}

/** Code that makes it this hour of today wherever it runs. */
function clockAt(hour: number): string {
  return `globalThis.Date = (${dateAhead})(Date, ${(hour - new Date().getHours()) * 3_600_000})`
}

/**
 * The built app, on a fresh practice server for each test and each try at one. Each page is another phone. With `hour` it is that
 * time of day for all of them: for a road that hangs on it, or on which the day must not end.
 */
export function browserApp({ hour }: { hour?: number } = {}): BrowserApp {
  const clock = hour === undefined ? '' : clockAt(hour)
  let server: Awaited<ReturnType<typeof startServer>> | undefined
  let browser: Browser
  const people: Person[] = []
  async function newPage(settings?: BrowserContextOptions) {
    const context = await browser.newContext({ ...phone, ...settings })
    await context.addInitScript(clock)
    return context.newPage()
  }
  // Roads are long, and look at no picture: their phones draw as little as they can.
  const plainPhone = (settings?: BrowserContextOptions) => newPage({ deviceScaleFactor: 1, reducedMotion: 'reduce', ...settings })
  const app: BrowserApp = {
    address: '',
    async newPhone() {
      const page = await newPage()
      page.setDefaultTimeout(90_000)
      return page
    },
    async person(account, settings) {
      const person = new Person(await plainPhone(settings))
      people.push(person)
      await person.openApp(app.address)
      if (account) await person.logIn(account)
      return person
    },
    outsider: async () => new Outsider(await plainPhone(), app.address),
  }

  beforeAll(async () => void (browser = await launch()))
  beforeEach(async () => {
    server = await startServer(clock)
    app.address = server.address
  })
  afterEach(async () => {
    await Promise.all(browser.contexts().map((context) => context.close()))
    await server?.stop()
    server = undefined
    expect(people.splice(0).flatMap(({ errors }) => errors)).toEqual([])
  })
  afterAll(() => browser?.close())
  return app
}
