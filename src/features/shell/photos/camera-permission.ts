import type { NoCamera } from '@/runtime/media/camera'
import { openAppSettings } from '@/runtime/phone/app-settings'
import { platform } from '@/runtime/phone/platform'
import { confirm } from '@/runtime/questions'

const android = (refused: NoCamera['refused']) => ({
  title: '温馨提示',
  text: `【相机】${refused === 'for good' ? '被永久拒绝权限' : '未获得授权'},请打开权限`,
})
const ios = { title: '无法访问【相机】', text: '打卡需要【相机】权限,点击跳转到设置中开启。', ok: '去设置' }

/** Tells somebody who doesn't allow the camera where that can be changed. */
export async function askForCamera({ refused }: NoCamera): Promise<void> {
  if (refused && (await confirm(platform === 'ios' ? ios : android(refused)))) await openAppSettings()
}
