import type { HouseListRow } from './rows'

let tapped: HouseListRow | undefined

export function noteTapped(row: HouseListRow): void {
  tapped = row
}

/** The row that has just led to a listing, so that its screen has something to show while it loads. It is given once. */
export function takeTapped(houseId: number): HouseListRow | undefined {
  const row = tapped
  tapped = undefined
  return row?.id === houseId ? row : undefined
}
