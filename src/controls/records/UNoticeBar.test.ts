/*
 * Mounts the notice bar with different props and compares the picture it shows, if it shows one.
 */
import { expect, test } from 'vitest'
import { createApp } from 'vue'
import UNoticeBar from './UNoticeBar.vue'

test.each([
  [{}, undefined],
  [{ list: ['开会'], show: false }, undefined],
  [{ noListHidden: false }, 'carmakers.png'],
  [{ list: ['开会'], iconUrl: '/own.png' }, 'own.png'],
])('a notice bar with %j has the picture %s', (props, picture) => {
  const root = document.createElement('div')
  const app = createApp(UNoticeBar, props)
  app.mount(root)
  // `src` reads as a full address, so only its last part is compared.
  expect(root.querySelector('img')?.src.split('/').at(-1)).toBe(picture)
  app.unmount()
})
