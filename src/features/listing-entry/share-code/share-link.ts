import { scanCode } from '@/runtime/scan'
import { settings } from '@/settings'

/**
 * The share link in a text, which may have words around it. The prefix ends with its host:
 * "https://m.site.example.evil.example" is another site, and a link inside another one belongs to that.
 */
export function shareLinkIn(text: string, prefix = settings.shareLinkPrefix): string | undefined {
  const whole = prefix.replace(/^\w+:\/\/[^/]+$/, '$&/')
  return text.match(/https?:\/\/[!-~]+/g)?.find((link) => link.startsWith(whole))
}

/** Scans a share code of the outside listings platform. Any other code gives nothing. */
export const scanShareLink = async (): Promise<string | undefined> => shareLinkIn((await scanCode()) ?? '')
