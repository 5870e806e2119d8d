/** The user doesn't allow it; for good when the app can't ask again. */
export type Refused = 'now' | 'for good'

/** What a failure to open a device says of its permission: nothing when it failed for another reason. */
export async function refusalIn(error: unknown, device: 'camera' | 'microphone'): Promise<Refused | undefined> {
  if ((error as Error).name !== 'NotAllowedError') return undefined
  const { state } = await navigator.permissions.query({ name: device as PermissionName }).catch(() => ({ state: 'prompt' }))
  return state === 'denied' ? 'for good' : 'now'
}
