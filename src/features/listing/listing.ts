import type { HouseListRow } from '@/features/house-lists'

/** One listing, as its detail operations answer it. */
export interface HouseListing extends HouseListRow {
  address: string | null
  roomNo: string | null
  tradeStatus: string | null
  purpose: string | null
  architectureDate: string | number | null
  elevator: number | null
  dealType: string | null
  comment: string | null
  houseScore: number | null
  employeeAvatar: string | null
  employeePhone: string | null
  employeeDept: string | null
}

/** A picture of a listing, or a video with its still. */
export interface HousePicture {
  photoUrl: string | null
  videoUrl?: string | null
  subCategoryCnName: string | null
}

/** What an agent tells a customer about a listing; nothing is said of what isn't known. */
export function factsOf(listing: HouseListing): [name: string, value: string][] {
  const facts: [string, string | number | null][] = [
    ['朝向', listing.direction],
    ['装修', listing.decoration],
    ['用途', listing.purpose],
    ['电梯', listing.elevator ? '有' : '无'],
    ['建成年代', listing.architectureDate && `${listing.architectureDate}年`],
    ['交易权属', listing.dealType],
    ['状态', listing.tradeStatus],
    ['录入时间', listing.createdTime],
  ]
  return facts.flatMap(([name, value]) => (value ? [[name, String(value)]] : []))
}
