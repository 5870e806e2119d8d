import { onPhone } from './platform'

export interface Contact {
  name: string
  phoneNumber: string
}

interface BrowserContacts {
  select: (fields: string[], options: { multiple: boolean }) => Promise<{ name?: string[]; tel?: string[] }[]>
}

/**
 * Entries of the address book with their first number. The user chooses them in the browser; on a phone all of them
 * come. Undefined where there is no address book to ask.
 */
export async function contacts(): Promise<Contact[] | undefined> {
  if (onPhone) {
    const { Contacts } = await import('@capacitor-community/contacts')
    if ((await Contacts.requestPermissions()).contacts !== 'granted') return undefined
    const found = await Contacts.getContacts({ projection: { name: true, phones: true } })
    return found.contacts.flatMap(({ name, phones }) => entry(name?.display, phones?.[0]?.number))
  }
  const book = (navigator as { contacts?: BrowserContacts }).contacts
  const chosen = await book?.select(['name', 'tel'], { multiple: true }).catch(() => [])
  return chosen?.flatMap(({ name, tel }) => entry(name?.[0], tel?.[0]))
}

const entry = (name?: string | null, number?: string | null): Contact[] =>
  number ? [{ name: name ?? '', phoneNumber: number.replace(/[\s-]|^\+86/g, '') }] : []
