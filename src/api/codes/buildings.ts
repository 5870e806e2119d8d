/** `houseModelId` of a room without a house type, and of a type that isn't saved yet. */
export const noHouseType = -1

/** Which rooms are looked for, by their owner: `type`. */
export const ownerFilters = { all: 0, known: 1, called: 2, notCalled: 3 } as const
/** The same by their listing: `houseType`. */
export const listingFilters = { all: 0, onMarket: 1, offMarket: 2 } as const

/** Whether a room is on the market: `putaway`. */
export const marketStates = { on: 1, off: 2 } as const
/** Whether somebody has called its owner: `call`. */
export const ownerCalls = { none: 1, some: 2 } as const

/**
 * How a batch numbers its rooms: `generateType`. `floors` and `floorsToo` begin anew on each floor; `unit` counts through
 * the unit; `unitBehindFloor` does so behind the floor's number.
 */
export const roomNumberings = { floors: 1, unit: 2, unitBehindFloor: 3, floorsToo: 4 } as const

/** Which numbers of a run of buildings are made: `type`. */
export const runNumbers = { all: 0, odd: 1, even: 2 } as const

/** `typeFlag` of a form that is opened to change a record. */
export const changing = 1

/** `ifRelation` of the house book, to see only rooms with a listing. */
export const withListing = 1
