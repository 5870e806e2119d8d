import { careLayers, groupStates, nobody } from '../../../../src/api/codes/estates'
import { departmentTypes } from '../../../../src/api/codes/people'
import { childrenOf, departments } from '../../../common/departments/organisation'
import type { Seeding } from '../../../core'
import { maintainPlates, ridgepolePlates, estates, houseModelsOf, ridgepolesOf, type MaintainPlate, type RidgepolePlate } from '../estates'

/**
 * Most estates are in the care of a store of their city and of one of that store's teams. The first store has most, so that
 * the main agent's lists are long. Some have no store yet, and each store has some without a team.
 */
function seedMaintainPlates({ random }: Seeding): Omit<MaintainPlate, 'id'>[] {
  const shares = estates.all().flatMap(({ id, cityId }, index) => {
    const stores = departments.where((dept) => dept.deptType === departmentTypes.store && dept.cityId === cityId)
    const store = index % 9 < 5 ? stores[0]! : random.pick(stores)
    const teams = childrenOf(store.id)
    const team = index % 9 < 4 ? teams[0]! : random.pick(teams)
    return index % 11 === 10 ? [] : { estateId: id, store, team, index }
  })
  return shares.flatMap(({ estateId, store, team, index }) => {
    const ofStore = { deptId: store.id, estateId, layer: careLayers.store }
    if (index % 10 === 7 || shares.findLast((one) => one.store === store)!.index === index) return [ofStore]
    const mainModelIds = houseModelsOf(estateId)
      .slice(0, index % 2 ? 0 : 2)
      .map(({ id }) => id)
    return [ofStore, { deptId: team.id, estateId, layer: careLayers.team, mainModelIds }]
  })
}

const { free, incomplete, inReview, kept } = groupStates

/** Groups of buildings: one in each state, and most of the others kept by the main agent's franchise store. */
function seedRidgepolePlates({ random }: Seeding): Omit<RidgepolePlate, 'id'>[] {
  const stores = departments.where((dept) => dept.deptType === departmentTypes.store)
  return estates
    .all()
    .slice(0, 24)
    .map(({ id, name, cityId }, index) => {
      const store = stores.find((dept) => dept.cityId === cityId)!
      const franchises = childrenOf(store.id).flatMap((team) => childrenOf(team.id))
      const status = index < 3 ? ([free, incomplete, inReview] as const)[index]! : kept
      return {
        name: `${name}组对盘`,
        ridgeIds: ridgepolesOf(id).map((ridge) => ridge.id),
        deptId: store.id,
        deptId3: status === free ? nobody : index % 3 ? franchises[0]!.id : random.pick(franchises).id,
        status,
      }
    })
}

maintainPlates.seed(seedMaintainPlates)
ridgepolePlates.seed(seedRidgepolePlates)
