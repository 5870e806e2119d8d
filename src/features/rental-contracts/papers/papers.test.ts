/*
 * Tests how contract pages are shown, shared, previewed and downloaded, through the functions of
 * `papers` and the screen they open. `showContract` puts an address into the store and opens the
 * screen, so the tests read the frame's address to see what arrived. Sharing and downloading are
 * spied on, which leaves their arguments to be checked.
 */
import { expect, test, vi } from 'vitest'
import { api } from '@/api'
import * as download from '@/runtime/phone/download'
import * as sharing from '@/runtime/phone/share'
import { settings } from '@/settings'
import { store } from '@/store/fields'
import { contracts } from '../../../../server/common/signing/contracts'
import { startPhone } from '../../../../test/phone'
import { contractPreview, downloadContract, showContract, viewContract } from './papers'

const share = vi.spyOn(sharing, 'share').mockResolvedValue(true)
const downloadFile = vi.spyOn(download, 'downloadFile').mockResolvedValue(true)

/**
 * The query is there to show that an address keeps it on its way into the frame.
 */
const page = `${settings.baseUrl}pages/preview/a?b=1`
const frame = () => document.querySelector('iframe')
const buttons = () => contractPreview(() => api.viewRentHouseContract(), { summary: '租赁合同' })

// The second address is a document by its path, in capitals, and has ".pdf" in its query. It must
// be offered as a download, so neither the case nor the query may decide.
test('the screen shows the address unchanged, with the camera, and follows the store', async () => {
  const phone = await startPhone({ as: '1005' })
  showContract(page)
  await expect.poll(() => frame()?.getAttribute('src')).toBe(page)
  expect(frame()!.getAttribute('allow')).toBe('camera; microphone')
  store.webUrl = `${settings.baseUrl}papers/a.DOCX?from=b.pdf`
  await phone.sees('下载并打开')
  expect(frame()).toBeNull()
})

// `toContractDetail` is opened here without `showContract`, so the store has no address to show.
test('after a restart, which keeps no address, the screen leads back to where contracts are opened', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('myContract')
  await phone.sees('和我相关')
  phone.open('toContractDetail')
  await phone.sees('合同页面已关闭')
  await phone.tap('返回')
  await phone.sees('和我相关')
})

test('a PDF that doesn’t come says so', async () => {
  const phone = await startPhone({ as: '1005' })
  showContract(`${settings.baseUrl}files/1.pdf`)
  await phone.sees('文件加载失败')
})

// The reply's data is itself JSON text, hence `JSON.stringify` within the answer.
test('preview and share lead to the page that the server made', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.answerWith('viewRentHouseContract', JSON.stringify({ viewpdf_url: page }))
  await buttons().share()
  expect(share).toHaveBeenCalledWith({ title: 'Domvio', text: '租赁合同', url: page })
  await buttons().preview()
  await expect.poll(() => frame()?.getAttribute('src')).toBe(page)
})

// "no JSON" makes `JSON.parse` throw. null becomes the text "null", which parses to null, and
// reading `viewpdf_url` of that throws too. "{}" parses well but has no address, so `showContract`
// gives its own message instead of the failure's.
test.each([
  ['no JSON', '操作失败！'],
  [null, '操作失败！'],
  ['{}', '合同生成中，请合同生成后再次尝试！'],
])('a preview answered with %o opens nothing', async (data, message) => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const phone = await startPhone({ as: '1005' })
  const before = phone.screen
  phone.answerWith('viewRentHouseContract', data)
  await buttons().preview()
  await phone.sees(message)
  expect(phone.screen).toBe(before)
})

// The download's address holds the contract's key though the caller knows just its id: the
// server's reply supplies it.
test('a stored contract is downloaded and viewed by its number', async () => {
  await startPhone({ as: '1005' })
  const { id, key } = contracts.find((one) => one.kind === 'staff')!
  await downloadContract(id)
  expect(downloadFile).toHaveBeenCalledWith(expect.stringMatching(`${key}/.*\\.pdf$`), { folder: 'korvaneContract' })
  await viewContract(id)
  await expect.poll(() => frame()?.getAttribute('src')).toBe(`${settings.baseUrl}pages/contract/${key}`)
})
