/** Refuses forms that would lose what was typed, or what a colleague has written meanwhile. */
import { unkeptFields } from './bound-fields.mjs'
import { secondTries } from './second-tries.mjs'
import { sources, tell } from './sources.mjs'

/** Names that say that something is made. */
const making =
  /(?<![.\w])(?:api|request)\.((?:add|apply|ask|batchAdd|book|create|enter|hangOut|initiate|insert|inster|launch|make|order|propose|publish|register|report|reserve|save|start|submit|write)\w+)/g

const makes = (/** @type {string} */ text) => text.search(making) >= 0

/** What a dialog or a sheet asks for over another screen closes with it. */
const isForm = (/** @type {string} */ text) =>
  /<(Form|FormScreen|StepScreen)\b/.test(text)
    ? makes(text) || /(?<![.\w])submit\(/.test(text)
    : makes(text) && /<Screen\b/.test(text) && /<(van-field|LongText|\w+Field)\b/.test(text) && !/<(FieldsDialog|Sheet)\b/.test(text)

/** @type {{ complaint: string, offends: (text: string) => boolean }[]} */
const rules = [
  {
    complaint: 'it goes `back` from navigation/back, which asks about unsaved input',
    offends: (text) => /\bcloseScreens\b/.test(text),
  },
  {
    complaint: 'what is typed into it gets lost: give it `useEdits` or `useDraft`, which `submit` `saves` (`[]` for passwords and codes)',
    offends: (text) => isForm(text) && !/\bsaves\b/.test(text),
  },
  {
    complaint: 'no `submit` names its form: `saves: edits` loads it before it is sent, and knows it as stored after',
    offends: (text) => /\buse(Edits|Draft)\(/.test(text) && /(?<![.\w])submit\(/.test(text) && !/\bsaves\b|\bsaved\(\)/.test(text),
  },
]

const looked = new RegExp(`(?<![.\\w])(?:api|request)\\.(${secondTries.looked.join('|')})\\b`)
/** @param {string} text */
const unlooked = (text) => (/Once\(|intoList[<(]|\bfrom(Part)?\(/.test(text) ? [] : (text.match(looked)?.slice(1) ?? []))

const declared = new Set(Object.values(secondTries).flat())
/** @param {string} text */
const undeclared = (text) =>
  [...text.matchAll(making)].flatMap(([, name = '']) => (declared.has(name) || name.endsWith('List') ? [] : name))

tell(
  [...sources]
    .filter(([file]) => file.startsWith('src/features/') && !file.endsWith('.test.ts'))
    .flatMap(([file, text]) => [
      ...rules.flatMap(({ complaint, offends }) => (offends(text) ? `${file}: ${complaint}` : [])),
      ...unkeptFields(text).map((name) => `${file}: \`${name}\` isn't in the form's \`useEdits\`: it would be another after a restart`),
      ...unlooked(text).map(
        (name) => `${file}: a second ${name} would make another one: send it by \`sendOnce\`, or load its rows \`from\` the server`,
      ),
      ...undeclared(text).map(
        (name) => `${file}: what does a second ${name} do, when the answer to the first got lost? Say it in scripts/second-tries.mjs`,
      ),
    ]),
)
