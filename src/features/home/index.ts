export { promotionLink } from './scanning/codes'
export { scaning } from './scanning/scaning'
export { checkVersion } from './version'
