import { mainAgent } from '../../../server/common/seeding/accounts'
import { conversations } from '../../../server/features/chat/chat'
import { notices } from '../../../server/features/chat/notices'
import type { Openings } from '../../../test/openings'

const chatWith = (begins: string) => ({
  params: () => ({
    conversationID: conversations.find((one) => one.owner === `agent${mainAgent}` && one.conversationID.startsWith(begins))!.conversationID,
  }),
})

export default {
  '/pages/index/chat': {},
  '/pages/index/components/chatDetail/index': ['C2Cagent', 'GROUP', 'C2Cadministrator', 'C2Creport', 'C2Cwork_notice'].map(chatWith),
  '/pages/index/components/tuiChat/moreSessionEntry': {},
  '/pages/VR/vr_client': { params: () => ({ url: `${location.origin}/api/vr?hid=50001` }) },
  '/pages/notify/list': {},
  '/pages/notify/detail': { params: () => ({ id: notices.all()[0]!.id }) },
} satisfies Openings
