import { api, type Reply } from '@/api'
import { contractStates } from '@/api/codes/contracts'
import { submit } from '@/controls/saving/submit'
import { open } from '@/runtime/navigation/stack'
import { downloadFile } from '@/runtime/phone/download'
import { share } from '@/runtime/phone/share'
import { toast } from '@/runtime/questions/notices'
import { store } from '@/store/fields'

type Address = string | null | undefined
type ContractId = number | string

/** How an electronic contract stands, as the tag of its card. */
export const contractTag = ({ contractType }: { contractType?: number | null }): [text: string, look?: string] =>
  contractType === contractStates.archived ? ['已归档', 'green'] : contractType === contractStates.voided ? ['已作废'] : ['待签约', 'gold']

const notYet = () => toast('合同生成中，请合同生成后再次尝试！')

/** Shows a contract's page or a signing page. */
export function showContract(address: Address): void {
  if (!address) return notYet()
  store.webUrl = address
  open('toContractDetail')
}

/** Hands the link of a contract's page to another app; `summary` says what it is: "租赁合同". */
export async function shareContract(address: Address, summary: string): Promise<void> {
  if (!address) return notYet()
  await share({ title: 'Domvio', text: summary, url: address })
}

/** Saves and opens a contract's file. */
export async function saveContract(downloadUrl: Address): Promise<void> {
  if (!downloadUrl) return notYet()
  await downloadFile(downloadUrl, { folder: 'korvaneContract' })
}

export const viewContract = submit(async (contractId: ContractId) => (await api.viewContract({ contractId })).data, {
  busy: '加载中',
  otherwise: '请求出错',
  next: showContract,
})

export const downloadContract = submit(async (contractId: ContractId) => (await api.downLoadContract({ contractId })).data?.downloadUrl, {
  busy: '操作中...',
  then: saveContract,
})

interface Words {
  summary: string
  busy?: string
  /** What to say of a failure where the server says nothing. */
  previewFailed?: string
  shareFailed?: string
}

/** What a preview's reply holds as JSON text. */
interface Preview {
  viewpdf_url?: Address
}

/** The handlers of a form's buttons 预览 and 分享. `send` asks for the page of the form as it is at each tap. */
export function contractPreview(send: () => Promise<Reply<string | null>>, words: Words) {
  const { summary, busy = '正在获取...', previewFailed = '操作失败！', shareFailed = previewFailed } = words
  const address = async () => (JSON.parse(String((await send()).data)) as Preview).viewpdf_url
  return {
    preview: submit(address, { busy, otherwise: previewFailed, next: showContract }),
    share: submit(address, { busy, otherwise: shareFailed, next: (page) => shareContract(page, summary) }),
  }
}
