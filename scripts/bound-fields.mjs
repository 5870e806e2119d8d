/** @param {string} text */
const words = (text) => text.match(/\w+/g) ?? []

/**
 * From a place in a text to the end of the first brackets after it.
 * @param {string} text
 * @param {number} start
 */
function bracketsAfter(text, start) {
  let depth = 0
  for (let at = text.indexOf('(', start); at < text.length; at++) {
    if (text[at] === '(') depth++
    else if (text[at] === ')' && --depth === 0) return text.slice(start, at)
  }
  return text.slice(start)
}

/** What lies over a form begins anew, and some fields keep what they hold by themselves. */
const apart = /<(\w*(Sheet|Dialog))\b.*<\/\1>|<(ProcessReviewer|SelectSubscribe)\b[^>]*>/gs
/** Sent as soon as it is there, or no input but where in a form one is. */
const passing = ['card', 'evidence', 'step']
const ways = ['show', 'active', 'words', 'open', 'current']

/**
 * The fields of a form that its `useEdits` or `useDraft` doesn't know: after a restart of the app they would show one thing, and the form
 * send another.
 * @param {string} text
 */
export function unkeptFields(text) {
  const [script = '', template = ''] = text.split('</script>')
  const kept = new Set([...script.matchAll(/\b(useEdits|useDraft)\(/g)].flatMap(({ index }) => words(bracketsAfter(script, index))))
  if (!kept.size) return []
  // What is made of it, or what it is made of.
  const made = [...script.matchAll(/^const ({[^}]*}|\w+) = (reactive|computed|toRefs)\b/gm)].map(({ index }) =>
    words(bracketsAfter(script, index)),
  )
  for (const one of [...made, ...made]) if (one.some((word) => kept.has(word))) for (const word of one) kept.add(word)
  const inLists = [...template.matchAll(/v-(?:for|slot[^=]*)="([^"]*)"/g)].flatMap(([, names = '']) => words(names))
  const bound = [...template.replace(apart, '').matchAll(/v-model(?::([\w-]+))?="(\w+)/g)]
  return bound.flatMap(([, way = '', name = '']) => (ways.includes(way) || [...kept, ...inLists, ...passing].includes(name) ? [] : name))
}
