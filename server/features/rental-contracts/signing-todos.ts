import { contractStates } from '../../../src/api/codes/contracts'
import { duty } from '../../common/approvals/duties'
import { todoKinds } from '../../common/approvals/todos'
import { contracts } from '../../common/signing/contracts'
import { dayText } from '../../core'

/** A contract waits for each employee who signs it. A franchise has to-dos of its own. */
duty(
  todoKinds.sign,
  ({ id: employeeId }, now) =>
    contracts
      .where(
        (one) =>
          one.contractType === contractStates.beingSigned &&
          one.kind !== 'franchise' &&
          one.fddSignatures.some((signer) => signer.employeeId === employeeId && !signer.type),
      )
      .map(({ id, docTitle }) => ({
        content: `签署《${docTitle}》`,
        pagePath: '/pages/myContract/myContract',
        importance: 'B',
        timeLimitDate: dayText(now),
        about: id,
      })),
  ({ about }) => contracts.get(about)?.contractType !== contractStates.voided,
)
