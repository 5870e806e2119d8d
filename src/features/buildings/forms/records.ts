import { shallowRef } from 'vue'
import { type Answering, callApi, type CatalogueName, type Data, Refusal } from '@/api'
import { uploadForReply } from '@/api/uploads'
import { sayFailure, type Failure } from '@/controls/lists/load'
import type { Tile } from '@/controls/media/tiles'
import type { SavedForm } from '@/controls/saving/edits'
import { sendNamed } from '@/controls/saving/send-once'
import { report } from '@/runtime/report'
import type { Value } from '@/runtime/text/values'
import { valuesOf, type FormFieldDefinition, type Values } from './rows/definition'

export interface StoredPhoto {
  id: number
  photoUrl: string | null
}

/** How one kind of record is read and written, by the newer forms and the older ones. */
export interface RecordKind {
  name: '栋座' | '单元' | '房号'
  read: Answering<Data | Data[] | null>
  save: CatalogueName
  /** Takes the record together with a photo. */
  savePath: string
  /** The fields by which the server knows it. */
  names: string[]
  readPhotos: Answering<StoredPhoto[] | null>
  removePhoto: CatalogueName
}

export const building: RecordKind = {
  name: '栋座',
  read: 'getDictionariesRidgepoleById',
  save: 'saveDictionariesRidgepole',
  savePath: 'second/ridge/saveDictionariesRidgepole',
  names: ['ridgepole'],
  readPhotos: 'getImages',
  removePhoto: 'removePhotoFile',
}
export const unit: RecordKind = {
  name: '单元',
  read: 'getUnitById',
  save: 'saveUnit',
  savePath: 'second/unit/saveUnit',
  names: ['ridgeId', 'unitNumber'],
  readPhotos: 'getUnitImagesById',
  removePhoto: 'removeUnitPhotoFile',
}
export const room: RecordKind = {
  name: '房号',
  read: 'getDictionariesHouseById',
  save: 'saveDictionariesHouse',
  savePath: 'second/dictionaries/saveDictionariesHouse',
  names: ['unitId', 'houseNumber', 'floorHeight'],
  readPhotos: 'getImagesById',
  removePhoto: 'removeDictionariesFile',
}

/** Throws when the record isn't there, after saying `failure`. A building comes in a list of one. */
async function readRecord(kind: RecordKind, id: string, failure?: Failure): Promise<Data> {
  try {
    const [record] = [(await callApi<Data | Data[] | null>(kind.read, { id })).data].flat()
    if (!record) throw new Refusal(`该${kind.name}不存在`, 404)
    return record
  } catch (error) {
    if (failure) sayFailure(failure, error)
    throw error
  }
}

/** The record that a form was opened for: `from` reads it anew, and answers its fields. A new one has none. */
export function storedRecord(kind: RecordKind, table: FormFieldDefinition[], id: string | undefined, failure?: Failure) {
  const record = shallowRef<Data>({})
  async function from(): Promise<Values | undefined> {
    if (!id) return undefined
    record.value = await readRecord(kind, id, failure)
    return valuesOf(table, record.value)
  }
  return { record, from }
}

/** The stored photo as a tile, if there is one. Without it the form can still be filled in, so a failure is only told. */
export async function readEvidence(kind: RecordKind, query: Data, failure: Failure): Promise<Tile[]> {
  try {
    const [photo] = (await callApi<StoredPhoto[] | null>(kind.readPhotos, query)).data ?? []
    return photo?.photoUrl ? [{ id: photo.id, url: photo.photoUrl }] : []
  } catch (error) {
    report(error)
    sayFailure(failure, error)
    return []
  }
}

/** Saves the record that a form was opened for, or a new one. A new photo goes in one request with it. */
export function savingRecord(kind: RecordKind, id: string | undefined, form: SavedForm) {
  const save = (fields: Data, photo?: File): Promise<unknown> =>
    photo ? uploadForReply(kind.savePath, photo, { form: fields }) : callApi(kind.save, fields)
  return id ? save : sendNamed(save, { form, name: (fields) => kind.names.map((field) => fields[field] as Value) })
}
