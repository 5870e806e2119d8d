import { settings } from '@/settings'

/**
 * Whether the app may show a web page: over https, on a host that the settings name. The practice server, which has no
 * https, is one of their addresses.
 */
export function mayOpen(address: string): boolean {
  let page: URL
  try {
    page = new URL(address)
  } catch {
    return false
  }
  const { baseUrl, fileServer, policyHost, vrPage, vrApp, storePage, publicWeb, webHosts } = settings
  const own = [baseUrl, fileServer, policyHost, vrPage, vrApp.downloadPage, storePage, publicWeb].map((one) => new URL(one))
  if (page.protocol !== 'https:') return own.some(({ origin }) => origin === page.origin)
  return own.some(({ hostname }) => hostname === page.hostname) || webHosts.includes(page.hostname)
}
