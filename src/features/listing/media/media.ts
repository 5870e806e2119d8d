import { saveToAlbum } from '@/runtime/media/album'
import { showPictures, tell } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'

/** A picture of a listing, or its video with a still. */
export interface HouseMedia {
  id: number
  photoUrl: string | null
  noWatermark?: string | null
  videoUrl?: string | null
  /** The room it shows, "户型图", "封面图" or "视频". */
  subCategoryCnName: string | null
  uploadEmployee?: string | null
  uploadTime?: string | null
}

export const isCover = ({ subCategoryCnName }: HouseMedia): boolean => subCategoryCnName === '封面图'
export const isVideo = ({ subCategoryCnName }: HouseMedia): boolean => subCategoryCnName === '视频'
export const isFloorPlan = ({ subCategoryCnName }: HouseMedia): boolean => subCategoryCnName === '户型图'

type Picture = Pick<HouseMedia, 'photoUrl' | 'noWatermark'>

const saveImg = (address: string) =>
  saveToAlbum(address).then(
    () => toast('保存成功'),
    () => toast('保存失败'),
  )

/** Shows pictures large, beginning with the tapped one. A long press saves the one in sight. */
export async function preview(pictures: Picture[], tapped: Picture): Promise<void> {
  const shown = pictures.filter(({ photoUrl }) => photoUrl)
  if (!shown.includes(tapped)) return
  const addresses = shown.map(({ photoUrl }) => photoUrl!)
  await showPictures(addresses, shown.indexOf(tapped), {
    默认保存: saveImg,
    无水印保存(_, index) {
      const { noWatermark } = shown[index]!
      return noWatermark ? saveImg(noWatermark) : tell('该图片暂无去水印版本')
    },
  })
}
