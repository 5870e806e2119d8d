import { pinyin } from 'pinyin-pro'
import type { Contact } from '@/runtime/phone/contacts/contacts'

interface ContactGroup {
  letter: string
  entries: Contact[]
}

const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ#']

/** The first character is read as a family name: 曾 and 单 stand under Z and S. */
function initialOf(name: string): string {
  const initial = pinyin(name, { pattern: 'first', toneType: 'none', surname: 'head' }).charAt(0).toUpperCase()
  return letters.includes(initial) ? initial : '#'
}

/** By the initial of their names in pinyin, with "#" for all the rest at the end. A letter without entries is left out. */
export function grouped(entries: Contact[]): ContactGroup[] {
  const { compare } = new Intl.Collator('zh-CN')
  const groups = new Map(letters.map((letter) => [letter, [] as Contact[]]))
  for (const entry of entries.toSorted((one, other) => compare(one.name, other.name))) groups.get(initialOf(entry.name))!.push(entry)
  return [...groups].flatMap(([letter, members]) => (members.length ? { letter, entries: members } : []))
}
