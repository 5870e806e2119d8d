/** What a file is: `type` of an upload, and of what somebody hands in of an open day or a visit in vain. */
export const fileTypes = { picture: 1, video: 3 } as const
