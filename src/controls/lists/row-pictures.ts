/** Faster than this, in px per ms, a row has left the view before its picture could arrive. */
const flingSpeed = 2.5
/** A fling is over when the list hasn't moved that fast for so many ms. */
const calm = 80

const unloadedIn = (rows: Element) => [...rows.querySelectorAll('img')].filter((picture) => !picture.complete)

/** Spends the network, and the time between two frames, only on pictures that somebody will see. */
export function rowPictures() {
  const waiting = new Set<HTMLImageElement>()
  let last = { top: 0, time: 0 }
  let flinging: ReturnType<typeof setInterval> | undefined
  let wasFast = false

  function releaseIfCalm() {
    if (!wasFast) release()
    wasFast = false
  }

  function release() {
    clearInterval(flinging)
    flinging = undefined
    for (const picture of waiting) picture.style.translate = ''
    waiting.clear()
  }

  return {
    scrolledTo(top: number, time: number) {
      const speed = Math.abs(top - last.top) / (time - last.time)
      last = { top, time }
      if (speed < flingSpeed) return
      wasFast = true
      flinging ??= setInterval(releaseIfCalm, calm)
    },

    /** A lazy picture doesn't load while it is far from the view. Moving it there changes no layout, as hiding it would. */
    drawn(rows: Element) {
      if (!flinging) return
      for (const picture of unloadedIn(rows).filter(({ loading }) => loading === 'lazy')) {
        picture.style.translate = '-100000px'
        waiting.add(picture)
      }
    },

    /** A browser goes on loading the pictures of rows that are gone, and whatever is asked for next would wait behind them. */
    gone(rows: Element) {
      for (const picture of unloadedIn(rows)) if (!waiting.delete(picture)) picture.removeAttribute('src')
    },
  }
}
