import { files, fileUrl } from '../../common/files/files'
import { Call, refuse } from '../../core'
import type { Photo } from './inspections'

/** The records of a list in a request, each to be read like a request of its own. */
export const sentRows = (call: Call, name: string): Call[] =>
  call.list<Record<string, unknown> | null>(name).map((row) => new Call({ ...row }, call.now, call.headers, call.who))

/** The photos behind the ids of a field: those that the record has already, or the caller's own uploads. */
export const sentPhotos = (call: Call, name: string, known: Photo[] = []): Photo[] =>
  call
    .list(name)
    .map(Number)
    .map(
      (id) =>
        known.find((one) => one.id === id) ??
        (files.get(id)?.employeeId === call.me.id ? { id, url: fileUrl(id) } : refuse('图片不存在，请重新上传')),
    )

/** The listing's code for a yes or a no. */
export const listingFact = (yes: boolean) => (yes ? 1 : -1)
