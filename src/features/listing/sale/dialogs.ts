import { inject, provide, reactive, type InjectionKey } from 'vue'

/** Which dialogs of the sale detail are open. Several sections lead to each of them. */
type Dialogs = Record<'verification' | 'bargain' | 'follow' | 'maintainer' | 'accompany' | 'chat', boolean>

const key: InjectionKey<Dialogs> = Symbol('dialogs')

export function provideDialogs(): Dialogs {
  const dialogs = reactive({ verification: false, bargain: false, follow: false, maintainer: false, accompany: false, chat: false })
  provide(key, dialogs)
  return dialogs
}

export const useDialogs = (): Dialogs => inject(key)!
