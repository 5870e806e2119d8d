import { api } from '@/api'
import { signStages } from '@/api/codes/contracts'
import { sendOnce } from '@/controls/saving/send-once'
import { isGiven } from '@/runtime/text/values'
import { store } from '@/store/fields'
import type { SentContract } from '../contract/flatten'

/** Those that the signer has put before their parties, who may have signed by now. What was changed last comes first. */
async function startedContracts() {
  const { data } = await api.getApplyContractList({ index: 1, pageSize: 20, respondStatus: '', contractHandler: store.employeeId })
  const started: unknown[] = [signStages.beingSigned, signStages.closed]
  return { all: (data?.list ?? []).filter(({ respondStatus }) => started.includes(respondStatus)) }
}

/** Puts a contract before its parties. One that got there without an answer is changed to what the form says by now. */
export const startSigning = (write: () => SentContract, form: { tried?: unknown }) =>
  sendOnce(write, (body) => api.appInitiateSigning(body), {
    form,
    by: 'own',
    name: ({ applyContractId }) => applyContractId,
    list: startedContracts,
    is: ({ roomNumber, ...row }, sent) =>
      (['firstName', 'secondName', 'estateName'] as const).every((name) => (row[name] ?? '') === sent[name]) &&
      (roomNumber ?? '') === sent.roomNo,
    // Once all have signed, it stays as it is.
    amend: ({ fddRecordId, respondStatus }, body, sent) =>
      isGiven(fddRecordId) && respondStatus === signStages.beingSigned && body.houseId === sent.houseId
        ? api.modifyAppSecondContractInfo({ ...body, id: Number(fddRecordId) })
        : undefined,
  })
