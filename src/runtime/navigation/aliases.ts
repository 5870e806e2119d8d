/** Names that callers, menus and notices use and that have no screen of their own: they open the screen that is meant. */
export const aliases = {
  tuiChat: 'chatDetails',
  chatDetail: 'chatDetails',
  twitterAcrossTheCity: 'chatDetails',
  secondDetail: 'secondDetailNew',
  secondList: 'houseNew',
  searchHouse: 'newSecondHouseResourceSearch',
  customerDetail: 'customerDtail',
  customerSea: '/pages/index/customer1',
  meetingDetail: 'logsDetail',
  personalCenter: 'personCenter',
  // Goes when the personal centre is built: until then people find the settings there.
  personCenter: 'mine',
  toDo1: 'toDoList',
  audit: 'submitAccountList',
  avatarCutting: 'headImg',
  CardApply: 'MakeUpCard',
  estateMaintenance: 'estateMaintenanceNew',
  estateItemNew: 'estateMaintenanceNew',
  buildingList: 'secondList',
  customerList: '/pages/index/customer1',
}
