export { agentWebAddress, navigateToWeb, openHouseAddress } from './web/agent-web'
export { uniLogin } from './login/one-tap-login'
export { sendToChat } from './documents/chat-file'
export { default as PhotoCamera } from './photos/PhotoCamera.vue'
