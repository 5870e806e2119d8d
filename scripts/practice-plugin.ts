import { getRequestListener } from '@hono/node-server'
import type { Plugin } from 'vite'

/** While developing, the practice server answers from the same address as the app and follows changes of its code. */
export function practice(): Plugin {
  return {
    name: 'practice-server',
    apply: 'serve',
    // What modules have told one another, such as reactions to events, would outlast one that alone is loaded anew.
    hotUpdate({ file, modules }) {
      const { name, moduleGraph } = this.environment
      if (name === 'ssr' && modules.length && !file.endsWith('.vue')) moduleGraph.invalidateAll()
    },
    configureServer(server) {
      if (process.env.VITEST) return
      // For scripts/look.mjs: how the screens of a feature are opened, with the records of this server.
      server.middlewares.use('/openings', async (request, response, next) => {
        try {
          await server.ssrLoadModule('/server/running.ts')
          const { openingsOf } = (await server.ssrLoadModule('/test/openings.ts')) as typeof import('../test/openings')
          const openings = await openingsOf(request.url?.slice(1) ?? '')
          await server.ssrLoadModule('/src/directory.ts')
          const { nameOf } = (await server.ssrLoadModule(
            '/src/runtime/navigation/names.ts',
          )) as typeof import('../src/runtime/navigation/names')
          const { here } = (await server.ssrLoadModule('/server/core/pictures.ts')) as typeof import('../server/core/pictures')
          const ready = openings.flatMap((one) => {
            try {
              return [{ ...one, name: nameOf(one.address), params: one.params?.(), store: one.store?.() }]
            } catch (error) {
              // The record that it looks for is gone, or was decided. The others can still be opened.
              server.config.logger.warn(`No opening for ${one.address}: ${error}`)
              return []
            }
          })
          response.end(JSON.stringify(ready).replaceAll(`${here}/`, `http://${request.headers.host}/api/`))
        } catch (error) {
          next(error)
        }
      })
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
