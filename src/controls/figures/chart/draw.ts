/*
 * Registers the parts of echarts on import and starts charts in given elements.
 */
import { BarChart, LineChart, PieChart } from 'echarts/charts'
import { GridComponent, TooltipComponent } from 'echarts/components'
import { init, use, type EChartsType } from 'echarts/core'
import { LabelLayout } from 'echarts/features'
import { CanvasRenderer } from 'echarts/renderers'

// `echarts/core` brings no chart types: a new one in options.ts must be added here.
use([LabelLayout, BarChart, LineChart, PieChart, GridComponent, TooltipComponent, CanvasRenderer])

export const chartIn = (box: HTMLElement): EChartsType => init(box)
