import type { Browser, Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, expect } from 'vitest'
import { launch, phone } from '../../scripts/browser.mjs'
import { startServer } from '../../scripts/server.mjs'
import { Outsider } from './outsider'
import { Person } from './person'

interface BrowserApp {
  address: string
  newPhone: () => Promise<Page>
  /** Somebody who has opened the app on a phone of his own, and is logged in if he has an account. What it throws fails the test. */
  person: (account?: string) => Promise<Person>
  outsider: () => Promise<Outsider>
}

/** A time zone in which it is this hour now. Their names count westwards. */
function zoneAt(hour: number): string {
  const west = ((new Date().getUTCHours() - hour + 36) % 24) - 12
  return `Etc/GMT${west < 0 ? '' : '+'}${west}`
}

/**
 * The built app on a practice server of its own. Each page is another phone. They all stand where this machine does, whose days
 * the roads choose. With `hour` they stand where it is that time of day: for a road on which the day must not end.
 */
export function browserApp({ hour }: { hour?: number } = {}): BrowserApp {
  const timezoneId = hour === undefined ? Intl.DateTimeFormat().resolvedOptions().timeZone : zoneAt(hour)
  let server: Awaited<ReturnType<typeof startServer>> | undefined
  let browser: Browser
  const people: Person[] = []
  // Roads are long, and look at no picture: their phones draw as little as they can.
  const plainPhone = async () =>
    (await browser.newContext({ ...phone, timezoneId, deviceScaleFactor: 1, reducedMotion: 'reduce' })).newPage()
  const app: BrowserApp = {
    address: '',
    async newPhone() {
      const page = await (await browser.newContext({ ...phone, timezoneId })).newPage()
      page.setDefaultTimeout(30_000)
      return page
    },
    async person(account) {
      const person = new Person(await plainPhone())
      people.push(person)
      await person.openApp(app.address)
      if (account) await person.logIn(account)
      return person
    },
    outsider: async () => new Outsider(await plainPhone(), app.address),
  }

  beforeAll(async () => {
    server = await startServer(timezoneId)
    app.address = server.address
    browser = await launch()
  }, 60_000)
  afterEach(() => expect(people.flatMap(({ errors }) => errors.splice(0))).toEqual([]))
  afterAll(async () => {
    await browser?.close()
    await server?.stop()
  })
  return app
}
