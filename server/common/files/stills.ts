import type { Context } from 'hono'
import { drawn } from '../../guards'
import { draw } from '../../pictures'

/** "?vframe/jpg/offset/1" behind the address of a video asks for a still of it. */
export const asksForStill = (context: Context): boolean => new URL(context.req.url).search.startsWith('?vframe/')

/** No video is decoded here: its still is a drawn room. */
export const stillOf = (context: Context, video: string): Response => context.body(draw('room', video, ''), 200, drawn)
