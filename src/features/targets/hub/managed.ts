import { departmentTypes } from '@/api/codes/people'

/** The departments whose targets the user sets: a team's month, a store's quarter, a city's year. */
type Managed = Record<'yue' | 'jidu' | 'niandu', number | ''>

export interface ManagedRow {
  deptType: number | null
  deptId: number
}

export function managedIn(rows: ManagedRow[] | null | undefined): Managed {
  const managed: Managed = { yue: '', jidu: '', niandu: '' }
  for (const { deptType, deptId } of rows ?? [])
    managed[deptType === departmentTypes.team ? 'yue' : deptType === departmentTypes.store ? 'jidu' : 'niandu'] = deptId
  return managed
}
