/*
 * Gives seeded shares that have been paid the matching wallet records, built with the same
 * `payoutOf` as real payouts.
 */
import { distributions, transactionReports } from '../../common/records/deals'
import { later } from '../../common/seeding/moments'
import { amountRecords } from '../wallet/amount-records'
import { payoutOf } from './payout'

amountRecords.seedMore('deals', ({ random, now }) =>
  distributions
    .where(({ employeeId, payTime }) => Boolean(employeeId && payTime))
    .flatMap((share) => {
      const payout = { ...payoutOf(share, transactionReports.the(share.transactionReportId)), withdrawn: false }
      // An amount of zero makes no record. A share after its first payout gets one, dated
      // `payTime`, and a settled one gets a second, later record.
      const paid = [share.issuedAmount, share.thisActualIssue].filter((amount) => amount > 0)
      return paid.map((amount, second) => ({
        ...payout,
        amount,
        recordTime: second ? later(share.payTime!, now, random, 5) : share.payTime!,
      }))
    }),
)
