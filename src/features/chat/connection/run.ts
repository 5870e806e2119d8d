import { watch } from 'vue'
import { changed, onChange } from '@/runtime/changes'
import { isGroupChat } from '@/runtime/chat/conversation-id'
import { whenKeeping } from '@/runtime/navigation/keeping'
import { inFront } from '@/runtime/phone/front'
import { report } from '@/runtime/report'
import { store } from '@/store/fields'
import { allThreads, forgetThreads, knownThread } from '../thread'
import { keepUnsent } from '../unsent'
import { chatClient, getNoDisturbing, kvImGetConverSationList, startConnection } from './connection'
import { announce } from './incoming'

/** Brings names, members and silence of the groups up to date. Of a group that the user is out of, nothing is kept. */
async function followGroups() {
  void getNoDisturbing()
  void kvImGetConverSationList()
  const threads = allThreads().filter(({ conversationID }) => isGroupChat(conversationID))
  if (!threads.length || !store.kvImIsReady) return
  const joined = await (await chatClient()).getGroupList()
  for (const thread of threads) thread.followGroup(joined.some(({ groupID }) => thread.conversationID === `GROUP${groupID}`))
}

/** The service tells of the user's own writes, too, at about the time of their reply: so long its news waits to be one with that. */
const echo = 500

/** Connects the signed-in user to the chat service until `signal` ends it. */
export function run(signal: AbortSignal): void {
  let news: ReturnType<typeof setTimeout> | undefined
  const stopFollowing = onChange(['groups'], () => {
    clearTimeout(news)
    void followGroups().catch(report)
  })

  /** Once connected, and after a break or a stay in the background: whatever is shown may have missed something. */
  function catchUp() {
    changed('groups')
    for (const thread of allThreads()) if (thread.isShown && !thread.isLeft) void thread.catchUp()
  }

  startConnection(signal, {
    received(messages) {
      for (const message of messages) knownThread(message.conversationID)?.receive(message)
      announce(messages, signal)
      void kvImGetConverSationList()
    },
    changed(changes) {
      for (const thread of allThreads()) for (const change of changes) thread.change(change)
      if (changes.some(({ isRevoked }) => isRevoked)) void kvImGetConverSationList()
    },
    groups() {
      clearTimeout(news)
      news = setTimeout(() => changed('groups'), echo)
    },
    resumed: catchUp,
  })
  const stopKeeping = whenKeeping(() => keepUnsent(allThreads()))
  const stop = watch(inFront, (isInFront) => isInFront && catchUp())
  signal.addEventListener('abort', () => {
    clearTimeout(news)
    stop()
    stopKeeping()
    stopFollowing()
    forgetThreads()
  })
}
