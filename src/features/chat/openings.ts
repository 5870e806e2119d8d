/*
 * Gives the parameters with which the screens for chats, groups, notices and VR can be opened,
 * keyed by screen address and drawn from the test server's data. An empty object opens a screen
 * without parameters, and an array lists several ways to open the same one. `params` is a
 * function, so conversations, groups and notices are looked up when it is called and not on
 * import.
 */
import type { Params } from '@/runtime/navigation/stack'
import { conversations, groupOf } from '../../../server/common/chat/chat'
import { mainAgent } from '../../../server/common/seeding/accounts'
import { notices } from '../../../server/features/chat/notices'
import type { Openings } from '../../../test/openings'

/**
 * Takes the main agent's first conversation whose id begins this way: `GROUP` finds a group,
 * `C2Cagent` a chat with a colleague. At least one must exist for each beginning used below, or
 * `params` throws.
 */
const chatWith = (begins: string) => ({
  params: () => ({
    conversationID: conversations.find((one) => one.owner === `agent${mainAgent}` && one.conversationID.startsWith(begins))!.conversationID,
  }),
})

/** A group that the main agent owns, a large one that he doesn't, and one of the agency. */
const [owned, large, builtIn] = ['@TGS#G4', '@TGS#G6', '@TGS#G1']
/**
 * The agent numbered just below the main one. The profile screen is also opened for the one just
 * above, by employee number instead of chat account.
 */
const colleague = `agent${mainAgent - 1}`
const withParams = (params: Params) => ({ params: () => params })
const groupReference = (groupID: string) => ({
  params: () => ({ conversationID: `GROUP${groupID}`, name: groupOf(groupID)!.name, avatar: '', groupID }),
})

/**
 * `satisfies` checks the entries against `Openings` but keeps the exact addresses in the type.
 */
export default {
  '/pages/index/chat': {},
  '/pages/index/components/chatDetail/index': ['C2Cagent', 'GROUP', 'C2Cadministrator', 'C2Creport', 'C2Cwork_notice'].map(chatWith),
  '/pages/index/components/tuiChat/moreSessionEntry': {},
  '/pages/index/searchChat': {},
  '/pages/index/pages/moreSearchChat': [{}, withParams({ data: '群', num: 1 })],
  '/pages/index/components/imUserDetail/imUserDetail': [
    { empoyeeId: mainAgent + 1 },
    { userID: colleague, type: 'more' },
    { userID: 'customer500001' },
  ].map(withParams),
  '/pages/index/components/imUserDetail/imUserData': [
    { tabCurrent: 0, type: 'group', groupId: large, isOwner: false },
    ...[1, 2, 3].map((tabCurrent) => ({ tabCurrent, type: 'owner', userID: colleague })),
  ].map(withParams),
  '/pages/index/components/tuiChat/groupList': {},
  '/pages/index/components/tuiChat/groupInfo': [owned, large, builtIn].map(groupReference),
  '/pages/index/components/tuiChat/editGroupName': withParams({ groupId: owned, name: '带看互助小分队' }),
  '/pages/index/components/tuiChat/allGroupMember': withParams({ groupId: owned, isOwner: true }),
  '/pages/index/components/chatDetailsPage/addFrends/addFrends': groupReference(owned),
  '/pages/VR/vr_client': withParams({ url: `${globalThis.location?.origin ?? ''}/api/vr?hid=50001` }),
  '/pages/notify/list': {},
  '/pages/notify/detail': { params: () => ({ id: notices.all()[0]!.id }) },
} satisfies Openings
