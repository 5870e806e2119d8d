import type { Slide } from '@/controls/media/slides'
import type { Fact } from '@/controls/records/facts'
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

export const slideOf = ({ photoUrl, videoUrl, subCategoryCnName }: HousePicture): Slide =>
  videoUrl ? { picture: photoUrl, kind: '视频', video: videoUrl } : { picture: photoUrl, kind: '图片', caption: subCategoryCnName }

/** What an agent tells a customer about a listing; nothing is said of what isn't known. */
export function factsOf(listing: HouseListing): Fact[] {
  const facts: Fact[] = [
    ['朝向', listing.direction],
    ['装修', listing.decoration],
    ['用途', listing.purpose],
    ['电梯', listing.elevator ? '有' : '无'],
    ['建成年代', listing.architectureDate && `${listing.architectureDate}年`],
    ['交易权属', listing.dealType],
    ['状态', listing.tradeStatus],
    ['录入时间', listing.createdTime, { wide: true }],
  ]
  return facts.filter(([, value]) => value)
}
