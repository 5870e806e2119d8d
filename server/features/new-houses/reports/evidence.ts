/*
 * Keeps the photos that serve as evidence on a report, one list for each kind. The upload calls
 * differ in the kind they hand to link, which checks the caller's part in the report and replaces
 * that list; addEvidence is for code that adds to a list instead. A photo still held by a report
 * cannot be deleted, so it has to be replaced there first.
 */
import { evidenceTypes } from '../../../../src/api/codes/new-houses'
import { files, isOwnFile, sentPhotos, type Photo } from '../../../common/files/files'
import { answer, refuse, type Call } from '../../../core'
import { reports, type EvidenceKind, type Report } from '../new-houses'
import { askedReport } from './access'

export const photosOf = (report: Report): Photo[] => Object.values(report.evidence).flat()

/** Puts these in place of all photos of the kind. Something new of a kind that was turned down mends it. */
function setEvidence(report: Report, kind: EvidenceKind, photos: Photo[]): void {
  // Compared by id: sending the same photos again, or fewer of them, leaves the rejection
  // standing.
  const isNew = (photo: Photo) => !report.evidence[kind]?.some(({ id }) => id === photo.id)
  // Must run before the new list is stored, or nothing would count as new.
  if (report.rejectType === kind && photos.some(isNew)) delete report.rejectType
  report.evidence[kind] = photos
}

export function addEvidence(report: Report, kind: EvidenceKind, photos: Photo[]): void {
  // A photo sent again is not doubled: 1, 2 joined by 2, 3 gives 1, 2, 3.
  const kept = (report.evidence[kind] ?? []).filter((one) => !photos.some(({ id }) => id === one.id))
  setEvidence(report, kind, [...kept, ...photos])
}

function link(call: Call, kind: EvidenceKind): void {
  const report = askedReport(call, 'reportId', 'party')
  setEvidence(report, kind, sentPhotos(call, call.list('fileId'), photosOf(report)))
}

const papers = [evidenceTypes.subscription, evidenceTypes.posSlip, evidenceTypes.receipt, evidenceTypes.contract]

answer({
  uploadPurchasePicture: (call) => link(call, papers.find((kind) => kind === call.number('type')) ?? refuse('资料类型不正确')),
  uploadVisitPicture: (call) => link(call, evidenceTypes.visitSheet),
  uploadWatermarkPicture: (call) => link(call, evidenceTypes.watermark),

  /** Only what the caller has uploaded, and no report relies on. */
  deleteSignEvidence(call) {
    const ids = call.list('deleteUrls').map(Number)
    if (!ids.length || ids.some((id) => !isOwnFile(call, id))) refuse('图片不存在')
    if (reports.find((report) => photosOf(report).some(({ id }) => ids.includes(id)))) refuse('该图片已作为报备资料保存')
    // Both checks cover the whole list before the first file goes, so a refused request removes
    // nothing.
    for (const id of ids) files.remove(id)
  },
})
