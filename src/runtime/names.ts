import { declaration, declaredNames } from './declared'
import { routes } from './routes'

/**
 * Names that callers, menus and notices use and that have no screen of their own: they open the screen that is meant.
 */
const aliases: Record<string, string> = {
  tuiChat: 'chatDetails',
  chatDetail: 'chatDetails',
  twitterAcrossTheCity: 'chatDetails',
  secondDetail: 'secondDetailNew',
  secondList: 'houseNew',
  searchHouse: 'newSecondHouseResourceSearch',
  customerDetail: 'customerDtail',
  customerSea: '/pages/index/customer1',
  meetingDetail: 'logsDetail',
  personalCenter: 'personCenter',
  // Goes when the personal centre is built: until then people find the settings there.
  personCenter: 'mine',
  toDo1: 'toDoList',
  avatarCutting: 'headImg',
  beaway: 'askforleave',
  CardApply: 'MakeUpCard',
  transactionDetailNew: 'transactionDetail',
  generateTransactionReport: 'addTransactionReport',
  buildingList: 'secondList',
  customerList: '/pages/index/customer1',
}

/** The address behind a route name, with what a fixed query adds to the options. An address stands for itself. */
export function addressOf(name: string): { address: string; fixed: Record<string, string> } {
  const known = declaredNames[name] ?? aliases[name] ?? routes[name] ?? name
  if (known !== name && !known.startsWith('/')) return addressOf(known)
  const [address = '', query] = known.split('?')
  return { address, fixed: Object.fromEntries(new URLSearchParams(query)) }
}

/** Whether a name or address leads to a screen, be it one that is still being built. */
export const isKnown = (name: string): boolean => addressOf(name).address.startsWith('/')

/** Whether the screen itself is there, and not the stand-in of one that is still being built. */
export const isBuilt = (name: string): boolean => declaration(addressOf(name).address) !== undefined

const names = new Map(Object.entries(routes).map(([name, address]) => [address.split('?')[0]!, name]))

export const nameOf = (address: string): string =>
  Object.keys(declaredNames).find((name) => declaredNames[name] === address) ?? names.get(address) ?? address.slice(1)
