/** Finds screens that nobody can get to: no other screen opens them, and no menu, notice or to-do names them. */
import { sources, tell } from './sources.mjs'

/** Promised to others, who open them by their addresses. */
const promised = ['/pages/wallet/alipayPwdSet', '/pages/houseStatusChangeConfirm/changeHistory/changeHistory']

/** Topics and tables may be called like a screen, but open none. */
const namesakes = /\b(changes|changed|table(<\w+>)?)(: |\()(\[[^\]]*\]|'[^']*')/g

/** What opens screens: not what declares them or tries them out. */
const doors = [...sources]
  .filter(([file]) => !/(\/(first-)?screens\.ts|openings\.ts|aliases\.ts|\.test\.ts|\.d\.ts|\.example\.vue)$|^test\//.test(file))
  .map(([, text]) => text.replace(namesakes, ''))
  .join('\n')
const aliases = [...(sources.get('src/runtime/navigation/aliases.ts') ?? '').matchAll(/'?([\w/-]+)'?: '([^']+)'/g)]

const declared = [...sources]
  .filter(([file]) => /^src\/features\/[^/]+\/(first-)?screens\.ts$/.test(file))
  .flatMap(([file, text]) =>
    text
      .split(/^(?= {2}'\/)/m)
      .slice(1)
      .map((facts) => ({ file, address: facts.split("'")[1] ?? '', facts })),
  )

tell(
  declared.flatMap(({ file, address, facts }) => {
    const names = /names: \[([^\]]*)\]/.exec(facts)?.[1]?.match(/(?<=')[^',]+(?=')/g) ?? []
    const others = aliases.filter(([, , target = '']) => [address, ...names].includes(target)).map(([, name = '']) => name)
    const isTab = /\btab: /.test(facts)
    const isOpened = [address, address.slice(1), ...names, ...others].some((name) => new RegExp(`['"\`/]${name}['"\`?]`).test(doors))
    return isTab || isOpened || promised.includes(address) ? [] : `${file}: nobody opens ${address}`
  }),
)
