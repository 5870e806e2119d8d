import { CapacitorHttp } from '@capacitor/core'
import { onPhone, platform } from '@/runtime/phone/platform'
import { escaped } from './escaped'
import './web-client'

interface HttpRequest {
  url: string
  method: string
  headers: Record<string, string>
  body?: string | FormData
  /** Share of the body that has gone out, 0 to 1. */
  progress?: (share: number) => void
  /** Milliseconds without a reply, or without progress of a form with files, until nobody waits any more. */
  timeout?: number
}

/**
 * `status` 0: there was no connection; 408: it broke while the reply was awaited, or nobody waits any more. The request may
 * have arrived all the same.
 */
export interface HttpReply {
  status: number
  text: string
}

/** What ends a request early, and who is told that its body moves. */
interface Watch {
  signal: AbortSignal
  moves: (sent: ProgressEvent) => void
}

const patience = 30_000
/** Bytes that the server stores in a millisecond before it answers, at the least. */
const storing = 5_000

/** A phone without a network fails at once. What fails later than this was on its way. */
const atOnce = 500

/** In the packed app texts go through the phone's own HTTP client, and forms through the web view's. */
export function sendHttp(request: HttpRequest): Promise<HttpReply> {
  return new Promise((resolve) => {
    const end = new AbortController()
    let timer: ReturnType<typeof setTimeout>
    const wait = (longer = 0) => {
      clearTimeout(timer)
      timer = setTimeout(
        () => {
          resolve({ status: 408, text: '' })
          end.abort()
        },
        (request.timeout ?? patience) + longer,
      )
    }
    const moves = ({ lengthComputable, loaded, total }: ProgressEvent) => {
      wait(loaded === total ? total / storing : 0)
      if (lengthComputable) request.progress?.(loaded / total)
    }
    wait()
    const sendPlain = onPhone ? sendByPhone : sendText
    const send = request.body instanceof FormData && typeof XMLHttpRequest !== 'undefined' ? sendForm : sendPlain
    const began = Date.now()
    void send(request, { signal: end.signal, moves })
      .then((reply) => resolve(!reply.status && Date.now() - began > atOnce ? { status: 408, text: '' } : reply))
      .finally(() => clearTimeout(timer))
  })
}

async function sendText({ url, method, headers, body }: HttpRequest, { signal }: Watch): Promise<HttpReply> {
  try {
    const reply = await fetch(url, { method, headers, body, signal, cache: 'no-store' })
    return { status: reply.status, text: await reply.text() }
  } catch {
    return { status: 0, text: '' }
  }
}

/**
 * The phone's own client heeds no signal. It is told how long to wait, so that a request doesn't arrive after the app has given it up
 * and sent it again.
 */
async function sendByPhone({ url, method, headers, body, timeout = patience }: HttpRequest): Promise<HttpReply> {
  try {
    const { status, data } = await CapacitorHttp.request({
      url: escaped(url),
      method,
      // An iPhone may keep an answer, and give it to the next one who asks.
      headers: { ...headers, 'cache-control': 'no-cache' },
      // An iPhone sends nothing where the body is there and undefined.
      ...(body !== undefined && { data: body }),
      // An Android phone waits so long for each address of the server, an iPhone for the whole answer.
      connectTimeout: platform === 'android' ? Math.min(timeout, 10_000) : timeout,
      readTimeout: timeout,
      // An iPhone would read JSON, and forget in which order it came: scripts/native/package-sources.mjs.
      responseType: 'document',
    })
    // An Android phone has read JSON already.
    return { status, text: typeof data === 'string' ? data : JSON.stringify(data ?? '') }
  } catch {
    return { status: 0, text: '' }
  }
}

function sendForm({ url, method, headers, body }: HttpRequest, { signal, moves }: Watch): Promise<HttpReply> {
  return new Promise((resolve) => {
    const request = new XMLHttpRequest()
    request.open(method, url)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.upload.onprogress = moves
    request.onloadend = () => resolve({ status: request.status, text: request.responseText })
    signal.addEventListener('abort', () => request.abort())
    request.send(body)
  })
}
