/** 成都, where whoever has no city works. */
export const mainCity = 35
