import { cbc } from '@noble/ciphers/aes.js'
import { settings } from '../settings'

const bytes = (text: string) => new TextEncoder().encode(text)

/**
 * Phone numbers, passwords, codes and ID numbers travel encrypted: AES-128-CBC with zero padding, in Base64. The server
 * fixes key and vector, so the same text always gives the same cipher text.
 */
export function encrypt(plain: string | number, key = settings.fieldKey, vector = key): string {
  const text = bytes(String(plain))
  const padded = new Uint8Array(Math.ceil(text.length / 16) * 16)
  padded.set(text)
  if (!padded.length) return ''
  const cipher = cbc(bytes(key), bytes(vector), { disablePadding: true }).encrypt(padded)
  return btoa(String.fromCharCode(...cipher))
}

/** "" for anything that is no text. A text made with another key gives nonsense or throws. */
export function decrypt(cipher: unknown, key = settings.fieldKey, vector = key): string {
  if (typeof cipher !== 'string' || !cipher) return ''
  const data = Uint8Array.from(atob(cipher), (letter) => letter.charCodeAt(0))
  const plain = cbc(bytes(key), bytes(vector), { disablePadding: true }).decrypt(data)
  let end = plain.length
  while (end && plain[end - 1] === 0) end--
  return new TextDecoder('utf-8', { fatal: true }).decode(plain.subarray(0, end))
}
