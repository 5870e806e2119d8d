/** Gives the iOS project what the app needs of a phone, and what the App Store asks for. */
import { existsSync, writeFileSync } from 'node:fs'
import { change, put, version } from './edit.mjs'
import { drawIos } from './pictures.mjs'

const app = 'ios/App/App'

const location = '用于考勤、带看与签到'
const reasons = {
  NSCameraUsageDescription: '用于考勤、带看与房源拍照',
  NSContactsUsageDescription: '用于从通讯录导入客户',
  NSLocationAlwaysAndWhenInUseUsageDescription: location,
  NSLocationWhenInUseUsageDescription: location,
  NSMicrophoneUsageDescription: '用于发送语音消息',
  NSPhotoLibraryAddUsageDescription: '用于保存房源图片与海报',
  NSPhotoLibraryUsageDescription: '用于上传房源图片与凭证',
}
/** Keys of the app's property list. The phone's own sheets speak the language that the app names. */
const properties = {
  ...Object.fromEntries(Object.entries(reasons).map(([key, why]) => [key, `<string>${why}</string>`])),
  CFBundleDevelopmentRegion: '<string>zh_CN</string>',
  CFBundleLocalizations: '<array>\n\t\t<string>zh-Hans</string>\n\t</array>',
  LSSupportsOpeningDocumentsInPlace: '<false/>',
  UIUserInterfaceStyle: '<string>Light</string>',
}
const documents = `	<key>CFBundleDocumentTypes</key>
	<array>
		<dict>
			<key>CFBundleTypeName</key>
			<string>Document</string>
			<key>LSHandlerRank</key>
			<string>Alternate</string>
			<key>LSItemContentTypes</key>
			<array><string>public.data</string></array>
		</dict>
	</array>
`

/** Apps that are built with Xcode 27 start only by scenes. */
const scenes = `	<key>UIApplicationSceneManifest</key>
	<dict>
		<key>UIApplicationSupportsMultipleScenes</key>
		<false/>
		<key>UISceneConfigurations</key>
		<dict>
			<key>UIWindowSceneSessionRoleApplication</key>
			<array>
				<dict>
					<key>UISceneConfigurationName</key>
					<string>Default Configuration</string>
					<key>UISceneDelegateClassName</key>
					<string>$(PRODUCT_MODULE_NAME).SceneDelegate</string>
					<key>UISceneStoryboardFile</key>
					<string>Main</string>
				</dict>
			</array>
		</dict>
	</dict>
`

/** Why the plugins use what Apple wants explained: they keep settings, and read when files were changed. */
const used = { UserDefaults: 'CA92.1', FileTimestamp: 'C617.1' }
const privacy = list(`	<key>NSPrivacyAccessedAPITypes</key>
	<array>
${Object.entries(used)
  .map(
    ([what, why]) => `		<dict>
			<key>NSPrivacyAccessedAPIType</key>
			<string>NSPrivacyAccessedAPICategory${what}</string>
			<key>NSPrivacyAccessedAPITypeReasons</key>
			<array><string>${why}</string></array>
		</dict>`,
  )
  .join('\n')}
	</array>
`)

const pushEntitlement = `	<key>aps-environment</key>
	<string>development</string>
`

/** Hands the plugin what the phone says of its registration for pushes. */
const pushes = `    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }

`

/**
 * Stands at the end of the one file that the project surely compiles. Capacitor takes what pages send to its plugins from every
 * frame; a foreign page in one could read the phone's files, or replace the app's code.
 */
const mainFrameOnly = `
class MainFrameOnly: NSObject, WKScriptMessageHandler {
    private let handler: WKScriptMessageHandler

    init(_ handler: WKScriptMessageHandler) {
        self.handler = handler
    }

    func userContentController(_ controller: WKUserContentController, didReceive message: WKScriptMessage) {
        if message.frameInfo.isMainFrame {
            handler.userContentController(controller, didReceive: message)
        }
    }
}

class AppViewController: CAPBridgeViewController {
    override func capacitorDidLoad() {
        guard let handler = webView?.navigationDelegate as? WebViewDelegationHandler else {
            fatalError("Capacitor has changed: its messages can't be guarded any more")
        }
        handler.contentController.removeScriptMessageHandler(forName: "bridge")
        handler.contentController.add(MainFrameOnly(handler), name: "bridge")
    }
}
`

