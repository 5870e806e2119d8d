/*
 * Seeds one maintenance area for each sub-area that has estates, then applications for a fixed
 * choice of them. The applications find their areas by name, so the keys below must equal the
 * sub-area's name plus 片区.
 */
import { areaStates } from '../../../../src/api/codes/estates'
import { employeeTypes } from '../../../../src/api/codes/people'
import { mainCity } from '../../../../src/api/codes/places'
import { subAreas } from '../../../common/departments/organisation'
import { colleagues } from '../../../common/people/people'
import { mainAgent } from '../../../common/seeding/accounts'
import { momentOn } from '../../../common/seeding/moments'
import { estates } from '../estates'
import { maintenanceAreas, proposers, type Proposer } from './areas'

maintenanceAreas.seed(() =>
  subAreas.all().flatMap(({ id, secondAreaName }) => {
    const held = estates.where(({ citySecondAreaId }) => citySecondAreaId === id)
    // The area takes its city from its first estate. A sub-area without estates yields an empty
    // list, which flatMap drops.
    return held[0] ? { areaName: `${secondAreaName}片区`, cityId: held[0].cityId, estateIds: held.map((estate) => estate.id) } : []
  }),
)

const { applied, inReview, kept, refused } = areaStates

/** The main agent has one application in each state. Incomplete estates lie in free areas only where his team can complete them. */
const mine = { 春熙路片区: kept, 三圣乡片区: applied, 宽窄巷子片区: inReview, 草市街片区: refused }
/**
 * These go to randomly picked agents. No name may appear here and in the list above, since merging
 * the two would let this state win while the main agent still got the application.
 */
const others = {
  盐市口片区: kept,
  东大路片区: kept,
  光华片区: applied,
  双楠片区: inReview,
  红牌楼片区: kept,
  金融城片区: kept,
  视高片区: kept,
}

const notes: Partial<Record<Proposer['state'], string>> = { [kept]: '资料齐全，请按时维护', [refused]: '该片区离您所在的门店较远' }

proposers.seed(({ random, now }) => {
  // The main agent is left out, so that chance gives him no applications beyond his own.
  const agents = colleagues(mainCity).filter(({ id, type }) => type === employeeTypes.independentAgent && id !== mainAgent)
  return Object.entries({ ...mine, ...others }).flatMap(([name, state]) => {
    const area = maintenanceAreas.find(({ areaName }) => areaName === name)
    // A name that matches no area is skipped without an error.
    if (!area) return []
    const employeeId = name in mine ? mainAgent : random.pick(agents).id
    return { areaId: area.id, employeeId, state, message: notes[state] ?? '', createTime: momentOn(now, random.between(1, 40), random) }
  })
})
