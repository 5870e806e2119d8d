import { onPhone } from '@/runtime/phone/platform'
import { tell } from '@/runtime/questions'

/**
 * Small values that survive a restart. They are all in memory from the start, so reading never waits; writing goes
 * through to the phone's preferences, or to the browser's storage.
 */
const values = new Map<string, string>()

export const storage = {
  /** To be awaited once, before the first screen. */
  async load(): Promise<void> {
    values.clear()
    if (onPhone) {
      const { Preferences } = await import('@capacitor/preferences')
      const { keys } = await Preferences.keys()
      for (const key of keys) values.set(key, (await Preferences.get({ key })).value ?? '""')
    } else {
      for (let i = 0; i < localStorage.length; i++) {
        const key = localStorage.key(i)!
        values.set(key, localStorage.getItem(key)!)
      }
    }
  },

  /** What was stored under `key`; undefined when there is nothing, or nothing that can be read. */
  get<T>(key: string): T | undefined {
    const text = values.get(key)
    if (text === undefined) return undefined
    try {
      return JSON.parse(text) as T
    } catch {
      return undefined
    }
  },

  set(key: string, value: unknown): void {
    if (value === undefined) return storage.remove(key)
    const text = JSON.stringify(value)
    values.set(key, text)
    write(key, text)
  },

  remove(key: string): void {
    values.delete(key)
    write(key, null)
  },

  keys: (): string[] => [...values.keys()],
}

/** Keeps up with what other tabs of the browser store, and tells `listener` after each change. */
export function watchOtherTabs(listener: () => void): void {
  window.addEventListener('storage', ({ key }) => {
    // Without a key everything was cleared. The event's own value may be outdated by now.
    for (const changed of key === null ? storage.keys() : [key]) {
      const text = localStorage.getItem(changed)
      if (text === null) values.delete(changed)
      else values.set(changed, text)
    }
    listener()
  })
}

function write(key: string, text: string | null) {
  if (onPhone) {
    void import('@capacitor/preferences').then(({ Preferences }) =>
      text === null ? Preferences.remove({ key }) : Preferences.set({ key, value: text }),
    )
    return
  }
  try {
    if (text === null) localStorage.removeItem(key)
    else localStorage.setItem(key, text)
  } catch (error) {
    console.warn(`"${key}" was not stored`, error)
    void tellFull()
  }
}

let told = false

/** Everything goes on until the page is closed. */
async function tellFull() {
  if (told) return
  told = true
  await tell('浏览器的存储空间已满。关闭页面后需要重新登录，未提交的内容也不会保留。')
}
