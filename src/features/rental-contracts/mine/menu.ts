import { choose } from '@/runtime/questions'

/** Asks what is to be done with a contract, and does it. */
export async function offerContract(actions: { view: () => unknown; download: () => unknown }): Promise<void> {
  const chosen = await choose([
    { text: '查看合同', value: actions.view },
    { text: '下载合同', value: actions.download },
  ])
  await chosen?.()
}
