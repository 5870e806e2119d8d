/*
 * Plays the invoice pages through on a test phone, from the lists to handing in pictures and back.
 * The expected companies come from the server's own records, and the effect of a step is read from
 * the page text, the cards and the recorded requests.
 */
import { expect, test, vi } from 'vitest'
import { invoiceStates } from '@/api/codes/deals'
import { companies } from '../../../../server/common/departments/companies'
import { distributions } from '../../../../server/common/records/deals'
import { dealOf } from '../../../../server/features/deals/invoices/invoices'
import { startPhone, type Phone } from '../../../../test/phone'

/**
 * The size of a `File` can't be assigned, so an own property hides it; this fakes a large file
 * without its bytes.
 */
const photo = (size = 7) => Object.defineProperty(new File(['picture'], 'invoice.png', { type: 'image/png' }), 'size', { value: size })
/**
 * Gives the invoice total first and the rebate total second. Grouping commas are dropped, so
 * "1,234.50" becomes 1234.5.
 */
const totals = (phone: Phone) =>
  /总开票金额：(\S+) ， 总返税金额： (\S+)/
    .exec(phone.text)!
    .slice(1)
    .map((amount) => Number(amount.replaceAll(',', '')))

async function upload(phone: Phone, ...files: File[]) {
  await phone.pick('选择图片', files)
  await phone.idle()
}

test('a rejected invoice is handed in anew, with new pictures only, and moves to the other tab', async () => {
  const phone = await startPhone({ as: '1004' })
  const { companyId } = dealOf(distributions.find((one) => one.invoice?.status === invoiceStates.open)!)
  const { companyName } = companies.the(companyId)
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
  phone.open('taxList')
  await phone.sees('条业绩分成')
  await phone.scrollToEnd()
  await phone.tap(companyName)
  // Tapping the name copies the lines and stays on the list. The pattern allows no comma in the
  // amount.
  expect([phone.screen, copied.mock.lastCall![0]]).toEqual([
    '/pages/tax/taxList',
    expect.stringMatching(/^税号：\w+\n账户：\d+\n票类\/税率：.票\/ \d%\n开户行：.+\n公司地址：.+\n公司电话：\d+\n金额：[\d.]+$/),
  ])
  const [due] = totals(phone)

  const card = [...document.querySelectorAll<HTMLElement>('.company-card')].find((one) => one.textContent.includes(companyName))!
  // The details have to fail before the card is opened, to show that the button stays disabled
  // until a retry has loaded the shares.
  phone.fail('selectTaxRebateListDetails')
  card.click()
  await phone.sees('重新加载')
  expect(phone.shows('.van-button--disabled'), 'no invoice goes out for shares that are not there').toBe(true)
  phone.mend('selectTaxRebateListDetails')
  await phone.tap('重新加载')
  await phone.sees('驳回原因：')
  await phone.tap('确认开票')
  await phone.sees('票据不能为空')
  // One byte below 20 MiB, exactly 20 MiB, and 7 bytes. The request below carries two ids, so the
  // file at the limit is left out.
  await upload(phone, photo(20 * 2 ** 20 - 1), photo(20 * 2 ** 20), photo())
  phone.back()
  // Going back with added pictures asks first; staying keeps them, so the next tap can hand them
  // in.
  await phone.tap('继续填写')
  await phone.tap('确认开票')
  // The total was read before handing in, so a smaller one shows that the list has been loaded
  // again.
  await phone.until(() => phone.screen === '/pages/tax/taxList' && totals(phone)[0]! < due!, 'the list is new')
  await phone.idle()
  expect(phone.requests('changeStatus')[0]!.data).toMatchObject({ photoUrl: expect.stringMatching(/^\d+,\d+$/), deptId: '', status: '20' })
  expect(phone.text).not.toContain(companyName)
  await phone.tap('已开票')
  await phone.sees(companyName)
})

test('the rebate invoice changes its tab and takes its total along; a sheet that was closed keeps nothing', async () => {
  const phone = await startPhone({ as: '1004' })
  const note = '此条为返税开票(请一并开具，避免二次开票）'
  phone.open('taxList')
  await phone.tap(note)
  const [, rebate] = totals(phone)
  await upload(phone, photo())
  phone.back()
  await phone.tap('离开')
  await phone.tap(note)
  await phone.tap('提交返税票据')
  // The picture from the sheet that was left is gone, so submitting is refused until another is
  // uploaded.
  await phone.sees('票据不能为空')
  await upload(phone, photo())
  await phone.tap('提交返税票据')
  await phone.misses(note)
  expect(totals(phone)[1]).toBe(0)
  await phone.tap('已开票')
  await phone.sees('此条为返税开票（')
  // The check for more than 0 keeps two empty totals from passing as equal.
  expect([rebate! > 0, totals(phone)[1]]).toEqual([true, rebate])
})

test('a tab whose only rebate row is not for it shows its empty text', async () => {
  const phone = await startPhone({ as: '1004' })
  // A sum of 0 is not due even though `imageList` is empty, so the row is filtered out and nothing
  // is left to show.
  const data = { list: null, hashMap: null, taxRebateData: [{ id: 1, sumAmount: 0, imageList: [] }] }
  phone.answerWith('selectTaxRebate', data)
  phone.open('taxList')
  await phone.sees('tips：啊哦，没有待开票哦')
})

test('of the companies without an invoice, a settled one goes and an unsettled one comes under review', async () => {
  const phone = await startPhone({ as: '1004' })
  const cards = () => document.querySelectorAll('.company-card').length
  async function handIn(card: number) {
    await phone.tapOn('.company-card', card)
    await phone.sees('成交报告编号：')
    await upload(phone, photo())
    await phone.tap('确认开票')
    await phone.sees('未结算未开票的信息')
    await phone.idle()
  }
  phone.open('rescindContract')
  await phone.sees(/已结算未开票的信息[^]*未结算未开票的信息/)
  expect(phone.text).not.toContain('审核中')
  const before = cards()
  await handIn(0)
  expect(cards()).toBe(before - 1)
  // The last card belongs to the unsettled section, which stands below the settled one. It stays
  // in the list and gets the only review mark.
  await handIn(cards() - 1)
  expect(phone.text.match(/审核中/g)).toHaveLength(1)
})
