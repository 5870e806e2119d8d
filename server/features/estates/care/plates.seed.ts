import { childrenOf, departments } from '../../../common/departments/organisation'
import type { Seeding } from '../../../core'
import { maintainPlates, ridgepolePlates, estates, houseModelsOf, ridgepolesOf, type MaintainPlate, type RidgepolePlate } from '../estates'

/**
 * Most estates are in the care of a store of their city and of one of that store's teams. The first store has most, so that
 * the main agent's lists are long. Some have no store yet, and each store has some without a team.
 */
function seedMaintainPlates({ random }: Seeding): Omit<MaintainPlate, 'id'>[] {
  const shares = estates.all().flatMap(({ id, cityId }, index) => {
    const stores = departments.where((dept) => dept.deptType === 7 && dept.cityId === cityId)
    const store = index % 9 < 5 ? stores[0]! : random.pick(stores)
    const teams = childrenOf(store.id)
    const team = index % 9 < 4 ? teams[0]! : random.pick(teams)
    return index % 11 === 10 ? [] : { estateId: id, store, team, index }
  })
  return shares.flatMap(({ estateId, store, team, index }) => {
    const ofStore = { deptId: store.id, estateId, layer: 1 as const }
    if (index % 10 === 7 || shares.findLast((one) => one.store === store)!.index === index) return [ofStore]
    const mainModelIds = houseModelsOf(estateId)
      .slice(0, index % 2 ? 0 : 2)
      .map(({ id }) => id)
    return [ofStore, { deptId: team.id, estateId, layer: 2 as const, mainModelIds }]
  })
}

/** Groups of buildings: one in each state, and most of the others kept by the main agent's franchise store. */
function seedRidgepolePlates({ random }: Seeding): Omit<RidgepolePlate, 'id'>[] {
  const stores = departments.where((dept) => dept.deptType === 7)
  return estates
    .all()
    .slice(0, 24)
    .map(({ id, name, cityId }, index) => {
      const store = stores.find((dept) => dept.cityId === cityId)!
      const franchises = childrenOf(store.id).flatMap((team) => childrenOf(team.id))
      const status = index < 3 ? ([1, 4, 2] as const)[index]! : 3
      return {
        name: `${name}组对盘`,
        ridgeIds: ridgepolesOf(id).map((ridge) => ridge.id),
        deptId: store.id,
        deptId3: status === 1 ? -1 : index % 3 ? franchises[0]!.id : random.pick(franchises).id,
        status,
      }
    })
}

maintainPlates.seed(seedMaintainPlates)
ridgepolePlates.seed(seedRidgepolePlates)
