import { joined, type Value } from '@/runtime/text/values'

/** A shift may have no times. */
export const shiftHours = (from: Value, to: Value, dash: string): string => joined([from, to], dash) || '不限'
