import type { CSSProperties } from 'vue'

const [smallest, largest] = [12, 18]

/** Anybody can write a notice, so its buttons take only a text colour, a weight and a size within bounds from it. */
export function buttonStyle(written: unknown): CSSProperties {
  const pairs = typeof written === 'string' ? written.split(';').map((rule) => rule.split(':')) : Object.entries(written ?? {})
  const rules = new Map(pairs.map(([name = '', value]) => [name.replace(/[\s-]/g, '').toLowerCase(), String(value).trim().toLowerCase()]))
  const read = (name: string, form: RegExp) => form.exec(rules.get(name) ?? '') ?? []

  const [color] = read('color', /^(#[\da-f]{3,8}|[a-z]+|rgba?\([\d\s,.%]+\))$/)
  const [fontWeight] = read('fontweight', /^(normal|bold|[1-9]00)$/)
  const [, size, unit] = read('fontsize', /^(\d+(?:\.\d+)?)(r?px)$/)
  const pixels = Number(size) / (unit === 'rpx' ? 2 : 1)
  return { color, fontWeight, fontSize: size && `${Math.min(largest, Math.max(smallest, pixels))}px` } as CSSProperties
}
