export { default as CommercialCard } from './list/CommercialCard.vue'
export type { CommercialListRow } from './listing'
