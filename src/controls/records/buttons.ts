/** For `v-bind`: what leads somewhere only now and then is a button only then. */
export const buttonIf = (leads: unknown) => (leads ? { role: 'button', tabindex: 0 } : {})

/** The same for the name of a card that has buttons of its own: it stands for all of the card, which has the class `opens`. */
export const openerIf = (leads: unknown) => (leads ? { ...buttonIf(leads), class: 'opener' } : {})
