export { holdsCertificate, offerTraining } from './certificate'
export { invoicesAreDone } from './invoices'
