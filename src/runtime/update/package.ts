import { FileOpener } from '@capacitor-community/file-opener'
import { Capacitor, WebView } from '@capacitor/core'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { ed25519 } from '@noble/curves/ed25519.js'
import { unzipSync } from 'fflate'
import { sendHttp } from '@/runtime/network/http'
import { base64Of } from '@/runtime/text/base64'
import { settings } from '@/settings'
import { isNewer, type AppUpdate } from '.'
import { newScreens, noteTried } from './install'
import { screens } from './screens-folder'

/** Only the app can write there. */
const downloads = Directory.Cache

/** Downloads a package and installs it, provided that the maker has signed it. `progress` gets the share that is there. */
export async function install({ version, type, url, wgtUrl }: AppUpdate, progress: (share: number) => void): Promise<void> {
  const address = (type === newScreens ? wgtUrl : url) ?? ''
  if (!settings.updateKey) throw new Error('应用没有验证安装包的密钥')
  if (!address.startsWith('https://')) throw new Error('下载地址不安全')
  if (!/^[\d.]+$/.test(version) || !isNewer(version)) throw new Error('安装包不是新版本')

  const path = type === newScreens ? 'update.zip' : 'update.apk'
  const uri = await download(address, path, progress)
  const content = new Uint8Array(await (await fetch(Capacitor.convertFileSrc(uri))).arrayBuffer())
  const signature = await sendHttp({ url: `${address}.sig`, method: 'GET', headers: {} })
  const signed = isSigned(content, version, signature.text)
  // Only a whole app is installed from its file.
  if (!signed || type === newScreens) await Filesystem.deleteFile({ path, directory: downloads })
  if (!signed) throw new Error('安装包签名不符')
  await (type === newScreens ? startFrom(content, version) : openInstaller(uri))
}

/** A signature covers the version too, so that an old package can't pass for a new one. */
export function isSigned(content: Uint8Array, version: string, signature: string): boolean {
  const head = new TextEncoder().encode(`${version}\n`)
  const signed = new Uint8Array(head.length + content.length)
  signed.set(head)
  signed.set(content, head.length)
  try {
    return ed25519.verify(bytesOf(signature.trim()), signed, bytesOf(settings.updateKey))
  } catch {
    return false
  }
}

/** Milliseconds that a server may stay silent. */
const patience = 30_000

/** Gives the place of the file. */
async function download(url: string, path: string, progress: (share: number) => void): Promise<string> {
  const listening = await Filesystem.addListener('progress', ({ bytes, contentLength }) => contentLength && progress(bytes / contentLength))
  try {
    await Filesystem.downloadFile({ url, path, directory: downloads, progress: true, connectTimeout: patience, readTimeout: patience })
  } finally {
    await listening.remove()
  }
  return (await Filesystem.getUri({ path, directory: downloads })).uri
}

/** Unpacks new screens and starts the app with them. It keeps them once they have started: see `keepScreens`. */
async function startFrom(content: Uint8Array, version: string): Promise<void> {
  const { folder, directory } = screens
  const root = `${folder}/${version}`
  for (const [name, bytes] of Object.entries(unzipSync(content))) {
    if (name.endsWith('/')) continue
    if (name.split('/').includes('..')) throw new Error('安装包内容有误')
    await Filesystem.writeFile({ path: `${root}/${name}`, directory, data: base64Of(bytes), recursive: true })
  }
  noteTried(version)
  const { uri } = await Filesystem.getUri({ path: root, directory })
  await WebView.setServerBasePath({ path: decodeURI(uri.replace('file://', '')) })
}

/** Android installs a whole app itself, and asks the user before. */
async function openInstaller(filePath: string): Promise<void> {
  await FileOpener.open({ filePath, contentType: 'application/vnd.android.package-archive' })
}

const bytesOf = (base64: string) => Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0))
