import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { onPhone, platform } from './platform'
import { fileOf, putOnPhone, saveInBrowser } from './transfer'

interface Options {
  /** The file's own when missing. A missing ending is added. */
  name?: string | null
  /** A copy stays in this folder of Android's public downloads. On iOS the viewer offers to keep one. */
  folder?: string
  /** Text of the mask. */
  busy?: string
}

/**
 * Downloads a file under a mask, saves it and opens it with the phone's viewer for its kind; a browser puts it among its
 * downloads. Tells the user when that fails, and answers whether the file came.
 */
export async function downloadFile(source: string | Blob, { name, folder, busy = '下载中' }: Options = {}): Promise<boolean> {
  const uncover = mask(busy)
  try {
    const file = await fileOf(source, name)
    if (!onPhone) saveInBrowser(file)
    else {
      const place = await putOnPhone(file)
      if (folder && platform === 'android') await keepCopy(place, `Download/${folder}`, file.name).catch(report)
      void view(place)
    }
    return true
  } catch {
    toast('下载失败')
    return false
  } finally {
    uncover()
  }
}

async function keepCopy(from: string, path: string, name: string): Promise<void> {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const directory = Directory.ExternalStorage
  // This fails when the folder is there already.
  await Filesystem.mkdir({ path, directory, recursive: true }).catch(() => {})
  await Filesystem.copy({ from, to: `${path}/${name}`, toDirectory: directory })
}

/** Documents, tables, presentations, texts, archives and pictures. */
const viewable =
  /\.(pdf|ofd|doc[xm]?|wps|rtf|odt|pages|xls[xm]?|et|ods|numbers|csv|pptx?|ppsx?|dps|odp|key|txt|zip|rar|7z|jpe?g|png|gif|webp|bmp|hei[cf]|tiff?|svg)$/i

/** Android tells by the ending alone what to do with a file, and would install an app. */
async function view(filePath: string): Promise<void> {
  const failed = () => toast('没有可以打开该文件的应用')
  if (!viewable.test(filePath)) return failed()
  const { FileOpener } = await import('@capacitor-community/file-opener')
  await FileOpener.open({ filePath }).catch(failed)
}
