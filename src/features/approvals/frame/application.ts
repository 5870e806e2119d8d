import { request } from '@/api'
import { applicationStates } from '@/api/codes/approvals'
import type { Code } from '@/api/codes/code'
import { useLoad, type Loaded } from '@/controls/lists/load'
import { unpacked, type ProcessStep } from '@/controls/reviews/process'
import { useScreen } from '@/runtime/navigation/screen'
import type { Options } from '@/runtime/navigation/stack'

/** How far an application has come. */
export interface Progress {
  /** 1 for the reviewer of the current step. */
  auditable?: number | null
  applyStep?: { processStep: ProcessStep[] | null } | null
}

/** An application of any kind, with the kind's `Own` record. */
export interface ProcessApplyDetail<Own = unknown> extends Progress {
  /** Of the kind's own record. */
  id: number
  processApplyId: number
  status: Code<typeof applicationStates> | null
  statusStr: string | null
  applyEmployeeName: string | null
  applyEmployeeDeptName: string | null
  applyTime: string | null
  /** From 1. */
  currentStep: number | null
  currentStepName: string | null
  stepCount: number | null
  /** Labels with their texts, as JSON text. */
  showData: string | null
  detailList?: Own | null
}

/** Labels and texts from the JSON text in which they travel, amounts sometimes as numbers; nothing when it is none. */
export function pairsOf(json: string | null | undefined): Record<string, string> {
  const pairs = unpacked<Record<string, string | number>>(json)
  if (!pairs || Array.isArray(pairs)) return {}
  return Object.fromEntries(Object.entries(pairs).map(([label, text]) => [label, typeof text === 'number' ? String(text) : text]))
}

/**
 * The application that the screen was opened for, loaded again whenever the screen comes up. Without an `id` there is none.
 * `Detail` tells what its kind adds to the fields that all have.
 */
export function useApplication<Detail = ProcessApplyDetail>(
  ask: (options: Options) => Promise<{ data: ProcessApplyDetail | Detail | null }> = request.getReimbursementDetail,
): Loaded<Detail | undefined> {
  const { options } = useScreen()
  return useLoad(async () => (options.id ? ((await ask(options)).data as Detail) : undefined), { fresh: true, changed: 'approvals' })
}

/**
 * For kinds that go by the state which the list passed, whoever the detail says is to decide: only the applicant never does, and
 * nobody once the `application` is decided.
 */
export const mayDecide = ({ status, isOwner }: Options, application?: Partial<Pick<ProcessApplyDetail, 'status'>>): boolean =>
  status === String(applicationStates.waiting) &&
  isOwner !== '1' &&
  (application?.status ?? applicationStates.waiting) === applicationStates.waiting
