import { scanCode } from '@/runtime/scan'
import { settings } from '@/settings'

/** The prefix ends with its host: "https://m.site.example.evil.example" is another site. */
export const isShareLink = (text: string, prefix = settings.shareLinkPrefix): boolean =>
  text.startsWith(prefix.replace(/^\w+:\/\/[^/]+$/, '$&/'))

/** Scans a share code of the outside listings platform. Any other code gives nothing. */
export async function scanShareLink(): Promise<string | undefined> {
  const text = await scanCode()
  return text && isShareLink(text) ? text : undefined
}
