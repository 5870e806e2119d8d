import { escaped } from '@/runtime/network/escaped'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { settings } from '@/settings'
import { copy } from './clipboard'
import { onPhone } from './platform'
import { fileOf, putOnPhone, saveInBrowser } from './transfer'

/** Android's sheet would be called "Share". */
const dialogTitle = '分享'

interface Shared {
  title: string
  text?: string
  url: string
}

/**
 * Hands a link to another app, by the phone's own sheet, where the user chooses a chat or his moments. A browser without
 * one copies the link. Like every share here it tells the user when it fails, and answers whether an app took it.
 */
export async function share(what: Shared): Promise<boolean> {
  const { Share } = await import('@capacitor/share')
  if ((await Share.canShare()).value) return taken(Share.share({ ...what, url: escaped(what.url), dialogTitle }))
  await copy(what.url, '链接已复制')
  return false
}

interface FileWords {
  /** The file's own when missing. A missing ending is added. */
  name?: string | null
  title?: string
  text?: string
}

/** Hands a picture, video or document itself to another app. A browser that can't do so downloads it. */
export async function shareFile(source: string | Blob, { name, ...words }: FileWords = {}): Promise<boolean> {
  const uncover = mask()
  try {
    const file = await fileOf(source, name)
    if (!onPhone) return fromBrowser(file, words)
    const { Share } = await import('@capacitor/share')
    return taken(Share.share({ ...words, files: [await putOnPhone(file)], dialogTitle }))
  } catch {
    toast('分享失败')
    return false
  } finally {
    uncover()
  }
}

async function fromBrowser(file: File, words: Omit<FileWords, 'name'>): Promise<boolean> {
  const shared = { ...words, files: [file] }
  const save = () => {
    saveInBrowser(file)
    toast('文件已下载，可发送给好友')
  }
  // After a long download a browser has forgotten the tap, and refuses.
  if (navigator.canShare?.(shared)) return taken(navigator.share(shared), save)
  save()
  return false
}

export interface MiniProgramCard {
  title: string
  /** The page with its query: "mainPackage/new/newDetail?newHouseId=104". */
  path: string
  picture?: string | null
}

/** Shares a page of the mini program. The phone's sheet takes no cards, so it goes as a link to the card's web page. */
export function shareMiniProgram({ title, path, picture }: MiniProgramCard): Promise<boolean> {
  const page = new URL(settings.miniProgramPage)
  for (const [key, value] of Object.entries({ id: settings.miniProgramId, path, title, picture }))
    if (value) page.searchParams.set(key, value)
  return share({ title, url: page.href })
}

async function taken(sharing: Promise<unknown>, failed = () => toast('分享失败')): Promise<boolean> {
  try {
    await sharing
    return true
  } catch (error) {
    // Whoever closes the sheet again has shared nothing, and knows it.
    if (!/abort|cancel/i.test(String(error))) failed()
    return false
  }
}
