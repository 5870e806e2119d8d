export { default as PartnerPicker } from './PartnerPicker.vue'
export { houseCard, kvImSendCustomerMsg, kvImSendMsg } from './senders'
export { getFriendList, kvIMCallLogin } from './connection/account'
export { receiveVR, toVRInitiation } from './connection/viewing'
