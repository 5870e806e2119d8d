import { identity } from '@/api/identity'
import type { RouteName } from '@/runtime/navigation/names'
import { open, type Params } from '@/runtime/navigation/stack'
import { own } from '@/runtime/own'
import { deviceUuid } from '@/runtime/phone/device'
import { settings } from '@/settings'
import { store } from '@/store/fields'

type Page = Record<string, unknown>

const addressOf = (host: string, page: Page) => `${host}/agentWeb?params=${encodeURIComponent(JSON.stringify(page))}`

/** Address of a page on the server's web site. With `login` it holds what the page needs to ask the server. */
export function agentWebAddress(path: string, page: Page = {}, login = true): string {
  const token = identity.token || undefined
  const header = {
    'content-type': 'application/x-www-form-urlencoded',
    Source: '3',
    from: 'agent',
    sslVerify: false,
    ...(login && { deviceUuid: deviceUuid(), 'Access-Token': token, token }),
  }
  const host = settings.baseUrl.replace(':7000/', '').replace(/\/$/, '')
  return addressOf(host, { ...page, header, url: settings.baseUrl, userCityId: store.userCityId, path })
}

/**
 * Opens a page of the server's web site, such as "/pricingReport" with its `title` and `houseId`. The screen keeps path
 * and values and makes the address itself, so that the login stays out of the list of open screens.
 */
export function navigateToWeb(path: string, page: Page = {}, screen: RouteName = 'vebView', options: Params = {}): void {
  open(screen, { ...options, webPath: path, webPage: page })
}

const reports: Record<string, string> = {
  验房报告: '/houseInspection',
  合理定价报告书: '/pricingReport',
  营销策划案: '/marketingPrograms',
  房屋美化报告: '/houseBeautification',
}

/** Address under which customers see a report. */
export const reportAddress = (title: string, houseId: string): string =>
  addressOf(settings.publicWeb, {
    title,
    houseId,
    path: own(reports, title) ?? '',
    url: settings.baseUrl,
    employeeId: store.employeeId,
    timestamp: Date.now(),
  })

/** Address under which customers see a listing's open house, with the user as their agent. */
export const openHouseAddress = (houseId: string): string =>
  addressOf(settings.publicWeb, {
    title: 'OPEN HOUSE',
    houseId,
    path: '/openHouse',
    url: settings.baseUrl,
    employeeId: store.employeeId,
    phoneNumber: store.phoneNumber,
    userPhotoUrl: store.userPhotoUrl,
  })
