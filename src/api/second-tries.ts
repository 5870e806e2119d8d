import { isServerRefusal, isUnanswered, type Data, type Reply } from './send'

/**
 * Operations that make something new, by what a second try does when the answer to the first one got lost. `npm run lint` asks for
 * those that lack here.
 */
const secondTries = {
  /** The app looks for what the first one made: `sendOnce`, `enterOnce`, `intoList`, or a form that loads its rows before. */
  looked: [
    'addFurniture',
    'addHouseEmptyLook',
    'addHouseFollow',
    'addHouseLoss',
    'addOrder',
    'addTodoLog',
    'appInitiateSigning',
    'askForLeave',
    'createGroup',
    'initiateSigningUnilateral',
    'insterPurchaseInfo',
    'proposeDonateVoluntarily',
    'reportFalseHouseResourceApply',
    'saveBuildingResource',
    'saveCustomerFollow',
    'saveCustomerFollowPlan',
    'saveDeductionRecord',
    'saveFollowRecordAndAddDepositRecord',
    'saveHouseResource',
    'saveKey',
    'saveNewHouseComment',
    'saveOpenHouseFeedbackRecord',
    'saveOpenHouseTakeLooks',
    'saveReimbursement',
    'saveSecondTransactionReport',
    'saveShopResource',
    'saveTakeLook',
    'saveTakeLookFollow',
    'savetransactionCustomer',
    'submitReportNew',
    'writeToFollow',
  ],
  /** The server refuses it, and says that it is there already. That counts as the first one's answer. */
  refused: [
    'addEmoji',
    'addNewHouseVRTeak',
    'applyRidgepolePlate',
    'babyMomApply',
    'batchAddHouse',
    'batchAddRidgepole',
    'batchAddUnit',
    'hangOutTask',
    'launchHouseBrokerSalaryApplyProcess',
    'makeUpCard',
    'recruitmentIncentiveApplication',
    'rescindContractApproval',
    'saveCertificateSignUp',
    'saveCommonApplication',
    'saveDictionariesHouse',
    'saveDictionariesRidgepole',
    'saveEmployeeTodoApproval',
    'saveEstate',
    'saveEstateVrTask',
    'saveFranchiseSubsidyEmployee',
    'savePerformanceObjection',
    'savePromotedApprove',
    'saveRidgepolePlate',
    'saveSummary',
    'saveTransactionReport',
    'saveUnit',
    'saveVrTask',
    'saveWeekTargetPunish',
    'saveWorkPoints',
    'signingCustomerContract',
    'startChannelCollectionApproval',
    'submitApplications',
    'submitApplyContract',
    'updateRatioByAgentApprove',
    'verifyDeductionRecordInvoice',
  ],
  /** The same, and it stands in a list from which it can be chosen. */
  listed: ['addFunctionRoom', 'saveCommunity', 'saveDeveloper', 'saveProperty'],
  /** The server is known to be asked for the same: who has to trust it stands in docs/first-day.md. */
  trusted: [
    'addProcessApplyRemark',
    'initiateSigningRentHouse',
    'saveCustomerCommissionOrder',
    'saveEmployeesApproval',
    'saveHouseModel',
    'saveRecord',
    'saveTransactionChangeRecord',
    'saveWechatCustomerCommissionOrder',
  ],
  /** It leaves everything as the first one did. */
  same: [
    'addGeneralBroker',
    'addGroupMembers',
    'addMaintainEstate',
    'insertNewSelective',
    'insertOrUpdateList',
    'insertSecondSelective',
    'saveAccompany',
    'saveAddATemporaryAttendanceLocation',
    'saveAerialPhotographyRecord',
    'saveAlipayConfItem',
    'saveAttachment',
    'saveBatchCommissionRevenue',
    'saveCorporateAccount',
    'saveDecorationInfo',
    'saveDepartmentCityTarget',
    'saveDepartmentWeekTarget',
    'saveEmployeeIntro',
    'saveEmployeeTodoFlag',
    'saveHouseInspectionReport',
    'saveHouseOwnerInfo',
    'saveHouseProcessStatus',
    'saveHouseStore',
    'saveHouseTotalRatio',
    'saveNewHousePlatFormData',
    'savePanorama',
    'savePhysicsInfo',
    'savePropertyCertificateInfo',
    'saveSecondBatchCommissionRevenue',
    'saveTarget',
    'saveTeamMainModel',
    'saveTeamModelPlate',
  ],
} as const

const refused = new Set<string>(secondTries.refused)
/** "您已报名", "请勿重复提交", "该补卡正在审批中" */
const isThere = /已(存在|有|提交|提出|申请|领取|报名|上传|添加|发起|完成|处理|生成|被申请)|重复|正在审/

/** What was sent and got no answer, by operation. */
const unanswered = new Map<string, string>()

/** Takes the refusal of a second try for the answer that the first one lacks. */
export async function leadOn<T>(operation: string, data: Data, sending: Promise<Reply<T>>): Promise<Reply<T>> {
  const text = JSON.stringify(data)
  try {
    const reply = await sending
    unanswered.delete(operation)
    return reply
  } catch (error) {
    const isSecond = unanswered.get(operation) === text
    if (isUnanswered(error) && refused.has(operation)) unanswered.set(operation, text)
    if (!isSecond || !isServerRefusal(error) || !isThere.test(error.message)) throw error
    unanswered.delete(operation)
    return { responseCode: 200, responseMessage: '', data: null as T }
  }
}
