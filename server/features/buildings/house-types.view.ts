import { careLayers } from '../../../src/api/codes/estates'
import { forSale, listingsOfEstate } from '../../common/records/listings'
import { careOf, houseModelsOf, rooms, type HouseModel } from '../estates/estates'
import { awaitedShooting } from './house-type-work'
import { isOnMarket } from './rooms.view'

/** The types of an estate; with a new-house project, without those of its other projects. */
export const houseTypesOf = (estateId: number, newHouseId = 0) =>
  houseModelsOf(estateId).filter((one) => !newHouseId || (one.newHouseId ?? newHouseId) === newHouseId)

export const roomCountsOf = (models: HouseModel[]) => [...new Set(models.map((one) => one.countF))].sort((one, other) => one - other)

/** A house type as lists and its detail answer it. */
export function houseTypeRow(model: HouseModel) {
  const { fileUrl, fileId, ...facts } = model
  const onSale = listingsOfEstate(model.estateId).filter((one) => isOnMarket(one) && forSale(one))
  return {
    ...facts,
    url: fileUrl,
    modelImageUrl: fileUrl,
    modelImageId: fileId ?? null,
    price: model.price ?? null,
    count: onSale.filter((one) => rooms.get(one.houseId)?.houseModelId === model.id).length,
    /** A main type of the team that cares for the estate. */
    checked: careOf(model.estateId, careLayers.team)?.mainModelIds?.includes(model.id) ?? false,
    vrTask: awaitedShooting(model)?.id ?? null,
  }
}
