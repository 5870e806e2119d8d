declare module '@/api/requests' {
  interface Requests {
    changeAgent: 'beforType' | 'changeAgent' | 'deptId' | 'nowType' | 'star'
    changeAgentPassword: 'afterPassword' | 'beforePassword'
    generateApprovalForm: 'directorId' | 'employeeIds' | 'newDeptId' | 'oldDeptId' | 'processId'
  }
}

export {}
