export type { CommercialListRow } from './listing'
