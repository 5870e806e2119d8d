/*
 * Replaces the click on a link by a spy, to see what `callPhone` would dial.
 */
import { expect, test, vi } from 'vitest'
import { callPhone } from './calls'

test.each([
  ['+86 138-0000-1005', 'tel:+8613800001005'],
  ['028 8500 1000,801#', 'tel:02885001000,801%23'],
  ['**21*13900001111#', undefined],
  ['+86**21*13900001111#', undefined],
  [',**21*13900001111#', undefined],
])('a number dials somebody, and never orders the network: %s', (number, dialled) => {
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue()
  callPhone(number)
  // Without a click there is no context, which gives the `undefined` expected for network codes.
  expect((click.mock.contexts[0] as HTMLAnchorElement | undefined)?.href).toBe(dialled)
  click.mockRestore()
})
