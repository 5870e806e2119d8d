/*
 * Checks which rows `NearRows` draws, and when, with a layout that is computed instead of real.
 * The mocked `getBoundingClientRect` adds up the heights of the box's children, so each position
 * follows from what the component has rendered so far. `longList` builds such a box and returns a
 * `scrollTo` that sets the position, sends a scroll event with a chosen time and waits for Vue to
 * draw.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref, shallowRef, type VNode } from 'vue'
import { scrollKey } from '@/controls/frame/scroller'
import NearRows from './NearRows.vue'

// The spies sit on prototypes that all tests here share, and fake timers replace the global ones:
// left in place, they would reach into the next test.
afterEach(() => {
  vi.restoreAllMocks()
  vi.useRealTimers()
})

test("a row that can't be drawn costs that row alone", () => {
  const rows = [{ price: 1 }, { price: null }, { price: 3 }]
  const draw = ({ row }: { row: object }) => h('p', (row as { price: number }).price.toFixed(1))
  const app = createApp(() => h(NearRows, { rows }, { default: draw }))
  const faults: unknown[] = []
  app.config.errorHandler = (error) => faults.push(error)
  const root = document.createElement('div')
  app.mount(root)
  // "1.0" and "3.0" run together; the row whose price is null throws in `toFixed` and leaves no
  // text, but its error is reported once.
  expect([root.textContent, faults.length]).toEqual(['1.03.0', 1])
})

/** 2,000 rows of 100 px in a view of 800 px. No picture ever finishes loading. */
async function longList(draw: (index: number) => VNode) {
  const box = Object.defineProperty(document.createElement('div'), 'clientHeight', { value: 800 })
  // A child with rows in it counts 100 px for each; one without any is a spacer, which has the
  // height of its style.
  const heightOf = (element: HTMLElement) => element.children.length * 100 || parseFloat(element.style.height)
  vi.spyOn(HTMLImageElement.prototype, 'complete', 'get').mockReturnValue(false)
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: HTMLElement) {
    const all = [...box.children] as HTMLElement[]
    const top = this === box ? 0 : all.slice(0, all.indexOf(this)).reduce((sum, one) => sum + heightOf(one), -box.scrollTop)
    return new DOMRect(0, top)
  })
  const rows = Array.from({ length: 2000 }, () => ({}))
  const slots = { default: ({ index }: { index: number }) => draw(index) }
  createApp(() => h(NearRows, { rows }, slots))
    .provide(scrollKey, { element: shallowRef(box), nearEnd: () => () => {}, floating: ref(0) })
    .mount(box)
  await nextTick()
  async function scrollTo(top: number, timeStamp: number) {
    box.scrollTop = top
    // `timeStamp` can't be assigned, so an own property covers it. That way a test decides how
    // much time lies between two scrolls.
    box.dispatchEvent(Object.defineProperty(new Event('scroll'), 'timeStamp', { value: timeStamp }))
    await nextTick()
  }
  return { box, scrollTo }
}

test('of a long list only the first rows are drawn, and scrolling draws only those that come', async () => {
  const drawn: number[] = []
  const { box, scrollTo } = await longList((index) => (drawn.push(index), h('p', index)))
  expect(drawn.length).toBeLessThan(40)

  await scrollTo(50_000, 60_000)
  expect([...box.querySelectorAll('p')].map(({ textContent }) => textContent)).toEqual(expect.arrayContaining(['500', '507']))
  drawn.length = 0
  // Rows 502 to 509 are in view now. Rows up to 513 were drawn for the position before, which is
  // six past its last visible row 507, so 514 and 515 are all that is new.
  await scrollTo(50_200, 61_000)
  expect(drawn).toEqual([514, 515])
})

test('rows that come in front of a taller one, in a view that begins at the lower edge, are drawn as far as it reaches', async () => {
  const box = Object.defineProperty(document.createElement('div'), 'clientHeight', { value: 800 })
  const heightOf = (element: Element) =>
    [...element.children].reduce((sum, row) => sum + Number(row.textContent), 0) || parseFloat((element as HTMLElement).style.height)
  const sumOf = (elements: Element[]) => elements.reduce((sum, one) => sum + heightOf(one), 0)
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    const all = [...box.children]
    // The end of the content stays at the lower edge, at 800 px: the single row of 300 px begins
    // at 500, and whatever comes in front of it grows upwards.
    return new DOMRect(0, this === box ? 0 : 800 - sumOf(all.slice(all.indexOf(this))))
  })
  const rows = shallowRef([{ height: 300 }])
  const slots = { default: ({ row }: { row: object }) => h('p', (row as { height: number }).height) }
  createApp(() => h(NearRows, { rows: rows.value }, slots))
    .provide(scrollKey, { element: shallowRef(box), nearEnd: () => () => {}, floating: ref(0) })
    .mount(box)
  await nextTick()
  rows.value = [...Array.from({ length: 60 }, () => ({ height: 50 })), { height: 300 }]
  for (let turn = 0; turn < 4; turn++) await nextTick()
  const [, ...drawn] = [...box.children]
  expect(heightOf(drawn.pop()!)).toBe(0)
  // The tall row and ten of 50 px make exactly 800 px, so at least eleven of the small ones must
  // be drawn for this to hold.
  expect(sumOf(drawn)).toBeGreaterThan(800)
})

test('a frame that comes late draws nothing, and the rows come after it', async () => {
  const drawn: number[] = []
  const { scrollTo } = await longList((index) => (drawn.push(index), h('p', index)))
  await scrollTo(50_000, 60_000)
  drawn.length = 0
  // The same way as in the test before the last, but 100 ms after the previous event instead of
  // 1,000: the rows come a little later, not within this tick.
  await scrollTo(50_200, 60_100)
  expect(drawn).toEqual([])
  await vi.waitFor(() => expect(drawn).toEqual([514, 515]))
})

test('pictures wait while the list is flung, and those of rows that are gone stop loading', async () => {
  vi.useFakeTimers()
  const { box, scrollTo } = await longList((index) => h('p', h('img', { loading: 'lazy', src: `${index}.png` })))
  const pictures = () => [...box.querySelectorAll('img')]
  const waiting = () => pictures().filter(({ style }) => style.translate).length
  const [topmost] = pictures()

  await scrollTo(300, 1000)
  expect(waiting()).toBe(0)
  // 8,700 px in 20 ms is a fling, while the 300 px before it made no picture wait. `topmost` was
  // taken at the start because its row has left the box by now.
  await scrollTo(9000, 1020)
  expect([waiting(), topmost!.getAttribute('src')]).toEqual([pictures().length, null])
  vi.advanceTimersByTime(200)
  expect(waiting()).toBe(0)
})
