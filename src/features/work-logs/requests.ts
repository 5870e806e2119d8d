declare module '@/api/requests' {
  interface Requests {
    addTodoLog: 'employeeTodoLog'
    changeTodoLogStatus: 'actualId' | 'logStatus'
    delTodoLog: 'deleteHistory' | 'logIds' | 'status'
    hangOutTask: 'employeeTodoLogTaskDetails'
    joinTodoLogSure: 'actualId' | 'joinStatus' | 'rejectReason'
    updateTask: 'employeeTodoLog' | 'employeeTodoLogTaskDetailList'
  }
}

export {}
