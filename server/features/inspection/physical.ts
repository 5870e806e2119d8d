/*
 * Reads and saves the physical side of an inspection, whose facts live in three places. Reading
 * merges estate, room model and listing with the inspection's own findings. Saving splits them
 * again: some go to the estate, some to the listing, the rest to the inspection. A save names its
 * inspection by the hInfoId that reading hands out.
 */
import { inspectedYears, inspectionAnswers } from '../../../src/api/codes/inspection'
import { houseFacts, yearsHeld } from '../../../src/api/codes/listings'
import { listings, type HouseListing } from '../../common/records/listings'
import { answer, refuse, type Call } from '../../core'
import { estateNamed, houseModels, ridgepoles, rooms, units, type Estate } from '../estates/estates'
import { companiesOf, developers, propertyCompanies } from '../estates/facts/companies'
import { askedListing } from '../listing/listing-detail'
import { findingsOf, inspectionOf, inspections, type PhysicalFacts } from './inspections'
import { listingFact } from './sent'

/** What the dictionary and the listing know, and over it what the inspection found. */
export function physicsOf(listing: HouseListing) {
  const estate = estateNamed(listing.estateId)
  // The model is reached through the listing's room; if either is missing, the fields taken from
  // it are null.
  const model = houseModels.get(rooms.get(listing.houseId)?.houseModelId)
  const [company] = companiesOf(propertyCompanies, estate.propertyIds)
  // The saved findings are spread last and so replace site, houseType, sharedArea, floorHeight and
  // elevator, even where a saved value is empty or null.
  return {
    estateId: estate.id,
    plateId: estate.citySecondAreaId || null,
    unitId: listing.unitId,
    dHouseId: listing.houseId,
    houseModelId: model?.id ?? null,
    propertyPrice: estate.propertyPrice ?? null,
    buildDate: estate.buildDate?.slice(0, 4) ?? null,
    propertyId: company?.id ?? null,
    propertyName: company?.name ?? null,
    developers: companiesOf(developers, estate.developerIds).map(({ id, name }) => ({ id, name })),
    site: estate.site,
    houseType: ridgepoles.get(listing.ridgeId)?.architecture ?? null,
    houseArea: listing.internalSquare || null,
    sharedArea: model?.sharedArea ?? null,
    floorHeight: listing.floor,
    bedroom: listing.countRoom,
    hall: listing.countHall,
    toilet: listing.countToilet,
    elevator: units.get(listing.unitId)?.elevator ?? null,
    schoolArea: listing.schoolArea ?? null,
    onlyHouse: listing.onlyHouse ? Number(listing.onlyHouse === houseFacts.yes) : null,
    fullYearDesc: listing.fullYearDesc === yearsHeld.less ? inspectedYears.less : (listing.fullYearDesc ?? null),
    content: listing.comment,
    ...findingsOf(listing).physical,
  }
}

/**
 * A blank elevator field is kept as null, which stays distinct from a count of 0.
 */
const sentFacts = (call: Call): PhysicalFacts => ({
  trafficVolume: call.text('trafficVolume'),
  chemicalIndustry: call.text('chemicalIndustry'),
  radiation: call.text('radiation'),
  psychology: call.text('psychology'),
  site: call.text('site'),
  houseType: call.text('houseType'),
  buyTime: call.text('buyTime'),
  sharedArea: call.text('sharedArea'),
  floorHeight: call.number('floorHeight'),
  elevator: call.text('elevator') ? call.number('elevator') : null,
  advantage: call.text('advantage'),
  inferiority: call.text('inferiority'),
  death: call.number('death'),
  fire: call.number('fire'),
  explosion: call.number('explosion'),
})

/** The form shows the year of a date and the first of several companies: left as they were, they take nothing away. */
function sentEstateFacts(call: Call, estate: Estate): Partial<Estate> {
  const company = propertyCompanies.get(call.number('propertyId')) ?? refuse('该物业公司不存在')
  const year = call.need('buildDate', '请选择建成年限')
  // A buildDate of 2008-06-15 survives a sent 2008, but 2010 replaces it. Likewise propertyIds [3,
  // 8] survive a sent 3, while a sent 5 leaves [5]. The developers are replaced as a whole list.
  return {
    propertyPrice: call.text('propertyPrice'),
    developerIds: call.list('developers').map((id) => (developers.get(id) ?? refuse('该开发商不存在')).id),
    ...(estate.propertyIds?.[0] !== company.id && { propertyIds: [company.id] }),
    ...(!estate.buildDate?.startsWith(year) && { buildDate: year }),
  }
}

answer({
  physicsInfo(call) {
    const listing = askedListing(call)
    // inspectionOf adds a row if the listing has none, so even a first reading returns an id to
    // save under.
    return { ...physicsOf(listing), hInfoId: inspectionOf(listing).id }
  },

  savePhysicsInfo(call) {
    const inspection = inspections.get(call.number('hInfoId')) ?? refuse('该验房记录不存在')
    const listing = listings.the(inspection.houseId)
    if (!physicsOf(listing).houseModelId) refuse('该房源未关联户型')
    if (call.number('houseArea') <= 0) refuse('请填写正确的面积')
    const estate = estateNamed(listing.estateId)
    // The facts are worked out before anything is assigned, so an unknown company or developer
    // leaves the estate as it was. The change reaches every listing that reads this estate.
    Object.assign(estate, sentEstateFacts(call, estate))
    // Whatever is neither two nor five years is stored as less, which physicsOf turns back into
    // the form's own code.
    Object.assign(listing, {
      internalSquare: call.number('houseArea'),
      countRoom: call.number('bedroom'),
      countHall: call.number('hall'),
      countToilet: call.number('toilet'),
      schoolArea: call.text('schoolArea'),
      onlyHouse: listingFact(call.number('onlyHouse') === inspectionAnswers.yes),
      fullYearDesc: [yearsHeld.two, yearsHeld.five].find((years) => years === call.number('fullYearDesc')) ?? yearsHeld.less,
      comment: call.text('content'),
    })
    inspection.physical = sentFacts(call)
  },
})
