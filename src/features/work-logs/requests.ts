/**
 * Merges into Requests the field names that each work-log call takes, as a union of strings; never
 * marks a call without fields.
 */
declare module '@/api/requests' {
  interface Requests {
    addTodoLog: 'deptDtos' | 'employeeTodoLog' | 'employeeTodoLogParticipant'
    changeTodoLogStatus: 'actualId' | 'logStatus'
    delTodoLog: 'deleteHistory' | 'logIds' | 'status'
    getAllPost: 'searchName'
    getAllRole: never
    getAllTodoLog: 'endState' | 'logType' | 'meetingType' | 'start'
    getEmployeeMessage: 'employeeId'
    getLogApprover: 'actualId' | 'employeeId'
    getLogDepartmentDetail: never
    getPostInformation: 'deptId'
    getTodoLogById: 'actualId'
    hangOutTask: 'employeeTodoLogTaskDetails'
    joinTodoLogSure: 'actualId' | 'joinStatus' | 'rejectReason'
    meetingRecord: 'id'
    updateTask: 'employeeTodoLog' | 'employeeTodoLogTaskDetailList'
  }
}

/**
 * Makes this a module, without which the block above would declare '@/api/requests' instead of
 * extending it.
 */
export {}
