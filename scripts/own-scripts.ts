import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

/** Hosts of all addresses among the settings, and those that are named as hosts. */
function namedHosts(env: Record<string, unknown>): string[] {
  const addresses = Object.values(env)
    .map(String)
    .filter((value) => value.startsWith('https://'))
  const named = String(env.VITE_WEB_HOSTS ?? '').split(',')
  return [...new Set([...addresses.map((address) => new URL(address).hostname), ...named.filter(Boolean)])]
}

/**
 * Lets only the app's own scripts run in its pages, and stops a frame that leaves for a host which no setting names.
 * "unsafe-eval" is there for WebAssembly, which older web views allow by no other word.
 */
export function ownScripts(): Plugin {
  let hosts: string[] = []
  return {
    name: 'own-scripts',
    apply: 'build',
    configResolved: ({ env }) => void (hosts = namedHosts(env)),
    transformIndexHtml: {
      order: 'post',
      handler(html) {
        const inline = [...html.matchAll(/<script>([^]*?)<\/script>/g)].map(
          ([, code = '']) => `'sha256-${createHash('sha256').update(code).digest('base64')}'`,
        )
        const policy = [
          // Old web views on iPhones may not know the app's own address, which no web page can have, as itself.
          `script-src 'self' capacitor://localhost 'unsafe-eval' ${inline.join(' ')}`,
          "worker-src 'self' capacitor://localhost blob:",
          ["frame-src 'self'", ...hosts.map((host) => `https://${host}:*`)].join(' '),
          "object-src 'none'",
          "base-uri 'self' capacitor://localhost",
        ].join('; ')
        return html.replace('<meta charset="utf-8" />', `$&\n    <meta http-equiv="Content-Security-Policy" content="${policy}" />`)
      },
    },
  }
}
