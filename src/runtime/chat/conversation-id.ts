export const isGroupChat = (conversationID: string): boolean => conversationID.startsWith('GROUP')

/** Whom a conversation is with: the chat id of the other one, or the group's id. */
export const partnerIdOf = (conversationID: string): string => conversationID.replace(/^(C2C|GROUP)/, '')
