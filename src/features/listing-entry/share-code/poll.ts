import { api, messageOf, type Reply } from '@/api'
import { report } from '@/runtime/report'
import type { TranscribedImage } from './transcribed'

const pause = 2000
const attempts = 15

interface Outcomes {
  ready: (pictures: TranscribedImage[]) => void
  /** With the message of the last answer, which may be empty. */
  gaveUp: (message: string) => void
}

/** Asks for the pictures of a shared listing until they are there. Refusals count as answers. Returns how to stop. */
export function pollPictures(hsId: unknown, { ready, gaveUp }: Outcomes, emptyIsPending = false): () => void {
  let answered = 0
  let lastMessage = ''
  let running = true
  const timer = setInterval(() => void tick(), pause)

  function stop() {
    running = false
    clearInterval(timer)
  }

  async function tick() {
    if (answered >= attempts) {
      stop()
      return gaveUp(lastMessage)
    }
    const { data, responseMessage } = await api.getNoWatermarkImgList({ hsId }).catch(refused)
    answered++
    // "Not yet" may come in an envelope that speaks of success, which would be the wrong last word.
    lastMessage = /成功/.test(responseMessage) ? '' : responseMessage
    if (!running || !data || (emptyIsPending && !data.length)) return
    stop()
    ready(data)
  }

  return stop
}

function refused(error: unknown): Pick<Reply<null>, 'data' | 'responseMessage'> {
  report(error)
  return { data: null, responseMessage: messageOf(error, '') }
}
