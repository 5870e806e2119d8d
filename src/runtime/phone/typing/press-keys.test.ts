/*
 * Builds a small page for each case, sends one keydown to the first element that `at` matches, and
 * compares the text of whatever was clicked with what should be pressed.
 */
import { expect, test } from 'vitest'
import { pressByKey } from './press-keys'

const page = `
  <div role="button" tabindex="0">card<button>call</button></div>
  <button>real</button>
  <div class="van-tab" role="tab">day</div><div class="van-tab" role="tab">time</div>`

test.each([
  { at: 'div[role=button]', key: 'Enter', presses: 'cardcall' },
  { at: 'div[role=button]', key: ' ', presses: 'cardcall' },
  { at: 'div[role=button]', key: 'a' },
  // The browser presses these itself; twice would be once too often.
  { at: 'div[role=button] button', key: 'Enter' },
  { at: 'body > button', key: 'Enter' },
  { at: '.van-tab', key: 'ArrowRight', presses: 'time' },
  { at: '.van-tab', key: 'ArrowLeft' },
])('$key on $at presses $presses', ({ at, key, presses }) => {
  document.body.innerHTML = page
  const pressed: string[] = []
  const press = ({ target }: Event) => pressed.push((target as Element).textContent)
  // A keydown sent by script presses nothing by itself, so a click heard here comes from
  // pressByKey. The body outlives its innerHTML, hence this listener is removed and the other runs
  // once.
  document.body.addEventListener('click', press)
  document.body.addEventListener('keydown', pressByKey, { once: true })
  document.querySelector(at)!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }))
  document.body.removeEventListener('click', press)
  expect(pressed).toEqual(presses ? [presses] : [])
})
