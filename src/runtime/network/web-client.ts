import type { WindowCapacitor } from '@capacitor/core/types/definitions-internal'

/**
 * In the packed app both `fetch` and `XMLHttpRequest` are the phone's own HTTP client. That one gets every file as one long
 * text: a large video fills the memory, Chinese names are spoilt, and nobody hears of progress. So `XMLHttpRequest`, which
 * sends the files, is the web view's again. The server has to allow that: see .env.example.
 */
const own = (globalThis as WindowCapacitor).CapacitorWebXMLHttpRequest as { fullObject: typeof XMLHttpRequest } | undefined
if (own) globalThis.XMLHttpRequest = own.fullObject
