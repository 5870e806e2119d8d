export { factsOf, kindOf } from './applications/applications'
export { decisionOnTheSpot, openDecision, submitDecision } from './decision/decisions'
export { pairsOf, useApplication, type ProcessApplyDetail } from './frame/application'
export { default as ApprovalScreen } from './frame/ApprovalScreen.vue'
