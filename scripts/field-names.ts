import type { AttributeNode, NodeTransform } from '@vue/compiler-core'

/**
 * Marks each labelled field of a template with the name of what it is bound to: `v-model="form.price"` brings `data-field="price"`,
 * unless it says another one. By that name a rule is `about` it, and a question tells what a colleague has written there.
 */
export const nameFields: NodeTransform = (node) => {
  if (node.type !== 1) return
  const bound = (name: string) => node.props.find((one) => one.type === 7 && one.name === 'bind' && one.arg?.loc.source === name)
  const given = (name: string) => node.props.some((one) => one.type === 6 && one.name === name) || bound(name)
  const model = node.props.find((one) => one.type === 7 && one.name === 'model' && !one.arg)
  const name = model?.type === 7 && model.exp?.loc.source.match(/(?:^|\.)(\w+)$/)?.[1]
  if (!name || !given('label') || given('data-field')) return
  const { loc } = node
  node.props.push({ type: 6, name: 'data-field', nameLoc: loc, value: { type: 2, content: name, loc }, loc } satisfies AttributeNode)
}
