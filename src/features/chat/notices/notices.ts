import { api, Refusal } from '@/api'
import { noticeGrades } from '@/api/codes/chat'

/** Something that the office tells everybody. */
export interface OfficeNotice {
  id: number
  title: string | null
  content: string | null
  grade: number | null
  endTime: string | null
  createTime: string | null
  employeeName: string | null
  isRead: number | null
  isReceive: number | null
}

export const gradeText = ({ grade }: OfficeNotice): string => (Number(grade) === noticeGrades.important ? '重要' : '普通')

const findNotice = async (id: string) => (await api.inFormInfo({ id })).data

/** Whether the server knows the notice as one that this user has yet to receive. */
export const awaitsReceipt = (id: string): Promise<boolean> =>
  findNotice(id).then(
    (notice) => notice !== null && !notice.isReceive,
    () => false,
  )

export async function loadNotice(id: string): Promise<OfficeNotice> {
  const data = await findNotice(id)
  if (!data) throw new Refusal('该通知不存在', 0)
  if (!data.isRead) await api.inFormRead({ id })
  return data
}
