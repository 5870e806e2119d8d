/*
 * Enters each text twice, character by character and in one piece, and expects readNumber to leave
 * the same value both ways.
 */
import { expect, test } from 'vitest'
import { readNumber } from './numbers'

test.each([
  ['1,5', '1.5'],
  ['1,200,000.5', '1200000.5'],
  ['１２。５', '12.5'],
  ['-3.25', '-3.25'],
  ['138００138000', '13800138000', 'tel'],
  ['1,2', '1,2', 'text'],
])('%s, typed or pasted, is %s', (typed, read, inputmode = 'decimal') => {
  // Typed singly, "1,200" becomes "1.", "1.2" and "1.20" before the third digit shows a thousands
  // comma and gives "1200", so each character needs its own event.
  const enter = (...parts: string[]) => {
    const field = document.createElement('input')
    field.setAttribute('inputmode', inputmode)
    field.addEventListener('input', readNumber)
    for (const part of parts) {
      field.value += part
      field.dispatchEvent(new Event('input'))
    }
    return field.value
  }
  expect([enter(...typed), enter(typed)]).toEqual([read, read])
})

test('a field is left alone while a keyboard composes in it', () => {
  const field = document.createElement('input')
  field.setAttribute('inputmode', 'decimal')
  field.addEventListener('input', readNumber)
  field.value = '１２'
  field.dispatchEvent(new InputEvent('input', { isComposing: true }))
  expect(field.value).toBe('１２')
})
