/*
 * Makes the texts of a photo's watermark and paints them on a canvas. `watermark` takes the
 * agency's time and a place, and `drawWatermark` sets the result out from the lower left corner,
 * in sizes that grow with the photo.
 */
import dayjs from 'dayjs'
import { agencyNow } from '@/runtime/text/agency-time'

interface Watermark {
  /** "09:05" */
  time: string
  /** "2024-01-07" */
  date: string
  weekDay: string
  place: string
}

export const watermark = (place: string, now = dayjs(agencyNow())): Watermark => ({
  time: now.format('HH:mm'),
  date: now.format('YYYY-MM-DD'),
  weekDay: `星期${'日一二三四五六'[now.day()]}`,
  place,
})

/** Writes it into the lower left corner of a photo, as it stands over the live picture. */
export function drawWatermark(context: CanvasRenderingContext2D, { time, date, weekDay, place }: Watermark): void {
  const { width, height } = context.canvas
  // Sizes are meant for a width of 375: on a canvas 1125 pixels wide the unit is 3, so the time is
  // written at 102 pixels.
  const unit = width / 375
  // Returns the text's width in units, measured with the font just set, which places the bar after
  // the time. A long text is squeezed to end 16 units before the right edge.
  const write = (text: string, size: number, x: number, bottom: number, weight = '') => {
    context.font = `${weight} ${size * unit}px sans-serif`
    context.fillText(text, x * unit, height - bottom * unit, width - (x + 16) * unit)
    return context.measureText(text).width / unit
  }
  context.fillStyle = '#fff'
  context.shadowColor = 'rgb(0 0 0 / 60%)'
  context.shadowBlur = 4 * unit
  const bar = 16 + write(time, 34, 16, 48, 'bold') + 10
  write(date, 13, bar + 12, 64)
  write(weekDay, 13, bar + 12, 46)
  write(place, 13, 16, 22)
  context.fillStyle = '#f0503c'
  context.fillRect(bar * unit, height - 76 * unit, 3 * unit, 32 * unit)
}
