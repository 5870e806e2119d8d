import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'
import about from './package.json' with { type: 'json' }
import { nameFields } from './scripts/field-names.ts'
import { firstScreens, isFirstScreen } from './scripts/first-screens.ts'
import { ownScripts } from './scripts/own-scripts.ts'
import { practice } from './scripts/practice-plugin.ts'
import { realServer } from './scripts/real-server.ts'
import { aloneTests, togetherTests } from './scripts/test-files.ts'
import { vantIcons } from './scripts/vant-icons.ts'
// Tests live in the agency's day, as the practice server does.
import './server/time-zone.ts'
import { patience } from './test/patience.ts'

export default defineConfig(({ mode, isSsrBuild = false }) => ({
  // A .env describes a real server. Developing, tests and `--mode practice` go without it.
  envDir: mode === 'production' ? undefined : false,
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  plugins: [
    vue({ template: { compilerOptions: { nodeTransforms: [nameFields] } } }),
    icons({ compiler: 'vue3' }),
    // Vant's controls are used by their tags; their style comes with them.
    components({ dts: false, dirs: [], resolvers: [VantResolver({ importStyle: !process.env.VITEST })] }),
    vantIcons(),
    firstScreens(),
    practice(),
    realServer(),
    ownScripts(),
  ],
  define: { __VERSION__: JSON.stringify(about.version), __VUE_OPTIONS_API__: 'false' },
  build: isSsrBuild
    ? { outDir: 'dist/server', emptyOutDir: true }
    : {
        outDir: 'dist/app',
        // What the oldest web views read that phones run it in. What else they lack is in src/runtime/older.
        target: 'es2021',
        cssTarget: ['chrome87', 'ios14'],
        // The maps, the chat service and the charts, which load when they are needed.
        chunkSizeWarningLimit: 1100,
        // One file for all that the start needs: many small ones wait for one another.
        rolldownOptions: {
          output: {
            codeSplitting: {
              groups: [
                { name: 'core', tags: ['$initial'], priority: 1 },
                { name: 'first', test: isFirstScreen },
              ],
            },
          },
        },
      },
  test: {
    pool: 'threads',
    environment: './test/environment.ts',
    // They end what hangs, also on a machine that is busy with other work. Nothing may be measured by them.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    expect: { poll: { timeout: patience } },
    projects: [
      { extends: true, test: { name: 'browser', include: ['test/browser/**/*.test.ts'], retry: 1 } },
      { extends: true, test: { name: 'alone', include: aloneTests, setupFiles: './test/setup.ts' } },
      { extends: true, test: { name: 'together', include: togetherTests, setupFiles: './test/setup.ts', isolate: false, pool: 'forks' } },
    ],
  },
  server: { hmr: { overlay: false } },
  // The built server needs nothing beside it.
  ssr: { noExternal: isSsrBuild ? true : undefined },
}))
