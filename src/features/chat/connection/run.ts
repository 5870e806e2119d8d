import { watch } from 'vue'
import { inFront } from '@/runtime/phone/front'
import { allThreads, forgetThreads, knownThread } from '../thread'
import { getNoDisturbing, kvImGetConverSationList, startConnection } from './connection'
import { announce } from './incoming'

/** Connects the signed-in user to the chat service until `signal` ends it. */
export function run(signal: AbortSignal): void {
  /** Once connected, and after a break or a stay in the background: whatever is shown may have missed something. */
  function catchUp() {
    void getNoDisturbing(signal)
    void kvImGetConverSationList()
    for (const thread of allThreads()) if (thread.isShown) void thread.catchUp()
  }

  startConnection(signal, {
    received(messages) {
      for (const message of messages) knownThread(message.conversationID)?.receive(message)
      announce(messages, signal)
      void kvImGetConverSationList()
    },
    changed(changes) {
      for (const thread of allThreads()) for (const change of changes) thread.change(change)
    },
    resumed: catchUp,
  })
  const stop = watch(inFront, (isInFront) => isInFront && catchUp())
  signal.addEventListener('abort', () => {
    stop()
    forgetThreads()
  })
}
