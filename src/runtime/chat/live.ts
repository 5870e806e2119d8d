/** The server sends something every 20 s; a line that is silent for longer is dead. */
const longestSilence = 45_000
const longestWait = 60_000

/** The service refuses, or can't be reached: something to show, and nothing for a log. */
export class NoAnswer extends Error {
  override name = 'Refusal'
}

interface Line {
  heard: (text: string) => void
  /** The line is back after a break. */
  resumed: () => void
  signal: AbortSignal
}

/**
 * Follows what a server tells (server-sent events) until `signal` ends it. Resolves when the line stands and rejects when
 * it can't be opened; later breaks are mended by itself.
 */
export async function follow(address: string, line: Line): Promise<void> {
  void keep(address, line, await open(address, line.signal))
}

async function keep(address: string, line: Line, first: ReadableStreamDefaultReader<Uint8Array>) {
  let reader: typeof first | undefined = first
  for (let wait = 1000; !line.signal.aborted;) {
    if (reader) {
      await listen(reader, line.heard)
      wait = 1000
    }
    await pause(wait, line.signal)
    wait = Math.min(wait * 2, longestWait)
    if (line.signal.aborted) return
    reader = await open(address, line.signal).catch(() => undefined)
    if (reader) line.resumed()
  }
}

async function open(address: string, signal: AbortSignal) {
  // On a phone `fetch` goes through the phone's own client, which waits for the end of a reply.
  const { CapacitorWebFetch = fetch } = globalThis as { CapacitorWebFetch?: typeof fetch }
  const reply = await CapacitorWebFetch(address, { signal, cache: 'no-store' }).catch(() => undefined)
  if (!reply?.ok || !reply.body) throw new NoAnswer('聊天服务连接失败')
  const reader = reply.body.getReader()
  signal.addEventListener('abort', () => void reader.cancel().catch(() => {}))
  return reader
}

/** Hands on each message until the line breaks. */
async function listen(reader: ReadableStreamDefaultReader<Uint8Array>, heard: Line['heard']) {
  const decoder = new TextDecoder()
  let rest = ''
  try {
    while (true) {
      const { value, done } = await within(longestSilence, reader.read())
      if (done) return
      const events = (rest + decoder.decode(value, { stream: true })).split('\n\n')
      rest = events.pop()!
      for (const event of events) heard(event.replace(/^data: ?/gm, ''))
    }
  } catch {
    // Broken or silent: the caller opens another one.
    reader.cancel().catch(() => {})
  }
}

function within<T>(time: number, work: Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new NoAnswer('silent')), time)
  })
  return Promise.race([work, late]).finally(() => clearTimeout(timer))
}

function pause(time: number, signal: AbortSignal): Promise<void> {
  return new Promise((resolve) => {
    if (signal.aborted) return resolve()
    const timer = setTimeout(resolve, time)
    signal.addEventListener('abort', () => (clearTimeout(timer), resolve()), { once: true })
  })
}
