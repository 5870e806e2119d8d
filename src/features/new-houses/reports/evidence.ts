import { api } from '@/api'
import type { Code } from '@/api/codes/code'
import { evidenceTypes } from '@/api/codes/new-houses'
import type { StoredFile } from '@/api/uploads'
import { storedIds, type Tile } from '@/controls/media/tiles'
import type { Value } from '@/runtime/text/values'
import { loadReport, type NewHouseReport, type PhotoList } from './report'

export type ReportEvidenceKind = Code<typeof evidenceTypes>

export const evidenceKinds: Record<ReportEvidenceKind, { title: string; list: PhotoList; most: number }> = {
  [evidenceTypes.subscription]: { title: '认购单', list: 'purchaseEvidencePathList', most: 100 },
  [evidenceTypes.posSlip]: { title: 'POS单', list: 'posUrlList', most: 10 },
  [evidenceTypes.receipt]: { title: '收据', list: 'receiptUrlList', most: 10 },
  [evidenceTypes.contract]: { title: '签约合同', list: 'signEvidencePathList', most: 100 },
  [evidenceTypes.visitSheet]: { title: '带看单', list: 'visitEvidencePathList', most: 10 },
  [evidenceTypes.watermark]: { title: '水印照片', list: 'watermarkPhotoPathList', most: 1 },
}

export const idsOf = (tiles: Tile[]): string => storedIds(tiles).join(',')

/**
 * Adds or removes a report's photos of a kind. The request names all of them, so it begins with what the report has by now, and
 * leaves what others have handed in.
 */
export async function changePhotos(reportId: Value, kind: ReportEvidenceKind, change: (stored: Tile[]) => Tile[]): Promise<unknown> {
  const report = await loadReport(reportId)
  return linkPhotos(reportId, kind, change((!isTurnedDown(report, kind) && report[evidenceKinds[kind].list]) || []))
}

/** Makes these the report's photos of a kind: whatever else it had of that kind is unlinked. */
export function linkPhotos(reportId: Value, kind: ReportEvidenceKind, tiles: Tile[]): Promise<unknown> {
  const data = { reportId, fileId: idsOf(tiles) }
  if (kind === evidenceTypes.visitSheet) return api.uploadVisitPicture(data)
  return kind === evidenceTypes.watermark ? api.uploadWatermarkPicture(data) : api.uploadPurchasePicture({ ...data, type: String(kind) })
}

export const isTurnedDown = ({ photoType }: NewHouseReport, kind: ReportEvidenceKind): boolean =>
  String(photoType ?? '').includes(String(kind))

/** The stored photos, and after them the tiles that are none of them. */
export function withStored(tiles: Tile[], stored: StoredFile[] | null | undefined): Tile[] {
  const known = stored ?? []
  return [
    ...known.map((photo) => tiles.find(({ id }) => id === photo.id) ?? photo),
    ...tiles.filter((tile) => !known.some(({ id }) => id === tile.id)),
  ]
}
