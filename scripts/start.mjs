/*
 * Builds everything anew, then serves from this same process.
 */
import { pathToFileURL } from 'node:url'
import { buildAll, installPackages, root } from './prepare.mjs'

installPackages()
console.log('Building …')
buildAll()
// Windows drive paths import only as URLs.
await import(pathToFileURL(`${root}/dist/server/main.js`).href)
