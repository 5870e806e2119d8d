/**
 * The directory of all screens and route names grows with the app, so it is no part of the start. Until it has been loaded
 * only the first screens are known.
 */
let fetchMissing: (() => Promise<unknown>) | undefined

export function provideDirectory(fetchIt: () => Promise<unknown>): void {
  fetchMissing = fetchIt
}

export const hasDirectory = (): boolean => !fetchMissing

export async function loadDirectory(): Promise<void> {
  await fetchMissing?.()
  fetchMissing = undefined
}
