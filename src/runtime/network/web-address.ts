import { settings } from '@/settings'

function read(address: string): URL | undefined {
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}

/** The agency's own servers and sites. The practice server, which has no https, is one of them. */
function ownPages(): URL[] {
  const { baseUrl, fileServer, policyHost, vrPage, vrApp, storePage, publicWeb } = settings
  return [baseUrl, fileServer, policyHost, vrPage, vrApp.downloadPage, storePage, publicWeb].map((one) => new URL(one))
}

const isOwn = (page: URL) =>
  ownPages().some(({ origin, hostname }) => origin === page.origin || (page.protocol === 'https:' && hostname === page.hostname))

/** Whether the page lies on one of the agency's own hosts. */
export function isAgencyPage(address: string): boolean {
  const page = read(address)
  return page !== undefined && isOwn(page)
}

/** Whether the app may show a web page in a frame of its own: only on hosts that the settings name. */
export function mayFrame(address: string): boolean {
  const page = read(address)
  return page !== undefined && (isOwn(page) || (page.protocol === 'https:' && settings.webHosts.includes(page.hostname)))
}

/** Whether the phone's viewer or browser may open what lies there: anything over https, for it can't reach the app. */
export function mayOpen(address: string): boolean {
  const page = read(address)
  return page !== undefined && (isOwn(page) || page.protocol === 'https:')
}
