import type { CatalogueName } from './catalogue'

type Names = Record<string, string>

const notice: Names = {
  title: 'title',
  content: 'content',
  grade: 'grade',
  endTime: 'endTime',
  createTime: 'createTime',
  employeeName: 'employeeName',
  isRead: 'isRead',
  isReceive: 'isReceive',
}

/**
 * Fields of replies whose names nobody has told us yet: on the left as the screens read them, on the right as the server may
 * call them. Whoever has the agency's own server corrects the right side here.
 */
export const assumedFields: { readonly [Name in CatalogueName]?: Names } = {
  getHouseDetailInfoById: {
    createByName: 'createByName',
    createByDept: 'createByDept',
    createByAvatar: 'createByAvatar',
    teamModelPlateName: 'teamModelPlateName',
  },
  getTakeLookDetail: {
    tradeStatus1: 'tradeStatus1',
    tradeStatus2: 'tradeStatus2',
    tradeStatus3: 'tradeStatus3',
    tradeStatus4: 'tradeStatus4',
    tradeStatus5: 'tradeStatus5',
  },
  getNewHouseForAgent: { propertyCompany: 'propertyCompany', salesPitch: 'salesPitch', sellDate: 'sellDate' },
  getOrderInfoByRecordId: { receivables: 'receivables', openAmount: 'openAmount', isAwaited: 'isAwaited' },
  selectRecruitmentAuditDetails: { shiftTime: 'shiftTime' },
  inFormList: notice,
  inFormInfo: notice,
}

/** Gives the fields of a reply, however deep they stand, the names that the screens read. */
export function nameFields(data: unknown, names: Names): void {
  if (typeof data !== 'object' || !data) return
  for (const inner of Object.values(data)) nameFields(inner, names)
  const record = data as Record<string, unknown>
  for (const [read, sent] of Object.entries(names)) if (sent in record) record[read] = record[sent]
}
