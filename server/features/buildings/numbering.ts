import { refuse } from '../../core'
import { limits } from '../../limits'

export const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)

export function withinBatch(count: number, kind: keyof typeof limits.batch): void {
  if (count > limits.batch[kind]) refuse(`一次最多新增${limits.batch[kind]}个，请分批提交`)
}

/** The numbers or capital letters of a run of buildings. `type` 1 takes only the odd numbers, 2 the even ones. */
export function buildingNumbers(start: string, end: string, type: number): string[] {
  const letters = [start, end].every((one) => /^[A-Z]$/.test(one))
  if (!letters && ![start, end].every((one) => /^\d{1,6}$/.test(one))) refuse('请输入正确编号')
  const [from, to] = letters ? [start.charCodeAt(0), end.charCodeAt(0)] : [Number(start), Number(end)]
  if (from > to) refuse('开始编号不能大于结束编号')
  if (letters) return range(from, to).map((code) => String.fromCharCode(code))
  const numbers = range(from, to).filter((number) => !type || number % 2 === type % 2)
  if (!numbers.length) refuse('该范围内没有符合的编号')
  withinBatch(numbers.length, 'buildings')
  return numbers.map(String)
}

interface RoomPlan {
  start: number
  end: number
  houseCount: number
  /** 1 and 4 begin anew on each floor; 2 counts through the unit; 3 counts through it behind the floor's number. */
  generateType: number
}

/** The rooms of one unit. Counting through begins at the first floor, so a later batch of higher floors goes on from it. */
export function roomNumbers({ start, end, houseCount, generateType }: RoomPlan): { floorHeight: number; houseNumber: number }[] {
  const floors = range(start, end).filter((floor) => floor !== 0)
  return floors.flatMap((floorHeight) =>
    range(1, houseCount).map((onFloor) => {
      const inUnit = (Math.abs(floorHeight) - 1) * houseCount + onFloor
      const afterFloor = Number(floorHeight + String(generateType === 3 ? inUnit : onFloor).padStart(2, '0'))
      return { floorHeight, houseNumber: generateType === 2 ? Math.sign(floorHeight) * inUnit : afterFloor }
    }),
  )
}
