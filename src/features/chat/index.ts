export { default as PartnerPicker } from './PartnerPicker.vue'
export { houseCard, kvImSendCustomerMsg, kvImSendMsg } from './senders'
