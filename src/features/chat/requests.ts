declare module '@/api/requests' {
  interface Requests {
    addGroupMembers: 'groupId' | 'imIds'
    createGroup: 'name'
    delEmoji: 'id'
    delGroup: 'groupId'
    delGroupIm: 'groupIds' | 'id'
    deleteGroupMembers: 'deleteIds' | 'groupId' | 'ownerId'
    deleteImRecord: 'groupId' | 'seq' | 'to'
    inFormRead: 'id'
    inFormReceive: 'enterType' | 'groupId' | 'id'
    removeLinkMan: 'toAccount' | 'type'
    updateGroup: 'groupId' | 'name'
    updateNoDisturbing: 'groupId' | 'isNotifaction'
  }
}

export {}
