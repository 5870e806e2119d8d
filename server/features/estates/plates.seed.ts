import { childrenOf, departments } from '../../common/departments/organisation'
import type { Seeding } from '../../core'
import { maintainPlates, ridgepolePlates, estates, ridgepolesOf, type MaintainPlate, type RidgepolePlate } from './estates'

/**
 * Every estate is in the care of a store of its city and of one of that store's teams. The first store has most, so that
 * the main agent's lists are long.
 */
function seedMaintainPlates({ random }: Seeding): Omit<MaintainPlate, 'id'>[] {
  return estates.all().flatMap(({ id, cityId }, index) => {
    const stores = departments.where((dept) => dept.deptType === 7 && dept.cityId === cityId)
    const store = index % 9 < 5 ? stores[0]! : random.pick(stores)
    const teams = childrenOf(store.id)
    const team = index % 9 < 4 ? teams[0]! : random.pick(teams)
    return [
      { deptId: store.id, estateId: id, layer: 1 as const },
      { deptId: team.id, estateId: id, layer: 2 as const },
    ]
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
        deptId3: status === 1 ? 0 : index % 3 ? franchises[0]!.id : random.pick(franchises).id,
        status,
      }
    })
}

maintainPlates.seed(seedMaintainPlates)
ridgepolePlates.seed(seedRidgepolePlates)
