/*
 * Defines which texts a listing poster is made from, reads them from a page's options, and loads
 * the photos for it. One list of names serves both the type and the reading, so the two cannot
 * drift apart.
 */
import { api } from '@/api'
import { useLoad } from '@/controls/lists/load'
import type { Options } from '@/runtime/navigation/stack'
import { textsOf } from '@/runtime/text/values'

/**
 * `as const` keeps the literal names, from which the query type is derived.
 */
const fields = [
  'houseId',
  'estateName',
  'ridgepole',
  'propertyNo',
  'areaName',
  'plateName',
  'address',
  'sellPrice',
  'unitPrice',
  'houseMoudle',
  'direction',
  'decoration',
  'coveredArea',
  'employee',
  'employeeName',
  'employeePhone',
  'employeeAvatar',
  'empTeamDeptName',
  'comment',
  'time',
] as const

/** What the listing's detail hands over, worded for print. `employee` is the user, the other `employee…` the maintainer. */
export type ListingPosterQuery = Record<(typeof fields)[number], string>

export const posterQueryOf = (options: Options) => textsOf(options, fields)

export const templates = [1, 2, 3, 4, 5]
/**
 * Templates 4 and 5 show photos, 1 to 3 don't.
 */
export const showsPhotos = (template: number): boolean => template > 3

/**
 * No data becomes an empty list, and empty addresses are dropped.
 */
export const usePosterPhotos = (houseId: string) =>
  useLoad(async () => ((await api.getPlacardPhotoUrl({ houseId })).data ?? []).filter(Boolean))
