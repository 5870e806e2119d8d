import { nextTick, onBeforeUnmount, onMounted, watch } from 'vue'
import { takeFocus } from '@/runtime/questions/focus'

/** What lies open over its screen, the topmost last. */
const open: Layer[] = []
let stilled: HTMLElement[] = []
let timer: ReturnType<typeof setTimeout> | undefined

interface Layer {
  box: HTMLElement
  /** Whether it lies over something that stands beside it, or beside what it stands in. */
  covers: (beside: Element) => boolean
}

/** Only the topmost takes fingers, keys and readers. */
function settle(): void {
  clearTimeout(timer)
  for (const element of stilled) element.inert = false
  stilled = []
  // Making things inert styles them anew, so that waits until the box has come in.
  if (open.length) timer = setTimeout(stillRest, 200)
}

function stillRest() {
  const { box, covers } = open.at(-1)!
  for (let at: HTMLElement | null = box; at && !at.matches('.host'); at = at.parentElement)
    for (const beside of at.parentElement?.children ?? [])
      if (beside !== at && beside instanceof HTMLElement && !beside.inert && covers(beside)) stilled.push(beside)
  for (const element of stilled) element.inert = true
}

/** While `isOpen`, what the box covers in its screen is inert. One that `takes` the focus gives it back in the end. */
export function useModal(
  isOpen: () => boolean,
  findBox: () => HTMLElement | null | undefined,
  { covers = (beside: Element) => !beside.matches('.van-overlay'), takes = true } = {},
): void {
  let before: Element | null = null
  let close: (() => void) | undefined

  function uncover() {
    close?.()
    close = undefined
  }
  function cover() {
    const box = findBox()
    if (!box) return
    const layer = { box, covers }
    open.push(layer)
    settle()
    const giveBack = takes ? takeFocus(box, before) : () => {}
    close = () => {
      open.splice(open.indexOf(layer), 1)
      settle()
      giveBack()
    }
  }
  // A field in the box may take the focus as soon as it is there.
  watch(isOpen, () => (before = document.activeElement), { immediate: true })
  async function follow(opens: boolean) {
    if (!opens) return uncover()
    // A box that was open before is hidden until the end of this update, and can't take the focus.
    await nextTick()
    if (isOpen() && !close) cover()
  }
  watch(isOpen, follow, { flush: 'post' })
  onMounted(() => isOpen() && cover())
  onBeforeUnmount(uncover)
}
