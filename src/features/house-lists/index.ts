export { default as AllUpPopSecond } from './filters/AllUpPopSecond.vue'
export { default as ListingCard } from './ListingCard.vue'
export { placeOf, type HouseListRow } from './rows'
