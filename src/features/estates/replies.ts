/*
 * Tells the compiler what the server answers to the requests about estates, by adding entries to
 * the shared Replies interface under the name of the request. Nothing here exists at run time: the
 * imports are types, and a wrong entry shows up as a type error or as a surprise in the data, not
 * as a failed check. Lists and many single fields admit null, so code that reads a reply has to
 * deal with it. The interfaces below describe rows that have no home elsewhere.
 */
import type { PageReply } from '@/controls/lists/load'
import type { Found } from '@/controls/places/sources'
import type { MaintenanceArea } from './areas/AreaCard.vue'
import type { Plate, PlateRow } from './blocks/block'
import type { DeptInfo } from './care/place'
import type { CentreEstate, Contact } from './centre/centre'
import type { Company } from './companies/companies'
import type { District } from './DistrictField.vue'
import type { Estate, EstateDetail, EstateFacts, EstateListRow, EstatePicture } from './estate'
import type { LinkedBuilding, RidgepolePlate } from './groups/group'
import type { ListedHouseType, PlannedType } from './house-types'

/**
 * Because the file has imports, this extends the existing module instead of declaring a new one.
 * Interfaces of the same name merge, so other features can add their own replies.
 */
declare module '@/api/replies' {
  interface Replies {
    // Estates
    getEstateByPage: PageReply<EstateListRow>
    /**
     * Has the same rows as the paged list above, so one list component can show either.
     */
    getEstateAllByEmployeeId: PageReply<EstateListRow>
    getEstateById: Estate
    getEstateDetailInfoByEstateId: EstateDetail
    getImagesByEstateId: EstatePicture[] | null
    /**
     * The answer as a whole and both lists inside it can be null, each independently of the
     * others.
     */
    getHouseAllModelAndCount: { modelType: number[] | null; modelNum: number[] | null } | null
    getHouseModelByEstateId: ListedHouseType[] | null
    communityList: { name: string | null }[] | null
    propertyList: Page<Company>
    developersList: Page<Company>
    /**
     * The saved company comes back with its id, the value that bodyOf in modify.ts sends for a
     * chosen company.
     */
    saveDeveloper: Company
    saveProperty: Company
    getAdministrativeDistrict: District[] | null

    // Who cares for them
    getDeptByCityNew: PageReply<{ id: number; deptName: string | null }>
    getEmployeeDeptInfo: DeptInfo
    getMaintainEstateByEmployeeId: PageReply<{ id: number; name: string | null }>
    /**
     * This reply and the next share one row type, so a change to MaintainEstateRow affects both.
     */
    getMaintainEstate: PageReply<MaintainEstateRow>
    getLeaderMaintainEstate: PageReply<MaintainEstateRow>
    getLeaderTeamPlate: EstateTeam[] | null
    getTeamPlate: TeamEstate[] | null

    // Groups of buildings
    getShopRidgepolePlate: PageReply<RidgepolePlate>
    getRidgepolePlateDetail: { id: number; name: string | null; children: LinkedBuilding[] | null }
    getAllRidgepoleListByDeptId: PageReply<EstateBuildings>
    getDeputyGeneralManager: { id: number; name: string | null; url: string | null } | null

    // Areas of estates, and their experts
    getAllMaintenanceArea: PageReply<MaintenanceArea>
    getMaintenanceAreaRidgepole: { ridgepoleId: number; estateName: string | null; ridgepole: string | null }[] | null
    getApplicationsByEmployeeId: MaintenanceProposer[] | null
    /** One of the `applyingAnswers`. */
    submitApplications: number

    // Blocks of the city
    getCityAreaSpecial: { list: { id: number; name: string | null }[] | null } | null
    /**
     * Rows for a list, while plateInfo below answers with the fuller type of a single block.
     */
    plateListCommon: PageReply<PlateRow>
    plateInfo: Plate
    getAroundOfPlate: { around: Found['places'] | null } | null

    // The rent and sale centre
    getEstateList: PageReply<EstateFacts & { url: string | null }>
    getEstateInfo: CentreEstate
    getVisitorList: PageReply<Contact & { visitingTime: string | null }>
  }
}

export interface MaintainEstateRow {
  id: number
  name: string | null
  /** Who cares for it at the layer that was asked for. */
  deptId: number | null
  /**
   * Null on its own account, so an id is no promise that there is a name to show.
   */
  deptName: string | null
}

/**
 * Not exported, as it is needed only for the reply above.
 */
interface EstateTeam {
  id: number
  deptName: string | null
  teamMainModel: string | null
  /** How many estates it cares for, and main house types it has. */
  relevanceEstate: number | null
  relevanceModel: number | null
}

/** An estate in the care of a team, with the team's main types there. */
export interface TeamEstate {
  id: number
  name: string | null
  newHouseId: number | null
  deptId: number
  teamMainModel: string | null
  houseModel: PlannedType[] | null
}

/**
 * There is no id here, so a list has nothing but the name, which may be null, to tell the entries
 * apart.
 */
export interface EstateBuildings {
  name: string | null
  children: LinkedBuilding[] | null
}

/**
 * Its maintenanceProposerId has the same name as the field that cancelApplication and
 * submitApplications take in requests.ts.
 */
export interface MaintenanceProposer {
  maintenanceProposerId: number
  areaId: number
  areaName: string | null
  state: number | null
  message: string | null
  createTime: string | null
}
