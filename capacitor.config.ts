import type { CapacitorConfig } from '@capacitor/cli'

export default {
  appId: 'com.domvio.agent',
  appName: 'Domvio经纪人',
  webDir: 'dist/app',
  backgroundColor: '#fee14d',
  plugins: {
    // Requests go through the phone's own client: no cross-origin rules, and the server sees a phone.
    CapacitorHttp: { enabled: true },
    SplashScreen: { launchAutoHide: false, backgroundColor: '#fee14d' },
    PushNotifications: { presentationOptions: ['badge', 'sound', 'alert'] },
  },
} satisfies CapacitorConfig