/** Stands there, too. It hands on what other apps open with this one; Capacitor listens once its view is there. */
const sceneDelegate = `
class SceneDelegate: UIResponder, UIWindowSceneDelegate {
    var window: UIWindow?

    func scene(_ scene: UIScene, willConnectTo session: UISceneSession, options connectionOptions: UIScene.ConnectionOptions) {
        window?.rootViewController?.loadViewIfNeeded()
        self.scene(scene, openURLContexts: connectionOptions.urlContexts)
    }

    func scene(_ scene: UIScene, openURLContexts contexts: Set<UIOpenURLContext>) {
        for context in contexts {
            _ = ApplicationDelegateProxy.shared.application(UIApplication.shared, open: context.url, options: [:])
        }
    }
}
`

export async function prepareIos() {
  change(`${app}/Info.plist`, information)
  change(`${app}/Base.lproj/Main.storyboard`, (text) =>
    text.replace(
      'customClass="CAPBridgeViewController" customModule="Capacitor"',
      'customClass="AppViewController" customModule="App" customModuleProvider="target"',
    ),
  )
  change(`${app}/AppDelegate.swift`, delegate)
  writeFileSync(`${app}/PrivacyInfo.xcprivacy`, privacy)
  // Xcode writes here, too, when somebody turns on another capability.
  const entitlements = `${app}/App.entitlements`
  if (!existsSync(entitlements)) writeFileSync(entitlements, list(''))
  change(entitlements, (text) => put(text, '</dict>', pushEntitlement))
  change('ios/App/App.xcodeproj/project.pbxproj', project)
  await drawIos(`${app}/Assets.xcassets`)
}

/** @param {string} text */
function delegate(text) {
  const own = put(text.split('\nclass MainFrameOnly')[0] ?? '', '}', pushes)
  const imports = own.includes('import WebKit') ? own : own.replace('import Capacitor\n', '$&import WebKit\n')
  return imports + mainFrameOnly + sceneDelegate
}

/** @param {string} text */
function information(text) {
  let edited = text.replace(/\s*<string>UIInterfaceOrientation(Landscape\w+|PortraitUpsideDown)<\/string>/g, '')
  for (const [key, value] of Object.entries(properties)) {
    const part = `	<key>${key}</key>\n	${value}\n`
    edited = put(edited, '</dict>', part, new RegExp(`\\s*<key>${key}</key>\\s*<(\\w+)>[^<]*</\\1>(?=\\n)`))
  }
  if (!edited.includes('CFBundleDocumentTypes')) edited = put(edited, '</dict>', documents)
  return put(edited, '</dict>', scenes)
}

/** @param {string} text */
function project(text) {
  let edited = text
    .replace(/MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${version.name};`)
    .replace(/CURRENT_PROJECT_VERSION = .*;/g, `CURRENT_PROJECT_VERSION = ${version.code};`)
    // What stands on an iPad of its own has to turn with it.
    .replace(/TARGETED_DEVICE_FAMILY = .*;/g, 'TARGETED_DEVICE_FAMILY = 1;')
  if (!edited.includes('CODE_SIGN_ENTITLEMENTS'))
    edited = edited.replace(/^(\s*)INFOPLIST_FILE = /gm, '$1CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n$&')
  // It goes into the app as config.xml does, under numbers of its own.
  if (!edited.includes('PrivacyInfo'))
    edited = edited.replace(
      /^.*config\.xml.*\n/gm,
      (line) => line + line.replaceAll('config.xml', 'PrivacyInfo.xcprivacy').replaceAll('30F8', '30F9'),
    )
  return edited
}

/** A property list. @param {string} entries */
function list(entries) {
  return `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
<dict>
${entries}</dict>
</plist>
`
}
