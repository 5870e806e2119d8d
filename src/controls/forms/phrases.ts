/** What a text becomes by a tap on one of the quick phrases: another phrase gives way to it, what was typed goes before it. */
export function withPhrase(text: string, phrase: string, phrases: string[]): string {
  const typed = text.trim()
  if (!typed || phrases.includes(typed)) return phrase
  return typed.split('，').includes(phrase) ? text : `${typed}，${phrase}`
}
