import { api } from '@/api'
import { store } from '@/store/fields'

/** A colleague as the server lists him to be chosen; there is more in the record. */
export interface EmployeeChoice {
  nickName?: string | null
  id: number
  name: string | null
  deptName?: string | null
  employeeNo?: string | null
  phoneNumber?: string | null
  photoUrl?: string | null
}

export type Referee = EmployeeChoice & { cellphone?: string | null }

/** The first colleagues in service, of any city, whose name or job number matches. */
export async function findEmployees(searchText: string, estateId: number | string = ''): Promise<EmployeeChoice[]> {
  const { data } = await api.getEmployeeForSelect({
    index: 1,
    pageSize: 20,
    status: '在职',
    searchText,
    needCityId: true,
    estateId,
    empId: store.id,
    deptId: store.profile.employeeDept,
  })
  return data?.list ?? []
}

/** The same without the user himself. */
export const findColleagues = async (searchText: string): Promise<EmployeeChoice[]> =>
  (await findEmployees(searchText)).filter(({ id }) => id !== store.employeeId)
