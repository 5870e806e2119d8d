/*
 * Answers the calls about projects: lists to choose from, the detail page, similar projects, house
 * models, papers, figures and comments. Most answers first resolve the project through
 * `askedProject` or `askedDossier`, which refuse the call if there is none, and then shape the
 * stored rows for the client. Saving a comment is the one call here that writes; it may also emit
 * 'visit.described'.
 */
import { aerialSubjects, intakes, likeness, newsTypes, projectRoles, reportStates } from '../../../../src/api/codes/new-houses'
import { employeeTypes } from '../../../../src/api/codes/people'
import type { FieldOf } from '../../../../src/api/requests'
import { metres, pointIn } from '../../../../src/runtime/places/points'
import { cityName, deptName } from '../../../common/departments/organisation'
import { employees, nameOf } from '../../../common/people/people'
import { answer, emit, groupBy, newest, pageOf, refuse, type Call, type Doing } from '../../../core'
import { here } from '../../../core/pictures'
import { limits } from '../../../limits'
import { estates, houseModelsOf, type HouseModel } from '../../estates/estates'
import { contact, newHouseRow } from '../new-house.view'
import {
  askedProject,
  buildTypes,
  newHouseComments,
  newHouses,
  reportOfficerOf,
  reportsOfProject,
  type NewHouse,
  type NewHouseComment,
} from '../new-houses'
import { askedReport } from '../reports/access'
import { dossierOf } from './dossiers'

declare module '../../../core/events' {
  interface Events {
    /** The first comment on a report's visit that is long enough to count. */
    'visit.described': Doing
  }
}

/**
 * Without `field` the id is read from 'newHouseId', the default of `askedProject`. A project that
 * exists but has no dossier is refused with the same message as an unknown one.
 */
const askedDossier = (call: Call, field?: string) => dossierOf(askedProject(call, field).id) ?? refuse('该楼盘不存在')

/**
 * An empty search text matches each name. Projects closed to reports are included, so a caller
 * that wants open ones must filter, as `getNewHouseForReport` does.
 */
const found = (call: Call) => newHouses.where((one) => one.cityId === call.cityId && one.name.includes(call.text('searchText')))

const chosenRow = (project: NewHouse) => ({
  ...newHouseRow(project),
  city: cityName(project.cityId),
  buildType: project.buildTypes.map((code) => buildTypes[code]).join(','),
  charge: project.commissionPoint,
  spoterName: nameOf(reportOfficerOf(project)),
})

function detail(call: Call<FieldOf<'getNewHouseForAgent'>>) {
  const project = askedProject(call, 'id')
  // Documents, panoramas and activities are taken out because calls of their own answer them;
  // agents and consultants because they go out in another shape below. Whatever else a dossier
  // holds, new fields included, reaches the client through the rest.
  const {
    agentIds,
    consultants,
    documents: _documents,
    panoramas: _panoramas,
    activities: _activities,
    ...dossier
  } = askedDossier(call, 'id')
  // The order matters: the dossier is a row with an id of its own, so `id` is set again after it,
  // and the channel is blanked for free agents only after the dossier has filled it in.
  return {
    ...newHouseRow(project),
    ...dossier,
    id: project.id,
    ...(call.me.type === employeeTypes.freeAgent && { channelName: null, channelPhone: null }),
    imageList: [{ categoryCnName: '封面图', url: project.coverImageUrl }, ...project.imageList],
    agentList: agentIds.map((employeeId) => contact({ employeeId, type: projectRoles.agent })),
    buyersConsultant: JSON.stringify(consultants),
  }
}

/** What lies nearest; or what has a building type in common, by the nearest price. */
function similar(call: Call): NewHouse[] {
  const project = askedProject(call)
  const others = newHouses.where((one) => one !== project && one.cityId === project.cityId && one.enable === intakes.open)
  // Sorts in place, so it should be handed a list of its own; both callers pass the fresh result
  // of a filter.
  const nearestBy = (list: NewHouse[], gap: (one: NewHouse) => number) => list.sort((one, other) => gap(one) - gap(other))
  if (call.number('type') === likeness.price) {
    const alike = others.filter((one) => one.buildTypes.some((type) => project.buildTypes.includes(type)))
    return nearestBy(alike, (one) => Math.abs(one.price - project.price))
  }
  // A project that isn't on the map has no neighbours and gets an empty list. Filtering by
  // `pointIn` drops the others without a point, which is what allows the `!` after it.
  const centre = pointIn(project)
  return centre ? nearestBy(others.filter(pointIn), (one) => metres(centre, pointIn(one)!)) : []
}

