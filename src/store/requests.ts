/**
 * Merges each request's parameter names into `Requests`; `never` marks those that take none.
 */
declare module '@/api/requests' {
  interface Requests {
    getAllParameter: never
    getEmployeeByLoginAfter: 'deviceUuid'
    getEmployeeRoleAccessByType: 'routerPath' | 'type'
    getGroupPlateEmployeeRole: never
    recruitmentIncentiveRecord: never
  }
}

/**
 * Makes this a module, so that the declaration above extends `@/api/requests` instead of declaring
 * it anew.
 */
export {}
