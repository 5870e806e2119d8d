/** Holds templates to what a reader or a keyboard needs, and an eye or a finger doesn't miss. */
import { sources, tell } from './sources.mjs'

const openTag = /<[\w.-]+(?:\s+[^\s=>"/]+(?:="[^"]*")?)*\s*\/?>/g

/** @type {{ what: string, isMeant: (tag: string) => boolean, has: RegExp }[]} */
const checks = [
  {
    what: 'a button that is "on" needs aria-pressed, or another state that can be heard',
    isMeant: (tag) => tag.startsWith('<button') && /\s:class="\{[^"]*\bon: /.test(tag),
    has: /\s:aria-(pressed|checked|selected|current|expanded)=/,
  },
  {
    what: 'a role="button" needs a tabindex; one that isn\'t always a button takes both from buttonIf()',
    isMeant: (tag) => /\s:?role="([^"]*')?button/.test(tag),
    has: /\s:?tabindex=/,
  },
]

tell(
  [...sources].flatMap(([file, text]) =>
    [...text.matchAll(openTag)].flatMap(({ 0: tag, index }) =>
      checks
        .filter(({ isMeant, has }) => isMeant(tag) && !has.test(tag))
        .map(({ what }) => `${file}:${text.slice(0, index).split('\n').length}: ${what}`),
    ),
  ),
)
