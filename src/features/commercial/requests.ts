/**
 * Merges the parameter names of these requests into the shared interface; `checkShopByCode` takes
 * those of `sendCheckShop` and the code.
 */
declare module '@/api/requests' {
  interface Requests {
    addEmoji: 'url'
    checkShopByCode: Requests['sendCheckShop'] | 'verificationCode'
    grabPublicShop: 'id' | 'type'
    removeFollow: 'id'
    sendCheckShop: 'id' | 'phoneNumber' | 'type'
    topFollow: 'id'
    writeToFollow: 'content' | 'id' | 'type'
    writingRoomReview: 'employeeComment' | 'employeeTitle' | 'id' | 'type'
  }
}

export {}
