/*
 * Makes the contract of a buyer's sole agency out of the typed form. buyerAgencyPaper words the
 * text from the form alone, for previews and for signing, and buyerAgency wraps that paper with
 * the customer, his agent and the one signer.
 */
import { contractKinds, contractParties } from '../../../src/api/codes/contracts'
import type { NewContract } from '../../common/signing/contract-work'
import type { Paper } from '../../common/signing/papers'

/** A buyer's sole agency as it was typed; a preview may lack any of it. */
export type BuyerAgencyForm = Record<string, string | undefined>

/**
 * The keys are fields of the form, each ticked with 是; their order here is the order in the paper.
 */
const decorations = { status1: '清水房状态', status2: '含装修无家具家电状态', status3: '含装修状态及家具家电' }

/**
 * Nothing but the form may flow in, such as the time of day: a repeated request is recognised by
 * its paper being equal to the earlier one.
 */
export function buyerAgencyPaper(form: BuyerAgencyForm): Paper {
  const typed = (name: string) => form[name] || '/'
  // With status1 and status3 ticked, the paper says 清水房状态、含装修状态及家具家电. With none ticked, the text
  // is empty.
  const wanted = Object.entries(decorations).flatMap(([name, text]) => (form[name] === '是' ? text : []))
  return {
    title: `${form.userName ?? ''}购房独家委托代理合同`,
    sections: [
      {
        heading: '各方信息',
        facts: { '委托人（甲方）': form.userName, 身份证号: form.userIdCard, '代理人（乙方）': form.employeeName, 详细地址: form.address },
      },
      {
        heading: '购房需求',
        facts: { 购买区域: form.bayAddress, 买入最低价: form.lowPrice, 买入最高价: form.heightPrice, 装修情况: wanted.join('、') },
      },
      {
        heading: '委托事项',
        clauses: [
          '甲方独家委托乙方为其寻找房源、安排看房，并协助商定价格、签订买卖合同。',
          `委托期限为 ${typed('termMonth')} 个月，自 ${typed('startTime')} 起至 ${typed('endTime')} 止。委托期内，甲方不另行委托其他经纪机构。`,
          `不再续期的，应提前 ${typed('beforeDay')} 天提出；未提出的，委托期限延长 ${typed('delayMonth')} 个月。`,
        ],
      },
    ],
  }
}

/** The agent agrees by drawing it up; only the customer signs. */
export const buyerAgency = (customer: { id: number; employeeId: number }, form: BuyerAgencyForm): NewContract<BuyerAgencyForm> => ({
  kind: 'buyerAgency',
  contractTypeSelection: contractKinds.agency,
  employeeId: customer.employeeId,
  customerId: customer.id,
  form,
  signers: [{ name: form.userName ?? '', dreamFactory: contractParties.first }],
  paper: buyerAgencyPaper(form),
})
