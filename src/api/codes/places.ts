/** 成都, where whoever has no city works. */
export const mainCity = 35
/** 西昌 */
export const secondCity = 1
/** 总部, which counts as no city. */
export const headOffice = 54

/** What `getCityAreaByCityId` is asked for: `type`. */
export const districtsOnly = 2
