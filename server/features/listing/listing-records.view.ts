/*
 * Turns stored rows of a listing's history, follow-ups, media, viewings and empty looks into the
 * rows that are answered. Employee ids are replaced by names, and where needed by avatars or
 * departments, through agentOf. The functions build new objects and change nothing that is stored.
 */
import { agentOf } from '../../common/people/people.view'
import type { TakeLook } from '../../common/records/viewings'
import type { EmptyLook, HouseFollow, HouseMedia, HouseRecord } from './listing-records'

export function historyRow({ id, type, employeeId, createTime, houseRecord, url }: HouseRecord) {
  const { employeeName, employeeAvatar } = agentOf(employeeId)
  // The text goes out twice, as houseRecord and as outShow, and url is still the JSON text that
  // was stored.
  return { houseRecordId: id, type, employeeName, avatarUrl: employeeAvatar, createTime, houseRecord, outShow: houseRecord, url }
}

export function followRow({ id, employeeId, followTime, content, topTime }: HouseFollow) {
  const { employeeName, employeeDept } = agentOf(employeeId)
  // The department is answered under two names with the same value.
  return { id, followTime, content, topTime, employeeName, employeeDept, deptName: employeeDept }
}

export const mediaRow = ({ id, photoUrl, videoUrl, noWatermark, subCategoryCnName, employeeId, uploadTime }: HouseMedia) => ({
  id,
  photoUrl,
  videoUrl,
  noWatermark,
  subCategoryCnName,
  uploadEmployee: agentOf(employeeId).employeeName,
  uploadTime,
})

/** A viewing as the listing shows it. */
export function viewingRow({ id, employeeId, accompanyId, lookDate, remark, phones, follows }: TakeLook) {
  const { employeeName, employeeAvatar } = agentOf(employeeId)
  // Some fields change their name on the way out: phones becomes images, and follows becomes
  // follow.
  return {
    takeLookId: id,
    employeeName,
    avatar: employeeAvatar,
    lookDate,
    remark,
    images: phones,
    accompanyName: agentOf(accompanyId).employeeName,
    follow: follows,
  }
}

export function emptyLookRow({ id, emptyLookEmp, accompanyWatchEmp, createTime, evaluate, file }: EmptyLook) {
  const agent = agentOf(emptyLookEmp)
  // The id is 0 when nobody came along, so agentOf is asked for 0 as well.
  const companion = agentOf(accompanyWatchEmp)
  return {
    id,
    emptyLookEmp: agent.employeeName,
    emptyLookEmpUrl: agent.employeeAvatar,
    createTime,
    evaluate,
    file,
    accompanyWatchEmp: companion.employeeName,
    accompanyWatchEmpUrl: companion.employeeAvatar,
  }
}
