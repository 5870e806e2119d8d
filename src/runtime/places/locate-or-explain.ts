import { back } from '@/runtime/navigation/back'
import { openAppSettings, openLocationSettings } from '@/runtime/phone/app-settings'
import { platform } from '@/runtime/phone/platform'
import { confirm, tell } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { locationAccess, position, type Position } from './location'

interface Options {
  /** For screens that are of no use without a position: 不用了 leaves the screen, and the way to the location switch has no 取消. */
  insist?: boolean
}

/** Where the phone is, without an address. When it doesn't tell, the user is led to the permission or the location switch, and the answer is nothing. */
export async function locateOrExplain({ insist = false }: Options = {}): Promise<Position | undefined> {
  const place = await attempt()
  if (place) return place
  const access = await locationAccess()
  if (access === 'off') await leadToSwitch(insist)
  else if (access === 'granted') noFix()
  else if (platform === 'android' && (await isGrantedNow())) return (await attempt()) ?? noFix()
  else await leadToPermission(insist)
  return undefined
}

function attempt(): Promise<Position | undefined> {
  return position()
    .catch(() => undefined)
    .finally(mask('定位中'))
}

function noFix(): undefined {
  toast('获取定位失败，请重试')
}

/** Android asks again, until the user has refused for good. */
async function isGrantedNow(): Promise<boolean> {
  const { Geolocation } = await import('@capacitor/geolocation')
  const answer = await Geolocation.requestPermissions({ permissions: ['location'] }).catch(() => undefined)
  return answer?.location === 'granted'
}

async function leadToSwitch(insist: boolean): Promise<void> {
  const question = { title: '提示', text: '请打开定位服务功能' }
  if (insist) await tell(question)
  else if (!(await confirm(question))) return
  if ((await locationAccess()) === 'off') await openLocationSettings()
}

async function leadToPermission(insist: boolean): Promise<void> {
  const text = platform === 'ios' ? '请在iOS"设置"-"隐私"-"定位服务"中打开' : '请在系统“设置”-“隐私”-“定位服务”中打开'
  if (await confirm({ title: '未获取授权使用定位服务', text, ok: '去设置', cancel: '不用了' })) await openAppSettings()
  else if (insist) back()
}
