import { builtinEnvironments, type Environment } from 'vitest/runtime'

/** Web pages inside the app stay empty. */
const settings = {
  enableIframePageLoading: true,
  fetch: { interceptor: { beforeAsyncRequest: ({ window }: { window: typeof globalThis }) => Promise.resolve(new window.Response('')) } },
}

/**
 * A page without a browser. Requests stay Node's own, so that the app and the practice server, which run in the same
 * process, exchange the same kind of objects.
 */
export default {
  name: 'phone',
  viteEnvironment: 'client',
  async setup(global, options) {
    const { fetch, Request, Response, Headers, FormData, File, Blob, URL, URLSearchParams } = global
    const page = await builtinEnvironments['happy-dom'].setup(global, { ...options, happyDOM: { url: 'http://phone.test/', settings } })
    Object.assign(global, { fetch, Request, Response, Headers, FormData, File, Blob, URL, URLSearchParams })
    // Uploads go through `fetch` then, too.
    delete global.XMLHttpRequest
    return page
  },
} satisfies Environment
