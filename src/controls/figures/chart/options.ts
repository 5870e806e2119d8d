import type { BarSeriesOption, LineSeriesOption, PieSeriesOption } from 'echarts/charts'
import type { GridComponentOption, TooltipComponentOption } from 'echarts/components'
import type { ComposeOption } from 'echarts/core'
import { fitLabels, shortDate } from './axes'
import { tooltipOf, type TooltipLine, type View } from './tooltip'

/** "meter": columns, those of the second series inside those of the first. */
export type ChartKind = 'line' | 'area' | 'column' | 'meter' | 'ring' | 'pie'

export interface ChartSeries {
  name: string
  /** One value for each label; of a ring or pie only the first counts, as the size of the slice. */
  data: (number | null)[]
  /** Not drawn until it is switched on in the legend. */
  hidden?: boolean
}

type ChartOption = ComposeOption<LineSeriesOption | BarSeriesOption | PieSeriesOption | GridComponentOption | TooltipComponentOption>

/** A series as it stands in a chart: with its colour, and hidden as the user left it. */
type Drawn = ChartSeries & { colour: string }

interface Drawing {
  kind: ChartKind
  labels: string[]
  series: Drawn[]
  ticks: number[]
  unit: string
  valueLabels: boolean
  tooltip?: (index: number) => TooltipLine[]
  /** Of the whole chart in px, with what has to be scrolled to. */
  width: number
  view: View
}

export const usualColours = ['#f5c400', '#3478f6', '#14a06f', '#8f66fb', '#f0503c', '#4fc3d9', '#f59a3c', '#9aa1ad']
/** Room above and below the grid, in px: for values, and for two lines of labels. */
export const margins = { top: 18, bottom: 34 }
const ink = { text: '#454b57', soft: '#697080', line: '#e4e7ec', ground: '#eef0f3' }

export const isSliced = (kind: ChartKind): boolean => kind === 'ring' || kind === 'pie'

/** The one look of all charts. */
export const optionOf = (drawing: Drawing): ChartOption => ({
  animationDuration: 400,
  textStyle: { fontFamily: getComputedStyle(document.body).fontFamily },
  ...(isSliced(drawing.kind) ? slices(drawing) : overLabels(drawing)),
})

const lineOf = ({ name, colour, data }: Drawn, index: number, unit: string): TooltipLine[] =>
  data[index] === null || data[index] === undefined ? [] : [{ text: `${name}：${data[index]}${unit}`, colour }]

function slices({ kind, series, unit, valueLabels, tooltip, view }: Drawing): ChartOption {
  const shown = series.filter(({ hidden, data }) => !hidden && data[0])
  const outer = valueLabels ? 66 : 92
  return {
    tooltip: tooltipOf((index) => tooltip?.(series.indexOf(shown[index]!)) ?? lineOf(shown[index]!, 0, unit), view),
    series: {
      type: 'pie',
      data: shown.map(({ name, colour, data }) => ({ name, value: data[0]!, itemStyle: { color: colour } })),
      radius: [kind === 'ring' ? `${outer * 0.72}%` : 0, `${outer}%`],
      itemStyle: { borderColor: '#fff', borderWidth: 2 },
      emptyCircleStyle: { color: ink.ground },
      label: { show: valueLabels, formatter: '{d}%', color: ink.text, fontSize: 11, overflow: 'none' },
      labelLine: { length: 8, length2: 8 },
      emphasis: { scaleSize: 3 },
    },
  }
}

function overLabels(drawing: Drawing): ChartOption {
  const { kind, labels, series, ticks, unit, tooltip, width, view } = drawing
  const columns = kind === 'column' || kind === 'meter'
  const shown = series.filter(({ hidden }) => !hidden)
  const room = width / labels.length
  const written = fitLabels(labels.map(shortDate), room)
  const linesAt = tooltip ?? ((index: number) => [labels[index]!, ...shown.flatMap((one) => lineOf(one, index, unit))])
  return {
    tooltip: {
      ...tooltipOf(linesAt, view),
      trigger: 'axis',
      axisPointer: columns ? { type: 'shadow' } : { lineStyle: { color: ink.soft, type: 'dashed' } },
    },
    // Where labels are wider than a point's room, the outermost need some more.
    grid: { ...margins, left: room < 36 ? 12 : 0, right: room < 36 ? 16 : 0, outerBoundsMode: 'none' },
    xAxis: {
      type: 'category',
      data: labels,
      axisLine: { lineStyle: { color: ink.line } },
      axisTick: { show: false },
      axisLabel: { color: ink.soft, fontSize: 11, lineHeight: 13, interval: 0, formatter: (_, index) => written[index]! },
    },
    yAxis: {
      type: 'value',
      min: ticks[0],
      max: ticks.at(-1),
      interval: ticks[1]! - ticks[0]!,
      axisLabel: { show: false },
      splitLine: { lineStyle: { color: ink.line, type: 'dashed' } },
    },
    series: shown.map((one) => (columns ? column(one, series.indexOf(one), drawing) : line(one, shown.length === 1, drawing))),
  }
}

const valueLabel = (show: boolean) => ({ show, position: 'top' as const, distance: 3, color: ink.text, fontSize: 11 })

function column({ name, data, colour }: Drawn, place: number, { kind, valueLabels }: Drawing): BarSeriesOption {
  const colorStops = [
    { offset: 0, color: colour },
    { offset: 1, color: `${colour}73` },
  ]
  const meter = kind === 'meter'
  const holds = meter && place === 0
  const fill = holds ? { color: `${colour}26`, borderColor: colour, borderWidth: 1.5 } : { color: colour }
  return {
    type: 'bar',
    name,
    data,
    barMaxWidth: 30,
    barGap: meter ? '-100%' : '10%',
    label: { ...valueLabel(valueLabels), ...(meter && !holds && { position: 'insideBottom' }) },
    itemStyle: { borderRadius: [4, 4, 0, 0], ...(meter ? fill : { color: { type: 'linear', x: 0, y: 0, x2: 0, y2: 1, colorStops } }) },
  }
}

/** Several lines have neither ground nor figures, which would cover one another. */
const line = ({ name, data, colour }: Drawn, alone: boolean, { kind, valueLabels }: Drawing): LineSeriesOption => ({
  type: 'line',
  name,
  data,
  color: colour,
  smooth: 0.35,
  smoothMonotone: 'x',
  showSymbol: (alone && valueLabels) || data.length === 1,
  showAllSymbol: true,
  symbolSize: 6,
  label: valueLabel(alone && valueLabels),
  labelLayout: { hideOverlap: true },
  lineStyle: { width: 2.1 },
  areaStyle: alone && kind === 'area' ? { opacity: 0.14 } : undefined,
})
