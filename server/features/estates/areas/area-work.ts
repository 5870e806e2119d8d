/*
 * Lets agents browse the areas of their city, apply for one, submit the application for review or
 * withdraw it. An application starts as applied and goes to review only once the estates and
 * buildings of its area are completely described. An area stores no state of its own: rows derive
 * it from the application that holds it.
 */
import { applyingAnswers, areaStates } from '../../../../src/api/codes/estates'
import { answer, newest, page, refuse, type Call } from '../../../core'
import { buildingName, estateNamed, ridgepolesOf } from '../estates'
import { isBuildingComplete, isComplete } from '../facts/completeness'
import { claimOn, keeperOf, maintenanceAreas, proposers, type MaintenanceArea, type Proposer } from './areas'

const askedArea = (call: Call) => maintenanceAreas.get(call.need('maintenanceAreaId')) ?? refuse('区域不存在')
const buildingsIn = ({ estateIds }: MaintenanceArea) => estateIds.flatMap((id) => ridgepolesOf(id))

function areaRow(area: MaintenanceArea) {
  const keeper = keeperOf(area)
  return {
    id: area.id,
    areaName: area.areaName,
    num: buildingsIn(area).length,
    state: claimOn(area)?.state ?? areaStates.free,
    estateAllName: area.estateIds.map((id) => estateNamed(id).name).join('、'),
    name: keeper?.name ?? null,
    img: keeper?.photoUrl ?? null,
  }
}

/** The caller's own application, as long as he hasn't submitted it. */
function unsubmitted(call: Call): Proposer {
  // A missing application, someone else's and one for a different area all get the same answer.
  const found = proposers.get(call.need('maintenanceProposerId'))
  if (found?.employeeId !== call.me.id || found.areaId !== askedArea(call).id) refuse('申请不存在')
  return found.state === areaStates.applied ? found : refuse('该申请已提交，不能再变更')
}

function apply(call: Call): number {
  const area = askedArea(call)
  // Refused applications don't hold an area, so it can be applied for again after a refusal, even
  // by the same agent.
  const claim = claimOn(area)
  // Applying twice gets a code of its own instead of a refusal, and adds no second row.
  if (claim) return claim.employeeId === call.me.id ? applyingAnswers.double : refuse('该区域已被其他人申请')
  proposers.add({ areaId: area.id, employeeId: call.me.id, state: areaStates.applied, message: '', createTime: call.moment })
  return applyingAnswers.accepted
}

function submit(call: Call): number {
  const own = unsubmitted(call)
  const area = askedArea(call)
  // Estates are checked before buildings, so an agent lacking both is told about the estates
  // first.
  if (!area.estateIds.map(estateNamed).every(isComplete)) return applyingAnswers.estatesLacking
  // An estate without buildings needs its own test, since it adds nothing to the joint list. With
  // two estates of 3 and 0 buildings, the 3 could all be complete and hide the gap.
  if (area.estateIds.some((id) => !ridgepolesOf(id).length) || !buildingsIn(area).every(isBuildingComplete))
    return applyingAnswers.buildingsLacking
  own.state = areaStates.inReview
  return applyingAnswers.accepted
}

answer({
  getAllMaintenanceArea(call) {
    const [words, state] = [call.text('searchName'), call.number('state')]
    const rows = maintenanceAreas
      .where(({ cityId }) => cityId === call.cityId)
      .map(areaRow)
      .filter((row) => (!state || row.state === state) && [row.areaName, row.name, row.estateAllName].some((text) => text?.includes(words)))
    return page(rows, call.data)
  },

  getMaintenanceAreaRidgepole: (call) =>
    buildingsIn(askedArea(call)).map((one) => ({
      ridgepoleId: one.id,
      estateName: estateNamed(one.estateId).name,
      ridgepole: buildingName(one),
    })),

  getApplicationsByEmployeeId: ({ me }) =>
    proposers
      .where(({ employeeId }) => employeeId === me.id)
      .sort(newest('createTime'))
      .map(({ id, ...own }) => ({ ...own, maintenanceProposerId: id, areaName: maintenanceAreas.get(own.areaId)?.areaName })),

  // One request serves both steps; the state it sends decides which is meant.
  submitApplications: (call) => (call.number('state') === areaStates.inReview ? submit(call) : apply(call)),
  cancelApplication: (call) => proposers.remove(unsubmitted(call).id),
})
