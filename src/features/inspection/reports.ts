import { navigateToWeb } from '@/features/shell'

const paths = {
  验房报告: '/houseInspection',
  合理定价报告书: '/pricingReport',
  房屋美化报告: '/houseBeautification',
  'OPEN HOUSE': '/openHouse',
}

/** Opens a report on a listing. `name` is the line under the title when it is shared, `more` what else its page reads. */
export function showReport(title: keyof typeof paths, { houseId, name }: { houseId: string | number; name: string }, more = {}): void {
  navigateToWeb(paths[title], { title, houseId, ...more }, 'webView2', { title, houseId, name })
}
