export { contractPreview, contractTag, downloadContract, saveContract, shareContract, showContract, viewContract } from './papers/papers'
export { default as alipayLogo } from './payment/alipay.svg'
export { collectedOn } from './payment/services'
