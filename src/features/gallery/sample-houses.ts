/*
 * Makes up houses and pages of them without a server. What a house shows follows from its id, so a
 * page that is loaded again holds the same houses.
 */
import { settings } from '@/settings'

export interface SampleHouse {
  id: number
  name: string
  facts: string
  price: number
  unitPrice: string
  area: string
  tags: string[]
  picture: string
  chosen?: boolean
}

const names = ['云栖苑·北区', '银杏里', '锦澜湾', '松间月', '望江府', '青城里']
const areas = ['天府新区', '高新西', '青羊', '成华']
const tags = ['精装', '南北', '满五唯一', '近地铁', '学区', '采光好']

export function sampleHouse(id: number): SampleHouse {
  // For id 1 this is 60 + 37 = 97 ㎡; with a price of 90 + 53 = 143 the unit price reads 14,742元/㎡.
  const square = 60 + ((id * 37) % 120)
  const price = 90 + ((id * 53) % 400)
  return {
    id,
    name: names[id % names.length]!,
    facts: `${square}㎡ | ${1 + (id % 4)}室2厅${1 + (id % 2)}卫 | ${1 + (id % 9)}-1-${100 + (id % 30) * 100 + 2}`,
    price,
    unitPrice: `${Math.round((price * 10000) / square).toLocaleString('en')}元/㎡`,
    area: areas[id % areas.length]!,
    tags: tags.slice(id % 3, (id % 3) + 1 + (id % 3)),
    picture: `${settings.baseUrl}pictures/house/${id}.png`,
  }
}

/** A page as a server answers it, a moment later. */
export async function samplePage(
  { index, pageSize }: { index: number; pageSize: number },
  total = 2000,
): Promise<{ list: SampleHouse[]; total: number }> {
  await new Promise((resolve) => setTimeout(resolve, 150))
  // Pages count from 1: of 25 houses at 10 a page, page 3 skips 20 and holds ids 21 to 25, and
  // page 4 is empty.
  const first = (index - 1) * pageSize
  return {
    list: Array.from({ length: Math.max(0, Math.min(pageSize, total - first)) }, (_, place) => sampleHouse(first + place + 1)),
    total,
  }
}
