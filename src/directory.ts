/*
 * Declares the features' screens on import; the eager glob has each list ready by then.
 */
import { declareScreens, type Declaration } from './runtime/navigation/declared'

const screens = import.meta.glob<Record<string, Declaration>>('./features/*/screens.ts', { eager: true, import: 'default' })
for (const list of Object.values(screens)) declareScreens(list)
