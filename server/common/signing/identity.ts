import { answer, table, type Row } from '../../core'
import { here } from '../../core/pictures'
import { newKey } from './papers'

/** For some contracts the signing service first wants to know who signs. It asks each employee once. */
interface IdentityCheck extends Row {
  employeeId: number
  /** Of its page. */
  key: string
  passed: boolean
}

export const identityChecks = table<IdentityCheck>('identityChecks', { from: 1_659_001 })

answer({
  /** "1" when he may sign, else the page on which he proves who he is. */
  userAuthenticationType({ me }) {
    const { passed, key } =
      identityChecks.find((one) => one.employeeId === me.id) ?? identityChecks.add({ employeeId: me.id, key: newKey(), passed: false })
    return passed ? '1' : `${here}/pages/identity/${key}`
  },
})
