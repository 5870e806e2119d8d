import type { NoCamera } from '@/runtime/media/camera'
import { askForMicrophone } from '@/runtime/media/microphone'
import type { Refused } from '@/runtime/media/permission'
import { openAppSettings } from '@/runtime/phone/app-settings'
import { platform } from '@/runtime/phone/platform'
import { confirm } from '@/runtime/questions'

const stateOf = (device: string, refused?: Refused) =>
  refused ? `【${device}】${refused === 'for good' ? '被永久拒绝权限' : '未获得授权'}` : ''

const ios = { title: '无法访问【相机】', text: '打卡需要【相机】权限,点击跳转到设置中开启。', ok: '去设置' }

let asking = false

/** The screen comes up again whenever the app does: the question may still be there. */
async function leadToSettings(camera?: Refused, microphone?: Refused): Promise<void> {
  if (asking || (!camera && !microphone)) return
  asking = true
  const android = { title: '温馨提示', text: `${stateOf('相机', camera)}${stateOf('录音', microphone)},请打开权限` }
  const agreed = await confirm(platform === 'ios' ? ios : android)
  asking = false
  if (agreed) await openAppSettings()
}

/** Tells somebody who doesn't allow the camera where that can be changed. */
export const askForCamera = ({ refused }: NoCamera): Promise<void> => leadToSettings(refused)

/** The same for a punch, once the camera has answered; on Android it wants the microphone allowed, too. */
export const askForPunchDevices = async (failure?: NoCamera): Promise<void> =>
  leadToSettings(failure?.refused, platform === 'android' ? await askForMicrophone() : undefined)
