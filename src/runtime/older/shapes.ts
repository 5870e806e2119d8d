/**
 * `aspect-ratio` where it isn't known: such a web view leaves it out of its styles. They are read again with the shape in a
 * property of its own, and what has one gets its height from its width.
 */
const shaped = /([^{}]+)\{[^{}]*?aspect-ratio:([^;}]+)/g
const selectors: string[] = []
const found = new WeakSet<Element>()

const widths = new ResizeObserver((changed) => {
  for (const { target } of changed) {
    const [width, height = 1] = getComputedStyle(target).getPropertyValue('--shape').split('/').map(Number)
    const element = target as HTMLElement
    element.style.setProperty('--shape-height', width ? `${(element.offsetWidth * height) / width}px` : 'auto')
  }
})

function findShapes() {
  if (!selectors.length) return
  for (const element of document.querySelectorAll(selectors.join())) {
    if (found.has(element)) continue
    found.add(element)
    widths.observe(element)
  }
}

async function read(sheet: HTMLLinkElement) {
  const rules = [...(await (await fetch(sheet.href)).text()).matchAll(shaped)]
  if (!rules.length) return
  const style = document.createElement('style')
  style.textContent = rules.map(([, selector, shape]) => `${selector}{--shape:${shape};height:var(--shape-height)}`).join('')
  // Before its file, so that a height that stands there counts.
  sheet.before(style)
  selectors.push(...rules.map(([, selector]) => selector!))
  findShapes()
}

function look() {
  for (const sheet of document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')) {
    if (found.has(sheet)) continue
    found.add(sheet)
    void read(sheet).catch(() => {})
  }
  findShapes()
}

if (!CSS.supports('aspect-ratio', '1')) {
  look()
  new MutationObserver(look).observe(document.documentElement, { childList: true, subtree: true })
}
