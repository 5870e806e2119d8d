import { api } from '@/api'
import { everydayKinds, type Source } from '@/controls/places/sources'
import type { Positioned } from '@/runtime/places/points'
import type { Gaps } from '@/runtime/text/values'

export interface PlateRow {
  id: number
  name: string | null
  coverUrl: string | null
  areaName: string | null
}

/** Headings of the texts with markup, card by card. */
export const chapters = {
  strategy: { development: '板块描述' },
  development: { industrialStructure: '当前产业结构', plan: '板块规划' },
  analysis: {
    advantage: '板块优势',
    disadvantage: '板块劣势',
    planComparison: '政策对比',
    aroundComparison: '配套完善对比',
    industrialComparison: '产业发展对比',
    trafficComparison: '交通便利对比',
  },
}
export type Chapter = keyof (typeof chapters.strategy & typeof chapters.development & typeof chapters.analysis)

/** A block of a city. */
export interface Plate extends PlateRow, Positioned, Gaps<Record<Chapter, string>> {
  areaList: string[] | null
  target: string[] | null
}

const keywords: Record<string, string[]> = {
  交通: ['地铁站', '飞机场', '火车站', '长途汽车站', '轻轨站', '公交站', '轮渡站'],
  教育: ['高等院校', '中学', '小学', '幼儿园'],
  医疗: ['综合医院', '三级甲等医院', '急救中心'],
  生活: ['周边休闲'],
  休闲: ['购物生活'],
}

/** The server knows a block's places keyword by keyword. One that it refuses leaves the others standing. */
export const aroundBlock = (id: number): Source => ({
  kinds: everydayKinds,
  async find(kind) {
    const asked = keywords[kind]!.map((keyword) => api.getAroundOfPlate({ id, keyword }))
    const answers = await Promise.allSettled(asked)
    await Promise.any(asked)
    return { places: answers.flatMap((answer) => (answer.status === 'fulfilled' && answer.value.data?.around) || []).slice(0, 5) }
  },
})
