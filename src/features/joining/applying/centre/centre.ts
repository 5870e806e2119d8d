import { mainCity } from '@/api/codes/places'
import type { Named } from '../lists'

export const branches = { existing: '租售中心已认证', new: '租售中心未认证' }

/** Where most centres are. */
export const usualCity: Named = { id: mainCity, name: '成都' }

export interface ChosenEstate {
  id: number
  /** The district, followed by the estate's name. */
  areaName: string
}

export const communityOf = (estates: ChosenEstate[]) => estates.map(({ id, areaName }) => `${id}-${areaName}`).join(',')
