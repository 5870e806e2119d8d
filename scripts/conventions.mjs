/** Refuses what works, but would be looked for elsewhere, or leave somebody out. */
import { sources, tell } from './sources.mjs'

/** Fields that hold a code, as the comments of the tables name them. */
const coded = new Set(
  [...sources].flatMap(([file, text]) =>
    file.startsWith('src/api/codes/')
      ? [...text.matchAll(/\/\*\*.*?\*\//gs)].flatMap(([comment]) => comment.match(/(?<=`)\w+(?=`)/g) ?? [])
      : [],
  ),
)

/** Some of their names also stand for numbers that are no codes. */
const numbers = new Set(['deptId', 'floors', 'id', 'order', 'tab', 'target'])

/** Every word of the app: what stands nowhere in it is sent by nobody. */
const known = new Set([...sources].flatMap(([file, text]) => (/^src\/(?!.*\.test\.ts$)/.test(file) ? (text.match(/\w+/g) ?? []) : [])))

/** @param {string} file */
const isOfFeature = (file) => /^(src|server)\/(features|common)\/(?!gallery\/)/.test(file) && !file.endsWith('.test.ts')

/** @type {{ complaint: string, offends: (file: string, text: string) => boolean | string | undefined }[]} */
const conventions = [
  {
    complaint: "a to-do's rule stands in a …-todos.ts beside the records that it follows from, not with the approvals",
    // The pattern is tied to the start of a line, so an import of `duty` or an indented call
    // doesn't count.
    offends: (file, text) => /^duty\(/m.test(text) && (!file.endsWith('-todos.ts') || file.startsWith('server/features/approvals/')),
  },
  {
    complaint: 'the types of employees have no order: src/api/codes/type-groups.ts names the groups',
    offends: (_, text) => /[<>]=? employeeTypes\./.test(text),
  },
  {
    complaint: 'the types of employees have names, in src/api/codes/people.ts, and their groups in type-groups.ts',
    // Catches `me.type === 3` and `employeeType >= 2`, and also `[1, 2].includes(me.type)`; a
    // comparison with a named type has no digit there and passes.
    offends: (_, text) =>
      /\b(employee|[mM]e|colleague)(\.t|T)ype!? ([!=]==|[<>]=?) -?\d|\[[-\d, ]+\]\.includes\([\w.]*\b(me\.type|employeeType)\b/.test(text),
  },
  {
    complaint: 'it reads a field that the app never sends: is it misspelt?',
    // Only names written as literals can be checked. Any word in the app's sources outside its
    // tests makes a name known, and the first unknown one is returned to be shown with the
    // complaint.
    offends: (file, text) =>
      file.startsWith('server/') &&
      !file.endsWith('.test.ts') &&
      [...text.matchAll(/\bcall\.(?:day|list|listIn|need|number|oneOf|records|secret|text)\('(\w+)'/g)].find(
        ([, field = '']) => !known.has(field),
      )?.[1],
  },
  {
    complaint: 'a test waits for what is seen, or turns the clock (`turnClock`): how long a machine takes is never known',
    // A literal delay counts from three digits on: `setTimeout(done, 50)` passes, `setTimeout(()
    // => done(), 500)` doesn't. The inner group lets the callback hold one level of brackets.
    offends: (file, text) =>
      /^test\/|\.test\.ts$/.test(file) && /\bwaitForTimeout\(|\bsetTimeout\((?:(?:[^()\n]|\([^()\n]*\))*, )?\d[\d_]{2,}.*/.exec(text)?.[0],
  },
  {
    complaint: 'markup from outside goes through `RichText`',
    offends: (file, text) => file !== 'src/controls/media/RichText.vue' && /\sv-html=/.test(text),
  },
  {
    complaint: 'what stays on the phone goes through `storage` of runtime/storage',
    offends: (file, text) => /^src\/(?!runtime\/)(?!.*\.test\.ts$)/.test(file) && /\blocalStorage\b/.test(text),
  },
  {
    complaint: 'a button hands its request to `submit`, so that one tap is one request and a failure is told',
    // Only a request written in the template itself is seen, bare or behind an arrow; a handler
    // called by its name passes.
    offends: (_, text) => /@click="(\([^)]*\) => )?(api|request)\.[^"]*/.exec(text)?.[0],
  },
  {
    complaint: 'a button that shows only an icon says by its `aria-label` what it does',
    offends: (_, text) =>
      [...text.matchAll(/<(button|van-button)\b((?:[^>"]|"[^"]*")*)>\s*<(?:Icon\w+|van-icon)\b(?:[^>"]|"[^"]*")*\/>\s*<\/\1>/g)].find(
        ([, , given = '']) => !/aria-label/.test(given),
      )?.[0],
  },
  {
    complaint: "the practice server's only clock is `call.now`",
    // Only the empty `new Date()` reads the clock; `new Date(call.now)` passes.
    offends: (file, text) => /^server\/(features|common)\/(?!.*\.test\.ts$)/.test(file) && /\bnew Date\(\)|\bDate\.now\(/.test(text),
  },
  {
    complaint: 'a code is compared by its name, not its number: the tables stand in src/api/codes/',
    // Each match fills one of the two groups, `.status === 3` the first and `[1,
    // 2].includes(row.status)` the second, hence `compared || listed`. Zero counts here too.
    offends: (file, text) =>
      isOfFeature(file) &&
      [...text.matchAll(/\.(\w+)\)? [!=]== -?\d|\[[-\d, ]+\]\.includes\([^()]*?(\w+)!?\)/g)].find(([, compared = '', listed = '']) =>
        coded.has(compared || listed),
      )?.[0],
  },
  {
    complaint: 'a code is written by its name, not its number: the tables stand in src/api/codes/',
    // `{ status: 3 }` and `row.status = 3` match if `status` is a coded field. Zero passes, and so
    // do a union type such as `status: 1 | 2` and lines that end in `as const`.
    offends: (file, text) =>
      isOfFeature(file) &&
      !/(\.seed|\/openings)\.ts$/.test(file) &&
      [...text.matchAll(/(?:^|[{,.]) *((\w+)(?::| =) -?[1-9]\d*\b)(?! \||.* as const$)/gm)].find(
        ([, , field = '']) => coded.has(field) && !numbers.has(field),
      )?.[1],
  },
]

tell(
  [...sources].flatMap(([file, text]) =>
    conventions.flatMap(({ complaint, offends }) => {
      const found = offends(file, text)
      // A rule that answers `true` has nothing to quote; a string is the offending piece and
      // follows in brackets. Each rule reports a file once at most, so further offences show only
      // after the first is gone.
      return found ? `${file}: ${complaint}${found === true ? '' : ` (${found})`}` : []
    }),
  ),
)
