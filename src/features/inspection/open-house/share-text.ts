/*
 * Builds the five-line text for sharing a listing from its poster query.
 */
import { joined } from '@/runtime/text/values'
import type { ListingPosterQuery } from '../posters/poster'

export function shareTextOf(query: ListingPosterQuery): string {
  const { areaName, plateName, estateName, houseMoudle, coveredArea, sellPrice, unitPrice, employee } = query
  // An empty price brings no label along; 268 and 20938 become 总价268万-单价20938元/平.
  const prices = joined([sellPrice && `总价${sellPrice}万`, unitPrice && `单价${unitPrice}元/平`], '-')
  return [
    '★☆★☆Domvio甄选  单边好房★☆★☆',
    `◆◇◆◇${areaName}${plateName}优质房源◆◇◆◇`,
    joined([estateName, houseMoudle, coveredArea]),
    `▶▶${prices}`,
    `☎${employee}`,
  ].join('\n')
}
