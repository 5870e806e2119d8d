import { api } from '@/api'
import { contractPreview } from '@/features/rental-contracts'
import type { UnilateralContract } from './record'

/** 预览 and 分享 of a record as it is at each tap. */
export const paperOf = (record: () => Partial<Record<keyof UnilateralContract, unknown>>) =>
  contractPreview(() => api.viewUnilateralContract(record()), {
    summary: '单边代理合同',
    busy: '请稍等...',
    previewFailed: '预览出错了',
    shareFailed: '分享出错了',
  })
