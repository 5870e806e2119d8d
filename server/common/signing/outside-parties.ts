/*
 * Shows on the page /practice the contracts that wait for someone who is no employee, and signs
 * for him when his button is pressed. A button carries only the signer's `key`, by which the
 * action finds contract and signer anew.
 */
import { html } from 'hono/html'
import { contractStates } from '../../../src/api/codes/contracts'
import { newest, outside, outsideButton } from '../../core'
import { newestRows } from '../outside/rows'
import { sign, signerByKey } from './contract-work'
import { contracts, parties, viewAddress, type Contract } from './contracts'

/**
 * An entry without `employeeId` is an outsider's; its `type` stays 0 until he has signed.
 */
const awaited = ({ fddSignatures }: Contract) => fddSignatures.filter((one) => !one.type && !one.employeeId)

outside({
  title: '签署合同',
  place: 'customers',
  show() {
    const open = contracts
      .where((one) => one.contractType === contractStates.beingSigned && awaited(one).length > 0)
      .sort(newest('createTime'))
    if (!open.length) return html`<p class="soft">没有等待业主或客户签署的合同。</p>`
    return newestRows(
      open.map(
        (contract) =>
          html`<tr>
            <td><a href="${viewAddress(contract)}">${contract.docTitle}</a><br /><small>${contract.createTime.slice(5, 16)}</small></td>
            <td>
              ${awaited(contract).map(({ name, dreamFactory, key }) => outsideButton('sign', `${parties[dreamFactory]}${name}签署`, { key }))}
            </td>
          </tr>`,
      ),
    )
  },
  actions: {
    sign({ key = '' }, now) {
      const found = signerByKey(key)
      // The page may be older than the contract: a key that finds nothing gives undefined here and
      // is turned away like a closed contract.
      if (found?.contract.contractType !== contractStates.beingSigned) return '这份合同已不在签署中'
      const { contract, signer } = found
      // Has to come before the reply, since the last signature fills `finishTime`, on which the
      // reply's ending depends.
      sign(contract, signer, now)
      return `${signer.name}已签署《${contract.docTitle}》${contract.finishTime && '，合同已归档'}`
    },
  },
})
