import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'

/**
 * Draws an element as it is laid out, in sight or not, into one JPEG: `width` pixels wide, else as wide as it is. When
 * that fails it says so, and gives nothing.
 */
export async function takeSnapshot(element: HTMLElement, width = element.offsetWidth): Promise<File | undefined> {
  const uncover = mask('正在生成中')
  try {
    const [{ domToBlob }] = await Promise.all([import('modern-screenshot'), ...[...element.querySelectorAll('img')].map(loaded)])
    const own = getComputedStyle(element).backgroundColor
    // What is transparent would turn black.
    const backgroundColor = own === 'rgba(0, 0, 0, 0)' ? '#fff' : own
    const picture = await domToBlob(element, { type: 'image/jpeg', quality: 1, backgroundColor, scale: width / element.offsetWidth })
    return new File([picture], `${Date.now()}.jpeg`, { type: picture.type })
  } catch (error) {
    report(error)
    toast('图片生成失败，请重试')
  } finally {
    uncover()
  }
}

function loaded(picture: HTMLImageElement): Promise<void> {
  // What is out of sight may be waiting to be scrolled to.
  picture.loading = 'eager'
  return picture.decode()
}
