import { request } from '@/api'

const posters = new Map<string, Promise<string>>()

/** The still of a film. It is asked for once: the row of a message is drawn anew each time it comes near the view. */
export function posterOf(url: string): Promise<string> {
  const known = posters.get(url)
  if (known) return known
  const asked = request.getPoster({ url }).then(({ data }) => data)
  posters.set(url, asked)
  asked.catch(() => posters.delete(url))
  return asked
}
