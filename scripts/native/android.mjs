/** Gives the Android project what the app needs of a phone. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { chime } from './chime.mjs'
import { change, put, version } from './edit.mjs'
import { brand, drawAndroid } from './pictures.mjs'

const main = 'android/app/src/main'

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
  // The plugin asks for both at once; the app only reads.
  'WRITE_CONTACTS',
  'WRITE_EXTERNAL_STORAGE',
]

/** Other apps that are looked for. Since Android 11 one sees only those that it names. */
const cameras = ['IMAGE_CAPTURE', 'VIDEO_CAPTURE']
  .map((name) => `<intent><action android:name="android.media.action.${name}" /></intent>`)
  .join('\n        ')

/** What can be sent to a colleague. With every kind among them the app would offer to open its own downloads and updates. */
const documents = [
  'application/msword',
  'application/pdf',
  'application/vnd.ms-excel',
  'application/vnd.ms-powerpoint',
  'application/vnd.ms-works',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/x-rar-compressed',
  'application/zip',
  'audio/*',
  'image/*',
  'text/*',
  'video/*',
]
  .map((kind) => `<data android:scheme="content" android:mimeType="${kind}" />`)
  .join('\n                ')
const opener = `<intent-filter android:label="发送给同事">
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                ${documents}
            </intent-filter>`

const service = 'io.capawesome.capacitorjs.plugins.foregroundservice'
const background = `<receiver android:name="${service}.NotificationActionBroadcastReceiver" />
        <service
            android:name="${service}.AndroidForegroundService"
            android:foregroundServiceType="specialUse"
            android:stopWithTask="true">
            <property
                android:name="android.app.PROPERTY_SPECIAL_USE_FGS_SUBTYPE"
                android:value="Receives chat messages while other apps are in front, once the user has turned that on" />
        </service>`

/** The phone isn't known to the push service before the app registers it, which turns this on. */
const unregistered = '<meta-data android:name="firebase_messaging_auto_init_enabled" android:value="false" />'

/**
 * What the app's icon starts. If it started the app itself, Android would close what lies over it, as a page that is being
 * signed, whenever somebody comes back by the icon.
 */
const launcher = `<intent-filter>
                <action android:name="android.intent.action.MAIN" />
                <category android:name="android.intent.category.LAUNCHER" />
            </intent-filter>`
const icon = `<activity
            android:name=".IconActivity"
            android:exported="true"
            android:screenOrientation="portrait"
            android:theme="@style/AppTheme.NoActionBarLaunch">
            ${launcher}
        </activity>`
/** A tapped push comes this way, too, and has to reach the app. @param {string} name of the package */
const iconActivity = (name) => `package ${name};

import android.app.Activity;
import android.content.Intent;
import android.os.Bundle;

public class IconActivity extends Activity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        super.onCreate(savedInstanceState);
        if (isTaskRoot() || getIntent().hasExtra("google.message_id")) {
            startActivity(new Intent(getIntent()).setClass(this, MainActivity.class));
        }
        finish();
    }
}
`

/** Android starts a restored app with what opened it first: a document would be handed in again. */
const restoring = `

    @Override
    protected void onCreate(android.os.Bundle savedState) {
        if (savedState != null) {
            getIntent().setData(null);
        }
        super.onCreate(savedState);
    }
`

/** Nothing is copied to the cloud or to the next phone: neither the login nor what belongs to people, nor this phone's own id. */
const nothing = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `        <exclude domain="${domain}" path="." />`)
  .join('\n')
const extraction = `<data-extraction-rules>
    <cloud-backup>
${nothing}
    </cloud-backup>
    <device-transfer>
${nothing}
    </device-transfer>
</data-extraction-rules>
`

/** Attributes of the first tag of each name. The screen makes room for the keyboard. */
const attributes = {
  application: {
    allowBackup: 'false',
    dataExtractionRules: '@xml/data_extraction_rules',
    fullBackupContent: 'false',
    requestLegacyExternalStorage: 'true',
  },
  activity: { screenOrientation: 'portrait', windowSoftInputMode: 'adjustResize' },
}

