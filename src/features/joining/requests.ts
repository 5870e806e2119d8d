/**
 * Lists, for each request of this feature, the names of the fields that it may carry, merged into
 * the shared `Requests` interface. Only names are given, as unions of texts; the types of the
 * values aren't settled here. The keys are the names under which requests are called on `api`, and
 * the replies to many of them are typed under the same keys in replies.ts.
 */
declare module '@/api/requests' {
  interface Requests {
    channelCertification: 'cityName' | 'company' | 'deptId' | 'gender' | 'idCard' | 'name' | 'phoneNumber' | 'verificationCode'
    channelFranchisee: Paging | 'deptName' | 'type'
    ChannelFranchiseeContractSigning: 'employee' | 'phoneNumber'
    delCertificateSignUp: 'id'
    easeAndSaleCertification:
      | 'community'
      | 'deptId'
      | 'gender'
      | 'idCard'
      | 'idCardBack'
      | 'idCardFront'
      | 'name'
      | 'nationality'
      | 'phoneNumber'
      | 'recruitId'
      | 'rentalAndSalesCenterName'
      | 'verificationCode'
    easeAndSaleCertificationEcho: 'processId'
    findNoAuthenticationFranchisee: Paging | 'city' | 'id' | 'type'
    findTeam: Paging | 'city' | 'layer' | 'master' | 'name' | 'teamName'
    franchiseeApplySendMessage: 'phoneNumber'
    getApprovalStatus: 'phoneNumber'
    getDevice: 'deviceUuid'
    getEmployee: Paging | 'searchText'
    getEmployeesByUuid: 'id' | 'typ'
    /**
     * A union without members: the request has no fields, and is called without an argument, as
     * `api.legalMessage()` is.
     */
    getMyIdCard: never
    getRecruitAgentByTeam: 'teamId'
    getSecondLevelCity: never
    getStoreByCity: Paging | 'deptName'
    getTeamAndRecruitAgent: 'agentId'
    getTerminationStatus: 'deptId'
    legalMessage: never
    myFranchiseeMessage: never
    /**
     * These three are the keys of the object that `questionnaireOf` returns, so a change of name
     * has to be made in both places.
     */
    questionnaireStorage: 'questionEmpEducationDto' | 'questionEmpExcellentDto' | 'questionEmpInfoDto'
    saveAlipayConfItem: 'internalFlag' | 'type'
    saveCertificateSignUp: 'id' | 'idCard' | 'masterId' | 'name' | 'telPhone'
    saveCorporateAccount: 'accountName' | 'bank' | 'bankCard'
    saveEmployeeTodoApproval: 'description' | 'empId' | 'empTodoHeaderId' | 'empTodoId' | 'evidenceIds'
    selectCertificateMaster: 'idCard'
    selectCityIdByDeptId: 'deptId'
    selectContract: never
    selectRecruitmentIncentiveRecord: never
    sendCertificate: 'id' | 'status'
    /**
     * Apart from `id` and `startManagementTime`, the names are also keys of `FranchiseHalf`.
     */
    updateBusinessMessage:
      | 'companyName'
      | 'companyType'
      | 'creditCode'
      | 'id'
      | 'legal'
      | 'natureBusiness'
      | 'place'
      | 'registeredCapital'
      | 'startManagementTime'
    uploadLegalMessage: 'backUrl' | 'email' | 'fontUrl' | 'idCard' | 'internalCompanyId' | 'legalPhone'
    /**
     * Takes all that `uploadLegalMessage` takes, and the person's name, gender, nationality and
     * two card pictures besides. The two names differ by one letter.
     */
    uploadLegalMessages:
      | 'backUrl'
      | 'email'
      | 'fontUrl'
      | 'gender'
      | 'idCard'
      | 'idCardBack'
      | 'idCardFront'
      | 'internalCompanyId'
      | 'legalPhone'
      | 'name'
      | 'nationality'
    whetherWhole: 'phoneNumber'
  }
}

/**
 * Makes this file a module. Without any import or export, `declare module` would declare
 * '@/api/requests' anew instead of extending it.
 */
export {}
