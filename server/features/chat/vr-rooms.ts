import { messages } from '../../common/chat/chat'
import { answerRequest, timeText } from '../../core'

/** So long the one who calls waits in the room. */
const patience = 30 * 60_000

function roomOf(extension: string): string | undefined {
  try {
    return String(JSON.parse(extension).roomId)
  } catch {
    return undefined
  }
}

answerRequest({
  /** A room opens with an invitation to it. */
  isVRroom(call) {
    const room = call.need('roomId')
    const since = timeText(new Date(call.now.getTime() - patience))
    return messages
      .where(({ time, revoked }) => time >= since && !revoked)
      .some((one) => one.type === 'TIMCustomElem' && one.payload.data === 'vrTakeLook' && roomOf(one.payload.extension) === room)
  },
})