/** The app stays out from under the bars of the phone. They look like its title, in dark mode too. */
const bars = {
  'android:windowOptOutEdgeToEdgeEnforcement': 'true',
  'android:statusBarColor': brand,
  'android:windowLightStatusBar': 'true',
  'android:forceDarkAllowed': 'false',
}
const styles = { 'AppTheme.NoActionBar': bars, 'AppTheme.NoActionBarLaunch': { ...bars, windowSplashScreenBackground: brand } }

export async function prepareAndroid() {
  change(`${main}/AndroidManifest.xml`, manifest)
  change(`${main}/res/values/styles.xml`, (text) =>
    Object.entries(styles).reduce((styled, [name, items]) => withItems(styled, name, items), text),
  )
  change('android/app/build.gradle', (text) =>
    text.replace(/versionCode .*/, `versionCode ${version.code}`).replace(/versionName .*/, `versionName "${version.name}"`),
  )
  const name = /namespace "(.*)"/.exec(readFileSync('android/app/build.gradle', 'utf8'))?.[1] ?? ''
  const sources = `${main}/java/${name.replaceAll('.', '/')}`
  writeFileSync(`${sources}/IconActivity.java`, iconActivity(name))
  change(`${sources}/MainActivity.java`, (text) => put(text, '}', restoring))
  // The web view for signing pages needs Android 8.
  change('android/variables.gradle', (text) => text.replace(/minSdkVersion = .*/, 'minSdkVersion = 26'))
  writeFileSync(`${main}/res/xml/data_extraction_rules.xml`, extraction)
  mkdirSync(`${main}/res/raw`, { recursive: true })
  const channels = readFileSync('src/runtime/phone/push-channels.ts', 'utf8').matchAll(/^ {2}(\w+): '/gm)
  for (const [index, [, channel]] of [...channels].entries()) writeFileSync(`${main}/res/raw/${channel}.wav`, chime(index))
  await drawAndroid(`${main}/res`)
}

/** @param {string} text */
function manifest(text) {
  let edited = text.replace(/ *<activity\s+android:name="\.IconActivity".*?<\/activity>\s*?\n/s, '').replace(launcher, '')
  for (const [tag, values] of Object.entries(attributes))
    for (const [name, value] of Object.entries(values))
      edited = edited.includes(`android:${name}=`)
        ? edited.replace(new RegExp(`android:${name}="[^"]*"`), `android:${name}="${value}"`)
        : edited.replace(`<${tag}`, `$&\n        android:${name}="${value}"`)
  edited = put(edited, '</activity>', `    ${opener}\n        `, / *<intent-filter android:label="发送给同事">.*?<\/intent-filter>\s*/s)
  edited = put(
    edited,
    '</application>',
    `    ${background}\n    `,
    new RegExp(` *<receiver android:name="${service}.*?(<service [^>]*/>|</service>)\\s*`, 's'),
  )
  edited = put(edited, '</application>', `    ${unregistered}\n    `)
  edited = put(edited, '</application>', `    ${icon}\n    `)
  edited = put(edited, '</manifest>', `    <queries>\n        ${cameras}\n    </queries>\n`)
  for (const name of permissions) edited = put(edited, '</manifest>', `    <uses-permission android:name="android.permission.${name}" />\n`)
  return edited
}

/**
 * Gives a style these items; one that is there already gets the new value.
 * @param {string} text @param {string} style @param {Record<string, string>} items
 */
function withItems(text, style, items) {
  const head = new RegExp(`<style name="${style}"[^>]*>`).exec(text)
  if (!head) throw new Error(`The native project has changed: there is no style ${style} any more`)
  const start = head.index + head[0].length
  const end = text.indexOf('</style>', start)
  const others = text.slice(start, end).replace(/\s*<item name="([^"]*)">[^<]*<\/item>/g, (item, name) => (name in items ? '' : item))
  const own = Object.entries(items).map(([name, value]) => `\n        <item name="${name}">${value}</item>`)
  return text.slice(0, start) + own.join('') + others + text.slice(end)
}
