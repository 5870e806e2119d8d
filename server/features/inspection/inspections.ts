import type { Code } from '../../../src/api/codes/code'
import type { lossLevels, pieceFates, pieceKinds, roomMarks, titleAnswers } from '../../../src/api/codes/inspection'
import { agencies, serviceSteps } from '../../../src/api/codes/listings'
import type { Photo } from '../../common/files/files'
import type { Certificate } from '../../common/files/recognition'
import type { Person } from '../../common/people/persons'
import type { HouseListing } from '../../common/records/listings'
import { table, type Row } from '../../core'

export type CertificateFacts = Pick<Certificate, 'certificateNumber' | 'obligee' | 'location' | 'usage' | 'buildingArea'>

/** One property certificate of an inspection: on file, or known only from the title investigation (产调). */
export interface Title {
  certificateId?: number
  /** Of one that is not on file. */
  facts?: CertificateFacts
  investigation?: Photo
}

export type IdCard = Pick<Person, 'name' | 'identityNumber' | 'urls'>

/** What the ID card and the talk add to the room's landlord. */
interface OwnerFacts {
  landlordId: number
  /** Only of an owner without a phone number: any other's is filed under his number. */
  card?: IdCard
  career: string
  gender: number
  birthday: string
}

/** The physical facts that neither the listing nor its estate has. */
export interface PhysicalFacts {
  trafficVolume: string
  chemicalIndustry: string
  radiation: string
  psychology: string
  site: string
  houseType: string
  buyTime: string
  sharedArea: string
  floorHeight: number
  elevator: number | null
  advantage: string
  inferiority: string
  death: number
  fire: number
  explosion: number
}

/** Totals in 万元, unit prices in yuan, the ratio in percent of the deal total. */
export interface Pricing {
  showPrice: number
  showTotal: number
  tranPrice: number
  tranTotal: number
  negotiatedRatio: number
}

/** What the service steps have found out about a listing. A part is missing until its step was saved. */
export interface Inspection extends Row {
  houseId: number
  titles?: Title[]
  loan?: Code<typeof titleAnswers>
  owner?: OwnerFacts
  physical?: PhysicalFacts
  decorationTime?: string
  /** In the agent's order. */
  rooms?: { id: number; target: Code<typeof roomMarks> }[]
  pricing?: Pricing
  /** The chosen option of each grading question. */
  answers?: number[]
  /** The repairs to be done, all of one company. */
  plan?: { itemId: number; times: number }[]
}

export interface Furniture extends Row {
  houseId: number
  type: Code<typeof pieceKinds>
  name: string
  brand: string
  count: number
  isRetention: Code<typeof pieceFates>
  getTime: string
  photos: Photo[]
  creatTime: string
  /** It was deleted. A colleague who has it open still has its photos, and may enter it anew. */
  gone?: boolean
}

/** A kind of room. */
interface FunctionRoom extends Row {
  name: string
  /** Who added it; 0 for those that everybody has. */
  employeeId: number
}

/** A problem found in a room. */
export interface HouseLoss extends Row {
  houseId: number
  functionRoomId: number
  des: string
  position: string
  problemDescription: string
  suggestion: string
  loss: Code<typeof lossLevels>
  photos: Photo[]
}

export const inspections = table<Inspection>('inspections', { from: 17_100_001 })
export const furniture = table<Furniture>('furniture', { from: 17_200_001 })
export const functionRooms = table<FunctionRoom>('functionRooms', { from: 17_300_001 })
export const houseLosses = table<HouseLoss>('houseLosses', { from: 17_400_001 })

const ofListing = inspections.by((one) => one.houseId)
export const everFurnitureOf = furniture.by((one) => one.houseId)
export const furnitureOf = (houseId: number): Furniture[] => everFurnitureOf(houseId).filter(({ gone }) => !gone)
export const lossesOf = houseLosses.by((one) => one.houseId)

/** To read from: a listing that nobody has inspected has nothing in it. */
export const findingsOf = ({ id }: HouseListing): Partial<Inspection> => ofListing(id)[0] ?? {}

/** To write to. */
export const inspectionOf = ({ id }: HouseListing): Inspection => ofListing(id)[0] ?? inspections.add({ houseId: id })

/** Work moves a listing on only from its own step: done again later, it leaves the listing where it is. */
export function finishStep(listing: HouseListing, step: keyof typeof serviceSteps): void {
  if (listing.processStatus === serviceSteps[step]) listing.processStatus += 10
  // It may have been signed before its turn.
  if (listing.processStatus === serviceSteps.soleAgency && listing.unilateralStatus === agencies.sole) listing.processStatus += 10
}
