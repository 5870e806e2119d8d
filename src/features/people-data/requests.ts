/**
 * Adds the calls about staff, attendance, points and teams to the shared `Requests` interface,
 * pairing the name of a call with a union of its parameter names. This is type information alone:
 * nothing here sends a request or checks a value at run time. Calls that take the same parameters
 * point at another member's union, so a change to that member reaches them too. Since interfaces
 * merge, a name declared here must not be declared elsewhere with a different union.
 */
declare module '@/api/requests' {
  interface Requests {
    acquireDeptAddNum: 'deptId' | 'deptType' | 'endTime' | 'startTime'
    employeeDataChangeRecord: Paging | 'deptId'
    employeeDataSearch: Paging | 'deptId' | 'searchText'
    employeeDataUnderTheCity: 'deptId' | 'deptType'
    employeeOperationData: 'endTime' | 'startTime'
    findFractionSituation: Paging | 'emId' | 'fractionId' | 'month' | 'name' | 'overTime' | 'startTime'
    findMessage: Paging | 'emId' | 'employeeId' | 'name'
    findTypeEmployeeData: Paging | 'deptId' | 'type'
    /**
     * Eight other members take their union from this one, so a parameter added or dropped here
     * changes the detail calls for customers, houses, tasks and recruitment as well.
     */
    getAgentFractionMessage: Paging | 'deptId' | 'endTime' | 'idx' | 'startTime' | 'title'
    getAgentWorkAttendRecord: 'emId' | 'endTime' | 'startTime'
    getCustomerByEmployee: 'endTime' | 'startTime'
    getCustomerDetailsByEmployee: Requests['getAgentFractionMessage']
    getCustomerFollowDetailsByEmployee: Requests['getAgentFractionMessage']
    getEmployeeReportNum: 'endTime' | 'startTime'
    getEmployeeReportNumDetails: Paging | 'deptId' | 'endTime' | 'flag' | 'idx' | 'startTime' | 'title'
    getFollowOperationDataDetail: Requests['getAgentFractionMessage']
    getFractionRecordByDate: Paging | 'employeeUuid' | 'endTime' | 'startTime'
    getFractionTotal: 'deptId' | 'deptName' | 'deptType' | 'type'
    getHouseOperationDataDetail: Requests['getAgentFractionMessage']
    getKeyEmployeeOperationDataDetail: Requests['getAgentFractionMessage']
    getTakeLookOperationDataDetail: Requests['getAgentFractionMessage']
    getTaskOperationDataDetail: Requests['getAgentFractionMessage']
    getTeam: Paging
    getTeamFractionRanking: 'startDate'
    getWorkAttendanceTotal: Paging | 'deptId' | 'deptName' | 'deptType' | 'endDate' | 'startDate' | 'type'
    /**
     * The parameter names are case-sensitive literals: `Timecurrent` with its capital is a
     * different key from `timecurrent`. Likewise `startDate` here and `startTime` in other calls
     * can't be exchanged.
     */
    getWorkAttendanceUnqualifiedAgent: Paging | 'deptId' | 'deptName' | 'endDate' | 'startDate' | 'Timecurrent' | 'type'
    /**
     * `never` is the empty union: this call has no parameter names.
     */
    judgeTeamFraction: never
    leagueEmployeeData: 'deptId' | 'deptType'
    personnelIncrementChart: 'deptId' | 'type'
    queryAttendanceData: 'deptId' | 'type'
    queryChildDeptInfo: 'deptId' | 'deptType'
    queryCustomerSourceData: 'deptId' | 'type'
    queryHousingData: 'deptId' | 'type'
    queryLeDonationData: 'deptId' | 'type'
    queryRecruitment: 'endTime' | 'startTime'
    queryRecruitmentRecord: Requests['getAgentFractionMessage']
    queryScoreInformation: Requests['getWorkAttendanceTotal']
    queryWorkPointData: 'deptId' | 'type'
    selectPersonalCommission: 'endTime' | 'startTime'
    selectPersonalCommissionDetails: Requests['getEmployeeReportNumDetails']
    setTeamExhibitionScore: 'teamExhibitionScore' | 'teamId'
    teamFractionMessage: 'deptId' | 'endDate' | 'startDate'
    unqualifiedAgent: Paging | 'deptId' | 'endTime' | 'idx' | 'startTime' | 'title' | 'type'
    workAttendanceTotalStatistics: 'deptId' | 'deptName' | 'deptType' | 'type'
  }
}

/**
 * Makes the file a module, so that `declare module` adds to the existing one instead of declaring
 * it anew.
 */
export {}
