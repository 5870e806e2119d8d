import type { CapacitorConfig } from '@capacitor/cli'
import { dependencies } from './package.json'

export default {
  appId: 'com.domvio.agent',
  appName: 'Domvio经纪人',
  webDir: 'dist/app',
  backgroundColor: '#fee14d',
  // In a web view that is too old, the start page says so, and no splash screen covers it. An iPhone needs none of this, and
  // would go there whenever a page is left before it has loaded.
  android: { minWebViewVersion: 87 },
  server: process.argv.includes('android') ? { errorPath: 'index.html' } : {},
  // The addresses of settings in this plugin are Apple's own: apps that have them are turned away.
  ios: { includePlugins: Object.keys(dependencies).filter((name) => name !== 'capacitor-native-settings') },
  plugins: {
    // All requests but uploads go through the phone's own client: no cross-origin rules, and the server sees a phone.
    CapacitorHttp: { enabled: true },
    SplashScreen: { launchAutoHide: false, backgroundColor: '#fee14d' },
    // The app itself shows what arrives while it is in front.
    PushNotifications: { presentationOptions: ['badge'] },
    LocalNotifications: { smallIcon: 'ic_notice' },
  },
} satisfies CapacitorConfig
