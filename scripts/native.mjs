/** Gives the native projects what the app needs of a phone: permissions, an upright screen, documents and sounds. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'

/** @param {string} file @param {(text: string) => string} edit */
const change = (file, edit) => writeFileSync(file, edit(readFileSync(file, 'utf8')))

/**
 * The manifest edit puts `android.permission.` before each name. CAMERA has to stay in the list,
 * since finding it in a manifest marks that manifest as done.
 */
const permissions = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'CAMERA',
  'FOREGROUND_SERVICE',
  'FOREGROUND_SERVICE_SPECIAL_USE',
  'MODIFY_AUDIO_SETTINGS',
  'POST_NOTIFICATIONS',
  'READ_CONTACTS',
  'READ_EXTERNAL_STORAGE',
  'RECORD_AUDIO',
  'REQUEST_INSTALL_PACKAGES',
  'VIBRATE',
  'WAKE_LOCK',
  'WRITE_EXTERNAL_STORAGE',
]
const documents = `<intent-filter android:label="发送给同事">
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <data android:scheme="content" android:mimeType="*/*" />
            </intent-filter>`
const service = 'io.capawesome.capacitorjs.plugins.foregroundservice'
const background = `<receiver android:name="${service}.NotificationActionBroadcastReceiver" />
        <service android:name="${service}.AndroidForegroundService" android:foregroundServiceType="specialUse" />`

/** The screen makes room for the keyboard, and stays out from under the bars of the phone. */
const upright = 'android:screenOrientation="portrait"\n            android:windowSoftInputMode="adjustResize"'
/**
 * Serves twice: as the item put into the styles, and as the text whose presence says that they
 * have it.
 */
const besideBars = '<item name="android:windowOptOutEdgeToEdgeEnforcement">true</item>'

/**
 * Can run again on the same project: styles and manifest are left alone once they carry their
 * marks, while the sound files are written anew each time.
 */
export function prepareAndroid() {
  const main = 'android/app/src/main'
  change(`${main}/res/values/styles.xml`, (text) =>
    text.includes(besideBars) ? text : text.replace(/<style name="AppTheme.NoActionBar.*>/g, `$&\n        ${besideBars}`),
  )
  change(`${main}/AndroidManifest.xml`, (text) => {
    // The replacements below don't check for themselves, so a second pass would add everything
    // twice. A marked manifest keeps what it has, even after the lists above change.
    if (text.includes('android.permission.CAMERA')) return text
    const asked = permissions.map((name) => `<uses-permission android:name="android.permission.${name}" />`).join('\n    ')
    // A plain string as pattern replaces only its first match: the document filter goes in before
    // the first `</activity>`, the upright attributes into the first tag that ends with
    // `android:exported="true">`.
    return text
      .replace('<application', '<application\n        android:requestLegacyExternalStorage="true"')
      .replace('</activity>', `    ${documents}\n        </activity>`)
      .replace('android:exported="true">', `android:exported="true"\n            ${upright}>`)
      .replace('</application>', `    ${background}\n    </application>`)
      .replace('</manifest>', `\n    ${asked}\n</manifest>`)
  })
  mkdirSync(`${main}/res/raw`, { recursive: true })
  // Finds the channels in the source text, as keys indented by two spaces with a single-quoted
  // value. Their order sets the pitch, so moving a key changes the sounds.
  const channels = readFileSync('src/runtime/phone/push-channels.ts', 'utf8').matchAll(/^ {2}(\w+): '/gm)
  for (const [index, [, channel]] of [...channels].entries()) writeFileSync(`${main}/res/raw/${channel}.wav`, chime(index))
}

const reasons = {
  NSCameraUsageDescription: '用于考勤、带看与房源拍照',
  NSContactsUsageDescription: '用于从通讯录导入客户',
  NSLocationWhenInUseUsageDescription: '用于考勤、带看与签到',
  NSMicrophoneUsageDescription: '用于发送语音消息',
  NSPhotoLibraryAddUsageDescription: '用于保存房源图片与海报',
  NSPhotoLibraryUsageDescription: '用于上传房源图片与凭证',
}

export function prepareIos() {
  change('ios/App/App/Info.plist', (text) => {
    if (text.includes('NSCameraUsageDescription')) return text
    const asked = Object.entries(reasons).map(([key, why]) => `\t<key>${key}</key>\n\t<string>${why}</string>`)
    const types = `\t<key>CFBundleDocumentTypes</key>
\t<array>
\t\t<dict>
\t\t\t<key>CFBundleTypeName</key>
\t\t\t<string>Document</string>
\t\t\t<key>LSHandlerRank</key>
\t\t\t<string>Alternate</string>
\t\t\t<key>LSItemContentTypes</key>
\t\t\t<array><string>public.data</string></array>
\t\t</dict>
\t</array>`
    // The plain portrait entry isn't matched and stays. `</dict>` followed by `</plist>` closes
    // the outermost dictionary, where the new keys belong; the ends of inner ones don't match.
    return text
      .replace(/\s*<string>UIInterfaceOrientation(Landscape\w+|PortraitUpsideDown)<\/string>/g, '')
      .replace(/<\/dict>\s*<\/plist>/, `${[...asked, types].join('\n')}\n</dict>\n</plist>`)
  })
}

/** Two tones as a sound file, higher from channel to channel. @param {number} step */
function chime(step) {
  const rate = 16_000
  const samples = Int16Array.from({ length: rate * 0.6 }, (_, at) => {
    const [second, later] = [at / rate, at / rate > 0.2]
    // Adding 12 to the numerator doubles the pitch. Step 0 gives 523 Hz and then about 659, step 1
    // about 587 and then 740.
    const pitch = 523 * 2 ** ((step * 2 + (later ? 4 : 0)) / 12)
    return 12_000 * Math.sin(2 * Math.PI * pitch * second) * Math.exp(-6 * (later ? second - 0.2 : second))
  })
  const head = Buffer.alloc(44)
  head.write('RIFF')
  head.writeUInt32LE(36 + samples.byteLength, 4)
  head.write('WAVEfmt ', 8)
  // The 32-bit fields of the WAV head. At two bytes a sample, 9,600 samples make 19,200 bytes of
  // data.
  for (const [place, value] of [
    [16, 16],
    [24, rate],
    [28, rate * 2],
    [40, samples.byteLength],
  ])
    head.writeUInt32LE(value ?? 0, place)
  for (const [place, value] of [
    [20, 1],
    [22, 1],
    [32, 2],
    [34, 16],
  ])
    head.writeUInt16LE(value ?? 0, place)
  head.write('data', 36)
  return Buffer.concat([head, Buffer.from(samples.buffer)])
}
