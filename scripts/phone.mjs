/** `npm run android` and `npm run ios`: builds the app and puts it into the native project, which is made when missing. */
import { copyFileSync, existsSync } from 'node:fs'
import { installPackages, run } from './prepare.mjs'

const platform = process.argv[2]
if (platform !== 'android' && platform !== 'ios') throw new Error('Say android or ios')

installPackages()
const { loadEnv } = await import('vite')
if (!loadEnv('production', '.').VITE_BASE_URL)
  console.warn('VITE_BASE_URL is not set: the packed app will look for its server on the phone itself.')
// Pushes reach Android through the service that this file describes.
const pushService = 'google-services.json'
const inProject = `android/app/${pushService}`
if (platform === 'ios' || existsSync(pushService) || existsSync(inProject)) process.env.VITE_PUSHES ??= '1'
run('vite', 'build', '--logLevel', 'warn')
if (!existsSync(platform)) run('cap', 'add', platform)
await import('./native/package-sources.mjs')
if (platform === 'android') {
  if (existsSync(pushService)) copyFileSync(pushService, inProject)
  await (await import('./native/android.mjs')).prepareAndroid()
} else {
  await (await import('./native/ios.mjs')).prepareIos()
}
run('cap', 'sync', platform)
if (platform === 'ios' && !existsSync('ios/App/Pods')) {
  console.error('Xcode can’t build this project yet: on the Mac, install CocoaPods (brew install cocoapods) and run this again.')
  process.exit(1)
}
console.log(`Open the project with: npx cap open ${platform}`)
