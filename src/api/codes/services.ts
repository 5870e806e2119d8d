/** How an item of the shop is obtained: its `outboundType`. That of a record is one of `outboundKinds`. */
export const supplyWays = { borrow: 1, receive: 2, buy: 4, link: 5 } as const

/** Why goods left the store: `outboundType` of a record, and `type` of the request for them. */
export const outboundKinds = { bought: 1, received: 2, borrowed: 3, ownUse: 4 } as const

/** Where such goods are: `status` of a record. */
export const outboundStates = { toCollect: 2, collected: 3, toReturn: 4, returned: 7 } as const

/** What is bought is ordered at once, or put into the cart first: `type` of `addOrder`. */
export const orderTypes = { atOnce: 1, intoCart: 2 } as const

/** What happens to rows of the cart: `type` of `modifyShoppingCart`. */
export const cartActions = { remove: 1, order: 2 } as const

/** Sold before it is in stock: `preSale`. */
export const preSale = 1

/** What a reader thinks of a rule or an answer: `type` or `flag`. */
export const opinions = { helpful: 1, notHelpful: 2 } as const

/** What came of an invitation: `plerInvitedState`. Only somebody new earns a reward. */
export const invitationStates = { unfinished: 0, rewarded: 1, hadAccount: 2, otherCity: 3 } as const
