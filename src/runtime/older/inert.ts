/** The style beside this keeps fingers off; here, what is inert is no longer read out. */
if (!('inert' in HTMLElement.prototype))
  Object.defineProperty(HTMLElement.prototype, 'inert', {
    get(this: HTMLElement) {
      return this.hasAttribute('inert')
    },
    set(this: HTMLElement, inert: boolean) {
      this.toggleAttribute('inert', inert)
      if (inert) this.setAttribute('aria-hidden', 'true')
      else this.removeAttribute('aria-hidden')
    },
  })
