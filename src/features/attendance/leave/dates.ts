export type Dates = Record<'startTime' | 'endTime', string>

/**
 * The form's dates after one of them was picked, and what was wrong with the pick. A change of an `approved` leave moves
 * one end inwards: the other one goes back to where it was.
 */
export function afterPick(shown: Dates, end: keyof Dates, day: string, approved?: Dates): Dates & { fault?: string } {
  if (approved) {
    const bound = shown[end] || approved[end]
    if (end === 'startTime' ? day < bound : day > bound) return { ...approved, fault: '只能选择假期内的时间' }
  }
  const { startTime, endTime } = approved ?? shown
  const picked: Dates = { startTime, endTime, [end]: day }
  const reversed = picked.endTime !== '' && picked.endTime < picked.startTime
  return reversed ? { ...picked, [end]: '', fault: '开始时间必须小于结束' } : picked
}
