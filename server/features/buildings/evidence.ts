import type { FieldOf } from '../../../src/api/requests'
import { keepFile } from '../../common/files/files'
import { answer, refuse, table, type Call, type Row } from '../../core'
import { ridgepoles, rooms, units } from '../estates/estates'

/** The one photo that proves a building, a unit or a room. */
interface EvidencePhoto extends Row {
  /** The building, unit or room: their ids never meet. */
  recordId: number
  photoUrl: string
}

export const evidencePhotos = table<EvidencePhoto>('evidencePhotos', { from: 1_160_001 })
const photosOf = evidencePhotos.by((one) => one.recordId)

export const evidenceUrl = ({ id }: Row) => photosOf(id)[0]?.photoUrl ?? ''

export function dropEvidence({ id }: Row): void {
  for (const photo of photosOf(id)) evidencePhotos.remove(photo.id)
}

/** Writes a record, with the photo that came in the same request if there is one. A photo that is refused writes nothing. */
export function withEvidence(call: Call, write: () => Row): number {
  const photo = call.files.length ? keepFile(call) : undefined
  const record = write()
  if (photo) {
    dropEvidence(record)
    evidencePhotos.add({ recordId: record.id, photoUrl: photo.url })
  }
  return record.id
}

type Records = { get: (id: unknown) => Row | undefined }

const list = (records: Records) => (call: Call<FieldOf<'getImages'>>) =>
  records.get(call.number('id')) ? photosOf(call.number('id')).map(({ id, photoUrl }) => ({ id, photoUrl })) : []

const remove = (records: Records) => (call: Call) => {
  const photo = evidencePhotos.get(call.number('id'))
  dropEvidence(records.get(photo?.recordId) ?? refuse('该证据不存在'))
}

answer({
  getImages: list(ridgepoles),
  getUnitImagesById: list(units),
  getImagesById: list(rooms),
  removePhotoFile: remove(ridgepoles),
  removeUnitPhotoFile: remove(units),
  removeDictionariesFile: remove(rooms),
})
