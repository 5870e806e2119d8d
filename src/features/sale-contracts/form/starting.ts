import { api } from '@/api'
import { signStages } from '@/api/codes/contracts'
import { sendOnce } from '@/controls/saving/send-once'
import { store } from '@/store/fields'
import type { SentContract } from '../contract/flatten'

/** Puts a contract before its parties. One that got there without an answer stands among those that the signer has waiting. */
export const startSigning = (write: () => SentContract, form: { tried?: unknown }) =>
  sendOnce(write, api.appInitiateSigning, {
    form,
    by: 'own',
    name: ({ applyContractId }) => applyContractId,
    list: () =>
      api.getApplyContractList({ index: 1, pageSize: 20, respondStatus: signStages.beingSigned, contractHandler: store.employeeId }),
    is: ({ roomNumber, ...row }, sent) =>
      (['firstName', 'secondName', 'estateName'] as const).every((name) => (row[name] ?? '') === sent[name]) &&
      (roomNumber ?? '') === sent.roomNo,
  })
