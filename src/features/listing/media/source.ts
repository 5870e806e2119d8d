import { choose } from '@/runtime/questions'

export type Source = { camera: true } | { album: true }

/** Where a photo or video is to come from. */
export const chooseSource = (): Promise<Source | undefined> =>
  choose<Source>([
    { text: '拍摄', value: { camera: true } },
    { text: '相册', value: { album: true } },
  ])
