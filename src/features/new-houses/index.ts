export { default as ShareBtn } from './sharing/ShareBtn.vue'
