/** 成都, where whoever has no city works. */
export const mainCity = 35
/** 西昌 */
export const secondCity = 1
/** 总部, which counts as no city. */
export const headOffice = 54

/** What `getCityAreaByCityId` is asked for: `type`. */
export const districtsOnly = 2

/** With these, the two questions for a city's districts are answered with their sub-areas, too. */
export const pagedWithSubAreas = { type: 1 } as const
export const listedWithSubAreas = { type: 2, flag: 1 } as const
