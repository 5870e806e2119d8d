/*
 * Converts property certificates between the server's record, the form's entry and the model that
 * is sent, and holds the rules for completing them. entryOf reads a TitleRecord into an entry,
 * titleRules judges the first entry together with the title facts, and modelOf writes an entry
 * back with those facts. A stored title investigation counts as proof just like a certificate id,
 * but then the facts have to be typed.
 */
import { titleAnswers } from '@/api/codes/inspection'
import { about, type Rule } from '@/controls/forms/check'
import { storedFiles, type Tile } from '@/controls/media/tiles'
import { emptyCertificate, type Certificate, type FurtherFact } from '@/controls/papers/certificates'
import { isFilled, isGiven, type Value } from '@/runtime/text/values'

export const furtherFacts: FurtherFact[] = ['obligee', 'buildingArea', 'usage']

export interface PropertyCertificateEntry extends Certificate {
  /** Further pictures that the server has of it. */
  pictures?: string[]
  /** The title investigation (产调), which can stand in for the certificate: one tile at most. */
  investigation?: Tile[]
}

/**
 * An empty status or mortgage means not yet chosen, and titleRules asks for it. The other three
 * start with an answer, so no rule covers them.
 */
export const blankFacts = {
  certificateStatus: '',
  mortgage: '',
  household: '有',
  loan: titleAnswers.no as number,
  propertyRight: titleAnswers.no as number,
}
type TitleFacts = typeof blankFacts

export const blankEntry = (): PropertyCertificateEntry => emptyCertificate(furtherFacts)

/** One certificate as the server answers it, with the title facts of the listing. */
export interface TitleRecord extends Record<keyof TitleFacts, Value> {
  propertyCertificateId: number | null
  propertyCertificateUrl: string | null
  certificateNumber: string | null
  obligee: string | null
  location: string | null
  usage: string | null
  area: Value
  fileList: { id: number; url: string | null }[] | null
  productionAdjustmentId: number | null
  productionAdjustment: string | null
}

/** The address goes out as JSON text, and may come back so. */
function addressIn(text: string | null): string {
  try {
    // Takes the text itself or the first of a list: "/a.png" in quotes and ["/a.png"] both give
    // /a.png. A bare /a.png isn't JSON, so parsing throws and it is returned as it is; null ends
    // as an empty text.
    return String([JSON.parse(text ?? '')].flat()[0] ?? '')
  } catch {
    return text ?? ''
  }
}

export function entryOf(record: TitleRecord): PropertyCertificateEntry {
  const { productionAdjustmentId: id, productionAdjustment: url } = record
  return {
    propertyCertificateId: record.propertyCertificateId,
    url: addressIn(record.propertyCertificateUrl),
    certificateNumber: record.certificateNumber,
    obligee: record.obligee,
    location: record.location,
    usage: record.usage,
    buildingArea: record.area,
    pictures: record.fileList?.flatMap((file) => file.url || []),
    investigation: id && url ? [{ id, url }] : [],
  }
}

const investigationIdOf = ({ investigation = [] }: PropertyCertificateEntry) => storedFiles(investigation)[0]?.id

export const isProven = (entry: PropertyCertificateEntry): boolean => Boolean(entry.propertyCertificateId || investigationIdOf(entry))

export const certificateRows = { certificateNumber: '产权号', obligee: '权利人', location: '地址', usage: '用途' } as const

/** Nothing is read from a title investigation, so beside one all facts have to be typed. */
export const needsAllFacts = (entry: PropertyCertificateEntry): boolean => investigationIdOf(entry) !== undefined

/** Only the first certificate decides. */
export function titleRules({ certificateStatus, mortgage }: TitleFacts, [first = blankEntry()]: PropertyCertificateEntry[]): Rule[] {
  const rows = Object.entries(certificateRows) as [keyof typeof certificateRows, string][]
  // A function, so that these checks count only beside an investigation. A missing area becomes
  // NaN or 0, and neither is above 0.
  const facts = () => [
    ...rows.map(([fact, label]) => about(fact, isFilled(first[fact]) || `请填写${label}`)),
    about('buildingArea', Number(first.buildingArea) > 0 || '请填写面积'),
  ]
  // A check that holds yields true, otherwise its message. With no entry at all the blank one is
  // judged, so 请上传产权证或产调 comes first.
  return [
    isProven(first) || '请上传产权证或产调',
    ...(needsAllFacts(first) ? facts() : []),
    about('certificateStatus', certificateStatus !== '' || '请选择证件状态'),
    about('mortgage', mortgage !== '' || '请选择抵押情况'),
  ]
}

/**
 * An absent id or area goes out as an empty text, since Number would make 0 of null. The address
 * is left out when there is none, and otherwise written as JSON text, which entryOf can read back.
 */
export const modelOf = (entry: PropertyCertificateEntry, facts: TitleFacts, houseId: string) => ({
  houseId,
  ...facts,
  propertyCertificateId: isGiven(entry.propertyCertificateId) ? Number(entry.propertyCertificateId) : '',
  ...(entry.url && { propertyCertificateUrl: JSON.stringify(entry.url) }),
  certificateNumber: entry.certificateNumber ?? '',
  obligee: entry.obligee ?? '',
  location: entry.location ?? '',
  usage: entry.usage ?? '',
  buildingArea: isGiven(entry.buildingArea) ? Number(entry.buildingArea) : '',
  productionAdjustment: investigationIdOf(entry) ?? '',
  updateBy: '',
  updateTime: '',
})
