/*
 * Drives the file chooser of a chat on a simulated phone, from picking a file to what the user
 * reads afterwards. The helper choose picks a file with any name and size, and chatOf supplies the
 * conversation of a colleague once the chat has its user. The cases cover files stopped before
 * sending, a delivered file, a refused one and one whose reply is lost.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { startPhone, type Phone } from '../../../../test/phone'

/**
 * The file holds one byte; its size property is overridden, so a case can claim 60,000,000 bytes
 * without allocating them.
 */
async function choose(phone: Phone, name: string, size = 5) {
  const file = new File(['x'], name, { type: 'image/png' })
  Object.defineProperty(file, 'size', { value: size })
  await phone.pick('从本地选择', [file])
}

/**
 * Waits for userID first, because sendToChat reads the sender from the same store field at the
 * moment of sending.
 */
async function chatOf(phone: Phone) {
  const { store } = await import('@/store/fields')
  await phone.until(() => Boolean(store.kvImLoginParams.userID), 'the chat is connected')
  const { employees } = await import('../../../../server/common/people/people')
  return `C2C${employees.find((one) => one.employeeNo === '1006')!.imId}`
}

// a.pdf is small enough and fails on its ending. b.JPG would pass on its ending, which is compared
// in lower case, but 60,000,000 is above the limit of 50,000 * 1024 = 51,200,000 bytes.
test.each([
  ['a.pdf', 5, 'The type of a.pdf is not supported!'],
  ['b.JPG', 60_000_000, 'The size of b.JPG is exceed max value!'],
])('%s of %d bytes is not sent', async (name, size, reason) => {
  const phone = await startPhone({ as: '1005' })
  phone.open('chooseImFile', { conversationID: 'C2C1' })
  await choose(phone, name, size)
  await phone.sees(reason)
  expect(phone.sent.filter(({ path }) => path.endsWith('/saveFile'))).toEqual([])
})

test('a sent file leads back to the conversation', async () => {
  const phone = await startPhone({ as: '1005' })
  const conversationID = await chatOf(phone)
  phone.open('chooseImFile', { conversationID, page: 'chart' })
  await choose(phone, 'plan.png')
  await phone.sees('上传成功')
  await phone.tap('确定')
  await phone.until(() => phone.screen === '/pages/index/components/chatDetail/index', 'the conversation is open')
})

test('a refused file says why, and another one can be chosen', async () => {
  const phone = await startPhone({ as: '1005' })
  await chatOf(phone)
  phone.open('chooseImFile', { conversationID: 'C2Cnobody' })
  await choose(phone, 'plan.png')
  await phone.sees('接收人不存在')
  await phone.sees('上传失败')
  expect(phone.screen).toBe('/pages/index/components/chatDetail/chooseFile')
})

// A lost reply leaves the outcome unknown, so the word of failure must not appear.
test('whether a file has arrived without an answer stays open; without a network it has not', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('chooseImFile', { conversationID: await chatOf(phone) })
  phone.lose('/message/TencentIM/saveFile')
  await choose(phone, 'plan.png')
  await phone.sees('没有收到回复，可能已经成功')
  expect(phone.text).not.toContain('上传失败')

  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  // Restored even when an expectation fails, so later tests don't run offline.
  onTestFinished(() => online.mockRestore())
  phone.fail('/message/TencentIM/saveFile')
  await choose(phone, 'plan.png')
  await phone.sees('请检查网络')
  await phone.sees('上传失败')
})
