import type { Loaded } from '@/controls/lists/load'

/** A figure of a reply: 0 where the reply lacks it, and undefined while there is no reply. */
export const answered = <Reply extends object, Field extends keyof Reply>(
  reply: Reply | null | undefined,
  field: Field,
): NonNullable<Reply[Field]> | 0 | undefined => (reply === undefined ? undefined : (reply?.[field] ?? 0))

/** A figure that loads by itself: "--" where that has failed. */
export const orDash = <T>({ data, error }: Loaded<T>): T | '--' | undefined => (data === undefined && error ? '--' : data)
