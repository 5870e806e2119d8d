import { api } from '@/api'
import { told, useLoad } from '@/controls/lists/load'
import { whole, type Occurrence } from './occurrence'

/** One date with its whole log; nothing where the server has none to show. */
export const useOccurrence = (actualId: string | undefined, options?: { fresh: boolean }) =>
  useLoad(async () => {
    const { data } = await told(api.getTodoLogById({ actualId }))
    return whole<Occurrence>(data && [data])[0]
  }, options)
