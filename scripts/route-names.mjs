/** Tells the type check which addresses and names the features declare: it can't follow a scan of folders by itself. */
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'

const declarations = readdirSync('src/features')
  .flatMap((feature) => ['screens.ts', 'first-screens.ts'].map((file) => `src/features/${feature}/${file}`))
  .filter(existsSync)
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n')

const addresses = declarations.match(/'\/[^']+'(?=:)/g) ?? []
const names = (declarations.match(/names: \[[^\]]*\]/g) ?? []).flatMap((list) => list.match(/'[^']+'/g) ?? [])

writeFileSync(
  'src/declared-routes.d.ts',
  `// Made by scripts/route-names.mjs.
import './runtime/navigation/names'

declare module './runtime/navigation/names' {
  interface DeclaredRoutes {
${[...new Set([...addresses, ...names])].map((name) => `    ${name}: true`).join('\n')}
  }
}
`,
)
