/*
 * Gives the tab heads new lists of tabs while the parent holds the chosen index, which starts at 1
 * before there are any tabs.
 */
import { expect, test } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import TabHeads from './TabHeads.vue'

test('a choice outlives tabs that come late, but not a change of their number', async () => {
  const [active, tabs] = [ref(1), ref<string[]>([])]
  const root = document.createElement('div')
  createApp({
    render: () => h(TabHeads, { tabs: tabs.value, active: active.value, 'onUpdate:active': (index: number) => (active.value = index) }),
  }).mount(root)
  const chosen = async (...now: string[]) => {
    tabs.value = now
    await nextTick()
    // The second tick is for an index that the heads send back, which the parent has to render.
    await nextTick()
    return root.querySelector('[aria-selected=true]')?.textContent?.trim()
  }
  expect(await chosen('房源', '小区')).toBe('小区')
  expect(await chosen('房源', '户型')).toBe('户型')
  expect(await chosen('房源', '户型', '成交')).toBe('房源')
})
