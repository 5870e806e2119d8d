/// <reference types="vite/client" />
/// <reference types="unplugin-icons/types/vue" />

interface ImportMetaEnv extends Record<`VITE_${string}`, string | undefined> {
  readonly MODE: string
}

/** Version of the build, from package.json. */
declare const __VERSION__: string
