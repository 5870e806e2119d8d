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
