import type { BarSeriesOption, LineSeriesOption, PieSeriesOption } from 'echarts/charts'
import type { GridComponentOption, TooltipComponentOption } from 'echarts/components'
import type { ComposeOption } from 'echarts/core'

export type ChartKind = 'line' | 'area' | 'column' | 'ring' | 'pie'

export interface ChartSeries {
  name: string
  /** One value for each label; of a ring or pie only the first counts, as the size of the slice. */
  data: (number | null)[]
}

export type ChartOption = ComposeOption<LineSeriesOption | BarSeriesOption | PieSeriesOption | GridComponentOption | TooltipComponentOption>

export const colours = ['#f5c400', '#3478f6', '#14a06f', '#8f66fb', '#f0503c', '#4fc3d9', '#f59a3c', '#9aa1ad']
const ink = { soft: '#9aa1ad', line: '#eef0f3' }

const tooltip: TooltipComponentOption = {
  confine: true,
  padding: [6, 10],
  borderWidth: 0,
  backgroundColor: 'rgb(31 35 41 / 88%)',
  textStyle: { color: '#fff', fontSize: 12 },
}

/** The one look of all charts. */
export function optionOf(kind: ChartKind, labels: string[], series: ChartSeries[]): ChartOption {
  const common = { color: colours, animationDuration: 400, textStyle: { fontFamily: 'inherit' } }
  if (kind === 'ring' || kind === 'pie') {
    const data = series.map(({ name, data: [value] }) => ({ name, value: value ?? 0 }))
    const radius = kind === 'ring' ? ['62%', '88%'] : '88%'
    const itemStyle = { borderColor: '#fff', borderWidth: 2 }
    return { ...common, tooltip, series: { type: 'pie', data, radius, itemStyle, label: { show: false }, emphasis: { scale: false } } }
  }
  const column = kind === 'column'
  return {
    ...common,
    tooltip: { ...tooltip, trigger: 'axis', axisPointer: column ? { type: 'shadow' } : { lineStyle: { color: ink.soft, type: 'dashed' } } },
    grid: { left: 4, right: 4, top: 12, bottom: 26 },
    xAxis: {
      type: 'category',
      data: labels,
      axisLine: { lineStyle: { color: ink.line } },
      axisTick: { show: false },
      axisLabel: { color: ink.soft, fontSize: 11, interval: 0, hideOverlap: true },
    },
    yAxis: { type: 'value', splitNumber: 3, minInterval: 1, axisLabel: { show: false }, splitLine: { lineStyle: { color: ink.line } } },
    series: series.map(({ name, data }, index) =>
      column
        ? { type: 'bar', name, data, barMaxWidth: 14, barGap: '20%', itemStyle: { borderRadius: [4, 4, 0, 0] } }
        : {
            type: 'line',
            name,
            data,
            smooth: 0.35,
            smoothMonotone: 'x',
            showSymbol: data.length === 1,
            symbol: 'circle',
            symbolSize: 8,
            lineStyle: { width: 2.5 },
            areaStyle: kind === 'area' && index === 0 ? { opacity: 0.14 } : undefined,
          },
    ),
  }
}
