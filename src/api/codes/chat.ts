/** How much a notice of the office matters: `grade`. An important one has to be acknowledged. */
export const noticeGrades = { important: 1, plain: 2 } as const

/** With this `enterType`, an acknowledgement comes from the app. */
export const receivedInApp = 2

/** Whether a group makes no sound: `isNotifaction`. */
export const silences = { on: 1, off: 2 } as const

/** The stickers that everybody has: `type` of their list. */
export const sharedStickers = -1
