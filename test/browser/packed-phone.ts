import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'

type Answers = Record<string, Record<string, (options: never) => unknown>>

interface HttpCall {
  url: string
  method: string
  headers: Record<string, string>
  data: string
  dataType: string
}

/** What has come of the app's calls. */
interface PackedPhone {
  copied: string
  settingsOpened: boolean
}

/**
 * Makes a page the web view of an Android phone without Google's services: with the bridge that Capacitor puts in, and plugins
 * that answer as their source does. To be called before the page is opened.
 */
export async function packInto(page: Page): Promise<PackedPhone> {
  const phone: PackedPhone = { copied: '', settingsOpened: false }
  await page.exposeFunction('onPhone', (what: Partial<PackedPhone>) => void Object.assign(phone, what))
  // What the page gets goes through the phone, too.
  await page.route('**/_capacitor_http_interceptor_?*', (route) =>
    route.continue({ url: new URL(route.request().url()).searchParams.get('u')! }),
  )
  await page.addInitScript(phoneSide)
  await page.addInitScript({ content: readFileSync('node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js', 'utf8') })
  return phone
}

/** Runs in the page, before the bridge does. */
function phoneSide() {
  if (window !== top) return
  const fetchItself = window.fetch.bind(window)
  const kept = new Map<string, string>()
  const happened = (what: object) => Reflect.get(window, 'onPhone')(what)
  const refuse = (message: string, code?: string) => Promise.reject(Object.assign(new Error(message), { code }))

  const plugins: Answers = {
    App: { getInfo: () => ({ id: 'com.domvio.agent' }), minimizeApp: () => {} },
    Clipboard: { write: ({ string }: { string: string }) => happened({ copied: string }) },
    Device: { getId: () => ({ identifier: 'a1b2c3d4e5f60718' }) },
    Geolocation: {
      checkPermissions: () => ({ location: 'granted', coarseLocation: 'granted' }),
      getCurrentPosition: () => refuse('Google Play Services error.', 'OS-PLUG-GLOC-0015'),
    },
    Haptics: { impact: () => {}, vibrate: () => {} },
    LocalNotifications: {},
    Preferences: {
      keys: () => ({ keys: [...kept.keys()] }),
      get: ({ key }: { key: string }) => ({ value: kept.get(key) ?? null }),
      set: ({ key, value }: { key: string; value: string }) => void kept.set(key, value),
      remove: ({ key }: { key: string }) => void kept.delete(key),
    },
    NativeSettings: { openAndroid: () => happened({ settingsOpened: true }) },
    PushNotifications: { createChannel: () => {} },
    SplashScreen: { hide: () => {} },
    CapacitorHttp: {
      async request({ url, method, headers, data, dataType }: HttpCall) {
        // It writes the names of files with half of each letter, so that no server can read the form.
        if (dataType === 'formData') return refuse('unexpected end of stream')
        const reply = await fetchItself(url, { method, headers, body: data })
        const [text, type] = [await reply.text(), reply.headers.get('content-type') ?? '']
        const isJson = type.startsWith('application/json')
        return { status: reply.status, url, headers: { 'Content-Type': type }, data: isJson ? JSON.parse(text) : text }
      },
    },
  }

  const bridge = {
    onmessage: undefined as ((reply: { data: string }) => void) | undefined,
    async postMessage(text: string) {
      const { callbackId, pluginId, methodName, options } = JSON.parse(text)
      if (methodName === 'addListener' || methodName === 'removeListener') return
      const reply = await Promise.resolve()
        .then(() => plugins[pluginId]![methodName]!(options as never))
        .then(
          (data) => ({ success: true, data: data ?? {} }),
          ({ message, code }) => ({ success: false, error: { message, code } }),
        )
      bridge.onmessage?.({ data: JSON.stringify({ callbackId, pluginId, methodName, ...reply }) })
    },
  }
  const PluginHeaders = Object.entries(plugins).map(([name, methods]) => ({
    name,
    methods: [
      ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
      ...['addListener', 'removeListener'].map((method) => ({ name: method, rtype: 'callback' })),
    ],
  }))
  Object.assign(window, {
    androidBridge: bridge,
    CapacitorHttpAndroidInterface: { isEnabled: () => true },
    Capacitor: { DEBUG: false, isLoggingEnabled: false, Plugins: {}, PluginHeaders },
    // Nothing lies there, so that the practice server is another one than the app's own files have.
    WEBVIEW_SERVER_URL: `${location.origin}/phone`,
  })

  // A web view has neither, and the user of this one has refused the camera.
  Reflect.deleteProperty(Navigator.prototype, 'permissions')
  navigator.clipboard.writeText = () => Promise.reject(new DOMException('Write permission denied.', 'NotAllowedError'))
  navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('Permission denied', 'NotAllowedError'))
}
