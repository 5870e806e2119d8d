/** Titles of the screens that are still to be built. A screen that is built has its title in its `screens.ts`. */
export const titles: Record<string, string> = {}
