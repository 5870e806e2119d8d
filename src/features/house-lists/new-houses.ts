import { projectRoles } from '@/api/codes/new-houses'
import { open } from '@/runtime/navigation/stack'
import { fixedText, type Gaps } from '@/runtime/text/values'
import { settings } from '@/settings'

/** A developer's project, as the list answers it. */
export interface NewHouseRow {
  id: number
  name: string | null
  coverImageUrl: string | null
  /** 1 to 4 for A to D, 1000 for none */
  grade: number | null
  platformType: string | null
  status: string | null
  minSquare: number | null
  maxSquare: number | null
  houseModel: string | null
  /** 元 for a square metre */
  price: number | null
  buildTypeList: { buildType: string }[] | null
  areaId: number
  areaName: string | null
  secondAreaName: string | null
  /** 1 while it takes reports. */
  enable: number | null
  reportPhoneRule: string | null
}

export const gradeOf = ({ grade }: Gaps<Pick<NewHouseRow, 'grade'>>): string => ['', 'A级', 'B级', 'C级', 'D级'][grade ?? 0] ?? ''

export const squareOf = ({ minSquare, maxSquare }: Pick<NewHouseRow, 'minSquare' | 'maxSquare'>): string =>
  `${fixedText(minSquare || 0, 2)} - ${fixedText(maxSquare || 0, 2, '㎡')}`

/** "锦江区-东大路", or the one of them that there is. */
export const areaOf = (
  { areaName, secondAreaName }: Partial<Pick<NewHouseRow, 'areaName' | 'secondAreaName'>>,
  between: '-' | '/',
): string => [areaName, secondAreaName].filter(Boolean).join(between)

/** The detail shows cover and area at once, while it loads the rest. */
export function openProject(
  row: Pick<NewHouseRow, 'id'> & Partial<Pick<NewHouseRow, 'coverImageUrl' | 'areaName' | 'secondAreaName'>>,
): void {
  const coverImageUrl = row.coverImageUrl || `${settings.fileServer}static/imgError.png`
  open('newDetail', { newHouseId: row.id, coverImageUrl, area: areaOf(row, '/') })
}

/** Who answers the reports of a district: the last of its officers. */
export const reportManager = (people: { id: number; type: number }[]): number | undefined =>
  people.findLast(({ type }) => Number(type) === projectRoles.officer)?.id
