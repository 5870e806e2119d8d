import { openAppSettings } from '@/runtime/phone/app-settings'
import { platform } from '@/runtime/phone/platform'
import { confirm } from '@/runtime/questions'
import type { NoCamera } from './camera'
import { askForMicrophone } from './microphone'
import { refusalIn, type Refused } from './permission'

const stateOf = (device: string, refused?: Refused) =>
  refused ? `【${device}】${refused === 'for good' ? '被永久拒绝权限' : '未获得授权'}` : ''

const ios = { title: '无法访问【相机】', text: '打卡需要【相机】权限,点击跳转到设置中开启。', ok: '去设置' }

let asking = false

/** The screen comes up again whenever the app does: the question may still be there. */
async function leadToSettings(camera?: Refused, microphone?: Refused, ok?: string): Promise<void> {
  if (asking || (!camera && !microphone)) return
  asking = true
  const android = { title: '温馨提示', text: `${stateOf('相机', camera)}${stateOf('录音', microphone)},请打开权限`, ok }
  const agreed = await confirm(platform === 'ios' ? ios : android)
  asking = false
  if (agreed) await openAppSettings()
}

/** Tells somebody who doesn't allow the camera where that can be changed. */
export const askForCamera = ({ refused }: NoCamera): Promise<void> => leadToSettings(refused)

/** The same for a punch, once the camera has answered; on Android it wants the microphone allowed, too. */
export const askForPunchDevices = async (failure?: NoCamera): Promise<void> =>
  leadToSettings(failure?.refused, platform === 'android' ? await askForMicrophone() : undefined)

/** Android ends the app when the permission is taken back, so a yes holds until then. */
let allowed = false

/**
 * Whether the phone's own camera can be opened for the app. Android does nothing, and doesn't say why, when the user has
 * refused it: he is then led to the permission.
 */
export async function mayOpenCamera(): Promise<boolean> {
  if (platform !== 'android' || allowed) return true
  let refused: Refused | undefined
  try {
    for (const track of (await navigator.mediaDevices.getUserMedia({ video: true })).getTracks()) track.stop()
    allowed = true
  } catch (error) {
    refused = await refusalIn(error, 'camera')
  }
  await leadToSettings(refused, undefined, '去设置')
  if (refused) return false
  // A file can only be asked for shortly after a tap, and the phone's question may have taken longer.
  return navigator.userActivation?.isActive !== false || confirm({ title: '提示', text: '相机已可以使用', ok: '拍照' })
}
