/** How a file gets from an address to where the phone's other apps can reach it. */
import { base64Of } from '@/runtime/text/base64'

const endings: Record<string, string> = { 'image/jpeg': 'jpg', 'image/svg+xml': 'svg', 'video/quicktime': 'mov', 'text/plain': 'txt' }
const endingOf = (name: string) => /\.([a-z][a-z\d]{1,4}|3gp|7z)$/i.exec(name)?.[1]

/** The file at an address, or a blob as a file. Without `name` it keeps its own. Throws when it can't be had. */
export async function fileOf(source: string | Blob, name?: string | null): Promise<File> {
  const [content, own] = typeof source === 'string' ? await fetched(source) : [source, source instanceof File ? source.name : '']
  return new File([content], fileName(name || own || String(Date.now()), own, content.type), { type: content.type })
}

async function fetched(address: string): Promise<[content: Blob, name: string]> {
  // An iPhone asks for no address with letters that have to be escaped.
  const { protocol, pathname, href } = new URL(address)
  if (!['https:', 'http:', 'blob:', 'data:'].includes(protocol)) throw new Error(`Nothing is downloaded over ${protocol}`)
  const reply = await fetch(href)
  if (!reply.ok) throw new Error(`A download was answered with ${reply.status}`)
  const told = /filename\*?=(?:UTF-8'')?"?([^";]+)/i.exec(reply.headers.get('content-disposition') ?? '')?.[1]
  return [await reply.blob(), decoded(told ?? (protocol.startsWith('http') ? pathname.split('/').at(-1)! : ''))]
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Names come from outside: none may lead into another folder. Other apps tell the kind of a file by its ending. */
function fileName(name: string, own: string, type: string): string {
  const plain = name.replace(/[\\/:*?"<>|%#\p{Cc}]/gu, '_').replace(/^\.+/, '_')
  const kind = type.split(';')[0]!
  const ending = endingOf(own) ?? endings[kind] ?? /\/(\w{2,4})$/.exec(kind)?.[1]
  return endingOf(plain) || !ending ? plain : `${plain}.${ending}`
}

/** A browser puts the file among its downloads. */
export function saveInBrowser(file: File): void {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

/** Files reach the phone as text, so a video goes piece by piece. */
const pieceSize = 3 * 2 ** 20

/** Writes a file into the app's cache, which the phone clears by itself, and gives its place there. */
export async function putOnPhone(file: File): Promise<string> {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const place = { path: `downloads/${file.name}`, directory: Directory.Cache }
  const piece = async (from: number) => base64Of(new Uint8Array(await file.slice(from, from + pieceSize).arrayBuffer()))
  const { uri } = await Filesystem.writeFile({ ...place, data: await piece(0), recursive: true })
  for (let from = pieceSize; from < file.size; from += pieceSize) await Filesystem.appendFile({ ...place, data: await piece(from) })
  return uri
}
