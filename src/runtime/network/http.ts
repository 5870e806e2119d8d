interface HttpRequest {
  url: string
  method: string
  headers: Record<string, string>
  body?: string | FormData
  /** Share of the body that has gone out, 0 to 1. */
  progress?: (share: number) => void
  /** Milliseconds after which nobody waits for the reply any more. */
  timeout?: number
}

/** `status` 0: the request did not get through. */
export interface HttpReply {
  status: number
  text: string
}

/** On a phone the packed app sends both of these through the phone's own HTTP client. */
export function sendHttp(request: HttpRequest): Promise<HttpReply> {
  const reply = request.progress && typeof XMLHttpRequest !== 'undefined' ? withProgress(request) : withFetch(request)
  if (!request.timeout) return reply
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, request.timeout, { status: 0, text: '' })
    void reply.then(resolve).finally(() => clearTimeout(timer))
  })
}

async function withFetch({ url, method, headers, body }: HttpRequest): Promise<HttpReply> {
  try {
    const reply = await fetch(url, { method, headers, body, cache: 'no-store' })
    return { status: reply.status, text: await reply.text() }
  } catch {
    return { status: 0, text: '' }
  }
}

function withProgress({ url, method, headers, body, progress }: HttpRequest): Promise<HttpReply> {
  return new Promise((resolve) => {
    const request = new XMLHttpRequest()
    request.open(method, url)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.upload.onprogress = (event) => event.lengthComputable && progress!(event.loaded / event.total)
    request.onloadend = () => resolve({ status: request.status, text: request.responseText })
    request.send(body)
  })
}
