import { expect, test } from 'vitest'
import { complaintsOf } from '@/controls/forms/check'
import { emptyForm, formOf, isMobileNumber, rangeRules } from './form'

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
  ['in order', ['90', '120'], ['100', '200'], []],
  ['a price of three and one of four digits', ['90', '120'], ['900', '1000'], []],
  ['reversed within one unit', ['90.9', '90.1'], ['10.8', '10.2'], []],
  ['an open end', ['90', ''], ['', '200'], []],
  ['an end that is no number', ['90', '120'], ['5', '1..2'], []],
  ['the area reversed', ['120', '90'], ['100', '200'], ['area']],
  ['the price reversed', ['90', '120'], ['200', '100'], ['price']],
  ['both reversed', ['120', '90'], ['200', '100'], ['area', 'price']],
])('ranges %s', (_, [intentionAreaMin, intentionAreaMax], [intentionPriceMin, intentionPriceMax], faulty) => {
  const form = { ...emptyForm(), intentionAreaMin, intentionAreaMax, intentionPriceMin, intentionPriceMax } as never
  expect(complaintsOf(rangeRules(form)).map(({ field }) => field)).toEqual(faulty)
})

test('a known customer keeps every value, a zero too; what is missing stands as in an empty form', () => {
  const form = formOf({ name: '陈先生', hasParkPos: '0', isMarried: 0, status: 2, gender: '', intentionLocation: '锦江区', employeeId: 9 })
  expect(form).toEqual({ ...emptyForm(), name: '陈先生', hasParkPos: '0', status: 2, region: '锦江区' })
})
