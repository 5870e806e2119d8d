// @vitest-environment node
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { expect, test } from 'vitest'
import { lackingSettings } from '../scripts/real-server'

const real = { VITE_BASE_URL: 'https://server:7000/' }

test('a build with nothing but a base address stops, and names what it lacks', () => {
  const build = ['node_modules/vite/bin/vite.js', 'build', '--outDir', `${tmpdir()}/never-built`]
  // `env` replaces the whole environment and adds nothing to it, so no variable of the calling
  // shell can fill in a missing setting.
  const { status, stderr } = spawnSync(process.execPath, build, {
    env: { ...real, VITE_FIELD_KEY: '', VITE_IM_APP_ID: '' },
    encoding: 'utf8',
  })
  expect(status).toBe(1)
  expect(stderr).toMatch(/VITE_FIELD_KEY\s+VITE_IM_APP_ID/)
})

test('every setting is explained, and none that leads to the practice server may be left out', () => {
  const settings = readFileSync('src/settings.ts', 'utf8')
  const example = readFileSync('.env.example', 'utf8')
  // Compared as text: a name counts as explained when it stands right before a `=` in the example.
  expect(settings.match(/VITE_\w+/g)!.filter((name) => !example.includes(`${name}=`))).toEqual([])

  const filledIn = [...Object.keys(real), ...lackingSettings(real)]
  // These are the names whose fallback is built on `origin`. Each must be given or reported as
  // lacking.
  const local = settings.match(/VITE_\w+(?= \|\| `\$\{origin\})/g)!
  expect(local.filter((name) => !filledIn.includes(name))).toEqual([])
  // One report has to name everything: once all of it has some value, nothing more may be lacking.
  expect(lackingSettings(Object.fromEntries(filledIn.map((name) => [name, 'set'])))).toEqual([])
})
