import { api } from '@/api'
import { contractKinds } from '@/api/codes/contracts'
import { usePoll } from '@/controls/lists/poll'
import { submit } from '@/controls/saving/submit'
import { changed } from '@/runtime/changes'
import { onShow } from '@/runtime/navigation/screen'
import { store } from '@/store/fields'
import { showContract } from '../papers/papers'
import type { EsignContract } from './contracts'

export type Address = string | null

const { franchise, company, secrecy, cooperation } = contractKinds
const asCompany: number[] = [franchise, company]
/** The signing service gives papers of the staff no other address once they are signed. */
const isPolled = (kind: number) => kind < secrecy || kind > cooperation

/** The page on which he signs; the signing service may first want him on another. */
async function signingPage({ docTitle, contractId, signatureId, dreamFactory, contractTypeSelection }: EsignContract): Promise<Address> {
  const body = { docTitle, contractId, signatureId, dreamFactory, contractTypeSelection }
  const kind = Number(contractTypeSelection)
  if (asCompany.includes(kind)) return (await api.toSignUp(body)).data
  if (kind !== cooperation) return (await api.toPersonalSignUp(body)).data
  const { data } = await api.userAuthenticationType({ contractTypeSelection })
  return String(data) === '1' ? (await api.userToSignUp(body)).data : data
}

/**
 * Opens a contract's signing page. The service has another address for whoever is done with it, and that is shown in its
 * place, as long as he hasn't come back to the calling screen.
 */
export function useSigning() {
  const poll = usePoll(3000)
  onShow(poll.stop)

  function follow(contract: EsignContract, shown: string) {
    poll.start(
      () => signingPage(contract),
      (page) => Boolean(page) && page !== shown,
      (page) => {
        changed('contracts')
        store.webUrl = page!
      },
    )
  }

  return submit(
    async (contract: EsignContract) => {
      poll.stop()
      store.contractId = contract.contractId
      return { contract, page: await signingPage(contract) }
    },
    {
      busy: '加载中',
      next({ contract, page }) {
        showContract(page)
        if (page && isPolled(Number(contract.contractTypeSelection))) follow(contract, page)
      },
    },
  )
}
