import type { Code } from './code'

/** Who cares for an estate: `layer`. */
export const careLayers = { store: 1, team: 2 } as const
export type CareLayer = Code<typeof careLayers>

/** Asks a list of stores for those that care for estates. */
export const caringStores = { maintainPlate: 2, flag: 1, layer: careLayers.store } as const

/** How far a group of buildings is on its way to a franchise store that keeps it: `status`. */
export const groupStates = { free: 1, inReview: 2, kept: 3, incomplete: 4 } as const
/** The same in rows, which say it in words. */
export const groupWords = { free: '可申请', inReview: '审批中', kept: '维护中', incomplete: '待完善' } as const satisfies Record<
  keyof typeof groupStates,
  string
>

/** `deptId3` of a group that no department has applied for. */
export const nobody = -1

/** Whether all facts of an estate or a building are there: `write`. */
export const completeness = { lacking: 1, complete: 2 } as const

/** How an area stands for agents, and how an agent's application for one does: `state`. */
export const areaStates = { free: 1, applied: 2, kept: 3, refused: 4, inReview: 5 } as const

/** What applying for an area, and then submitting the application, answers. */
export const applyingAnswers = { double: 0, accepted: 1, estatesLacking: -1, buildingsLacking: -2 } as const

/** Whether an estate of the rent and sale centre has a contact agent: `type`. */
export const centreKinds = { withoutAgent: 1, withAgent: 2 } as const

/** `type` of the files and the panorama of an estate. */
export const estateFiles = 3
