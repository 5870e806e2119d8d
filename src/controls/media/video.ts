import { ask, lateView } from '@/runtime/questions/ask'
import { toast } from '@/runtime/questions/notices'

const VideoPlayer = lateView(() => import('./VideoPlayer.vue'))

/** Plays a video over the whole screen, until the user goes back. */
export async function playVideo(video: string | null | undefined, poster?: string | null): Promise<void> {
  if (video) await ask(VideoPlayer, { video, poster: poster || undefined })
  else toast('暂无视频信息！')
}

/** The file server gives a film's frame at one second. */
export const stillOf = (video: string) => `${video}?vframe/jpg/offset/1`
