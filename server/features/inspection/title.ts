/*
 * Reads and saves what an inspection finds out about ownership. The data is spread over three
 * places: the listing holds its status, mortgage, household and shared ownership, the certificate
 * file holds the facts of a certificate, and the inspection holds the loan and the list of titles.
 * Saving reads and checks the sent titles first, then updates the listing and its papers, and
 * replaces the inspection's titles last, because the papers are compared with the earlier list.
 */
import { titleAnswers } from '../../../src/api/codes/inspection'
import { houseFacts } from '../../../src/api/codes/listings'
import { sentPhotos } from '../../common/files/files'
import { certificates } from '../../common/files/recognition'
import type { HouseListing } from '../../common/records/listings'
import { answer, refuse, type Call } from '../../core'
import { addCertificate, certificatesOf, withdrawCertificates } from '../listing/listing-certificates'
import { askedListing } from '../listing/listing-detail'
import { worksOn } from '../listing/listing.view'
import { findingsOf, inspectionOf, type CertificateFacts, type Title } from './inspections'
import { listingFact } from './sent'

/** Papers and owners are for those who work on a listing. */
export function entrustedListing(call: Call): HouseListing {
  const listing = askedListing(call)
  return worksOn(listing, call.me) ? listing : refuse('您无权查看或修改该房源的产权和业主信息')
}

/**
 * The certificate on file comes before the facts kept in the title, which serve titles that have
 * no certificate.
 */
export const factsOfTitle = ({ certificateId, facts }: Title): CertificateFacts | undefined => certificates.get(certificateId) ?? facts

/** An inspection begins with the certificates among the listing's papers; without any, an empty one carries the title facts. */
function titlesOf(listing: HouseListing): Title[] {
  // The listing's certificates are used only until a list has been saved; from then on that list
  // decides.
  const titles = findingsOf(listing).titles ?? certificatesOf(listing.id).map(({ certificateId }) => ({ certificateId }))
  return titles.length ? titles : [{}]
}

function titleRow(title: Title, listing: HouseListing) {
  const facts = factsOfTitle(title)
  // Shared ownership is kept in the listing's codes and must be translated into those of the title
  // form; null means not yet answered.
  return {
    houseId: listing.id,
    certificateStatus: listing.certificateStatus ?? null,
    mortgage: listing.mortgage ?? null,
    household: listing.household ?? null,
    propertyRight: listing.propertyRight ? (listing.propertyRight === houseFacts.yes ? titleAnswers.yes : titleAnswers.no) : null,
    loan: findingsOf(listing).loan ?? null,
    propertyCertificateId: title.certificateId ?? null,
    propertyCertificateUrl: certificates.get(title.certificateId)?.url ?? null,
    certificateNumber: facts?.certificateNumber ?? null,
    obligee: facts?.obligee ?? null,
    location: facts?.location ?? null,
    usage: facts?.usage ?? null,
    area: facts?.buildingArea ?? null,
    fileList: [],
    productionAdjustmentId: title.investigation?.id ?? null,
    productionAdjustment: title.investigation?.url ?? null,
  }
}

function sentTitle(model: Call, listing: HouseListing): Title {
  // The form's 0 becomes undefined, so a title without a certificate skips the two checks below.
  const certificateId = model.number('propertyCertificateId') || undefined
  const certificate = certificateId && (certificates.get(certificateId) ?? refuse('该产权证不存在'))
  // A certificate that is not yet tied to a listing may be used; one tied to another listing may
  // not.
  if (certificate && certificate.houseId && certificate.houseId !== listing.id) refuse('该产权证属于其他房源')
  // The investigations that the listing already has are handed over with the request, and of the
  // resulting photos only the first is kept.
  const known = titlesOf(listing).flatMap(({ investigation }) => investigation ?? [])
  const facts = {
    certificateNumber: model.text('certificateNumber'),
    obligee: model.text('obligee'),
    location: model.text('location'),
    usage: model.text('usage'),
    buildingArea: model.text('buildingArea'),
  }
  return { certificateId, facts, investigation: sentPhotos(model, model.list('productionAdjustment'), known)[0] }
}

/** What was corrected on a certificate that is on file goes into that file. */
function filed({ certificateId, facts, investigation }: Title): Title {
  // Without a certificate the title must carry the facts itself. With one they are written into
  // the certificate's row and left out of the title, so there is one copy and factsOfTitle finds
  // it there.
  if (!certificateId) return { facts, investigation }
  Object.assign(certificates.the(certificateId), facts)
  return { certificateId, investigation }
}

/** What an inspection brings to light belongs to the listing's papers, and what it no longer names does not. */
function filePapers(listing: HouseListing, before: Title[], now: Title[]): void {
  const certificatesIn = (titles: Title[]) => titles.flatMap(({ certificateId }) => certificateId ?? [])
  const investigationsIn = (titles: Title[]) => titles.flatMap(({ investigation }) => investigation?.url ?? [])
  // The order matters: all earlier certificates are withdrawn, then the present ones are added.
  // The other way round, a certificate named both before and now would end up withdrawn.
  withdrawCertificates(listing.id, certificatesIn(before))
  for (const id of certificatesIn(now)) addCertificate(listing.id, id)
  // Only addresses that came from the earlier titles are dropped. With papers x and a, where a was
  // the old investigation and b is the new one, the listing ends up with x and b.
  const others = listing.propertyCertificateUrl.filter((url) => !investigationsIn(before).includes(url))
  listing.propertyCertificateUrl = [...new Set([...others, ...investigationsIn(now)])]
}

/**
 * The facts are present because this is asked only of titles that come from sentTitle, before
 * filed removes them.
 */
const isBlank = ({ certificateId, investigation, facts }: Title) => !certificateId && !investigation && !Object.values(facts!).some(Boolean)

answer({
  propertyCertificateInfo(call) {
    const listing = entrustedListing(call)
    return titlesOf(listing).map((title) => titleRow(title, listing))
  },

  savePropertyCertificateInfo(call) {
    const models = call.records('propertyCertificateModels')
    const first = models[0] ?? refuse('请上传产权证')
    const listing = entrustedListing(first)
    const titles = models.map((model) => sentTitle(model, listing))
    // Only the first title has to carry a certificate or an investigation; later ones that are
    // wholly blank are dropped on saving.
    if (!titles[0]!.certificateId && !titles[0]!.investigation) refuse('请上传产权证或产调')
    // The new values are collected before any is assigned, so a missing status or mortgage refuses
    // the request with the listing's fields unchanged.
    Object.assign(listing, {
      certificateStatus: first.need('certificateStatus', '请选择证件状态'),
      mortgage: first.need('mortgage', '请选择抵押情况'),
      // The form says a bare "有" until something is chosen.
      household: first.text('household') === '无户口' ? '无户口' : '有户口',
      propertyRight: listingFact(first.number('propertyRight') === titleAnswers.yes),
    })
    // This has to run before the inspection's titles are replaced: titlesOf must still give the
    // earlier list, or papers no longer named would stay with the listing.
    filePapers(listing, titlesOf(listing), titles)
    Object.assign(inspectionOf(listing), {
      loan: first.number('loan') === titleAnswers.yes ? titleAnswers.yes : titleAnswers.no,
      titles: titles.filter((title) => !isBlank(title)).map(filed),
    })
  },
})
