/** The codes of refusals that a screen tells apart: `responseCode`. */
export const refusals = {
  /** A decision counted; its message is a notice. */
  notice: 600,
  /** Of a promoter: its message is for the user. */
  notBound: 501,
  /** The number isn't that of an owner. */
  noOwner: 502,
} as const
