/**
 * Merges the chat's requests into the shared `Requests` interface, each with a union of the
 * parameter names that belong to it.
 */
declare module '@/api/requests' {
  interface Requests {
    addGroupMembers: 'groupId' | 'imIds'
    createGroup: 'name'
    delEmoji: 'id'
    delGroup: 'groupId'
    delGroupIm: 'groupIds' | 'id'
    deleteGroupMembers: 'deleteIds' | 'groupId' | 'ownerId'
    deleteImRecord: 'groupId' | 'seq' | 'to'
    getAllEmp: Paging | 'searchName'
    getImAccountIdByName: Paging | 'searchName'
    getImIdByEmployeePhone: 'cellPhone'
    getImInfoByEmIdOrUserId: 'emId' | 'userId'
    getMyEmoji: 'type'
    /**
     * `never` is the empty union: this request has no parameter names.
     */
    getNoDisturbing: never
    getUserSig: 'type'
    inFormRead: 'id'
    inFormReceive: 'enterType' | 'groupId' | 'id'
    isVRroom: 'roomId'
    linKing: never
    loginMessages: 'id'
    removeLinkMan: 'toAccount' | 'type'
    searchGroupMemberByName: Paging | 'groupId' | 'name'
    updateGroup: 'groupId' | 'name'
    updateNoDisturbing: 'groupId' | 'isNotifaction'
  }
}

/**
 * Makes the file a module; otherwise `declare module` would declare `@/api/requests` anew instead
 * of extending it.
 */
export {}
