import { watch } from 'vue'
import { openAppSettings } from '@/runtime/phone/app-settings'
import { inFront } from '@/runtime/phone/front'
import { tell } from '@/runtime/questions'

/** Whether `saveToAlbum` failed because the user has not let the app in. */
export const isAlbumRefusal = (error: unknown): boolean => (error as { code?: string } | null)?.code === 'accessDenied'

/** The album tells of its permission only by answering. */
async function mayUseAlbum(): Promise<boolean> {
  const { Media } = await import('@capacitor-community/media')
  return Media.getAlbums().then(
    () => true,
    () => false,
  )
}

/** Leads to the app's permissions, and says on the user's return what came of it. */
export async function askForAlbum(): Promise<void> {
  const returned = new Promise<void>((resolve) => {
    const stop = watch(inFront, (front) => {
      if (!front) return
      stop()
      resolve()
    })
  })
  await openAppSettings()
  await returned
  await tell({ title: '提示', text: (await mayUseAlbum()) ? '获取权限成功，再次点击图片即可保存' : '获取权限失败，无法保存' })
}
