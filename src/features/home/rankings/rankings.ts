import { request } from '@/api'
import { store } from '@/store/fields'

/** One place of a ranking: a person, or a department alone. */
export interface Ranked {
  photo?: string | null
  name: string | null
  dept?: string | null
  amount: number | string | null
}

export interface RankPage {
  title: string
  /** What the amounts are, where they are no money. */
  caption?: string
}

/** The lists of a reply belong to these pages by their position. */
export const usualPages: RankPage[] = ['本周五虎', '上周五虎', '本月五虎', '上月五虎', '团队前五', '加盟店前五'].map((title) => ({ title }))

export interface CommissionPage {
  type: string | null
  data?: { photoUrl?: string | null; employeeName: string | null; deptName: string | null; commission: number | string | null }[] | null
}

const departmentPages = ['团队前五', '加盟店前五']

export const commissionRanks = (pages: CommissionPage[]): Ranked[][] =>
  pages.map(({ type, data }) =>
    (data ?? []).map(({ photoUrl: photo, employeeName, deptName, commission: amount }) =>
      departmentPages.includes(type ?? '') ? { photo, name: deptName, amount } : { photo, name: employeeName, dept: deptName, amount },
    ),
  )

export const loadCommissionRanks = async (): Promise<Ranked[][]> =>
  commissionRanks((await request.getCommissionRank({ cityId: store.userCityId, needCityId: true })).data ?? [])

export interface Achiever {
  url?: string | null
  name: string | null
  dept_name?: string | null
  /** Teams carry their name here, all others in `dept_name`. */
  deptName?: string | null
  totalReceive: number | string | null
}

export const performanceRanks = (pages: Record<string, Achiever[] | null>): Ranked[][] =>
  Object.values(pages).map((entries, page) =>
    (entries ?? []).map(({ url: photo, name, dept_name: dept = '', deptName = '', totalReceive }) => {
      const amount = whole(Number(totalReceive ?? 0))
      const title = usualPages[page]?.title
      if (title === '团队前五') return { photo, name: deptName, amount }
      return title === '加盟店前五' ? { photo, name: dept, amount } : { photo, name, dept, amount }
    }),
  )

/** Halves go away from zero. */
const whole = (amount: number) => Math.sign(amount) * Math.round(Math.abs(amount))
