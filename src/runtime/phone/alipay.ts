import { Capacitor, registerPlugin } from '@capacitor/core'
import { confirm } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { settings } from '@/settings'
import { platform } from './platform'

/** What a native plugin around Alipay's own kit has to offer. No build of the app has one yet. */
interface AlipayAuth {
  login: (options: { appid: string; urlscheme?: string }) => Promise<{ result?: { result_code?: string; auth_code?: string } }>
  /** Completes the `login` that Alipay has handed back by the app's URL scheme. */
  responseURL: (options: { url: string }) => Promise<void>
}

const pluginName = 'AlipayAuth'
const plugin = registerPlugin<AlipayAuth>(pluginName)

/** Asks Alipay for the user's consent, under a mask with the text `busy`. Answers the code for the server; nothing without consent. */
export async function authoriseAlipay(busy: string): Promise<string | undefined> {
  if (Capacitor.isPluginAvailable(pluginName))
    return askAlipay()
      .catch(() => undefined)
      .finally(mask(busy))
  if (!settings.besidePractice) return undefined
  const agreed = await confirm({ title: '支付宝授权', text: '允许Domvio经纪人获取您的支付宝头像、昵称和地区吗？', ok: '同意' })
  return agreed ? `practice-${Date.now()}` : undefined
}

async function askAlipay(): Promise<string | undefined> {
  const { appId: appid, urlScheme: urlscheme } = settings.alipay
  const handBack = platform === 'ios' ? await listenForHandBack() : undefined
  try {
    const { result } = await plugin.login(handBack ? { appid, urlscheme } : { appid })
    return result?.result_code === 'SUCCESS' ? result.auth_code : undefined
  } finally {
    await handBack?.remove()
  }
}

async function listenForHandBack() {
  const { App } = await import('@capacitor/app')
  return App.addListener('appUrlOpen', ({ url }) => {
    if (url.includes('apmqpdispatch', 2)) void plugin.responseURL({ url })
  })
}
