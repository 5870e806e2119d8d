/*
 * Checks both directions of the markup conversion, and that escaping and then reading gives back
 * the same text.
 */
import { expect, test } from 'vitest'
import { escape2Html, html2Escape } from './markup'

test.each([
  ['a &lt;b&gt; &AMP; c&nbsp;d', 'a <b> & c d'],
  ['&amp;lt; is read once', '&lt; is read once'],
  ['&copy; stays', '&copy; stays'],
  ['', ''],
])('"%s" reads "%s"', (markup, text) => {
  expect(escape2Html(markup)).toBe(text)
})

test('text keeps its characters on the way through markup', () => {
  const text = `5 < 6 & "x" > 'y' &lt;`
  // An entity already in the text has its `&` escaped too, so one reading restores it.
  expect(html2Escape(text)).toBe(`5 &lt; 6 &amp; &quot;x&quot; &gt; 'y' &amp;lt;`)
  expect(escape2Html(html2Escape(text))).toBe(text)
})
