/*
 * Checks the rules for what an agent enters: which mobile numbers count, when a range is reversed,
 * and how a known customer fills the form.
 */
import { expect, test } from 'vitest'
import { emptyForm, formOf, isMobileNumber, isReversed } from './form'

test.each([
  ['13612340001', true],
  ['19912340001', true],
  ['14512340001', true],
  ['12812340001', false],
  ['14212340001', false],
  ['15412340001', false],
  ['1361234000', false],
  ['136123400012', false],
])('%s is a mobile number: %s', (number, holds) => {
  expect(isMobileNumber(number)).toBe(holds)
})

test.each([
  ['in order', '90', '120', false],
  ['of three and of four digits', '900', '1000', false],
  ['reversed within one unit', '90.9', '90.1', false],
  ['an open end', '90', '', false],
  ['an end that is no number', '5', '1..2', false],
  ['an end below zero', '120', '-5', false],
  ['an end in powers of ten', '1e3', '90', false],
  ['reversed', '120', '90', true],
])('a range %s', (_, min, max, reversed) => {
  // 90.9 to 90.1 passes because both are cut to 90; "-5" and "1e3" are no plain numbers, so their
  // ranges aren't compared.
  expect(isReversed(min, max)).toBe(reversed)
})

test('a known customer keeps every value, a zero too; what is missing stands as in an empty form', () => {
  // The empty `gender` falls back to the usual one, and `employeeId` is dropped because the form
  // has no such field.
  const form = formOf({ name: '陈先生', hasParkPos: '0', isMarried: 0, status: 2, gender: '', intentionLocation: '锦江区', employeeId: 9 })
  expect(form).toEqual({ ...emptyForm(), name: '陈先生', hasParkPos: '0', status: 2, region: '锦江区' })
})
