/*
 * Adds to `Replies` what the server answers to the requests of the controls, keyed by the name of
 * the request. The shapes come from the modules that use them, so a picker and its reply can't
 * drift apart unnoticed. Except for `updateRecognizeEstateCertification`, a reply can be null as a
 * whole, and many lists inside can be null too, which is why callers read them with `?.`.
 */
import type { PickerOption } from 'vant'
import type { ParameterValue } from '@/store/profile'
import type { CityDepartment, TopDepartment } from './figures/department'
import type { EstateChoice } from './pickers/estates'
import type { HouseChoice } from './pickers/houses/houses'
import type { EmployeeChoice, Referee } from './pickers/people/employees'
import type { Region } from './pickers/places/city'
import type { Below } from './pickers/places/place'
import type { PayingCompany } from './pickers/SelectAccount.vue'
import type { Around } from './places/sources'
import type { ApplyProcessStep } from './reviews/process'

/**
 * This merges with the existing interface only because the file is a module, which its imports
 * make it.
 */
declare module '@/api/replies' {
  interface Replies {
    getAllCity: Region[] | null
    getEmployeeForSelect: { list: EmployeeChoice[] | null } | null
    getEmployeeNew: { list: EmployeeChoice[] | null } | null
    getParameterByCode1: ParameterValue[] | null
    getProcessStepByTypeToApply: ApplyProcessStep[] | null
    /** The buildings of an estate. */
    getRidgepoleByEstateIdForSelect: { list: { value: number; label: string | null }[] | null } | null
    getAllCityAndAreaForSelect: PickerOption[] | null
    getDepartmentCity: CityDepartment[] | null
    getEmployeeForReferee: Referee[] | null
    getEstateByReportId: EstateChoice[] | null
    getHouseForSelectNew: HouseChoice[] | null
    /**
     * One request serves units, floors and rooms: each step reads its own list of the reply.
     */
    getHouseMessage: Below | null
    getNewHouseAround: Around | null
    getTopDepartment: TopDepartment | null
    updateRecognizeEstateCertification: number
    getCityAreaByCityId: { id: number; areaName: string | null; disabled?: boolean | null }[] | null
    getStoreInfoByCityId: { id: number; deptName: string | null }[] | null
    getAllAreaByCityForSelect: PickerOption[] | null
    selectEstateByCity: EstateChoice[] | null
    getCompanyAndAccountList: { list: PayingCompany[] | null } | null
  }
}
