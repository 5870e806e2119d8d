import { api } from '@/api'
import type { Code } from '@/api/codes/code'
import { pieceFates, pieceKinds } from '@/api/codes/inspection'
import { about, type Rule } from '@/controls/forms/check'
import { storedFiles, type Tile } from '@/controls/media/tiles'
import { listIn } from '@/runtime/text/lists'
import { dateText, isFilled, type Value } from '@/runtime/text/values'

export type Kind = Code<typeof pieceKinds>
export const kindNames = { [pieceKinds.furniture]: '家具', [pieceKinds.appliance]: '家电' } as const

/** A piece as the server keeps it. */
export interface FurnitureRow {
  id: number
  name: string | null
  brand: string | null
  count: Value
  isRetention: Code<typeof pieceFates> | null
  getTime: string | null
  /** JSON text of the ids of its photos. */
  url: string | null
  /** Those photos, in the same order. */
  furnitureUrls: { url: string | null }[] | null
  creatTime: string | null
}

export const loadFurniture = async (houseId: string, type: Kind): Promise<FurnitureRow[]> =>
  (await api.getFurnitureList({ houseId, type, needCityId: true })).data ?? []

/** A piece as it is edited. */
export interface Piece {
  id: number | ''
  name: string
  brand: string
  count: string
  /** "" until it is chosen. */
  isRetention: Code<typeof pieceFates> | ''
  getTime: string
  photos: Tile[]
  /** Ids of photos that the server gave no address for: they can't be shown, and must not get lost. */
  unseenPhotos: number[]
}

export const newPiece = (): Piece => ({
  id: '',
  name: '',
  brand: '',
  count: '',
  isRetention: '',
  getTime: '',
  photos: [],
  unseenPhotos: [],
})

export function pieceOf({ id, name, brand, count, isRetention, getTime, url, furnitureUrls }: FurnitureRow): Piece {
  const photos = listIn<number>(url).map((photoId, index) => ({ id: photoId, url: furnitureUrls?.[index]?.url ?? '' }))
  return {
    id,
    name: name ?? '',
    brand: brand ?? '',
    count: String(count ?? ''),
    isRetention: isRetention ?? '',
    getTime: getTime ?? '',
    photos: photos.filter((photo) => photo.url),
    unseenPhotos: photos.filter((photo) => !photo.url).map((photo) => photo.id),
  }
}

export const monthText = (getTime: string | null): string => dateText(getTime, 'YYYY-MM')

const isBegun = ({ id, name, brand, count, isRetention, getTime, photos }: Piece) =>
  [id, name, brand, count, isRetention, getTime].some(isFilled) || photos.length > 0

/** When the list is complete: only the first row decides. */
export function firstPieceRules([first = newPiece()]: Piece[], kind: Kind): Rule[] {
  const { name, brand, count, getTime } = first
  if (!isBegun(first)) return [about('name0', `请填写${kindNames[kind]}，没有${kindNames[kind]}可点上方步骤跳过`)]
  const piece = name.trim() || kindNames[kind]
  return [
    about('name0', isFilled(name) || `请填写${kindNames[kind]}名称`),
    about('brand0', kind !== pieceKinds.appliance || isFilled(brand) || `请填写${piece}的品牌`),
    about('count0', Number(count) > 0 || `请填写${piece}的数量`),
    about('getTime0', getTime !== '' || `请选择${piece}的购入时间`),
  ]
}

/** A further row that was begun is not dropped in silence. */
export const laterPieceRules = (pieces: Piece[], kind: Kind): Rule[] =>
  pieces.flatMap((piece, index) =>
    index && isBegun(piece)
      ? [
          about(`name${index}`, isFilled(piece.name) || `请填写第${index + 1}件${kindNames[kind]}的名称`),
          about(`count${index}`, piece.count !== '' || `请填写${piece.name.trim() || kindNames[kind]}的数量`),
        ]
      : [],
  )

/** What nobody has said is taken to stay. The form shows it from then on, as the server does. */
export function settleFates(pieces: Piece[]): void {
  for (const piece of pieces) if (isBegun(piece) && piece.isRetention === '') piece.isRetention = pieceFates.stays
}

export const sentPieces = (pieces: Piece[], houseId: string, type: Kind) =>
  pieces.filter(isBegun).map(({ id, name, brand, count, isRetention, getTime, photos, unseenPhotos }) => ({
    houseId,
    type,
    name,
    brand,
    count,
    url: JSON.stringify([...storedFiles(photos).map((photo) => photo.id), ...unseenPhotos]),
    getTime,
    isRetention,
    id,
  }))

/** "2023-05-12 至 05-20": from when the first row was entered to when the last one was. */
export function entryPeriod(rows: FurnitureRow[]): string {
  const [from, to] = [dateText(rows[0]?.creatTime), dateText(rows.at(-1)?.creatTime, 'MM-DD')]
  return from && to ? `${from} 至 ${to}` : from || to
}
