import { expect, test } from 'vitest'
import { createApp, h } from 'vue'
import NearRows from './NearRows.vue'

test("a row that can't be drawn costs that row alone", () => {
  const rows = [{ price: 1 }, { price: null }, { price: 3 }]
  const draw = ({ row }: { row: object }) => h('p', (row as { price: number }).price.toFixed(1))
  const app = createApp(() => h(NearRows, { rows }, { default: draw }))
  const faults: unknown[] = []
  app.config.errorHandler = (error) => faults.push(error)
  const root = document.createElement('div')
  app.mount(root)
  expect([root.textContent, faults.length]).toEqual(['1.03.0', 1])
})
