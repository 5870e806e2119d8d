import { isServerRefusal, request } from '@/api'
import { platform } from '@/runtime/phone/platform'
import { report } from '@/runtime/report'
import { appVersion, offerUpdate } from '@/runtime/update'
import { reportClient } from './pushes'

/**
 * Asks whether there is a newer app, and offers it. Then the server is told how pushes reach this phone. May run as often
 * as a screen is shown.
 */
export async function checkVersion(): Promise<void> {
  const phoneType = platform === 'ios' ? '2' : '1'
  try {
    const { data } = await request.getAPPVersion({ appName: 'agent', userVersion: appVersion, phoneType })
    if (data?.version) void offerUpdate(data)
  } catch (error) {
    report(error)
    // Whoever doesn't get through needn't try the next request.
    if (!isServerRefusal(error)) return
  }
  await reportClient().catch(report)
}
