/*
 * Fills the wallets and their records for a few known accounts. The red packets come first,
 * because the withdrawals seeded afterwards are built from them.
 */
import { walletTypes } from '../../../../src/api/codes/wallet'
import { encrypt } from '../../../../src/api/password'
import { employees } from '../../../common/people/people'
import { accounts, mainAgent } from '../../../common/seeding/accounts'
import { momentOn } from '../../../common/seeding/moments'
import { groupBy, newest, timeText, toDate } from '../../../core'
import { amountRecords, withdrawalOf } from '../amount-records'
import { accountFor } from './alipay'
import { wallets } from './wallets'

const { freeAgent, channelAgent } = accounts

// Each binding uses the employee's id as its code.
wallets.seed(() =>
  [mainAgent, channelAgent].map((employeeId) => ({
    employeeId,
    password: encrypt('135790'),
    wrongPasswords: 0,
    alipay: accountFor(employees.the(employeeId), String(employeeId)),
  })),
)

const occasions = ['开单红包', '月度之星红包', '带看达人红包', '节日红包']

// Every agent gets four packets, spaced by the index: 1, 10, 19 and 28. An empty seeding has none.
amountRecords.seed(({ random, now, empty }) =>
  (empty ? [] : [mainAgent, freeAgent, channelAgent]).flatMap((employeeId) =>
    occasions.map((remark, index) => ({
      employeeId,
      walletType: walletTypes.redPacket,
      type: '红包入账',
      remark,
      amount: random.pick([8.88, 18.8, 66.6, 88, 168]),
      recordTime: momentOn(now, 1 + index * 9, random),
      withdrawn: false,
    })),
  ),
)

const stillOpen = 10

/** Its name comes after those that pay in: the main agent has withdrawn month by month, but for her newest records. */
amountRecords.seedMore('withdrawals', ({ now }) => {
  const older = amountRecords
    .where(({ employeeId }) => employeeId === mainAgent)
    .sort(newest('recordTime'))
    .slice(stillOpen)
  for (const record of older) record.withdrawn = true
  // One withdrawal per month, as the first seven characters of the time, such as `2026-04`, are
  // the key. The records are sorted newest first, so `records[0]` is the month's last; the
  // withdrawal follows it by an hour, but never lies after now.
  return [...groupBy(older, ({ recordTime }) => recordTime.slice(0, 7)).values()].map((records) => {
    const anHourLater = toDate(records[0]!.recordTime).getTime() + 3_600_000
    return { ...withdrawalOf(mainAgent, records), recordTime: timeText(new Date(Math.min(anHourLater, now.getTime()))), withdrawn: false }
  })
})
