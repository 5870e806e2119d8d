import { aliases } from './runtime/navigation/aliases'
import { declareScreens, type Declaration } from './runtime/navigation/declared'
import { addRoutes } from './runtime/navigation/names'
import { routes } from './runtime/navigation/routes'

addRoutes(routes, aliases)

const screens = import.meta.glob<Record<string, Declaration>>('./features/*/screens.ts', { eager: true, import: 'default' })
for (const list of Object.values(screens)) declareScreens(list)
