export { default as Agent } from './Agent.vue'
