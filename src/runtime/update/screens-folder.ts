import { WebView } from '@capacitor/core'
import { Directory, Filesystem } from '@capacitor/filesystem'

/** Where new screens lie, in a folder for each version. Only the app can write there; iOS starts the web view from no other. */
export const screens = { folder: 'ionic_built_snapshots', directory: Directory.LibraryNoCloud }

/**
 * To be called once the app has started. If it did so with new screens, it starts with them from now on, and older ones go.
 * With screens that don't start, the next start is one with the last that did.
 */
export async function keepScreens(): Promise<void> {
  const { path } = await WebView.getServerBasePath()
  // Android ends the path of a folder with "/".
  const version = path.split(`/${screens.folder}/`)[1]?.replace('/', '')
  if (!version) return
  await WebView.persistServerBasePath()
  const { files } = await Filesystem.readdir({ path: screens.folder, directory: screens.directory })
  for (const { name } of files)
    if (name !== version) await Filesystem.rmdir({ path: `${screens.folder}/${name}`, directory: screens.directory, recursive: true })
}
