// @vitest-environment node
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { signIn } from '../../scripts/browser.mjs'
import { browserApp } from './app'

const app = browserApp()

/** Two pixels, red and blue. */
const picture = {
  name: 'room.png',
  mimeType: 'image/png',
  buffer: Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAIAAAB7QOjdAAAAD0lEQVR4nGP4z8DAwPAfAAcAAf9V1x3JAAAAAElFTkSuQmCC', 'base64'),
}

/** What the user sees of one phone. */
function phoneOf(page: Page) {
  // The selector leaves out hosts marked `under`. Covered screens stay in the page, so without
  // this a text could be found on the wrong one.
  const top = page.locator('.host:not(.under)')
  const row = (name: string) => top.locator('.conversation', { hasText: name })
  return {
    top,
    row,
    dot: page.locator('.tab-bar .dot'),
    // `top` is looked up anew at each use, so after this tap the same locator means the screen
    // that has come up.
    back: () => top.getByLabel('返回').click(),
    async choose(what: string, file: typeof picture) {
      // The wait starts before the tap and is awaited after it. Started later, it could miss the
      // chooser that the tap opens.
      const chooser = page.waitForEvent('filechooser')
      await top.getByText(what, { exact: true }).click()
      await (await chooser).setFiles(file)
    },
    async write(text: string) {
      await top.getByLabel('输入消息').fill(text)
      await top.getByText('发送', { exact: true }).click()
    },
    /** Opens every conversation that has something new. */
    async readAll() {
      const unread = top.locator('.conversation:has(.unread) .conversation-body')
      // The locator is counted again on each round, so `first()` is the next conversation that
      // still has its mark, and an empty list of them ends the loop at once.
      while (await unread.count()) {
        await unread.first().click()
        await top.locator('.message').first().waitFor()
        await this.back()
        // Until the list is back there is no unread row to count, and the loop would end too
        // early.
        await row('成都工作群').waitFor()
      }
    },
  }
}

test('two colleagues write to each other', async () => {
  const pages = await Promise.all([app.newPhone(), app.newPhone()])
  // The index makes the account: 0 gives 1005 and 1006 comes from 1. `li` and `wang` below follow
  // the same order.
  await Promise.all(pages.map((page, index) => signIn(page, app.address, `100${index + 5}`)))
  const [li, wang] = pages.map(phoneOf) as [ReturnType<typeof phoneOf>, ReturnType<typeof phoneOf>]
  for (const page of pages) await page.getByRole('navigation').getByText('微聊').click()

  // What is read takes its mark away, and the last one takes the dot of the tab.
  await wang.row('李思琪').waitFor()
  await expect.poll(() => wang.dot.count()).toBe(1)
  await wang.readAll()
  await expect.poll(() => wang.dot.count()).toBe(0)

  await li.row('王浩然').click()
  await li.write('客户想周六看房')
  await wang.row('李思琪').getByText('客户想周六看房').waitFor()
  await li.write('下午三点可以吗')
  // The other phone stays on its list while both messages come in, and `readAll` had cleared the
  // old marks, so the row counts exactly these 2.
  await expect.poll(() => wang.row('李思琪').locator('.unread').innerText()).toBe('2')
  expect(await wang.dot.count()).toBe(1)
  await li.top.getByText('未读').nth(1).waitFor()

  await wang.row('李思琪').click()
  await wang.top.getByText('下午三点可以吗').waitFor()
  await expect.poll(() => li.top.getByText('未读').count()).toBe(0)
  await wang.write('可以，钥匙在我这里')
  await li.top.getByText('可以，钥匙在我这里').waitFor()

  await wang.top.getByLabel('更多').last().click()
  await wang.choose('照片', picture)
  // An image has a natural width of 0 until its data is loaded. The picture sent is 2 pixels wide,
  // so 2 proves that it arrived and not merely its frame.
  const width = () =>
    li.top
      .locator('.chat-picture')
      .last()
      .evaluate((image: HTMLImageElement) => image.naturalWidth)
  await expect.poll(width).toBe(2)
  await li.top.getByLabel('更多').last().click()
  await li.top.getByText('文件', { exact: true }).click()
  await li.choose('从本地选择', { name: '客户名单.csv', mimeType: 'text/csv', buffer: Buffer.from('姓名\n吴先生') })
  await pages[0]!.getByText('确定', { exact: true }).click()
  for (const { top } of [li, wang]) await top.getByText('客户名单.csv').waitFor()

  await wang.top.getByLabel('语音', { exact: true }).click()
  await wang.top.getByText('按住说话').hover()
  // The button is held until the counter shows two seconds and then let go. The hover before it
  // puts the mouse on the button, since `down` presses wherever the mouse is.
  await pages[1]!.mouse.down()
  await wang.top.getByText('00:00:02').waitFor()
  await pages[1]!.mouse.up()
  await li.top
    .getByLabel(/^语音\d+秒$/)
    .last()
    .click()
  await li.top.locator('.voice.playing').waitFor()

  // After reloading, the conversation has to be built anew, with text, picture and file.
  await pages[0]!.reload()
  await li.top.getByText('可以，钥匙在我这里').waitFor()
  await expect.poll(width).toBe(2)
  await li.top.getByText('客户名单.csv').waitFor()
  await wang.back()
  await wang.row('李思琪').getByText('[语音]').waitFor()
  await expect.poll(() => wang.dot.count()).toBe(0)
})
