export { promotionLink } from './codes'
export { scaning } from './scaning'
export { checkVersion } from './version'
