import { escaped } from '@/runtime/network/escaped'
import { isAgencyPage } from '@/runtime/network/web-address'

/**
 * Shows a page in a web view of its own, and settles when that is closed. There a page may forbid frames, open windows, keep
 * its cookies and use the camera. It is done once it has come from another host to a page of the agency.
 */
export async function showWebPage(url: string): Promise<void> {
  const { DefaultWebViewOptions: usual, InAppBrowser } = await import('@capacitor/inappbrowser')
  const begunOutside = !isAgencyPage(url)
  const closed = new Promise<void>((resolve) => void InAppBrowser.addListener('browserClosed', resolve))
  await InAppBrowser.addListener('browserPageNavigationCompleted', ({ url: reached = '' }) => {
    if (begunOutside && isAgencyPage(reached)) void InAppBrowser.close()
  })
  try {
    const android = { ...usual.android, hardwareBack: true }
    // Otherwise the camera's picture takes the whole screen, and what the page says of it can't be read.
    const iOS = { ...usual.iOS, allowInLineMediaPlayback: true }
    await InAppBrowser.openInWebView({ url: escaped(url), options: { ...usual, showURL: false, closeButtonText: '关闭', android, iOS } })
    await closed
  } finally {
    InAppBrowser.removeAllListeners()
  }
}
