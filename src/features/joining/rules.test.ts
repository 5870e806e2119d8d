/*
 * Pins down the rules that the feature's forms share: ID numbers, the legal person's address, what
 * a questionnaire sends, which complaint is told and which to-do is due. The functions are called
 * directly with literal values, without screens or server.
 */
import { expect, test } from 'vitest'
import { Refusal } from '@/api'
import { isIdNumber } from '@/controls/forms/check'
import { isReadIdNumber, isTypedIdNumber } from './applying/rules'
import { emptyAnswers, firstComplaint, questionnaireOf } from './staff/answers'
import { dueTodo } from './store/franchise'
import { isLegalEmail } from './store/legal-email'

// The three ID checks differ on purpose. A small "x" fails only the reading from a card, 15 digits
// pass only the correction, and month 13 passes only there too.
test.each([
  ['510104199508120021', true, true, true],
  ['51010419950812002x', false, true, true],
  ['510104950812002', false, true, false],
  ['510104199513120021', false, true, false],
  ['100104199508120021', true, true, false],
  ['5101041995081200', false, false, false],
])('ID number %s: read from a card %s, corrected %s, typed %s', (text, ...passes) => {
  expect([isReadIdNumber(text), isIdNumber(text), isTypedIdNumber(text)]).toEqual(passes)
})

// The last address has 242 characters, below the limit of 254, so it gets past the length check
// and is refused by the patterns, which must stay quick on it.
test.each([
  ['li.si_1@qq.com', true],
  ['a@mail.my-firm.cn', true],
  ['Li@qq.com', false],
  ['li@q.com', false],
  ['li@qq.com.', false],
  ['li.@qq.com', false],
  ['', false],
  [`${'a'.repeat(60)}@${'b'.repeat(180)}!`, false],
])('legal person’s address %s: %s', (text, passes) => {
  expect(isLegalEmail(text)).toBe(passes)
})

test('hidden questions go out empty, and pictures in the order of their upload', () => {
  const answers = emptyAnswers()
  const pictures = (...ids: number[]) => ids.map((id) => ({ id, url: `${id}.png` }))
  answers.education = { educationalBackground: '4', schoolName: '川大', major: '管理' }
  // Picture 4 belongs to an honour answered "0" and 5 to none, so both drop out. The rest keep
  // this order, 9, 3, 7, not the order of the honours.
  answers.uploaded = [9, 3, 4, 5, 7]
  answers.honours = {
    soldiers: { had: '1', text: '嘉奖', pictures: pictures(3, 7) },
    officialCertificate: { had: '0', text: '一等奖', pictures: pictures(4) },
    skillCertificate: { had: '1', text: '电工', pictures: pictures(9) },
  }
  // Only the keys named here are compared, but the list of ids must match in length and order.
  expect(questionnaireOf(answers)).toMatchObject({
    questionEmpEducationDto: { schoolName: '', major: '' },
    questionEmpExcellentDto: {
      soldiersText: '嘉奖',
      officialCertificate: '0',
      officialCertificateText: '',
      excellentCertificate: [9, 3, 7],
    },
  })
})

test.each([
  ['dto:email:请填写邮箱,height:请填写身高', '请填写邮箱'],
  ['系统繁忙,请重试', '系统繁忙'],
])('of the refusal "%s" only "%s" is told', (message, told) => {
  expect(firstComplaint(new Refusal(message, 500))).toBe(told)
})

// To-do 6 comes after 8 and is due on the same day, yet 8 is expected: 6 is of a type that can't
// be put off. To-do 5 is due a day later.
test('the last of a store’s to-dos that is due today can be put off', () => {
  const todos = (
    [
      [4, '20'],
      [8, '20'],
      [6, '20'],
      [5, '21'],
    ] as const
  ).map(([type, day]) => ({ empTodoId: type, type, timeLimit: `2026-05-${day}` }))
  expect(dueTodo(todos, '2026-05-20')?.empTodoId).toBe(8)
})
