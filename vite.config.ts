import vue from '@vitejs/plugin-vue'
import { VantResolver } from '@vant/auto-import-resolver'
import icons from 'unplugin-icons/vite'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vite'
import { version } from './package.json'
import { practice } from './scripts/practice-plugin'

export default defineConfig(({ isSsrBuild }) => ({
  plugins: [
    vue(),
    icons({ compiler: 'vue3' }),
    // Vant's controls are used by their tags; their style comes with them.
    components({ dts: 'src/components.d.ts', dirs: [], resolvers: [VantResolver()] }),
    practice(),
  ],
  define: { __VERSION__: JSON.stringify(version) },
  build: isSsrBuild ? { outDir: 'dist/server', emptyOutDir: true } : { outDir: 'dist/app', target: 'es2022' },
  ssr: { noExternal: true },
}))
