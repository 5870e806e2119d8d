import type { PageQuery, PageReply } from '@/controls/lists/load'
import { findEntries, type Entry } from './dictionary'
import type { OfficeName } from './records'

interface Level {
  label: string
  placeholder?: string
  /** The field of the record that takes the choice. The floor has none: it follows from the room. */
  id?: 'officeBuildingId' | 'officeRidgepoleId' | 'officeUnitId' | 'officeRoomId'
  /** The field in which a loaded listing names it. */
  name: OfficeName
  /** `above` are the ids chosen so far, from the building down. */
  find: (words: string, page: PageQuery, above: string[]) => Promise<PageReply<Entry>>
}

export const levels: Level[] = [
  {
    label: '写字楼',
    id: 'officeBuildingId',
    name: 'buildingName',
    find: (searchName, page) => findEntries('getOfficeBuildingByAreaId', { ...page, searchName }),
  },
  {
    label: '楼栋',
    id: 'officeRidgepoleId',
    name: 'ridgepoleName',
    find: (searchName, page, [officeBuildingId]) =>
      findEntries('getOfficeRidgepoleByOfficeBuildingId', { ...page, officeBuildingId, searchName }),
  },
  {
    label: '单元',
    placeholder: '请选单元',
    id: 'officeUnitId',
    name: 'unitName',
    find: (searchName, page, [, officeRidgepoleId]) =>
      findEntries('getOfficeUnitByOfficeBuildingId', { ...page, officeRidgepoleId, searchName }),
  },
  {
    label: '楼层',
    name: 'floorHeight',
    find: (searchFloor, page, [, , officeUnitId]) =>
      findEntries('getBuildingMessage', { ...page, officeUnitId, searchFloor }, 'floorHeight', 'floorHeight'),
  },
  {
    label: '房号',
    id: 'officeRoomId',
    name: 'roomName',
    find: (words, page, [, , officeUnitId, floorHeight]) =>
      findEntries('getBuildingMessage', { ...page, officeUnitId, floorHeight, searchRoom: words || undefined }, 'roomName'),
  },
]
