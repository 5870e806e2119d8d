export { agentWebAddress, navigateToWeb } from './agent-web'
