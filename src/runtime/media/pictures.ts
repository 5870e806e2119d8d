/**
 * A picture that doesn't load leaves its place empty, without the browser's sign for it, and is asked for again once the
 * network is back.
 */
export function watchPictures(): void {
  const mark = ({ type, target }: Event) => target instanceof HTMLImageElement && target.toggleAttribute('data-missing', type === 'error')
  // These events don't bubble.
  document.addEventListener('error', mark, true)
  document.addEventListener('load', mark, true)
  window.addEventListener('online', () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>('img[data-missing]')) picture.src = picture.getAttribute('src')!
  })
}

/**
 * Gives up the pictures that are still on their way: whatever is asked for next would wait behind them. The returned function
 * asks for them again.
 */
export function putOffPictures(within: Element): () => void {
  const putOff = new Map<HTMLImageElement, string>()
  for (const picture of within.querySelectorAll<HTMLImageElement>('img[src]')) {
    if (picture.complete) continue
    putOff.set(picture, picture.getAttribute('src')!)
    picture.removeAttribute('src')
  }
  return () => {
    // Some may show another one by now.
    for (const [picture, source] of putOff) if (!picture.hasAttribute('src')) picture.src = source
  }
}
