import type { TooltipComponentOption } from 'echarts/components'

export type TooltipLine = string | { text: string; colour: string }

/** The part of a chart that is in view, in px from its left edge. */
export type View = () => { left: number; width: number }

/** Made of elements, because names come from the server and must not be read as markup. */
function written(lines: TooltipLine[]): HTMLElement[] {
  return lines.map((line) => {
    const row = document.createElement('div')
    if (typeof line !== 'string') {
      const dot = row.appendChild(document.createElement('i'))
      dot.className = 'chart-dot'
      dot.style.color = line.colour
    }
    row.append(typeof line === 'string' ? line : line.text)
    return row
  })
}

/** What a tap on a point or slice shows, beside the finger and within view. */
export const tooltipOf = (linesAt: (index: number) => TooltipLine[], view: View): TooltipComponentOption => ({
  padding: [6, 10],
  borderWidth: 0,
  backgroundColor: 'rgb(31 35 41 / 88%)',
  textStyle: { color: '#fff', fontSize: 12 },
  formatter: (tapped) => written(linesAt([tapped].flat()[0]!.dataIndex)),
  position([x], _tapped, _element, _area, { contentSize: [needed] }) {
    const { left, width } = view()
    return [Math.max(left, x + 12 + needed > left + width ? x - 12 - needed : x + 12), 4]
  },
})
