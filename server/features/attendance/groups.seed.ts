/*
 * Makes the attendance groups out of the stored departments, one for each franchise store and each
 * city, so departments and employees have to be there first. The head office is a place of all of
 * them, and a store adds its own.
 */
import { placeKinds } from '../../../src/api/codes/attendance'
import { departmentTypes } from '../../../src/api/codes/people'
import { departments } from '../../common/departments/organisation'
import { employees } from '../../common/people/people'
import { centre, streets } from '../../common/places/city-plan'
import { accounts } from '../../common/seeding/accounts'
import { attendanceGroups, type AttendancePlace } from './groups'

const headOffice: AttendancePlace = { site: '成都市锦江区春熙路8号', ...centre, range: 300, addressType: placeKinds.fixed }
const office = { shiftName: '标准班', workShift: '09:00:00', closingTime: '18:00:00', workDay: [1, 2, 3, 4, 5, 6] }
/**
 * Without `workShift` and `closingTime` nobody in such a group is due at a time, so nobody there
 * is late.
 */
const flexible = { shiftName: '弹性班', workDay: [1, 2, 3, 4, 5, 6, 7] }

/** A group for each franchise store and for the rest of each city. All may punch where a browser without location stands. */
attendanceGroups.seed(({ random }) => {
  const rentAndSaleCentre = employees.the(accounts.centreHead).employeeDept
  // Shifts a coordinate by at most 0.025 degrees either way; `toFixed` gives text, hence the
  // conversion back.
  const near = (degrees: number) => Number((degrees + (random.next() - 0.5) * 0.05).toFixed(6))
  return departments
    .where(({ deptType }) => deptType === departmentTypes.franchiseStore || deptType === departmentTypes.city)
    .map(({ id, deptName, deptType, cityId }) => {
      const site = `${random.pick(streets)}${random.between(2, 200)}号${deptName}`
      // From the head office it keeps just the fixed address type; the other fields are replaced.
      const store = { ...headOffice, site, longitude: near(centre.longitude), latitude: near(centre.latitude), range: 100 }
      return {
        name: deptType === departmentTypes.city ? `${deptName}职能` : deptName,
        cityId,
        deptIds: [id],
        ...(id === rentAndSaleCentre ? flexible : office),
        address: deptType === departmentTypes.city ? [headOffice] : [headOffice, store],
      }
    })
})