/**
 * Gathers the models of all estates of the project and groups them by room count, fewest first:
 * two models with `countF` 3 become one group named "3室" of size 2. Status and price are the
 * project's, hence the same on each model.
 */
export function unitTypes({ id, status, price }: NewHouse) {
  const models = estates.where((one) => one.newHouseId === id).flatMap((estate) => houseModelsOf(estate.id))
  const row = (model: HouseModel) => ({
    ...model,
    modelImageUrl: model.fileUrl,
    status,
    price,
    totalFloors: 26,
    ladderHouseholdRatio: model.countF > 2 ? '2梯4户' : null,
  })
  return [...groupBy(models, (one) => one.countF)]
    .sort(([one], [other]) => one - other)
    .map(([rooms, list]) => ({ name: `${rooms}室`, size: list.length, list: list.map(row) }))
}

/**
 * Takes out `employeeId` and hands on `createTime` as `updateTime`. If the author is no longer
 * found, the name and photo are undefined but the comment still shows.
 */
function commentRow({ employeeId, fileList, createTime, ...comment }: NewHouseComment) {
  const author = employees.get(employeeId)
  return {
    ...comment,
    url: author?.photoUrl,
    employeeName: author?.name,
    deptName: deptName(author?.employeeDept),
    updateTime: createTime,
    fileList: fileList.map((url) => ({ url })),
  }
}

answer({
  getNewHouseForAgent: detail,
  getNewHouseForReport: (call) =>
    pageOf(
      found(call).filter((one) => one.enable === intakes.open),
      call.data,
      chosenRow,
    ),
  getNewHouseByCityId: (call) => found(call).map(chosenRow),
  getNewHouseByBuildingTypeAndDistance: (call) => pageOf(similar(call), call.data, newHouseRow),
  newModel: (call) => unitTypes(askedProject(call)),
  getNewHouseFile: (call) => askedDossier(call).documents,
  getNewHouseActivity: (call) => askedDossier(call).activities.filter(({ endTime }) => endTime >= call.today),

  // Only a new house has panoramas here; any other subject gets an empty list. Each picture links
  // to the same aerial page, that of its project.
  getAerialPhotographyRecord(call) {
    const dossier = call.number('type') === aerialSubjects.newHouse ? dossierOf(call.number('typeId')) : undefined
    return dossier?.panoramas.map((url) => ({ url, aerialPhotographyUrl: `${here}/pages/aerial/${dossier.newHouseId}` })) ?? []
  },

  getNewHouseCommissionInfo(call) {
    const { subscriptionMatters, signContractMatters, transactionSubmission, commissionConditions } = askedDossier(call)
    return { name: askedProject(call).name, subscriptionMatters, signContractMatters, transactionSubmission, commissionConditions }
  },

  // `confirmVisitTime` alone doesn't prove a visit, since `moveReport` stamps it for `notVisited`
  // too; hence the second condition. `signTime` stays once the report moves on to payment, so paid
  // deals still count.
  getDynamic(call) {
    const all = reportsOfProject(askedProject(call).id)
    return {
      reportCount: all.length,
      visitCount: all.filter((one) => one.confirmVisitTime && one.status !== reportStates.notVisited).length,
      dealCount: all.filter((one) => one.signTime).length,
    }
  },

  // A `type` of 0 lists all kinds. Sorting is stable, so reversing first lets the comment added
  // later come first when two have the same time.
  getNewHouseCommentList(call) {
    const [{ id }, type] = [askedProject(call), call.number('type')]
    const news = newHouseComments.where((one) => one.newHouseId === id && (!type || one.type === type))
    return pageOf(news.reverse().sort(newest('createTime')), call.data, commentRow)
  },

  /** What an agent says of a visit. */
  saveNewHouseComment(call) {
    // The search for an earlier comment that counts must precede the add, or the new comment would
    // find itself and the event would never fire. A short comment followed by two long ones emits
    // once, on the second; all three are stored.
    const { id: reportId, newHouseId } = askedReport(call, 'reportId', 'agent')
    const comment = call.need('comment', '请输入带看评价')
    const counts = (text: string) => text.length >= limits.commentLength
    const counted = newHouseComments.find((one) => one.reportId === reportId && counts(one.comment))
    newHouseComments.add({
      newHouseId,
      reportId,
      employeeId: call.me.id,
      type: newsTypes.visit,
      comment,
      fileList: [],
      createTime: call.moment,
    })
    if (counts(comment) && !counted) emit('visit.described', { by: call.me.id, now: call.now })
  },
})
