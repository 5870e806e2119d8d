/*
 * Tests the list of the employee's contracts, the signing that starts from it and the detail of a
 * contract, on a started phone against the test server's records. `waiting` cuts the records down
 * to known contracts and fakes the intervals, `sign` taps one of them, `press` answers the signing
 * page and `poll` lets one tick pass. Most expectations count the requests that were sent, so an
 * extra poll shows as well as a missing one.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { contractStates } from '@/api/codes/contracts'
import * as download from '@/runtime/phone/download'
import { store } from '@/store/fields'
import { contracts } from '../../../../server/common/signing/contracts'
import { leases } from '../../../../server/features/rental-contracts/leases/lease-form'
import { startPhone, type Phone } from '../../../../test/phone'

const downloadFile = vi.spyOn(download, 'downloadFile').mockResolvedValue(true)
afterEach(() => void vi.useRealTimers())

/** The list with only the waiting contracts of these kinds, one each; its polls fire when `poll` says so. */
async function waiting(...kinds: number[]) {
  // `isMine` reads `store.employeeId`, so the phone is started before the contracts are sought.
  const phone = await startPhone({ as: '1005' })
  const isMine = (signer: { employeeId?: number; type: number }) => signer.employeeId === store.employeeId && !signer.type
  const open = contracts.where((one) => one.contractType === contractStates.beingSigned && one.fddSignatures.some(isMine))
  for (const [at, one] of open.entries()) {
    // The dates fall as `at` rises: the first contract gets 2020-01-09, the second 2020-01-08.
    // With the newest on top, the row tapped at `at` is `open[at]`. One digit is enough for nine
    // kinds.
    if (at < kinds.length) Object.assign(one, { contractTypeSelection: kinds[at], createTime: `2020-01-0${9 - at}` })
    else contracts.remove(one.id)
  }
  // Just the intervals are faked; timeouts and promises run on, so the phone can still load and
  // settle.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  phone.open('myContract')
  return { phone, open }
}

async function sign(phone: Phone, at = 0) {
  await phone.tap('签约', at)
  await phone.sees('在线签约')
}

/**
 * 3000 is the interval that `useSigning` polls at, so each call fires one tick and then waits for
 * its answer.
 */
async function poll(phone: Phone) {
  vi.advanceTimersByTime(3000)
  await phone.idle()
}

/**
 * A test that changes `store.webUrl` meanwhile has to pass the page it means.
 */
const press = (phone: Phone, page = store.webUrl) => phone.server.request(page, { method: 'POST' })

// Twice means once for the tap and once for the poll; kinds 10 and 14 aren't polled, so the tap's
// request stays the only one. The kind goes out as text.
test.each([
  [1, 'toPersonalSignUp', 2],
  [3, 'toSignUp', 2],
  [20, 'toSignUp', 2],
  [10, 'toPersonalSignUp', 1],
  [14, 'userAuthenticationType', 1],
] as const)('kind %i is signed by %s, asked %i times', async (kind, operation, times) => {
  const { phone } = await waiting(kind)
  await sign(phone)
  await poll(phone)
  expect(phone.requests(operation).map(({ data }) => data.contractTypeSelection)).toEqual(Array(times).fill(`${kind}`))
})

// The first tap leads to the page where he proves who he is, and pressing there signs nothing yet.
// After the second tap `userToSignUp` is asked for the first time. Two contracts of the same kind
// wait, so the id shows that the tapped one was meant.
test('once he has proved who he is, the tapped contract of kind 14 is signed', async () => {
  const { phone, open } = await waiting(14, 14)
  await sign(phone)
  await press(phone)
  expect(phone.requests('userToSignUp')).toEqual([])
  phone.back()
  await sign(phone)
  expect(phone.requests('userToSignUp').map(({ data }) => data.contractId)).toEqual([`${open[0]!.id}`])
})

// The other address in the store must survive a poll: the answer is compared with the address that
// this signing was opened with, not with the store. The five requests are the tap on the first
// contract, the tap on the second, a poll with nothing new, the failed poll and the one that
// brings the new address. The last `poll` adds none, since following has ended.
test('only the last signing is followed, by its own address and through a failure, until he has signed', async () => {
  const { phone, open } = await waiting(1, 1)
  await sign(phone, 0)
  phone.back()
  await sign(phone, 1)
  const page = store.webUrl
  store.webUrl = `${page}?another`
  await poll(phone)
  expect(store.webUrl).toBe(`${page}?another`)

  phone.fail('toPersonalSignUp')
  await poll(phone)
  phone.mend('toPersonalSignUp')
  await press(phone, page)
  await poll(phone)
  await poll(phone)
  expect(store.webUrl).toContain(open[1]!.key)
  expect(phone.requests('toPersonalSignUp').map(({ data }) => Number(data.contractId))).toEqual([0, 1, 1, 1, 1].map((at) => open[at]!.id))

  phone.back()
  await phone.sees('待签约\n1\n')
})

// The page is pressed first, so the held answer carries a new address that would be shown if he
// had stayed. Two requests are the tap and the one poll under way when he left.
test('the poll ends when he leaves the signing page, also while its answer is on the way', async () => {
  const { phone } = await waiting(1)
  await sign(phone)
  await press(phone)
  const release = phone.hold('toPersonalSignUp')
  vi.advanceTimersByTime(3000)
  phone.back()
  await phone.sees('待签约')
  release()
  await poll(phone)
  expect([phone.screen, phone.requests('toPersonalSignUp').length]).toEqual([expect.stringContaining('myContract'), 2])
})

// A truthy `type` marks his signature as given, so the expected count comes from the records
// themselves, without the voided contracts.
test('a tab counts all its contracts; 租售 rows open the detail, others the sheet', async () => {
  const phone = await startPhone({ as: '1005' })
  const signed = contracts.where(
    (one) =>
      one.contractType !== contractStates.voided &&
      one.fddSignatures.some(({ employeeId, type }) => employeeId === store.employeeId && type),
  )
  phone.open('myContract')
  await phone.sees(`已签约\n${signed.length}\n`)
  await phone.tap('和我相关')
  await phone.tapOn('.relations ~ * .card')
  await phone.sees('服务人员')
  phone.back()

  await phone.tap('加盟')
  await phone.idle()
  await phone.tapOn('.relations ~ * .card')
  await phone.tap('下载合同')
  await phone.idle()
  expect(decodeURI(String(downloadFile.mock.lastCall?.[0]))).toContain('加盟合同')
})

// The address left in the store belongs to no contract here; the final check finds the contract's
// own key in its place.
test('the detail shows its own contract, whatever page was shown last', async () => {
  const phone = await startPhone({ as: '1005' })
  const { id, key } = leases().find((one) => one.contractType === contractStates.beingSigned)!
  store.webUrl = 'https://example.com/another'
  phone.open('contractDetail', { contractId: id })
  await phone.sees('正在签署中')
  expect(phone.text).not.toMatch(/完成签约|^收款$/m)
  await phone.tap('更多')
  await phone.tap('查看合同')
  await phone.sees('在线签约')
  expect(store.webUrl).toContain(key)
})
