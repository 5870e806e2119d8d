/*
 * Follows the draft of a form from typing through leaving, coming back and sending. Each test
 * starts a phone of its own, opens the gallery's form and compares what is left in storage under
 * "draft:". Screens have to be gone before storage is read in most of them, which is what `left`
 * waits for.
 */
import { beforeEach, expect, test } from 'vitest'
import { closeScreens } from '@/runtime/navigation/stack'
import { inFront } from '@/runtime/phone/front'
import { storage } from '@/runtime/storage/storage'
import { startPhone, type Phone } from '../../../test/phone'

let phone: Phone
beforeEach(async () => {
  phone = await startPhone({ as: '1005' })
})

const offer = '上次填写的内容尚未提交，是否继续？'
const drafts = () => storage.keys().flatMap((key) => (key.startsWith('draft:') ? [storage.get(key)] : []))
const left = () => phone.misses('开门密码')

/**
 * Drafts are kept apart by `process`: 1246 and 1316 each have their own.
 */
async function enter(process = 1246) {
  phone.open('gallery', { example: 'Draft', process })
  await phone.sees('开门密码')
}
/**
 * Types only once the server's city is there, then goes back without sending, so that a draft
 * stays behind.
 */
async function leaveDraft(fields: Record<string, string>, process?: number) {
  await enter(process)
  await phone.sees('成都')
  for (const [field, text] of Object.entries(fields)) await phone.type(field, text)
  phone.back()
  await left()
}

test('what the server fills in is no input: nothing is asked or written', async () => {
  await enter()
  await phone.sees('成都')
  phone.back()
  await left()
  expect(drafts()).toEqual([])
})

// In the "before" case the answer is released ahead of the question's reply, and the second
// `answer()` further down has nothing left to release.
test.each(['before', 'after'])('a load that ends %s the draft is taken up overwrites nothing of it', async (when) => {
  await leaveDraft({ 城市: '绵阳', 开门密码: '8888' })
  const answer = phone.hold('getAllCity')
  await enter()
  await phone.sees(offer)
  if (when === 'before') {
    answer()
    await phone.sees('成都')
  }
  await phone.tap('继续填写')
  answer()
  await phone.idle()
  expect(phone.text).toMatch(/绵阳[^]*已恢复/)
  await phone.type('事由', '打车')
  closeScreens()
  await left()
  // `$given` keeps the server's value of a field that the user has changed; 事由 had none, so it
  // isn't listed.
  expect(drafts()).toEqual([{ city: '绵阳', reason: '打车', $given: { city: '成都' } }])
})

test('a draft outlives a question that was put aside, and a no drops this one alone', async () => {
  await leaveDraft({ 事由: '打车' })
  await leaveDraft({ 事由: '午餐' }, 1316)
  await enter()
  await phone.sees(offer)
  // A tap beside the question answers neither yes nor no, so the draft has to be offered again at
  // the next opening.
  await phone.tapOn('.question-cover')
  await phone.sees('成都')
  phone.back()
  await left()
  await enter()
  await phone.tap('重新填写')
  // Only the draft of 1316 remains.
  expect(drafts()).toEqual([{ reason: '午餐' }])
})

test('under another screen, as after a reload, a draft is offered on the way back', async () => {
  await leaveDraft({ 事由: '打车' })
  phone.open('gallery', { example: 'Draft', process: 1246 })
  phone.open('calculator')
  await phone.sees('商业贷款')
  // Waits for the covered form to finish loading, as the question might otherwise just not have
  // come yet.
  await phone.idle()
  expect(phone.text).not.toContain(offer)
  phone.back()
  await phone.sees(offer)
})

test('the last word typed before the app is put away is kept', async () => {
  await enter()
  await phone.type('事由', '打车')
  inFront.value = false
  // Nothing is awaited after `inFront` changes: the draft must be written at once, not after a
  // delay.
  expect(drafts()).toEqual([{ reason: '打车' }])
  // Puts the shared state back for the tests that follow.
  inFront.value = true
})

test('what is filled in is stored meanwhile; sending removes it', async () => {
  await leaveDraft({ 事由: '打车' })
  await enter()
  await phone.tap('继续填写')
  await phone.type('事由', '打车去看房')
  await phone.until(() => JSON.stringify(drafts()).includes('看房'), 'it is stored while typing')
  await phone.tap('提交')
  await left()
  expect(drafts()).toEqual([])
})

test('a draft that was still being sent when it was offered is gone once it has arrived', async () => {
  await enter()
  await phone.type('事由', '打车')
  // Holds up the sending, so that the form opens again while the old draft is still stored.
  const answer = phone.hold('getAllCity')
  await phone.tap('提交')
  phone.back()
  phone.back()
  await left()
  await enter()
  await phone.sees(offer)
  answer()
  await phone.until(() => !drafts().length, 'it has arrived')
  await phone.tap('继续填写')
  await phone.type('事由', '午餐')
  await phone.until(() => drafts().length > 0, 'the next one is stored')
  // 打车 was sent, so only the new text may be stored, even though the old draft was taken up after
  // its arrival.
  expect(drafts()).toEqual([{ reason: '午餐' }])
})

// Both forms write to the same draft. The lower one still holds 打车 and is closed last, yet the
// newer text of the upper one has to stay.
test('a form that lies below the same one, opened once more, doesn’t bring back its older text', async () => {
  await enter()
  await phone.type('事由', '打车')
  await phone.until(() => drafts().length > 0, 'it is stored')
  await enter()
  await phone.tap('继续填写')
  await phone.type('事由', '打车去看房')
  phone.back()
  await phone.idle()
  closeScreens()
  await left()
  expect(drafts()).toEqual([{ reason: '打车去看房' }])
})
