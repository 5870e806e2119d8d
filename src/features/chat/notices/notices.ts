import { api } from '@/api'

/** Something that the office tells everybody. */
export interface OfficeNotice {
  id: number
  title: string
  content: string
  /** 1: important. */
  grade: number
  endTime: string
  createTime: string
  employeeName: string
  isRead: 0 | 1
  isReceive: 0 | 1
}

export const gradeText = ({ grade }: OfficeNotice): string => (Number(grade) === 1 ? '重要' : '普通')

export async function loadNotice(id: string): Promise<OfficeNotice> {
  const { data } = await api.inFormInfo<OfficeNotice>({ id })
  if (!data.isRead) await api.inFormRead({ id })
  return data
}
