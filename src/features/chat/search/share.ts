import { Refusal } from '@/api'
import { because, submit } from '@/controls/saving/submit'
import { sendToChat } from '@/features/shell'
import { files } from '@/runtime/media/files'
import { store } from '@/store/fields'
import { chatClient } from '../connection/connection'

/** Sends a file that another app has handed in, kept under `path`, into the conversation that is chosen. */
export const fileShare = (path: string) =>
  submit(
    async (conversationID: string) => {
      const file = await files.kept(path)
      if (!file) throw new Refusal('文件已失效，请重新分享', 0)
      // The file may have started the app, which learns who sends it when the chat connects.
      if (!store.kvImLoginParams.userID) await chatClient()
      await sendToChat(file, conversationID)
    },
    { busy: '正在发送...', done: '分享成功', failed: because('分享失败'), back: 1 },
  )
