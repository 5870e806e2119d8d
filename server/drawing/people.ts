/*
 * Draws a bust from flat shapes, its colours, hair and glasses taken from a generator seeded with
 * the name, so a name keeps its face. Shapes are stacked from back to front: long hair or a bun
 * first, then shirt, neck, collar, face and fringe. Draws that do not apply are skipped, which
 * shifts the ones after them.
 */
import { Random } from '../core/random'
import { circle, label, path, rect, stroke, svg } from './svg'

const grounds = ['#D5EAF7', '#E7F5D3', '#D3F6E5', '#D5DEF7', '#EDD3F7', '#F6E0D4', '#F5D3D3', '#FFF0A3']
const skins = ['#F6D2B5', '#EFC3A0', '#F9DCC4']
const hairs = ['#2B2320', '#3B2A22', '#1F2329', '#4A3426']
const clothes = ['#1F2329', '#3478F6', '#14A06F', '#5C6370', '#8A80B5', '#B5768D']

/** A face for the name; a name that ends in "f" or "m" says whose. The surname stands on the badge. */
export function portrait(name: string, surname: string): string {
  const random = new Random(`portrait${name}`)
  // The coin is tossed only for a name without either ending; "f" and "m" use up no draw.
  const woman = name.endsWith('f') || (!name.endsWith('m') && random.chance(0.5))
  const [skin, hair, shirt] = [random.pick(skins), random.pick(hairs), random.pick(clothes)]
  // Decides between long hair and a bun; men draw no number here.
  const long = woman && random.chance(0.6)
  const fringe = woman
    ? path('M62 92q-4 -46 38 -48q42 2 38 48q-10 -22 -34 -26q-22 16 -42 26Z', hair)
    : path('M62 88q-6 -44 38 -46q44 2 38 46q-6 -18 -16 -22q-28 6 -48 -4q-8 8 -12 26Z', hair)
  return svg(
    200,
    200,
    rect(0, 0, 200, 200, random.pick(grounds)) +
      (long ? rect(58, 66, 84, 92, hair, 36) : woman ? circle(100, 44, 16, hair) : '') +
      path('M30 200q4 -48 50 -52h40q46 4 50 52Z', shirt) +
      path('M84 140h32v12q-16 16 -32 0Z', skin) +
      path('M80 149l20 22l20 -22l8 4l-18 36l-10 -14l-10 14l-18 -36Z', '#FFFFFF') +
      `<ellipse cx="100" cy="98" rx="36" ry="42" fill="${skin}"/>` +
      fringe +
      circle(86, 100, 3.6, '#1F2329') +
      circle(114, 100, 3.6, '#1F2329') +
      stroke('M90 118q10 9 20 0', '#B4644E', 3) +
      (random.chance(0.25)
        ? stroke('M76 100a10 10 0 1 0 20 0a10 10 0 1 0 -20 0M104 100a10 10 0 1 0 20 0a10 10 0 1 0 -20 0M96 99h8', '#1F2329', 2)
        : '') +
      (surname ? rect(128, 166, 24, 18, '#FFE14D', 4) + label(140, 180, surname.slice(0, 1), 13) : ''),
  )
}
