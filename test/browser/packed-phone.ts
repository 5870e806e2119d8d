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

/** How the phone stands, and what has come of the app's calls. */
interface State {
  id: string
  /** The user lets the app use camera and microphone. */
  allowsMedia: boolean
  /** He lets it know exactly where he is, and not only roughly. */
  allowsExactPlace: boolean
  /** How often he was asked for that. */
  placeQuestions: number
  /** The notice that started the app. Android tells of it with every start, until the user has swiped the app away. */
  startedBy?: object
  /** What the camera has left in the app's folder. */
  photos: { name: string; size: number; mtime: number; uri: string }[]
  /** Where the screens lie that run, and those that the next start takes. */
  screens: string
  nextScreens: string
  olderScreens: string[]
  /** The service runs that keeps the app going behind others. */
  keptAlive: boolean
  /** Its notification made a sound. */
  rang: boolean
  /** Where the album took its last video from. An address holds up all that the app asks of the phone until it has loaded. */
  savedFrom: string
  copied: string
  settingsOpened: boolean
}

interface PackedPhone extends State {
  /** The phone ends the app, and its user starts it anew. */
  restart: () => Promise<void>
}

/**
 * Makes a page the web view of an Android phone without Google's services: with the bridge that Capacitor puts in, and plugins
 * that answer as their source does. To be called before the page is opened.
 */
export async function packInto(page: Page): Promise<PackedPhone> {
  const phone: PackedPhone = {
    id: 'a1b2c3d4e5f60718',
    allowsMedia: false,
    allowsExactPlace: true,
    placeQuestions: 0,
    photos: [],
    screens: 'public',
    nextScreens: '',
    olderScreens: [],
    keptAlive: false,
    rang: false,
    savedFrom: '',
    copied: '',
    settingsOpened: false,
    async restart() {
      const { origin } = new URL(page.url())
      await page.evaluate(() => sessionStorage.clear())
      await page.goto('about:blank')
      phone.keptAlive = false
      await page.goto(origin)
    },
  }
  await page.exposeFunction('onPhone', (what: Partial<State>) => void Object.assign(phone, what))
  await page.exposeFunction('phoneState', (): State => JSON.parse(JSON.stringify(phone)))
  await page.route('**/_capacitor_file_/**', (route) => route.fulfill({ contentType: 'image/jpeg', body: 'a photo' }))
  // What the page downloads goes through the phone, too.
  await page.route('**/_capacitor_http_interceptor_?*', (route) =>
    route.continue({ url: new URL(route.request().url()).searchParams.get('u')! }),
  )
  await page.addInitScript(phoneSide)
  await page.addInitScript({ content: readFileSync('node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js', 'utf8') })
  return phone
}

/** Runs in the page, before the bridge does. */
function phoneSide() {
  if (window !== top || location.protocol === 'about:') return
  const fetchItself = window.fetch.bind(window)
  const happened = (what: Partial<State>) => Reflect.get(window, 'onPhone')(what)
  const state = (): Promise<State> => Reflect.get(window, 'phoneState')()
  const refuse = (message: string, code?: string) => Promise.reject(Object.assign(new Error(message), { code }))

  /** How much notice Android takes of each channel: a sound comes from 3 on. */
  const channels = new Map([['default', 3]])

  const plugins: Answers = {
    App: { getInfo: () => ({ id: 'com.domvio.agent' }), minimizeApp: () => {} },
    Clipboard: { write: ({ string }: { string: string }) => happened({ copied: string }) },
    Device: { getId: async () => ({ identifier: (await state()).id }) },
    Filesystem: {
      async readdir({ path, directory }: { path: string; directory: string }) {
        if (`${directory}/${path}` === 'EXTERNAL/Pictures') return { files: (await state()).photos }
        return { files: (await state()).olderScreens.map((name) => ({ name })) }
      },
      async deleteFile({ path }: { path: string }) {
        await happened({ photos: (await state()).photos.filter(({ name }) => `Pictures/${name}` !== path) })
      },
      writeFile: ({ path }: { path: string }) => ({ uri: `file:///cache/${path}` }),
      async rmdir({ path }: { path: string }) {
        await happened({ olderScreens: (await state()).olderScreens.filter((name) => !path.endsWith(`/${name}`)) })
      },
    },
    ForegroundService: {
      requestPermissions: () => ({ display: 'granted' }),
      startForegroundService({ notificationChannelId = 'default' }: { notificationChannelId?: string }) {
        const importance = channels.get(notificationChannelId)
        // Android ends an app that does so.
        if (!importance) return refuse('Bad notification for startForeground')
        return happened({ keptAlive: true, rang: importance > 2 })
      },
      stopForegroundService: () => happened({ keptAlive: false }),
    },
    BatteryOptimization: { isBatteryOptimizationEnabled: () => ({ enabled: false }) },
    Geolocation: {
      checkPermissions: async () => ({ location: (await state()).allowsExactPlace ? 'granted' : 'prompt', coarseLocation: 'granted' }),
      getCurrentPosition: () => refuse('Google Play Services error.', 'OS-PLUG-GLOC-0015'),
    },
    Haptics: { impact: () => {}, vibrate: () => {} },
    LocalNotifications: {},
    Preferences: {
      keys: () => ({ keys: Object.keys(localStorage) }),
      get: ({ key }: { key: string }) => ({ value: localStorage.getItem(key) }),
      set: ({ key, value }: { key: string; value: string }) => localStorage.setItem(key, value),
      remove: ({ key }: { key: string }) => localStorage.removeItem(key),
    },
    Media: {
      getAlbums: () => ({ albums: [{ name: 'Domvio', identifier: '/albums/Domvio' }] }),
      saveVideo: ({ path }: { path: string }) => happened({ savedFrom: path }),
    },
    NativeSettings: { openAndroid: () => happened({ settingsOpened: true }) },
    PushNotifications: { createChannel: ({ id, importance }: { id: string; importance: number }) => void channels.set(id, importance) },
    SplashScreen: { hide: () => {} },
    WebView: {
      getServerBasePath: async () => ({ path: (await state()).screens }),
      persistServerBasePath: async () => happened({ nextScreens: (await state()).screens }),
    },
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
      if (options.eventName === 'pushNotificationActionPerformed') {
        const { startedBy: data } = await state()
        if (data) bridge.onmessage?.({ data: JSON.stringify({ callbackId, pluginId, methodName, success: true, save: true, data }) })
      }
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

  // A web view has neither.
  Reflect.deleteProperty(Navigator.prototype, 'permissions')
  navigator.clipboard.writeText = () => Promise.reject(new DOMException('Write permission denied.', 'NotAllowedError'))
  const { geolocation, mediaDevices } = navigator
  const locate = geolocation.getCurrentPosition.bind(geolocation)
  geolocation.getCurrentPosition = async (...how) => {
    const { allowsExactPlace, placeQuestions } = await state()
    if (!allowsExactPlace) await happened({ placeQuestions: placeQuestions + 1 })
    locate(...how)
  }
  const open = mediaDevices.getUserMedia.bind(mediaDevices)
  mediaDevices.getUserMedia = async (wanted) => {
    if ((await state()).allowsMedia) return open(wanted)
    throw new DOMException('Permission denied', 'NotAllowedError')
  }
}
