import type { PageReply } from '@/controls/lists/load'
import type { Found } from '@/controls/places/sources'
import type { Plate, PlateRow } from './blocks/block'
import type { DeptInfo } from './care/place'
import type { CentreEstate } from './centre/centre'
import type { Estate, EstateDetail, EstatePicture } from './estate'
import type { RidgepolePlate } from './groups/group'
import type { ListedHouseType } from './house-types'

declare module '@/api/replies' {
  interface Replies {
    communityList: { name: string | null }[] | null
    getAroundOfPlate: { around: Found['places'] | null } | null
    getCityAreaSpecial: { list: { id: number; name: string | null }[] | null }
    getDeputyGeneralManager: { id: number; name: string | null; url: string | null } | null
    getEmployeeDeptInfo: DeptInfo
    getEstateById: Estate
    getEstateDetailInfoByEstateId: EstateDetail
    getHouseAllModelAndCount: { modelType: number[] | null; modelNum: number[] | null }
    getImagesByEstateId: EstatePicture[] | null
    getShopRidgepolePlate: PageReply<RidgepolePlate>
    plateInfo: Plate
    plateListCommon: PageReply<PlateRow>
    submitApplications: number
    getEstateInfo: CentreEstate
    getHouseModelByEstateId: ListedHouseType[] | null
    getApplicationsByEmployeeId: MaintenanceProposer[] | null
  }
}

export interface MaintenanceProposer {
  maintenanceProposerId: number
  areaId: number
  areaName: string | null
  state: number | null
  message: string | null
  createTime: string | null
}
