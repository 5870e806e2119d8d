/** The digits of a typed or pasted number, eleven at most; a country code in front is left out. */
export const digitsOf = (typed: string): string =>
  typed
    .replace(/^\s*(\+|00)86/, '')
    .replace(/\D/g, '')
    .slice(0, 11)

/** "138-0000-1005", as far as it goes. */
export const groupPhone = (digits: string): string => [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7)].filter(Boolean).join('-')
