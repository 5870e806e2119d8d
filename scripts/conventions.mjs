/** Refuses what works, but would be looked for elsewhere, or leave somebody out. */
import { sources, tell } from './sources.mjs'

/** @type {{ complaint: string, offends: (file: string, text: string) => boolean }[]} */
const conventions = [
  {
    complaint: "a to-do's rule stands with the records that it follows from, not with the approvals",
    offends: (file, text) => file.startsWith('server/features/approvals/') && /^duty\(/m.test(text),
  },
  {
    complaint: 'the types of employees have no order: src/api/codes/type-groups.ts names the groups',
    offends: (_, text) => /[<>]=? employeeTypes\./.test(text),
  },
]

tell(
  [...sources].flatMap(([file, text]) =>
    conventions.flatMap(({ complaint, offends }) => (offends(file, text) ? `${file}: ${complaint}` : [])),
  ),
)
