/*
 * Lists, for the pages of the estates, how each can be opened with parameters that fit the data of
 * the test server. An entry is one opening or an array of several, and an opening may name the
 * account to use and a function that builds the parameters. The helpers at the top look up an
 * estate, a store, a team or a group of buildings and are shared by many entries. They run when
 * the parameters are built and not on import, so they see the data as it is at that moment.
 */
import { applicationStates } from '@/api/codes/approvals'
import type { Code } from '@/api/codes/code'
import { careLayers, groupStates } from '@/api/codes/estates'
import { applications } from '../../../server/common/approvals/applications'
import { departments } from '../../../server/common/departments/organisation'
import { blocks } from '../../../server/features/estates/blocks/blocks'
import { estates, houseModelsOf, ridgepolePlates } from '../../../server/features/estates/estates'
import type { Openings } from '../../../test/openings'

/**
 * The first estate stands for any estate, so the server data must hold at least one.
 */
const estate = () => estates.all()[0]!
/**
 * Pages disagree on the name of the parameter: some read id, others estateId. Using the wrong
 * helper would open a page without its estate.
 */
const byId = () => ({ id: estate().id })
const byEstateId = () => ({ estateId: estate().id })
/**
 * Found by its name, so renaming the store in the server data makes this throw.
 */
const store = () => departments.find(({ deptName }) => deptName === '锦江店')!.id
/**
 * Returns the whole department, since one page needs the name besides the id.
 */
const team = () => departments.find(({ deptName }) => deptName === '锦江一队')!
/**
 * Takes the first group in the given state. Without one the result is undefined, and reading its
 * id throws.
 */
const group = (status: Code<typeof groupStates>) => ridgepolePlates.find((one) => one.status === status)!

export default {
  '/pages/estateDictionary/estateManage/estateList': [{}, { params: () => ({ current: 1, swiperCurrent: 1 }) }],
  '/pages/estateDictionary/estateManage/estateEdit': { params: byId },
  '/pages/estateDictionary/estateManage/estateDetail': { params: byId },
  '/pages/estateDictionary/estateManage/pages/estateDetailNew': { params: byId },
  '/pages/estateDictionary/estateManage/pages/houseTypePreview': {
    // The room count comes from a house model of the same estate, so the preview has something to
    // show. The estate needs at least one model.
    params: () => ({ ...byEstateId(), houseModel: houseModelsOf(estate().id)[0]!.countF }),
  },
  '/pages/estateDictionary/estateManage/pages/detailManage': { params: byEstateId },
  '/pages/estateDictionary/estateManage/pages/estateModifyView': { params: byEstateId },
  '/pages/estateDictionary/estateManage/pages/picAndVideoManage': { params: byEstateId },

  '/pages/mapdetail/index': {
    // The map page is given position and title directly instead of an id to load them by.
    params: () => ({ latitude: estate().latitude, longitude: estate().longitude, title: estate().name, mapHeight: 500 }),
  },
  '/pages/cityAreaModular/cityAreaModular': {},
  '/pages/cityAreaModular/cityAreaInfo': { params: () => ({ id: blocks.all()[0]!.subAreaId }) },
  '/pages/rentSaleCenter/list': {},
  '/pages/rentSaleCenter/detail': { params: byId },
  '/pages/house/houseKeeper/index': {},

  '/pages/maintainPark/index': { as: '1002' },
  '/pages/estateMaintenanceNew/estateMaintenanceNew': [{ as: '1002' }, { as: '1002', params: () => ({ id: store() }) }],
  '/pages/estateMaintenanceNew/addSpecifyEstateView/addSpecifyEstateView': {
    as: '1002',
    // The layer has to match the id: a store's id goes with the store layer.
    params: () => ({ id: store(), layer: careLayers.store, pageSize: 20, searchName: '' }),
  },
  '/pages/estateMaintenanceNew/groupMaintenance/groupMaintenance': { as: '1002', params: () => ({ id: store(), groupId: team().id }) },
  '/pages/estateMaintenanceNew/teamPlateDeatail/teamPlateDeatail': {
    as: '1002',
    // Both values come from the same team, as the page gets its name passed along with the id.
    params: () => ({ id: team().id, deptName: team().deptName }),
  },
  '/pages/estateMaintenanceNew/changeMainHouseType/changeMainHouseType': {
    as: '1002',
    params: () => ({ ...byEstateId(), houseName: estate().name }),
  },

  '/pages/estateMaintenanceNew/specifyNewEstateView/specifyNewEstateView': [
    { as: '1002', params: () => ({ id: store() }) },
    { as: '1002', params: () => ({ id: store(), buildingId: group(groupStates.kept).id }) },
    { as: '1004', params: () => ({ buildingId: group(groupStates.kept).id, look: 2 }) },
  ],
  '/pages/specifyRealEstateManagement/specifyRealEstateManagement': { as: '1004' },
  '/pages/specifyRealEstateManagement/mySpecifyRealEstate/mySpecifyRealEstate': { as: '1004' },
  '/pages/specifyRealEstateManagement/specifyRealEstateApply/specifyRealEstateApply': {
    as: '1004',
    // The two lookups return the same group, because each takes the first one in that state.
    params: () => ({ id: group(groupStates.incomplete).id, ridgepoleArea: group(groupStates.incomplete).name }),
  },
  '/pages/specifyRealEstateManagement/specifyRealEstateApply/specifyRealEstateApplyDetail': {
    as: '1002',
    // The id belongs to the first application of the very type that is passed beside it, so the
    // two can't drift apart.
    params: () => ({
      id: applications.find(({ type }) => type === '组对盘审批')!.id,
      type: '组对盘审批',
      status: applicationStates.waiting,
    }),
  },
} satisfies Openings
