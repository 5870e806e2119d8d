/*
 * Runs the live line on a fake `fetch` and fake timers. Each opened line leaves its stream's
 * controller in `lines`, through which a test speaks, breaks the line or lets it fall silent, and
 * `pass` moves the clock and lets pending reads finish.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { follow } from './live'

const heard: string[] = []
const resumed = vi.fn()
/** Each opened line, to speak on it and to break it. */
let lines: ReadableStreamDefaultController<Uint8Array>[]
let over: AbortController

beforeEach(() => {
  vi.useFakeTimers()
  heard.splice(0)
  lines = []
  resumed.mockReset()
  over = new AbortController()
  globalThis.fetch = () => Promise.resolve(new Response(new ReadableStream({ start: (line) => void lines.push(line) })))
})
afterEach(() => {
  over.abort()
  vi.useRealTimers()
})
const speak = (text: string | Uint8Array) => lines.at(-1)!.enqueue(typeof text === 'string' ? new TextEncoder().encode(text) : text)
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
const start = () => follow('http://x/live', { heard: (text) => heard.push(text), resumed, signal: over.signal })

test('messages are whole, however they are cut on their way', async () => {
  await start()
  const bytes = new TextEncoder().encode('data: 一\n\ndata: 二\n\n')
  // The cut falls inside a character: `data: ` takes six bytes and 一 three, so the decoder must
  // carry one byte over to the next chunk.
  speak(bytes.slice(0, 7))
  speak(bytes.slice(7))
  await pass(0)
  expect(heard).toEqual(['一', '二'])
})

test.each([
  ['breaks', () => lines[0]!.error(new Error('gone')), 1],
  ['falls silent', () => {}, 47],
])('a line that %s is opened again', async (_, fail, seconds) => {
  // A break costs the first wait of 1 s; silence costs 45 s more, so 47 s is enough.
  await start()
  fail()
  await pass(seconds)
  expect(lines).toHaveLength(2)
  expect(resumed).toHaveBeenCalledOnce()
  speak('data: 三\n\n')
  await pass(0)
  expect(heard).toEqual(['三'])

  over.abort()
  await pass(300)
  expect(lines).toHaveLength(2)
})
