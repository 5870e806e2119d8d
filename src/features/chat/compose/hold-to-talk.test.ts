/*
 * Plays fingers on the hold-to-talk button and checks which recordings are sent and that none goes
 * on unnoticed. A fake recorder takes the microphone's place. Fake timers drive both its opening
 * delay and `Date.now()`, from which the durations come, so the lengths are exact. The component
 * is mounted anew for each test, with fresh `sent` and `running`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, h } from 'vue'
import type { Recorder, Recording } from '@/runtime/media/recorder'
import { inFront } from '@/runtime/phone/front'
import HoldToTalk from './HoldToTalk.vue'

/** Milliseconds that the microphone takes to open. */
let slowness: number
/** Recordings that go on. */
let running: Set<unknown>
vi.mock('@/runtime/media/recorder', () => ({
  async startRecorder(): Promise<Recorder> {
    await new Promise((resolve) => setTimeout(resolve, slowness))
    const begun = Date.now()
    running.add(begun)
    let end: (recording: Recording) => void
    const done = new Promise<Recording>((resolve) => (end = resolve))
    // Only the first stop finds `begun` in the set; a later one does nothing.
    return { done, stop: () => running.delete(begun) && end({ file: new File([], 'voice.m4a'), duration: Date.now() - begun }) }
  },
}))

/** Seconds of what was sent. */
let sent: number[]
const root = document.createElement('div')
beforeEach(() => {
  vi.useFakeTimers()
  slowness = 0
  running = new Set()
  sent = []
  const app = createApp(() => h(HoldToTalk, { onRecorded: ({ duration }: Recording) => sent.push(Math.round(duration / 1000)) }))
  app.mount(root)
  // Vitest runs the returned function after each test.
  return () => {
    app.unmount()
    vi.useRealTimers()
  }
})

const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
const finger = (type: string, pointerId = 1, clientY = 700) =>
  root.querySelector('.hold')!.dispatchEvent(new PointerEvent(type, { pointerId, clientY, screenY: clientY }))

test('a second finger on the button records nothing of its own', async () => {
  finger('pointerdown')
  await wait(1)
  finger('pointerdown', 2)
  await wait(2)
  finger('pointerup', 2)
  await wait(1)
  finger('pointerup')
  await wait(90)
  // The first finger is down for 1 + 2 + 1 = 4 seconds. The long wait before this would bring out
  // a recording that the second finger had left behind.
  expect([sent, running.size]).toEqual([[4], 0])
})

test('a finger that is back before the microphone has opened starts one recording', async () => {
  slowness = 700
  finger('pointerdown')
  await wait(0.4)
  finger('pointerup')
  finger('pointerdown')
  await wait(4)
  finger('pointerup')
  await wait(90)
  // The first press can't be what is sent: open at 0.7 s and stopped at 4.4 s, it would last 3.7 s
  // and round to 4. One begun by the second press at 0.4 s opens at 1.1 s and lasts 3.3 s.
  expect([sent, running.size]).toEqual([[3], 0])
})

test('what was slid away stays unsent though the next recording begins at once', async () => {
  finger('pointerdown')
  await wait(3)
  finger('pointermove', 1, 550)
  finger('pointerup', 1, 550)
  finger('pointerdown')
  await wait(0.1)
  finger('pointerup')
  await wait(1)
  expect(sent).toEqual([])
})

test('a phone that is put away records no longer', async () => {
  finger('pointerdown')
  await wait(2.3)
  inFront.value = false
  await wait(60)
  inFront.value = true
  // The 2.3 seconds up to the switch are sent; the minute behind adds nothing.
  expect([sent, running.size]).toEqual([[2], 0])
})
