import { contractKinds, contractParties } from '../../../src/api/codes/contracts'
import { addDays, timeText, type Seeding } from '../../core'
import { employees, leaderOf, type Employee } from '../people/people'
import { accountIds, mainAgent } from '../seeding/accounts'
import { momentOn } from '../seeding/moments'
import { contractOf, signedBy } from './contract-work'
import { contracts } from './contracts'

const clauses = {
  工作内容: '乙方在甲方从事房地产经纪工作，包括房源开发、客户接待、带看及协助签约。',
  合同期限: '本合同期限为一年，自双方签署完毕之日起计算。期满前三十日内双方均未提出异议的，顺延一年。',
  报酬: '乙方的佣金按成交报告确认的分成比例结算，结算后计入乙方的钱包。',
  执业规范: '乙方应如实录入房源和客户信息，不得发布虚假房源，不得私下收取任何款项。',
  保密: '乙方对工作中知悉的业主和客户资料负有保密义务，该义务不因本合同终止而解除。',
  解除: '任何一方提前解除本合同，应提前三十日书面通知对方，并办妥房源、客户及钥匙的交接。',
  效力: '本合同以电子方式签署，与纸质合同具有同等效力。',
}

/** The main agent's new labour contract waits for her and for her store owner. */
contracts.seed(({ now, empty }) => {
  if (empty) return []
  const agent = employees.the(mainAgent)
  const head = leaderOf(agent)!
  const sections = [
    { heading: '各方信息', facts: { 甲方代表: head.name, 乙方: agent.name, 乙方工号: agent.employeeNo, 乙方电话: agent.phoneNumber } },
    ...Object.entries(clauses).map(([heading, clause]) => ({ heading, clauses: [clause] })),
  ]
  return [
    contractOf(
      {
        kind: 'staff',
        contractTypeSelection: contractKinds.labour,
        employeeId: head.id,
        form: {},
        paper: { title: `${agent.name}劳动合同`, sections },
        signers: [
          { name: head.name, dreamFactory: contractParties.first, employeeId: head.id },
          { name: agent.name, dreamFactory: contractParties.second, employeeId: agent.id },
        ],
      },
      timeText(addDays(now, -1)),
    ),
  ]
})

const secrecy = { kind: 'staff', contractTypeSelection: contractKinds.secrecy, title: '保密协议', ago: 3, clause: clauses.保密 } as const
const agreements = [
  {
    kind: 'franchise',
    contractTypeSelection: contractKinds.franchise,
    title: '加盟合同',
    ago: 2,
    clause: '甲方许可乙方在约定区域内使用甲方的品牌和系统。',
  },
  secrecy,
  { kind: 'staff', contractTypeSelection: contractKinds.cooperation, title: '合作协议', ago: 4, clause: clauses.报酬 },
] as const

/** An agreement with his head that is due again, and the like of it that both signed a year ago. */
function yearly(employee: Employee, { title, ago, clause, ...kind }: (typeof agreements)[number], { random, now }: Seeding) {
  const head = leaderOf(employee)!
  const drawnAt = (time: string) => ({
    ...kind,
    employeeId: head.id,
    form: {},
    paper: { title: `${employee.name}${title}（${time.slice(0, 4)}）`, sections: [{ heading: '约定', clauses: [clause, clauses.效力] }] },
    signers: [
      { name: head.name, dreamFactory: contractParties.first, employeeId: head.id },
      { name: employee.name, dreamFactory: contractParties.second, employeeId: employee.id },
    ],
  })
  const [lately, lastYear] = [momentOn(now, ago, random), momentOn(now, ago + 366, random)]
  const due = contractOf(drawnAt(lately), lately)
  // The general manager has no head, and so nothing to sign but what he has put before others.
  return [leaderOf(head) ? signedBy(due, head.id, lately) : due, contractOf(drawnAt(lastYear), lastYear, lastYear)]
}

/** Three more wait for her alone. The agreement on secrecy goes to all other accounts, too. */
contracts.seedMore('agreements', (seeding) => {
  if (seeding.empty) return []
  const others = accountIds.map((id) => employees.the(id)).filter((one) => one.id !== mainAgent && leaderOf(one))
  return [
    ...agreements.flatMap((agreement) => yearly(employees.the(mainAgent), agreement, seeding)),
    ...others.flatMap((one) => yearly(one, secrecy, seeding)),
  ]
})
