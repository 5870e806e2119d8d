import { settings } from '@/settings'
import { onPhone } from '../platform'

export interface Contact {
  /** "" for a contact without one. */
  name: string
  phoneNumber: string
}

interface BrowserContacts {
  select: (fields: string[], options: { multiple: boolean }) => Promise<{ name?: string[]; tel?: string[] }[]>
}

/** The address book can't be opened; its message says why. */
export class NoAddressBook extends Error {}

/** One entry for every number of the address book. On a phone all of them come; in a browser the user chooses them. */
export async function contacts(): Promise<Contact[]> {
  if (onPhone) {
    const { Contacts } = await import('@capacitor-community/contacts')
    const { contacts: access } = await Contacts.requestPermissions()
    // iOS lets the user share only some of them.
    if (access !== 'granted' && access !== 'limited') throw new NoAddressBook('请在设置中允许访问通讯录')
    const found = await Contacts.getContacts({ projection: { name: true, phones: true } })
    return found.contacts.flatMap(({ name, phones = [] }) => phones.flatMap(({ number }) => entry(name?.display, number)))
  }
  const book = (navigator as { contacts?: BrowserContacts }).contacts
  if (!book && !settings.besidePractice) throw new NoAddressBook('当前浏览器不支持读取通讯录')
  const chosen = book ? await book.select(['name', 'tel'], { multiple: true }) : (await import('./sample-contacts')).sampleContacts
  return chosen.flatMap(({ name, tel = [] }) => tel.flatMap((number) => entry(name?.[0], number)))
}

/** Address books write numbers in groups and with the country's code, which no form takes. */
const entry = (name?: string | null, number?: string | null): Contact[] =>
  number ? [{ name: name?.trim() ?? '', phoneNumber: number.replace(/[\s-]|^\+86/g, '') }] : []
