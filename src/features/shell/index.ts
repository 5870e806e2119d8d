export { agentWebAddress, navigateToWeb } from './web/agent-web'
