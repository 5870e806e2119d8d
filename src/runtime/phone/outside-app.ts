import { watch } from 'vue'
import { confirm } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { inFront } from './front'
import { openOutside } from './outside'

interface OutsideApp {
  /** The address that starts it, with a scheme of its own. */
  link: string
  downloadPage: string
}

/** No web view is told whether a link was taken; but an app that is there has come to the front by then. */
const patience = 2500

/** Starts another app that the settings name. When it isn't there, the user is offered its download page. */
export async function startOutsideApp({ link, downloadPage }: OutsideApp): Promise<void> {
  const uncover = mask('正在打开')
  const started = leavesFront()
  Object.assign(document.createElement('a'), { href: link }).click()
  if (await started.finally(uncover)) return
  if (await confirm({ title: '提示', text: '您还没有此APP,去下载' })) await openOutside(downloadPage)
}

function leavesFront(): Promise<boolean> {
  return new Promise((resolve) => {
    const stop = watch(inFront, () => resolve(true), { flush: 'sync' })
    setTimeout(() => {
      stop()
      resolve(false)
    }, patience)
  })
}
