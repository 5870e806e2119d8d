/** Whether two values of a choice are the same one: the server sends numbers as texts now and then. */
export const isSame = (one: unknown, other: unknown): boolean => String(one) === String(other)
