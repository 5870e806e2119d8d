import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite'

/** The screens of somebody who isn't logged in are one file with what they need, and load beside the app's core, not after it. */
const views = ['/joining/CooperationMode.vue', '/shell/login/LoginScreen.vue']

export const isFirstScreen = (module: string): boolean => views.some((view) => module.endsWith(view))

function tagsFor(bundle: Rolldown.OutputBundle): HtmlTagDescriptor[] {
  const chunks = Object.values(bundle).filter((output): output is Rolldown.OutputChunk => output.type === 'chunk')
  const found = chunks.filter(({ name, facadeModuleId }) => name === 'first' || isFirstScreen(facadeModuleId ?? ''))
  return found.flatMap((chunk) => [
    { tag: 'link', injectTo: 'head', attrs: { rel: 'modulepreload', crossorigin: true, href: `/${chunk.fileName}` } },
    ...[...(chunk.viteMetadata?.importedCss ?? [])].map((css) => ({
      tag: 'link',
      injectTo: 'head' as const,
      attrs: { rel: 'preload', as: 'style', crossorigin: true, href: `/${css}` },
    })),
  ])
}

export const firstScreens = (): Plugin => ({
  name: 'first-screens',
  transformIndexHtml: { order: 'post', handler: (_, { bundle }) => (bundle ? tagsFor(bundle) : []) },
})
