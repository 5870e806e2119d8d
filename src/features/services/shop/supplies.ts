import { copy } from '@/runtime/phone/clipboard'
import { confirm, tell } from '@/runtime/questions'

export interface SuppliesCategory {
  id: number
  name: string | null
  suppliesTypeList: { id: number; parentId: number; name: string | null }[] | null
}

export interface SuppliesItem {
  id: number
  name: string | null
  image: string[] | null
  minPrice: number | null
  preSale: number | null
  /** Of what is bought through a link: that link. */
  notes: string | null
  outboundType: number | null
}

/** A size or colour, with a price and a stock of its own. */
export interface SuppliesProperty {
  propertyId: number
  suppliesId: number
  propertyName: string | null
  propertyValue: string | null
  price: number | null
  stock: number | null
}

export interface SuppliesItemDetail {
  name: string | null
  preSale: number | null
  suppliesUnit: string | null
  suppliesPropertyVos: SuppliesProperty[] | null
}

/** What rows of the cart, of orders and of records have in common. */
export interface GoodsLine {
  id: number
  typeName?: string | null
  suppliesName: string | null
  propertyValue: string | null
  num: number | null
  suppliesUnit?: string | null
  image: string | null
}

type Hint = { of: 'added' | 'bought'; name?: string | null; num: number } | { of: 'link'; notes?: string | null } | { of: 'cart' }

/** Tells what follows on an order, or offers the link to buy by. */
export async function hint(what: Hint): Promise<void> {
  const box = { title: '提示', ok: '我知道了' }
  if (what.of === 'link') {
    const text = what.notes ?? ''
    if ((await confirm({ ...box, text })) && text) await copy(text)
  } else if (what.of === 'cart') await tell({ ...box, text: '您购买的已提交，请前往库管处支付并领取' })
  else {
    const outcome = what.of === 'added' ? '已加入购物车' : '已提交,请前往库管处支付并领取'
    await tell({ ...box, text: `您购买的${what.name ?? ''}x${what.num}${outcome}` })
  }
}
