import { ref, type Ref } from 'vue'
import { upload } from '@/api/uploads'
import { because, submit } from '@/controls/saving/submit'
import { chooseVideo, warnOfLarge, type PickSource } from '@/runtime/media/choose'
import { toast } from '@/runtime/questions/notices'

/**
 * Picks a listing's video and sends it, while the screen stays in use. `percent` is there as long as it is on its way;
 * `processing` tells afterwards that the server still has to work on it.
 */
export function useVideoUpload(
  houseId: () => number,
  processing: string,
): { percent: Ref<number | undefined>; uploadVideo: (source?: PickSource) => Promise<void> } {
  const percent = ref<number>()
  const progress = (share: number) => (percent.value = Math.round(share * 100))

  const send = submit((video: File) => upload('second/houseResource/uploadHouseVideo', video, { form: { houseId: houseId() }, progress }), {
    busy: '',
    done: '上传成功',
    failed: because('上传失败'),
    changes: 'listings',
    then: () => void setTimeout(() => toast(processing, 3300), 500),
  })

  async function uploadVideo(source?: PickSource) {
    if (percent.value !== undefined) return toast('视频正在上传，请稍候')
    const video = await chooseVideo(source)
    if (!video) return
    warnOfLarge(video)
    percent.value = 0
    await send(video)
    percent.value = undefined
  }
  return { percent, uploadVideo }
}
