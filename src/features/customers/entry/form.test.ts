import { expect, test } from 'vitest'
import { emptyForm, formOf, isMobileNumber, rangeFault } from './form'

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

const area = '最小面积不可大于最大面积，请重新填写面积区间！'
const price = '最小意向价格不可大于最大意向价格，请重新填写价格区间！'
test.each([
  ['in order', ['90', '120'], ['100', '200'], ''],
  ['a price of three and one of four digits', ['90', '120'], ['900', '1000'], ''],
  ['reversed within one unit', ['90.9', '90.1'], ['10.8', '10.2'], ''],
  ['an open end', ['90', ''], ['', '200'], ''],
  ['an end that is no number', ['90', '120'], ['5', '1..2'], ''],
  ['the area reversed', ['120', '90'], ['100', '200'], area],
  ['the price reversed', ['90', '120'], ['200', '100'], price],
  ['both reversed', ['120', '90'], ['200', '100'], area],
])('ranges %s', (_, [intentionAreaMin, intentionAreaMax], [intentionPriceMin, intentionPriceMax], fault) => {
  expect(rangeFault({ ...emptyForm(), intentionAreaMin, intentionAreaMax, intentionPriceMin, intentionPriceMax } as never)).toBe(fault)
})

test('a known customer keeps every value, a zero too; what is missing stands as in an empty form', () => {
  const form = formOf({ name: '陈先生', hasParkPos: '0', isMarried: 0, status: 2, gender: '', intentionLocation: '锦江区', employeeId: 9 })
  expect(form).toEqual({ ...emptyForm(), name: '陈先生', hasParkPos: '0', status: 2, region: '锦江区' })
})
