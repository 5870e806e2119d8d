import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

/** The settings that `.env.example` asks for and `env` doesn't have. A build without a base address is for the practice server. */
export function lackingSettings(env: Record<string, string | undefined>): string[] {
  if (!env.VITE_BASE_URL) return []
  const needed = readFileSync(new URL('../.env.example', import.meta.url), 'utf8').match(/^VITE_\w+/gm) ?? []
  return needed.filter((name) => !env[name]?.trim())
}

/** Stops a build for a real server in which a default of the practice server would be left. */
export function realServer(): Plugin {
  return {
    name: 'real-server',
    apply: 'build',
    configResolved({ env, logger }) {
      const lacking = lackingSettings(env)
      if (!lacking.length) return
      logger.error(`A build for a real server lacks these settings, which .env.example explains:\n  ${lacking.join('\n  ')}`)
      process.exit(1)
    },
  }
}
