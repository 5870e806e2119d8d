/*
 * Serves the practice server and the built app from `dist/app` on this machine only, at port 8000
 * unless PORT names another.
 */
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { compress } from 'hono/compress'
import { running } from './running'

running.use('/assets/*', compress())
// Their names change with their content.
running.use('/assets/*', async (context, next) => {
  // The status is known only after the later handlers have run; a missing file must not be cached
  // for a year.
  await next()
  if (context.res.ok) context.header('cache-control', 'max-age=31536000, immutable')
})
running.use('*', serveStatic({ root: 'dist/app' }))

const port = Number(process.env.PORT ?? 8000)
serve({ fetch: running.fetch, port, hostname: '127.0.0.1' }, (address) => {
  console.log(`http://127.0.0.1:${address.port}`)
}).on('error', (error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken. PORT=8001 npm start uses another one.` : error.message)
  process.exit(1)
})
