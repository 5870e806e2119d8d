/**
 * States which parameters each operation of this feature takes, as unions of names merged into the
 * shared Requests interface. Operations that take the same parameters point to one entry by
 * indexed access, so a change there reaches all of them. The names of the period differ between
 * operations, startTime and endTime for some, startDate and endDate for others, and have to be
 * matched when a query is built.
 */
declare module '@/api/requests' {
  interface Requests {
    allHouseResourceOperationData: 'departmentId' | 'endTime' | 'startTime'
    allMaintenanceHouseResourceOperationData: 'departmentId' | 'endDate' | 'startDate'
    /**
     * The model for the five other detail lists of second-hand work. Their common shape is what
     * allows recordTabs to build one query for whichever of them a tab loads.
     */
    buildingDetailOperationData: Paging | 'departmentId' | 'endDate' | 'startDate'
    employeeCommentDetailOperationData: Requests['buildingDetailOperationData']
    getCharts: 'departmentId' | 'tab' | 'type'
    getCommissionChart: 'deptId' | 'type'
    getCompanyInfoByEmId: 'searchText'
    getCompanyPropertyProfit: 'companyId'
    /**
     * A breakdown needs a month as well, written like 2024-02, while the charts take the company
     * alone.
     */
    getCompanyPropertyProfitDetails: 'companyId' | 'mouthDate'
    /**
     * Nine other record lists borrow these parameters, so adding or removing a name here changes
     * what all of them accept.
     */
    getCompanyPropertyTypeDetails: Paging | 'companyId' | 'dealType' | 'describe' | 'endDate' | 'startDate'
    getCompanyRealProfit: 'companyId'
    getCompanyRealProfitDetails: 'companyId' | 'mouthDate'
    getCompanyReceivableProfitDetails: 'companyId' | 'mouthDate'
    getCompanyRevenueProfit: 'companyId'
    getCustomerChart: 'deptId' | 'type'
    getCustomerData: 'deptId' | 'endDate' | 'startDate'
    getCustomerDetails: Paging | 'deptId' | 'endDate' | 'startDate' | 'type'
    getCustomerEmployeeDetails: 'deptId' | 'endDate' | 'startDate'
    getCustomerSentimentAmountDetails: Requests['getCompanyPropertyTypeDetails']
    getDeliveryAmountDetails: Requests['getCompanyPropertyTypeDetails']
    getDepartmentIdList: 'departmentId'
    getLookNewHouseTopThree: 'deptId' | 'endDate' | 'startDate' | 'type'
    getMaintainDate: 'departmentId' | 'endTime' | 'startTime'
    getNewHouseData: 'deptId' | 'endDate' | 'startDate'
    getNewHouseDataChart: 'deptId' | 'type'
    getNewHouseDataDetails: Requests['getCustomerDetails']
    getNewHouseEmployeeDetails: 'deptId' | 'endDate' | 'startDate'
    getNotPaidTransactionReport: Requests['getCompanyPropertyTypeDetails']
    getNotReceivedTaxationDetails: Requests['getCompanyPropertyTypeDetails']
    getNotReceivedTransactionReport: Requests['getCompanyPropertyTypeDetails']
    getPaidTransactionReport: Requests['getCompanyPropertyTypeDetails']
    getReceivedCompanyTransactionReport: Requests['getCompanyPropertyTypeDetails']
    getReceivedTaxationDetails: Requests['getCompanyPropertyTypeDetails']
    getServicesAndSharingDetails: Requests['getCompanyPropertyTypeDetails']
    getTakeLookDate: 'departmentId' | 'endTime' | 'startTime'
    getTakeLookDateCount: 'departmentId' | 'endTime' | 'startTime' | 'type'
    /**
     * Unlike the other detail lists it takes startTime and endTime, and a type that tells kinds of
     * viewing apart.
     */
    getTakeLookDateInfo: Paging | 'departmentId' | 'endTime' | 'startTime' | 'type'
    /**
     * The type selects which ranking is returned; selectDeptNewCommissionRanking has none, as it
     * concerns the department itself.
     */
    getTotalCommissionRanking: 'deptId' | 'endDate' | 'startDate' | 'type'
    getTotalCreateAServant: 'companyId' | 'mouthDate'
    houseResourceDetailOperationData: Requests['buildingDetailOperationData']
    houseResourceOperationData: 'departmentId' | 'endDate' | 'startDate'
    keyDetailOperationData: Requests['buildingDetailOperationData']
    secondRankings: Paging | 'endTime' | 'startTime' | 'strDate' | 'type'
    selectChildren: 'deptId'
    selectDeptNewCommissionRanking: 'deptId' | 'endDate' | 'startDate'
    shopDetailOperationData: Requests['buildingDetailOperationData']
    taskDetailOperationData: Requests['buildingDetailOperationData']
  }
}

/**
 * Makes this a module, so that the declaration above extends the existing one. Without any import
 * or export it would declare a new module of that name instead.
 */
export {}
