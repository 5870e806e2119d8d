/*
 * Loads the two kinds of visits to a house, viewings with customers and visits without, and brings
 * both into the common shape `Look`, so that one display can serve them. The server names the same
 * things differently in each reply, and the two loaders do the renaming. Missing lists become
 * empty ones and a missing time becomes "", while names, comments and photos may stay null.
 */
import { api } from '@/api'
import type { PageQuery } from '@/controls/lists/load'
import type { Value } from '@/runtime/text/values'

type Text = string | null

/** A follow-up that was written on a viewing. */
interface TakeLookFollow {
  id: number
  content: Text
  createTime: Text
}

export interface HouseTakeLookRow {
  takeLookId: number
  avatar: Text
  employeeName: Text
  lookDate: Text
  remark: Text
  images: Text[] | null
  accompanyName: Text
  follow: TakeLookFollow[] | null
}

export interface HouseEmptyLookRow {
  emptyLookEmp: Text
  emptyLookEmpUrl: Text
  createTime: Text
  evaluate: Text
  file: Text[] | null
  accompanyWatchEmp: Text
  accompanyWatchEmpUrl: Text
}

/** Customers whom an agent brought to an open day. */
export interface VisitorGroup {
  id: number
  headSculpture: Text
  name: Text
  lookTime: Text
  evaluate: Text
  url: { url: Text; type: number | null }[] | null
}

/** A time that an agent was in the house, with a customer or without. */
export interface Look {
  name: Text
  photo: Text
  time: string
  comment: Text
  pictures: string[]
  companion: Text
  companionPhoto?: Text
}

/**
 * Adds to a `Look` the follow-ups and the id of the viewing they belong to; visits without
 * customers have neither.
 */
type Viewing = Look & { takeLookId: number; follows: TakeLookFollow[] }

/**
 * Drops null and empty addresses, as an empty array adds nothing to a `flatMap`: ["a.jpg", null,
 * ""] gives ["a.jpg"]. A null list gives [].
 */
const picturesIn = (addresses: Text[] | null) => addresses?.flatMap((address) => address || []) ?? []

/**
 * `houseId` is spread in after the page, so it wins over a field of that name. A reply without
 * data or without a list counts as an empty page.
 */
export async function loadViewings(houseId: Value, page: PageQuery): Promise<Viewing[]> {
  const { data } = await api.getHouseTakeLookList({ ...page, houseId })
  return (data?.list ?? []).map((row) => ({
    name: row.employeeName,
    photo: row.avatar,
    time: row.lookDate ?? '',
    comment: row.remark,
    pictures: picturesIn(row.images),
    companion: row.accompanyName,
    companionPhoto: row.images?.[0],
    takeLookId: row.takeLookId,
    follows: row.follow ?? [],
  }))
}

export async function loadEmptyLooks(houseId: Value, page: PageQuery): Promise<Look[]> {
  const { data } = await api.houseEmptyLookList({ ...page, houseId })
  return (data?.list ?? []).map((row) => ({
    name: row.emptyLookEmp,
    photo: row.emptyLookEmpUrl,
    time: row.createTime ?? '',
    comment: row.evaluate,
    pictures: picturesIn(row.file),
    companion: row.accompanyWatchEmp,
    companionPhoto: row.accompanyWatchEmpUrl,
  }))
}
