import { aliases } from './runtime/navigation/aliases'
import { declareScreens, planTitles, type Declaration } from './runtime/navigation/declared'
import { addRoutes } from './runtime/navigation/names'
import { routes } from './runtime/navigation/routes'
import { titles } from './runtime/navigation/titles'

addRoutes(routes, aliases)
planTitles(titles)

const screens = import.meta.glob<Record<string, Declaration>>('./features/*/screens.ts', { eager: true, import: 'default' })
for (const list of Object.values(screens)) declareScreens(list)
