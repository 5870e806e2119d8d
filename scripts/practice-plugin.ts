import { getRequestListener } from '@hono/node-server'
import type { Plugin } from 'vite'

/** While developing, the practice server answers from the same address as the app and follows changes of its code. */
export function practice(): Plugin {
  return {
    name: 'practice-server',
    apply: 'serve',
    configureServer(server) {
      if (process.env.VITEST) return
      server.middlewares.use(async (request, response, next) => {
        if (!/^\/(api|practice)(\/|$|\?)/.test(request.url ?? '')) return next()
        try {
          const { running } = (await server.ssrLoadModule('/server/running.ts')) as typeof import('../server/running')
          await getRequestListener(running.fetch)(request, response)
        } catch (error) {
          next(error)
        }
      })
    },
  }
}
