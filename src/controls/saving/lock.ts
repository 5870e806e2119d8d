/** Where the fields of the screen on top are: its sheets included, and tabs that may be seen only later. */
const areas = ['.fixed-content', '.scroller', '.sheet-content'].map((area) => `.host:not(.under) ${area}`).join()

/** Fields can't be changed while what they say is on its way. Whoever taps one sees why, by `show`. */
export function lockFields(show: () => void): () => void {
  const locked = [...document.querySelectorAll(areas)].map((area) => {
    const contents = ([...area.children] as HTMLElement[]).filter((content) => !content.inert)
    for (const content of contents) content.inert = true
    // On its way down: the tap that has begun the save may still be on its way up.
    area.addEventListener('click', show, true)
    return { area, contents }
  })
  return () => {
    for (const { area, contents } of locked.splice(0)) {
      for (const content of contents) content.inert = false
      area.removeEventListener('click', show, true)
    }
  }
}
