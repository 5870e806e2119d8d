/*
 * Hands pasted text to joinGroups in a cancelable beforeinput and compares what the input listener
 * hears and whether the browser may still insert it.
 */
import { expect, test } from 'vitest'
import { joinGroups } from './grouped-numbers'

test.each([
  ['138 0000 1005', '13800001005'],
  ['\u202D+86 138‑0000‑1005\u202C', '13800001005'],
  ['510104 19900307 001X', '51010419900307001X'],
  // The browser pastes these as they are.
  ['13800001005', ''],
  ['1380 0001 005', ''],
  ['028 8888 1005', ''],
])('%s is pasted as %s', (data, pasted) => {
  const field = document.createElement('input')
  const heard: string[] = []
  field.addEventListener('beforeinput', joinGroups)
  field.addEventListener('input', () => heard.push(field.value))
  // dispatchEvent gives false once preventDefault was called, so true means the paste stays the
  // browser's.
  const left = field.dispatchEvent(new InputEvent('beforeinput', { data, cancelable: true }))
  expect([heard, left]).toEqual(pasted ? [[pasted], false] : [[], true])
})
