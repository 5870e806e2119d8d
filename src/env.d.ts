/// <reference types="vite/client" />
/// <reference types="unplugin-icons/types/vue" />

interface ImportMetaEnv extends Record<`VITE_${string}`, string | undefined> {
  readonly MODE: string
}

/** Version of the build, from package.json. */
declare const __VERSION__: string

/** Reads photos in HEIF; the library has types for another of its files only. */
declare module 'libheif-js/libheif-wasm/libheif-bundle.mjs' {
  interface HeifImage {
    get_width: () => number
    get_height: () => number
    /** Gives nothing when it can't be read. */
    display: (into: ImageData, done: (drawn: ImageData | null) => void) => void
  }
  export default function load(): { HeifDecoder: new () => { decode: (photo: ArrayBuffer) => HeifImage[] } }
}
