/** Refuses what works, but would be looked for elsewhere, or leave somebody out. */
import { sources, tell } from './sources.mjs'

/** @type {{ complaint: string, offends: (file: string, text: string) => boolean }[]} */
const conventions = [
  {
    complaint: "a to-do's rule stands in a …-todos.ts beside the records that it follows from, not with the approvals",
    offends: (file, text) => /^duty\(/m.test(text) && (!file.endsWith('-todos.ts') || file.startsWith('server/features/approvals/')),
  },
  {
    complaint: 'the types of employees have no order: src/api/codes/type-groups.ts names the groups',
    offends: (_, text) => /[<>]=? employeeTypes\./.test(text),
  },
  {
    complaint: 'the types of employees have names, in src/api/codes/people.ts, and their groups in type-groups.ts',
    offends: (_, text) =>
      /\b(employee|[mM]e|colleague)(\.t|T)ype!? ([!=]==|[<>]=?) -?\d|\[[-\d, ]+\]\.includes\([\w.]*\b(me\.type|employeeType)\b/.test(text),
  },
]

tell(
  [...sources].flatMap(([file, text]) =>
    conventions.flatMap(({ complaint, offends }) => (offends(file, text) ? `${file}: ${complaint}` : [])),
  ),
)
