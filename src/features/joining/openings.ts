/*
 * Maps page addresses to the ways in which each can be opened: one opening or a list of them, each
 * with an account in `as`, parameters from a `params` function, or neither. Applicants' openings
 * carry fixed values, while reviewers' openings look up a waiting application among the server's
 * applications. That lookup runs when `params` is called, not when the table is loaded, so it goes
 * by the state of the applications at that moment.
 */
import { applicationStates } from '@/api/codes/approvals'
import { applications, stepOf } from '../../../server/common/approvals/applications'
import { accountIds } from '../../../server/common/seeding/accounts'
import type { Opening, Openings } from '../../../test/openings'

/**
 * Without an argument the page gets an empty object. Each call of `params` returns the same
 * object, not a copy.
 */
const applicant = (params: Record<string, unknown> = {}): Opening => ({ as: '', params: () => params })

/** As the first waiting application of a kind is opened by its reviewer. */
const reviewed = (type: string, account: number): Opening => ({
  as: String(account),
  params() {
    // Account numbers count from 1000, so 1003 takes `accountIds[3]` and 1000 the first entry.
    const reviewer = accountIds[account - 1000]
    // The current step holds the reviewer's id, not the account number. If nothing matches, the
    // destructuring throws, so each `reviewed` line below needs a waiting application.
    const { id, showData } = applications.find(
      (one) => one.type === type && one.status === applicationStates.waiting && stepOf(one)?.approveEmployeeId === reviewer,
    )!
    // `type` is the kind's name here, while applicants pass a number under the same key.
    return { id, type, employeeId: showData.employeeId }
  },
})

const newcomer = { name: '孙小满', idCard: '510104199508120021', deptId: 604 }

export default {
  '/pages/entryApply/cooperationMode': { as: '' },
  '/pages/entryApply/entryApply': [
    applicant({ type: 4 }),
    applicant({ type: 5 }),
    reviewed('经纪人入职', 1004),
    reviewed('职能入职', 1000),
  ],
  '/pages/entryApply/agreement': applicant({ ...newcomer, type: 4, phoneNumber: '13912345678', deptName: '春熙加盟店' }),
  '/pages/entryApply/franchiseeCertification': [applicant(), reviewed('加盟商认证', 1003)],
  '/pages/entryApply/leaseSale': [
    applicant({ type: 3 }),
    applicant({ type: 2, deptNameshow: '租售中心未认证' }),
    applicant({ type: 2, deptNameshow: '租售中心已认证' }),
    reviewed('租售中心认证', 1003),
  ],
  '/pages/entryApply/generalPeole': applicant({ type: 1 }),
  '/pages/entryApply/channelManger': applicant({ type: 2 }),
  '/pages/entryApply/generalManager': applicant({ type: 2 }),
  '/pages/qualificationCertificate/index': applicant(newcomer),
  '/pages/qualificationCertificate/list': { as: '1003' },
  '/pages/entryApply/info': {},
  '/pages/questionnaire/questionnaire': { as: '1006' },
  '/pages/data/recruitmentReward': {},
  '/pages/data/myStore': [{ as: '1004' }, { as: '1008' }],
  '/pages/data/mylegal': [
    { as: '1004', params: () => ({ type: 1, internalCompanyId: '' }) },
    { as: '1008', params: () => ({ type: 4, bank: '成都银行营业部', bankCard: '1001300000561234', internalCompanyId: '' }) },
  ],
  '/pages/data/businessdetail': {
    as: '1008',
    // The letters are the keys that `editLicence` in store/franchise.ts sends: `a` is the credit
    // code, `b` the company name, `e` the date of establishment.
    params: () => ({ a: '91510100MA61234567X', b: '成都东大房产经纪有限公司', e: '2019-03-12', id: 3_120_002 }),
  },
  '/pages/schedule': { as: '1004' },
  '/pages/data/terminationAndRenewal': { as: '1004' },
  '/pages/data/terminaTion': { as: '1008', params: () => ({ depId: 606 }) },
} satisfies Openings
