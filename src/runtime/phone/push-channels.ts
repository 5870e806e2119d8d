import { silent } from './push'

/** Kinds of pushes on Android. Each has a sound of its own, which lies in the app under the same name. */
const channels = {
  im_ring: '聊天消息',
  part_time: '兼职信息',
  take_look_at_vr: 'Vr带看',
  new_employee: '新员工入职',
  del_confirm: '交易确认',
  custmer_rport: '客户报备',
  commission_account: '佣金到账提醒',
}

export async function makeChannels(): Promise<void> {
  const { PushNotifications } = await import('@capacitor/push-notifications')
  for (const [id, name] of Object.entries(channels))
    await PushNotifications.createChannel({ id, name, sound: id, importance: 4, visibility: 1, lights: true, vibration: true })
  await PushNotifications.createChannel({ id: silent, name: '应用内提醒', importance: 2, visibility: 1 })
}
