import { api } from '@/api'

/** Something that the office tells everybody. */
export interface OfficeNotice {
  id: number
  title: string | null
  content: string | null
  /** 1: important. */
  grade: number | null
  endTime: string | null
  createTime: string | null
  employeeName: string | null
  isRead: 0 | 1 | null
  isReceive: 0 | 1 | null
}

export const gradeText = ({ grade }: OfficeNotice): string => (Number(grade) === 1 ? '重要' : '普通')

export async function loadNotice(id: string): Promise<OfficeNotice> {
  const { data } = await api.inFormInfo<OfficeNotice>({ id })
  if (!data.isRead) await api.inFormRead({ id })
  return data
}
