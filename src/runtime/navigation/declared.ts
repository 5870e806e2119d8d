import type { Component } from 'vue'

export interface Declaration {
  view: () => Promise<{ default: Component }>
  /** Title of the bar. A screen may set another while it runs. */
  title?: string
  /** What the screen begins with, if not with a title on yellow. It stands there while the code loads. */
  bar?: 'white' | 'search' | 'picture' | 'none'
  /** Its route names, as code, menus and notices use them. The address bar shows the first. */
  names?: string[]
  /** Place in the tab bar. */
  tab?: number
  /** Can be opened without a login. */
  signedOut?: boolean
}

const declared = new Map<string, Declaration>()
export const declaredNames = new Map<string, string>()

/** Makes screens known by their addresses. Every feature's `screens.ts` ends here. */
export function declareScreens(screens: Record<string, Declaration>): void {
  for (const [address, screen] of Object.entries(screens)) {
    declared.set(address, screen)
    for (const name of screen.names ?? []) declaredNames.set(name, address)
  }
}

/** Says what a `screens.ts` holds: each screen by its address. */
export const screens = (list: Record<string, Declaration>): Record<string, Declaration> => list

export const declaration = (address: string): Declaration | undefined => declared.get(address)

/** Code that was loaded once is there at once the next time. */
const views = new Map<string, Component>()
export const loadedView = (address: string): Component | undefined => views.get(address)

export async function loadView(address: string): Promise<void> {
  try {
    const { default: view } = await declared.get(address)!.view()
    views.set(address, view)
  } catch (error) {
    if (!(await isOutdated().catch(() => false))) throw error
    location.reload()
    // The new page goes on from here.
    await new Promise(() => {})
  }
}

/** Whether the server has a newer build by now. The code of screens that weren't opened yet went with the old one. */
async function isOutdated(): Promise<boolean> {
  const running = document.querySelector('script[type=module][src]')?.getAttribute('src')
  const newest = await fetch(location.pathname, { cache: 'no-store' })
  return running != null && newest.ok && !(await newest.text()).includes(running)
}
