import type { Locator, Page } from 'playwright-core'

/** Somebody at `/practice`: he does what owners, customers and the office do outside the app. */
export class Outsider {
  constructor(
    readonly page: Page,
    private readonly address: string,
  ) {}

  /** The rows of a section that hold all of these texts, as they are now. */
  async rows(section: string, ...texts: string[]): Promise<Locator> {
    await this.page.goto(`${this.address}/practice`)
    await this.page.locator('details').evaluateAll((folded) => folded.forEach((one) => one.setAttribute('open', '')))
    const rows = this.page.locator(`section:has(> h2:text-is("${section}"))`).locator('tr, p, li')
    return texts.reduce((found, hasText) => found.filter({ hasText }), rows)
  }

  /** Taps a button or link in the first such row, and gives the text of the page that follows. */
  async tap(section: string, texts: string[], button: string): Promise<string> {
    const rows = await this.rows(section, ...texts)
    const target = rows.locator(`:is(button, a):text-is("${button}")`).first()
    if (!(await target.count())) throw new Error(`No "${button}" beside "${texts.join('", "')}" under ${section}:\n${await this.text()}`)
    return this.follow(target)
  }

  /** Taps a button or link of the page that he was led to, and gives the text of the next. */
  tapHere(button: string): Promise<string> {
    return this.follow(this.page.locator(`:is(button, a):text-is("${button}")`).first())
  }

  /** Brings about what the next days would; the clock stays. */
  async passDays(count: number): Promise<void> {
    await this.rows('时间')
    for (let day = 0; day < count; day++) await this.tapHere('过一天')
  }

  text(): Promise<string> {
    return this.page.locator('body').innerText()
  }

  private async follow(target: Locator): Promise<string> {
    await Promise.all([this.page.waitForEvent('domcontentloaded'), target.tap()])
    return this.text()
  }
}
