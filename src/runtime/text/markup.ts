const characters: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', nbsp: ' ' }
const names = Object.fromEntries(Object.entries(characters).map(([name, character]) => [character, name]))

/** Text as people read it, from one that was written for a web page: "&lt;b&gt;" becomes "<b>". Never for `v-html`. */
export const escape2Html = (text = ''): string =>
  text.replace(/&(lt|gt|amp|quot|nbsp);/gi, (_, name: string) => characters[name.toLowerCase()]!)

/** The other way round, for text that goes into markup. */
export const html2Escape = (text = ''): string => text.replace(/[<>&"]/g, (character) => `&${names[character]};`)
