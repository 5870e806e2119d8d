/** Whatever can be said of the code without running it. Every check has its say, also after one that fails. */
import { spawnSync } from 'node:child_process'

const checks = [
  ['node', 'scripts/names.mjs'],
  ['node', 'scripts/imports.mjs'],
  ['node', 'scripts/reachable.mjs'],
  ['node', 'scripts/forms.mjs'],
  ['node', 'scripts/doors.mjs'],
  ['node', 'scripts/conventions.mjs'],
  ['node_modules/.bin/oxfmt', '--check'],
  ['node_modules/.bin/oxlint', '--deny-warnings'],
  ...(process.argv.includes('--types')
    ? [
        ['node', 'scripts/route-names.mjs'],
        ['node_modules/.bin/vue-tsc', '--noEmit'],
      ]
    : []),
]
for (const [program = '', ...args] of checks)
  if (spawnSync(program, args, { stdio: 'inherit', shell: process.platform === 'win32' }).status !== 0) process.exitCode = 1
