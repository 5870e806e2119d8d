/*
 * Lists, saves and deletes the furniture that is recorded for a listing. A row that is sent goes
 * through `sentPiece`, which checks it and says whether it replaces a stored piece or is a new
 * one; `addFurniture` does the writing.
 */
import { pieceFates, pieceKinds } from '../../../src/api/codes/inspection'
import { sentPhotos } from '../../common/files/files'
import { answer, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { everFurnitureOf, furniture, furnitureOf, type Furniture } from './inspections'

const furnitureRow = ({ photos, ...piece }: Furniture) => ({
  ...piece,
  url: JSON.stringify(photos.map(({ id }) => id)),
  furnitureUrls: photos,
})

/**
 * Reads and checks one row without storing anything, which lets the caller check a whole list
 * first.
 */
function sentPiece(row: Call) {
  const houseId = askedListing(row).id
  const id = row.number('id')
  // No id, or 0, means a new piece. The id is looked up among the pieces of the asked listing, so
  // one that belongs to another listing is refused.
  const stored = id ? (furnitureOf(houseId).find((one) => one.id === id) ?? refuse('该记录不存在或已被删除')) : undefined
  const [name, count] = [row.need('name', '请填写名称'), Number(row.need('count', '请填写数量'))]
  const type = Object.values(pieceKinds).find((kind) => kind === row.number('type')) ?? refuse('类型不正确')
  // Refuses "1.5", "-1" and "two", which becomes NaN; a count of 0 passes.
  if (!Number.isInteger(count) || count < 0) refuse(`${name}的数量不正确`)
  // One that a colleague has deleted meanwhile comes in anew, with its photos.
  const known = (stored ? [stored] : everFurnitureOf(houseId)).flatMap((one) => one.photos)
  const photos = sentPhotos(row, row.listIn('url'), known)
  const facts = {
    brand: row.text('brand'),
    isRetention: row.number('isRetention') === pieceFates.takenAway ? pieceFates.takenAway : pieceFates.stays,
    getTime: row.text('getTime'),
  }
  return { stored, piece: { houseId, type, name, count, photos, ...facts } }
}

answer({
  getFurnitureList: (call) =>
    furnitureOf(askedListing(call).id)
      .filter(({ type }) => type === call.number('type'))
      .map(furnitureRow),

  /** All rows are read before any is written. */
  addFurniture(call) {
    // `map` runs through the whole list before the loop starts, so a refusal in the second row
    // also keeps the first from being stored.
    for (const { stored, piece } of call.records('furnitureList').map(sentPiece))
      if (stored) Object.assign(stored, piece)
      else furniture.add({ ...piece, creatTime: call.moment })
  },

  deleteFurniture(call) {
    const piece = furniture.get(call.number('id'))
    if (!piece || piece.gone) refuse('该记录不存在或已被删除')
    // The record is marked and not removed; a second deletion is refused by the check above.
    piece.gone = true
  },
})
