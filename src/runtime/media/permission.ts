/** The user doesn't allow it; for good when the app can't ask again. */
export type Refused = 'now' | 'for good'

/** What a failure to open a device says of its permission: nothing when it failed for another reason. */
export async function refusalIn(error: unknown, device: 'camera' | 'microphone'): Promise<Refused | undefined> {
  if ((error as Error).name !== 'NotAllowedError') return undefined
  return (await isDenied(device)) ? 'for good' : 'now'
}

/** The web views of phones don't tell: Android's never, those of iOS since 16. */
async function isDenied(device: 'camera' | 'microphone'): Promise<boolean> {
  try {
    return (await navigator.permissions.query({ name: device as PermissionName })).state === 'denied'
  } catch {
    return false
  }
}
