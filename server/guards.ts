import type { MiddlewareHandler } from 'hono'

/** The last is this machine as an Android emulator sees it. */
const ownHosts = ['127.0.0.1', 'localhost', '[::1]', '10.0.2.2']

/** A foreign site can point a name of its own at this machine, and the browser would let it read the answers. */
export const thisMachineOnly: MiddlewareHandler = async (context, next) =>
  ownHosts.includes(new URL(context.req.url).hostname) ? next() : context.text('练习服务器只回答本机的请求', 403)

/** Any page can send a form to this machine; the browser tells which one did. */
export const ownPagesOnly: MiddlewareHandler = async (context, next) => {
  const from = context.req.header('origin')
  return !from || from === new URL(context.req.url).origin ? next() : context.text('不接受其他网站的请求', 403)
}

/** What was uploaded or drawn is shown, never run: on the app's own origin a script could read the login. */
export const still = {
  'content-security-policy': "sandbox; default-src 'none'; style-src 'unsafe-inline'",
  'x-content-type-options': 'nosniff',
}

/** The headers of every drawing. */
export const drawn = { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400', ...still }
