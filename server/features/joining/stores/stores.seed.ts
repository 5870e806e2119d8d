/*
 * Seeds the franchise of two owners in three steps: their contracts, then their stores, then their
 * to-dos. Stores refer to contracts by id and find those ids by document title, so the contracts
 * must be there first and their titles must match what the store seed looks up. An empty seeding
 * yields no rows in any of the three steps.
 */
import { contractStates, signatureStates } from '../../../../src/api/codes/contracts'
import { todos } from '../../../common/approvals/todos'
import { readLicence } from '../../../common/files/recognition'
import { employees } from '../../../common/people/people'
import { accounts } from '../../../common/seeding/accounts'
import { contracts } from '../../../common/signing/contracts'
import { newKey } from '../../../common/signing/papers'
import { addDays, dayText, picture, timeText } from '../../../core'
import { limits } from '../../../limits'
import { dutyTodo, storeContract } from './store-work'
import { stores } from './stores'

/** The store owner has none of his papers yet, the channel partner all of them. Both franchises end within the month. */
const owners = () => [employees.the(accounts.storeOwner), employees.the(accounts.channelOwner)] as const
const companyName = '成都东大房产经纪有限公司'
/**
 * Sets the start of the contracts, the last day of both stores and the due day of the termination
 * to-dos, so that these dates stay in step when it changes.
 */
const daysLeft = 25

contracts.seedMore('stores', ({ now, empty }) => {
  if (empty) return []
  const [owner, partner] = owners()
  // A franchise that began franchiseDays before a day 25 days ahead runs out in exactly 25 days.
  // The renewal contracts are dated three days ago and stay unsigned.
  const [begun, lately] = [timeText(addDays(now, daysLeft - limits.franchiseDays)), timeText(addDays(now, -3))]
  const signed = (contract: ReturnType<typeof storeContract>) => ({
    ...contract,
    contractType: contractStates.archived,
    finishTime: begun,
    fddSignatures: contract.fddSignatures.map((one) => ({ ...one, type: signatureStates.given, signTime: begun })),
  })
  return [
    signed(storeContract(owner, '加盟合同', begun)),
    signed(storeContract(partner, '加盟商合同', begun, companyName)),
    ...[owner, partner].map((one) => storeContract(one, '续约合同', lately)),
  ]
})

stores.seed(({ random, now, empty }) => {
  if (empty) return []
  const [owner, partner] = owners()
  // Titles are looked up as a name followed by the kind of contract: the partner's franchise
  // contract goes by his company, his renewal by his own name. A title without a contract throws
  // here.
  const titled = (title: string) => contracts.find(({ docTitle }) => docTitle === title)!.id
  const bare = ({ name, employeeDept }: typeof owner) => ({
    deptId: employeeDept,
    key: newKey(),
    endTime: dayText(addDays(now, daysLeft)),
    renewalId: titled(`${name}续约合同`),
  })
  // The partner's company name and legal person overwrite what readLicence made up. Since
  // licence.legal equals legalName and verified is set, isCertified holds for him; the owner has
  // neither paper, so it fails.
  return [
    { ...bare(owner), personalContractId: titled(`${owner.name}加盟合同`) },
    {
      ...bare(partner),
      contractId: titled(`${companyName}加盟商合同`),
      licence: { ...readLicence(random), companyName, legal: partner.name, businessUrl: picture('paper', partner.id, '营业执照') },
      legalPerson: {
        legalName: partner.name,
        legalIdcard: partner.idCard,
        legalGender: partner.gender,
        legalNationality: '汉族',
        legalPhone: partner.phoneNumber,
        email: 'dongda@example.com',
        fontUrl: picture('paper', partner.idCard, '身份证人像面'),
        backUrl: picture('paper', partner.idCard, '身份证国徽面'),
      },
      account: { bank: '成都银行营业部', accountName: companyName, bankCard: '1001300000561234' },
      verified: true,
      signsAutomatically: true,
    },
  ]
})

/** The owner's decision on the renewal is due today, so that he can ask for more time whatever else he has finished. */
todos.seedMore('stores', ({ now, empty }) => {
  if (empty) return []
  const [owner, partner] = owners()
  // After the renewal on day 0, the owner's four duties fall due on days 1 to 4, licence first and
  // contract last. Termination falls on the last day of the franchise.
  return [
    dutyTodo(owner, 'renewal', 0, now),
    ...(['licence', 'verification', 'automaticSigning', 'contract'] as const).map((duty, index) => dutyTodo(owner, duty, index + 1, now)),
    dutyTodo(partner, 'renewal', 10, now),
    ...[owner, partner].map((one) => dutyTodo(one, 'termination', daysLeft, now)),
  ]
})
